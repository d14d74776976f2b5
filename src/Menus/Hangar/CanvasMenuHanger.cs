/*
 * Runs the hangar as a small state machine over loadout, drones and weapons. OnStarted initializes
 * the panels and opens the requested view; after that, tabs, Back and equip events lead to
 * SetState, which swaps panels and model. Clicks in the lists go to Show instead, which changes
 * what is displayed without leaving the state. The loadout is built from selectedRudidData, which
 * changes only when a drone is equipped, and the weapon view from currentDisplayWeapn.
 */
namespace Kestrova;

/// <summary>The hangar: the player's loadout, all drones, or the weapons for a slot, each beside its model.</summary>
public sealed partial class CanvasMenuHanger : Q_Panel
{
    public const string Name = "CanvasMenuHanger";

    static readonly CurrentInstance<CanvasMenuHanger> instance = new();

    public static CanvasMenuHanger? Instance => instance.Value;

    RudidStaticData? selectedRudidData;
    WeaponType currentDisplayWeapn;

    public HangerState m_CurrentState { get; private set; }

    protected override void OnCreated()
    {
        instance.Value = this;
        if (PersistentDataManager.gameMode == GameMode.LEMode)
            PersistentDataManager.gameMode = PersistentDataManager._PreviousgameMode;

        MenuManager.OnEnableUIEvent.Raise(true);   // a screen of the menu has opened
        Listen(MessageManagerScript.OnRudidEquipped, OnRudidEquipped);
        Listen(MessageManagerScript.OnWeaponEquipped, OnWeaponEquipped);
        // A click in a list is only a preview: it leaves selectedRudidData alone, so going back to
        // the loadout shows the selected drone again.
        Listen(MessageManagerScript.OnRudidSlotItemClick, (_, drone) => Show(drone));
        Listen(MessageManagerScript.OnWeaponItemClick, (type, _) => Show(type));
        base.OnCreated();
    }

    protected override void OnStarted()
    {
        Rudid_AdManager.Instance.ShowInterstitial(AdPlacements.hangar);
        MessageManagerScript.OnFTUEProgressionEvent();   // looks for the next lesson
        AudioManagerScript.PlayMusic(MusicTypes.MainMenu);
        AudioManagerScript.PlayAmbient(MenuAudioClipTypes.AmbientMenu, 0);
        var chosenMission = Utility.ParseEnum(Mission.None, PersistentDataManager.GetModeData!.CurrentSelectedMissionID);
        if (chosenMission != Mission.None)
            PersistentDataManager.SetCurrentMission($"{chosenMission}");

        selectedRudidData = PersistentDataManager.GetSelectedRudid();
        // All panels are initialized before OpenRequestedView, which may enable some of them.
        foreach (var panel in Panels)
            panel.Initialize();

        OpenRequestedView();
        var screens = Q_StateManager.self;
        // The visit counts only when the player comes from the main screen and no tutorial is
        // active; without an FtueManager, none counts as active.
        var isFromMainMenu = screens != null && screens.PreviousScreenName == screens.mainState;
        if (isFromMainMenu && FtueManager.self?.ISFtueActive != true)
            HVGameVariable.Instance.HangerAddReward.CheckAddReward();   // counts the visit; some bring a gift for an ad
    }

    /// <summary>Opens what the previous screen asked for: a weapon's slot or the drones, else the loadout.</summary>
    void OpenRequestedView()
    {
        playerLoadout.SetRudidLoadout(selectedRudidData!);
        // A requested slot goes before a request for the drones. Each request is cleared once it
        // is followed, or the next visit would open the same view again.
        if (playerLoadout.OpenSlotFor(PersistentDataManager.m_RecommendedSlot))
        {
            PersistentDataManager.m_RecommendedSlot = WeaponStaticData.WeaponType.None;
            PersistentDataManager.m_RecommendedWeapon = null;
        }
        else if (PersistentDataManager.GoToRudidSlectScreen)
        {
            PersistentDataManager.GoToRudidSlectScreen = false;
            SwitchToRudidSelectScreen();
        }
        else
            SetState(HangerState.PlayerLoadOut, instant: false);
    }

    void OnTab(HangerState view)
    {
        if (view == m_CurrentState)
            return;

        if (view == HangerState.RudidSelect)
            SwitchToRudidSelectScreen();
        else if (view == HangerState.WeaponSelect)
            playerLoadout.OpenLastSlot();
        else
            SetState(view, instant: false);

        // SetState marks the tabs only when the state changes. If OpenLastSlot leaves the state as
        // it was, this call puts the chosen tab back to the view that is really shown.
        MarkCurrentView();
    }

