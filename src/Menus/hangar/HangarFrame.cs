namespace Kestrova;

/// <summary>What the hangar and the boosters have in common: three columns, the tabs above them, and shade behind their words.</summary>
static class HangarFrame
{
    public const float Side = 480;
    public const float Middle = Look.Margin + Side + Look.Gap;
    public const float MiddleWidth = 1920 - 2 * Middle;

    /// <summary>Where panels begin: beside the tabs, and below them.</summary>
    public const float Top = 120;

    /// <summary>Makes the object a screen, and gives its page.</summary>
    public static SceneObject HangarPage(this SceneObject o)
    {
        o.Screen();
        o.Shade(Look.Void.Alpha(0.85f), Look.Void.Alpha(0)).Left(0).Top(0).Right(0).Height(520);
        o.Shade(Look.Void.Alpha(0), Look.Void.Alpha(0.7f)).Left(0).Bottom(0).Right(0).Height(340);
        return o.Page();
    }

    /// <summary>The views of the hangar in their order, then the boosters.</summary>
    public static Choice HangarTabs(this SceneObject page, Action<HangerState> open, Action? openBoosters)
    {
        var row = page.Tabs().At(Look.Margin, Top);
        Tab("Label_Loadout", "loadout", Key.L, () => open(HangerState.PlayerLoadOut));
        Tab("Label_Drones", "drone", Key.D, () => open(HangerState.RudidSelect));
        Tab("Label_Weapons", "cannon", Key.W, () => open(HangerState.WeaponSelect));
        Tab("Label_Boosters", "plus", Key.O, openBoosters);
        return row.Get<Choice>()!;

        void Tab(string label, string icon, Key key, Action? clicked)
        {
            var tab = row.Tab(label, icon);
            tab.Key = key;
            tab.Clicked = clicked;
        }
    }

    /// <summary>The line above a panel's rule, for titles that change.</summary>
    public static SceneObject PanelHead(this SceneObject panel)
    {
        var head = panel.Pad(Look.Padding, 8, Look.Padding, Look.Padding).Column(4).Named("Head");
        var line = head.Row(12).Height(48);
        head.Hairline();
        return line;
    }

    public static SceneObject AtLeft(this SceneObject panel) => panel.Left(Look.Margin).Top(Look.BelowTabs).Width(Side);
    public static SceneObject AtRight(this SceneObject panel) => panel.Right(Look.Margin).Top(Top).Width(Side);
    public static SceneObject InMiddle(this SceneObject part) => part.Left(Middle).Width(MiddleWidth).Bottom(Look.Margin);
}
