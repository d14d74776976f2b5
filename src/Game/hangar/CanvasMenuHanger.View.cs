/*
 * Builds the hangar screen from one template and keeps its fields for the class's other part. The
 * template lays the tabs, the loadout and two sets of side and centre panels over each other on
 * one page. Clicks on the tabs change the state or leave for the booster screen. PanelsOf tells
 * which panels belong to a state, and ShowPlace brings the tabs and the slot bar in line with
 * m_CurrentState.
 */
namespace Kestrova;

[Templates]
partial class CanvasMenuHanger
{
    /// <summary>
    /// The middle column gets what the two sides leave of 1920: 1920 - 456 - 480 = 984, less two
    /// margins and two gaps. PlayerLoadoutPanel uses the same numbers, so a change here moves its
    /// panels too.
    /// </summary>
    public const float ListWidth = 456, DetailWidth = 480, Middle = Look.Margin + ListWidth + Look.Gap,
        MiddleWidth = 1920 - Middle - Look.Margin - DetailWidth - Look.Gap;

    PlayerLoadoutPanel playerLoadout = null!;
    RudidLeftPanel m_RudidLeftPanel = null!;
    RudidSelectionPanel m_RudidSelectionPanel = null!;
    RudidCentralPanel m_RudidCenterPanel = null!;
    WeaponSelectionPanel m_WeaponSelectionPanel = null!;
    WeaponLeftpanel m_WeaponLeftPanel = null!;
    WeaponCentralPanel m_WeaponCenterPanel = null!;
    Choice tabs = null!;

    static readonly Template view = new(RUDID_PanelManager.Templates + Name, o =>
    {
        var it = o.Add<CanvasMenuHanger>(s => s.Title = "Label_Hangar");
        o.Screen();
        o.Shade(Look.Void.Alpha(.75f), Look.Void.Alpha(0), across: true).Left(0).Top(0).Bottom(0).Width(900);
        o.Shade(Look.Void.Alpha(0), Look.Void.Alpha(.75f), across: true).Right(0).Top(0).Bottom(0).Width(900);
        o.Shade(Look.Void.Alpha(.9f), Look.Void.Alpha(0)).Left(0).Top(0).Right(0).Height(640);
        var page = o.Page();
        // The weapons tab reads playerLoadout only when it is clicked, so the tabs can be built
        // before that field is set.
        it.BuildTabs(page);
        it.playerLoadout = PlayerLoadoutPanel.Build(page);

        it.m_RudidSelectionPanel = Side<RudidSelectionPanel>(Look.Margin, ListWidth, list => list.Build("Label_Drones"));
        it.m_RudidCenterPanel = page.Box("DroneWords").Left(Middle).Top(204).Width(MiddleWidth).Bottom(Look.Margin)
            .Add<RudidCentralPanel>(c => c.Build());
        it.m_RudidLeftPanel = Side<RudidLeftPanel>(1920 - Look.Margin - DetailWidth, DetailWidth, details => details.Build());

        it.m_WeaponSelectionPanel = Side<WeaponSelectionPanel>(Look.Margin, ListWidth, list => list.Build(""));
        it.m_WeaponCenterPanel = page.Box("WeaponWords").Left(Middle).Top(204).Width(MiddleWidth).Height(240)
            .Add<WeaponCentralPanel>(c => c.Build());
        it.m_WeaponLeftPanel = Side<WeaponLeftpanel>(1920 - Look.Margin - DetailWidth, DetailWidth, details => details.Build());

        // The width also decides the top: a list, 456 wide, starts at 208 to clear the tabs at 120
        // on the same left edge, while details start at 120. Equal widths would push the details
        // down to 208 as well.
        T Side<T>(float left, float width, Action<T> build) where T : CanvasBase, new() =>
            page.Panel().Named(typeof(T).Name).Left(left).Top(width == ListWidth ? 208 : 120).Width(width).Bottom(Look.Margin)
                .Add(build);
    });

    CanvasBase[] Panels =>
    [
        playerLoadout.Left, playerLoadout.Right, .. PanelsOf(HangerState.RudidSelect), .. PanelsOf(HangerState.WeaponSelect),
    ];

    /// <summary>
    /// PlayerLoadOut gets an empty list here, because its two sides belong to playerLoadout and
    /// Panels adds them itself.
    /// </summary>
    CanvasBase[] PanelsOf(HangerState state) => state switch
    {
        HangerState.RudidSelect => [m_RudidLeftPanel, m_RudidSelectionPanel, m_RudidCenterPanel],
        HangerState.WeaponSelect => [m_WeaponSelectionPanel, m_WeaponLeftPanel, m_WeaponCenterPanel],
        _ => [],
    };

    void BuildTabs(SceneObject page)
    {
        var row = page.Tabs().At(Look.Margin, 120);
        Tab("Label_Loadout", "loadout", Key.L, () => SetState(HangerState.PlayerLoadOut, false));
        Tab("Label_Drones", "drone", Key.D, SwitchToRudidSelectScreen);
        Tab("Label_Weapons", "cannon", Key.W, () => playerLoadout.SwitchToSlotType(PersistentDataManager.GetSelectedSlot()));
        Tab("Label_Boosters", "plus", Key.None, () => RUDID_PanelManager.GoToState(CanvasEnhancementScreen.Name));
        tabs = row.Get<Choice>()!;

        void Tab(string label, string icon, Key key, Action open)
        {
            var tab = row.Tab(label, icon);
            (tab.Key, tab.Clicked) = (key, open);
        }
    }

    void ShowPlace()
    {
        // The tab index is the distance from PlayerLoadOut, which itself gives 0. The states must
        // therefore keep the order in which BuildTabs adds the tabs.
        tabs.Chosen = m_CurrentState - HangerState.PlayerLoadOut;
        playerLoadout.SlotBar.Active = m_CurrentState != HangerState.RudidSelect;
        // WeaponSlotButton stores the slot it opened in DisableSlot. Outside weapon selection -1
        // is passed, which is no slot's index, as those count from 0.
        playerLoadout.MarkSlot(m_CurrentState == HangerState.WeaponSelect ? PersistentDataManager.DisableSlot : -1);
    }
}
