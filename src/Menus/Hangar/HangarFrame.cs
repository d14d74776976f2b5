namespace Kestrova;

/// <summary>What the hangar and the boosters have in common: three columns, the tabs above them, and shade behind their words.</summary>
static class HangarFrame
{
    public const float SideWidth = 480;
    public const float MiddleLeft = Look.Margin + SideWidth + Look.Gap;
    public const float MiddleWidth = 1920 - 2 * MiddleLeft;

    /// <summary>The upper edge of the tabs and of the panel on the right. The panel on the left begins below the tabs.</summary>
    public const float ContentTop = 120;

    /// <summary>Makes the object a screen, and returns the page for its contents.</summary>
    public static SceneObject HangarPage(this SceneObject o)
    {
        o.Screen();
        o.Gradient(Look.NearBlack.Alpha(0.85f), Look.NearBlack.Alpha(0)).Left(0).Top(0).Right(0).Height(520);
        o.Gradient(Look.NearBlack.Alpha(0), Look.NearBlack.Alpha(0.7f)).Left(0).Bottom(0).Right(0).Height(340);
        return o.Page();
    }

    /// <summary>The views of the hangar in their order, then the boosters.</summary>
    public static RadioGroup HangarTabs(this SceneObject page, Action<HangerState> open, Action? openBoosters)
    {
        var row = page.Tabs().At(Look.Margin, ContentTop);
        AddTab("Label_Loadout", "loadout", Key.L, () => open(HangerState.PlayerLoadOut));
        AddTab("Label_Drones", "drone", Key.D, () => open(HangerState.RudidSelect));
        AddTab("Label_Weapons", "cannon", Key.W, () => open(HangerState.WeaponSelect));
        AddTab("Label_Boosters", "plus", Key.O, openBoosters);
        return row.Get<RadioGroup>()!;

        void AddTab(string label, string icon, Key key, Action? onClick)
        {
            var tab = row.Tab(label, icon);
            tab.Key = key;
            tab.Clicked = onClick;
        }
    }

    public static SceneObject AtLeft(this SceneObject panel) => panel.Left(Look.Margin).Top(Look.TabContentTop).Width(SideWidth);
    public static SceneObject AtRight(this SceneObject panel) => panel.Right(Look.Margin).Top(ContentTop).Width(SideWidth);
    public static SceneObject InMiddle(this SceneObject part) => part.Left(MiddleLeft).Width(MiddleWidth).Bottom(Look.Margin);
}
