namespace Kestrova;

/// Changes the save as developers like it, without asking.
public sealed partial class D_Panel_CheatPopup : Q_Panel
{
    const string Cash = nameof(CurrencyType.Standard), Gold = nameof(CurrencyType.Premium);

    Button lableUnlockAllMissions = null!;

    protected override void OnEnabled() => ShowLocks();

    public void FillWalletCheat() => Give(500_000, 15_000);

    static void Give(int cash, int gold)
    {
        PersistentDataManager.AdjustCurrency(Cash, cash);
        PersistentDataManager.AdjustCurrency(Gold, gold);
    }

    public void ClearWalletCheat()
    {
        PersistentDataManager.ClearCurrency(Cash, 0);
        PersistentDataManager.ClearCurrency(Gold, 0);
    }

    /// Brings back the offers that were taken or have run out.
    public void MaxOutCheat()
    {
        if (PersistentDataManager.playerData is not { } save)
            return;
        save.OfferPackData = save.maxoutOfferID = "";
        OfferManager.Instance.IsDummyFlag = true;
        PersistentDataManager.SavePlayerData();
        OfferManager.Instance.Initialize();
    }

    public void UnlockAllDronesCheat()
    {
        foreach (var drone in StaticDataFinder.GetAllDrones().Where(drone => !PersistentDataManager.isRudidUnlocked(drone.pk)))
            PersistentDataManager.UnlockRudid(drone.pk, saveImmediate: true, _isRestore: false);
    }

    public void UpgradeRudidFullyCheat() => PersistentDataManager.FullyUpgradeRudid();

    public void UnlockAllWeaponsCheat()
    {
        foreach (var weapon in StaticDataFinder.GetAllWeapons().Where(weapon => !PersistentDataManager.IsWeaponUnlocked(weapon.pk)))
            PersistentDataManager.UnlockWeapon(weapon.pk, saveImmediate: true, _isRestore: false);
    }

    public void UpgradeAllEquipedWeaponsCheat()
    {
        var drone = PersistentDataManager.GetCurrentRudidPK();
        for (var slot = 0; slot < PersistentDataManager.GetAvailableWeaponSlots(drone); slot++)
            if (PersistentDataManager.GetWeaponInSlot(drone, slot) is not WeaponType.None and var weapon)
                PersistentDataManager.FullyUpgradeWeapon($"{weapon}", false);
    }

    /// To the next rank; beyond the last one as much again as the player is beyond it.
    public void AddLevelCheat()
    {
        var (ranks, rank) = (StaticDataFinder.GetAllRanks(), PersistentDataManager.GetPlayerRank());
        var now = PersistentDataManager.GetPlayerExperiencePoints();
        PersistentDataManager.AdjustExperiencePoints(rank < ranks.Count - 1
            ? ranks[rank + 1].lowerThreshold - now
            : now - ranks[rank].lowerThreshold);
        PersistentDataManager.SavePlayerData();
    }

    /// Wins the current mission.
    public void UnlockMissionCheat()
    {
        if (PersistentDataManager.GetCurrentMissionStaticData() is { } mission)
            PersistentDataManager.AddCompletedObjective(mission.pk,
                new() { m_pk = mission.objectivePK, m_completionState = CompletionState.complete }, forceAdd: false);
    }

    public void UnlockAllMissionsCheat()
    {
        PersistentDataManager.allowLockedMissionSelect ^= true;
        ShowLocks();
    }

    void ShowLocks() => lableUnlockAllMissions.Label =
        PersistentDataManager.allowLockedMissionSelect ? "AllMissionsUnlocked" : "AllMissionsLocked";

    public void GiveEveryThingCheat()
    {
        UnlockAllDronesCheat();
        UnlockAllWeaponsCheat();
        Give(50_000_000, 500_000);
    }
}