    /// <summary>
    /// Does nothing if the state stays the same, so a caller that changes content within a state
    /// must refresh the panels itself, as Show does.
    /// </summary>
    public void SetState(HangerState newState, bool instant)
    {
        if (newState == m_CurrentState)
            return;

        // PanelsOf must be asked here, while m_CurrentState still names the state being left.
        foreach (var panel in PanelsOf(m_CurrentState))
            panel.Disable(instant);

        if (m_CurrentState == HangerState.PlayerLoadOut)
            playerLoadout.Disable(instant);

        m_CurrentState = newState;
        if (newState == HangerState.WeaponSelect)
            LoadDefaultWeapon(currentDisplayWeapn);   // shows its model
        else
            LoadDefaultRudid(selectedRudidData!);   // shows its model

        if (newState == HangerState.PlayerLoadOut)
        {
            playerLoadout.SetRudidLoadout(selectedRudidData!);
            playerLoadout.Enable(instant);
        }

        foreach (var panel in PanelsOf(newState))
            panel.Enable(instant);

        MarkCurrentView();
    }

    /// <summary>Shows the model of the given drone behind the menu.</summary>
    static void LoadDefaultRudid(RudidStaticData drone) => RudidWeaponManager.OnSetUnitEvent.Raise(ModelType.Zuvez, drone.pk);

    /// <summary>Shows the model of the given weapon behind the menu.</summary>
    static void LoadDefaultWeapon(WeaponType weapon) => RudidWeaponManager.OnSetUnitEvent.Raise(ModelType.Weapon, $"{weapon}");

    public void SwitchToRudidSelectScreen()
    {
        AudioManagerScript.PlayAudioClip(MenuAudioClipTypes.ScreenTransition);
        // Announces the selected drone before SetState enables the panels, so that listeners know
        // it by then.
        MessageManagerScript.OnRudidSelectionSwitch(selectedRudidData!.droenPkAsEnum, selectedRudidData);
        SetState(HangerState.RudidSelect, instant: false);
    }

    /// <summary>Shows the weapons for a slot, also when another slot's are shown.</summary>
    public void SwitchToWaponSelectScreen(WeaponType weapon, WeaponStaticData data)
    {
        AudioManagerScript.PlayAudioClip(MenuAudioClipTypes.ScreenTransition);
        MessageManagerScript.OnWeaponSelectionSwitch(weapon, data);
        // Show must come before SetState. Coming from another state, it only stores the weapon,
        // and SetState then loads its model. If weapons are already shown, Show itself swaps model
        // and panels, and SetState returns early; that is why MarkCurrentView is called once more,
        // to move the mark to the new slot.
        Show(weapon);
        SetState(HangerState.WeaponSelect, instant: false);
        MarkCurrentView();
    }

    void Show(WeaponType weapon)
    {
        if (weapon == currentDisplayWeapn)
            return;

        currentDisplayWeapn = weapon;
        if (m_CurrentState != HangerState.WeaponSelect)
            return;

        LoadDefaultWeapon(weapon);
        ShowAgain(m_WeaponLeftPanel, m_WeaponCenterPanel);
    }

    void Show(RudidStaticData drone)
    {
        LoadDefaultRudid(drone);
        ShowAgain(m_RudidLeftPanel, m_RudidCenterPanel);
    }

    /// <summary>
    /// Hides the panels at once and lets them come in anew. Enabling makes a details panel refresh,
    /// so it picks up the newly chosen gear.
    /// </summary>
    static void ShowAgain(params ReadOnlySpan<CanvasBase> panels)
    {
        foreach (var panel in panels)
        {
            panel.Disable(instant: true);
            panel.Enable(instant: false);
        }
    }

    /// <summary>Goes on to the loadout after a purchase, or if the drone has all upgrades.</summary>
    void OnRudidEquipped(RudidType type, RudidStaticData drone, bool isPurchase)
    {
        // Must be stored before SetState, which takes both the model and the loadout from this
        // field.
        selectedRudidData = drone;
        if (isPurchase || drone.ISMAxUpgradeDone())
            SetState(HangerState.PlayerLoadOut, instant: false);
    }

    void OnWeaponEquipped(WeaponType type, WeaponStaticData weapon, bool isPurchase)
    {
        // After equipping something already owned that still has levels left, the list stays open,
        // so that the player can go on to upgrade it.
        if (isPurchase || weapon.ISMAxUpgradeWeapon())
            SetState(HangerState.PlayerLoadOut, instant: false);
    }

    /// <summary>
    /// True means that Back was used up here. From the weapons, the first Back leads to the
    /// loadout, and only the next one returns false and is left to the caller.
    /// </summary>
    public override bool GoBack()
    {
        if (m_CurrentState == HangerState.PlayerLoadOut)
            return false;

        SetState(HangerState.PlayerLoadOut, instant: false);
        return true;
    }

    public override void OnExit() => RudidWeaponManager.Instance?.DestoryModelOnScreenChange();

    /// <summary>
    /// Ends what OnCreated announced with true, so the two calls must stay a pair.
    /// </summary>
    protected override void OnDestroyed() => MenuManager.OnEnableUIEvent.Raise(false);
}
