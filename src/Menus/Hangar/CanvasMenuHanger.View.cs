/*
 * Builds the hangar's page and knows which panels belong to which state. The template creates the
 * tabs, the loadout, and a list, a middle area and details for drones and again for weapons, and
 * keeps them in fields for the rest of the class. OnStarted initializes everything in Panels,
 * while SetState uses PanelsOf to disable the old state's panels and enable the new one's.
 */
namespace Kestrova;

[InitializedAtStart]
partial class CanvasMenuHanger
{
    PlayerLoadoutPanel playerLoadout = null!;
    RudidLeftPanel m_RudidLeftPanel = null!;
    RudidSelectionPanel m_RudidSelectionPanel = null!;
    RudidCentralPanel m_RudidCenterPanel = null!;
    WeaponSelectionPanel m_WeaponSelectionPanel = null!;
    WeaponLeftpanel m_WeaponLeftPanel = null!;
    WeaponCentralPanel m_WeaponCenterPanel = null!;
    RadioGroup tabs = null!;

    static readonly Template view = new(RUDID_PanelManager.TemplateFolder + Name, o =>
    {
        var screen = o.Add<CanvasMenuHanger>(s => s.Title = "Label_Hangar");
        var page = o.HangarPage();
        screen.tabs = page.HangarTabs(screen.OnTab, () => RUDID_PanelManager.GoToState(CanvasEnhancementScreen.Name));
        screen.playerLoadout = PlayerLoadoutPanel.Build(page);

        screen.m_RudidSelectionPanel = AddList<RudidSelectionPanel>();
        screen.m_RudidCenterPanel = AddMiddleArea().Add<RudidCentralPanel>(c => c.Build());
        screen.m_RudidLeftPanel = AddDetails<RudidLeftPanel>();   // stands on the right

        screen.m_WeaponSelectionPanel = AddList<WeaponSelectionPanel>();
        screen.m_WeaponCenterPanel = AddMiddleArea().Add<WeaponCentralPanel>(c => c.Build());
        screen.m_WeaponLeftPanel = AddDetails<WeaponLeftpanel>();

        T AddList<T>() where T : GearList, new() => page.Panel().Named(typeof(T).Name).AtLeft().Add<T>(list => list.Build());
        SceneObject AddMiddleArea() => page.Box("Words").InMiddle().Top(Look.TabContentTop);

        T AddDetails<T>() where T : BuyEquipedUpgrade, new() =>
            page.Panel().Named(typeof(T).Name).AtRight().Bottom(Look.Margin).Add<T>(details => details.Build());
    });

    CanvasBase[] Panels =>
    [
        playerLoadout.Left, playerLoadout.Right, .. PanelsOf(HangerState.RudidSelect), .. PanelsOf(HangerState.WeaponSelect),
    ];

    /// <summary>
    /// The loadout yields no panels here, because SetState switches playerLoadout itself. Panels
    /// therefore adds its left and right side separately.
    /// </summary>
    CanvasBase[] PanelsOf(HangerState state) => state switch
    {
        HangerState.RudidSelect => [m_RudidLeftPanel, m_RudidSelectionPanel, m_RudidCenterPanel],
        HangerState.WeaponSelect => [m_WeaponSelectionPanel, m_WeaponLeftPanel, m_WeaponCenterPanel],
        _ => [],
    };

    void MarkCurrentView()
    {
        // The tab's index is the state's distance from PlayerLoadOut, which itself gives 0. The
        // tabs must therefore stand in the order of the HangerState values.
        tabs.Chosen = m_CurrentState - HangerState.PlayerLoadOut;
        playerLoadout.SlotBar.Active = m_CurrentState != HangerState.RudidSelect;
        // A slot is marked only while a weapon is being chosen for it; in other states -1 is
        // passed instead.
        var slotToFill = m_CurrentState == HangerState.WeaponSelect ? PersistentDataManager.DisableSlot : -1;
        playerLoadout.MarkSlot(slotToFill);
    }
}
