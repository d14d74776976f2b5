namespace Kestrova;

/// <summary>What the player flies: the drone, its weapons, and the way to the missions.</summary>
public sealed partial class PlayerLoadoutPanel : Component
{
    static readonly ESlotType[] SlotSequence =
        [ESlotType.Cannon, ESlotType.Rocket, ESlotType.Missile, ESlotType.Bomb, ESlotType.Special];

    RudidStaticData? shownDrone;

    protected override void OnCreated()
    {
        Listen(MessageManagerScript.OnRefreshPlayerName, ShowHeading);
        Listen(MessageManagerScript.OnWeaponEquipped, (_, _, _) => Refresh());
        Listen(MessageManagerScript.OnReturnUpgradeCallBack, _ => Refresh());   // after an upgrade by one level
        Listen(MessageManagerScript.OnWeaponFullUpgrade, _ => Refresh());
        ShowHeading();
    }

    void Refresh()
    {
        if (shownDrone != null)
            SetRudidLoadout(shownDrone);
    }

    public void Enable(bool instant) => SetState(true, instant);
    public void Disable(bool instant) => SetState(false, instant);

    void SetState(bool isShown, bool instant)
    {
        foreach (var side in new[] { Left, Right })
            if (isShown)
                side.Enable(instant);
            else
                side.Disable(instant);
    }

    /// <summary>Shows the drone's own slots, then the classes of weapons for which it never gets a slot.</summary>
    public void SetRudidLoadout(RudidStaticData drone)
    {
        shownDrone = drone;
        m_droenSlotBtn.Init(drone);
        var ownSlots = SlotsAt(PersistentDataManager.GetRudidLoadoutLevel(drone.pk));
        var all = ownSlots.Concat(SlotSequence.Except(ownSlots).Except(SlotsAt(drone.GetMaxLoadoutLevel()))).ToList();
        for (var i = 0; i < slots.Count; i++)
        {
            if (i < all.Count)
                slots[i].Init(drone, all[i]);

            slots[i].Owner.Active = i < all.Count && slots[i].IsOfUse;
        }

        m_RudidRepair.OnSetRudidRepairData(drone);

        List<ESlotType> SlotsAt(int level) => Enumerable.Range(0, PersistentDataManager.rudidSoltCount)
            .Select(slot => drone.GetLoadoutSlotType(slot, level)).TakeWhile(type => type != ESlotType.NotAvailable).ToList();
    }

    /// <summary>Opens the slot that the player filled last, or the first one if this drone doesn't have it.</summary>
    public void OpenLastSlot()
    {
        var last = slots.ElementAtOrDefault(PersistentDataManager.GetSelectedSlot());
        (last is { Owner.Active: true, IsAvailable: true } ? last : slots[0]).onSlotBtnClick();
    }

    /// <summary>Opens the slot for a class of weapons, even if the drone doesn't have that slot yet. False if there is none.</summary>
    public bool OpenSlotFor(WeaponStaticData.WeaponType kind)
    {
        var slot = slots.Find(candidate => candidate.Owner.Active && $"{candidate.SlotType}" == $"{kind}");
        slot?.Open();
        return slot != null;
    }

    /// <summary>Marks the slot that is being filled; -1 marks none.</summary>
    public void MarkSlot(int index)
    {
        for (var i = 0; i < slots.Count; i++)
            slots[i].IsChosen = i == index;
    }

    void GoToMissions()
    {
        if (D_Panel_RudidRepairPopup.OpenWhenNeeded())
            return;

        if (!MissionLaunch.IsArmed)
        {
            D_Panel_SimpleOk.Open("Label_NoWeaponTitle", "Label_NoWeapon");
            return;
        }

        RUDID_PanelManager.GoToState(CanvasMissionScreen.Name);
        if (LessonReport is { } lesson)
            Rudid4HVA.FTUEHVA(lesson);
    }

    /// <summary>The analytics event for the lesson that the player has just finished.</summary>
    static string? LessonReport => PersistentDataManager.playerData!.FtueSaveState switch
    {
        eFTUE_SAVE_STATE.ImminentThreat => "FTUE_Loadout_1_Continue",
        eFTUE_SAVE_STATE.First_WeaponUpgrade when IsWon(Mission.Challenge_T1_C2) => "FTUE_Loadout_3_Continue",
        eFTUE_SAVE_STATE.First_WeaponUpgrade when IsWon(Mission.Challenge_T1_C1) => "FTUE_Loadout_2_Continue",
        eFTUE_SAVE_STATE.First_Living_Hell when IsWon(Mission.Challenge_T1_C3) => "FTUE_Loadout_4_Continue",
        _ => null,
    };

    static bool IsWon(Mission mission) => PersistentDataManager.CheckMissionEventCompleted($"{mission}");
}
