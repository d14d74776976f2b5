namespace Kestrova;

/// <summary>Changes the save as developers like it, without asking.</summary>
public sealed partial class D_Panel_CheatPopup : Q_Panel
{
    Button lableUnlockAllMissions = null!;

    protected override void OnEnabled() => ShowLocks();

    public void FillWalletCheat() => Cheats.Give(500_000, 15_000);

    public void ClearWalletCheat()
    {
        PersistentDataManager.ClearCurrency(nameof(CurrencyType.Standard), 0);
        PersistentDataManager.ClearCurrency(nameof(CurrencyType.Premium), 0);
    }

    /// <summary>Forgets which offers have come up, so that they can come up again. What was bought stays bought.</summary>
    public void MaxOutCheat()
    {
        if (PersistentDataManager.playerData is not { } save)
            return;

        save.OfferPackData = "";
        save.maxoutOfferID = "";
        OfferManager.Instance.IsDummyFlag = true;   // nothing reads this
        PersistentDataManager.SavePlayerData();
        OfferManager.Instance.Initialize();
    }

    public void UnlockAllDronesCheat() => Cheats.UnlockAllDrones();
    public void UpgradeRudidFullyCheat() => PersistentDataManager.FullyUpgradeRudid();
    public void UnlockAllWeaponsCheat() => Cheats.UnlockAllWeapons();
    public void UpgradeAllEquipedWeaponsCheat() => Cheats.UpgradeAllEquipedWeapons();
    public void GiveEveryThingCheat() => Cheats.GiveEveryThing();

    /// <summary>Lifts the player to the next rank. Beyond the last rank, doubles the points above its threshold.</summary>
    public void AddLevelCheat()
    {
        var ranks = StaticDataFinder.GetAllRanks();
        var rank = PersistentDataManager.GetPlayerRank();
        var points = PersistentDataManager.GetPlayerExperiencePoints();
        PersistentDataManager.AdjustExperiencePoints(rank < ranks.Count - 1
            ? ranks[rank + 1].lowerThreshold - points
            : points - ranks[rank].lowerThreshold);
        PersistentDataManager.SavePlayerData();
    }

    /// <summary>Wins the current mission. Despite the name, it needn't be locked.</summary>
    public void UnlockMissionCheat()
    {
        if (PersistentDataManager.GetCurrentMissionStaticData() is { } mission)
            PersistentDataManager.AddCompletedObjective(mission.pk,
                new() { m_pk = mission.objectivePK, m_completionState = CompletionState.complete }, forceAdd: false);
    }

    public void UnlockAllMissionsCheat()
    {
        PersistentDataManager.allowLockedMissionSelect = !PersistentDataManager.allowLockedMissionSelect;
        ShowLocks();
    }

    void ShowLocks() => lableUnlockAllMissions.Label =
        PersistentDataManager.allowLockedMissionSelect ? "AllMissionsUnlocked" : "AllMissionsLocked";
}
