namespace Kestrova;

/// <summary>The achievements that the player is nearest to.</summary>
static class HomeGoals
{
    const int MaxGoals = 3;

    /// <summary>Builds the panel. With <paramref name="fillsColumn"/> it spreads to the end of the column.</summary>
    public static void Build(SceneObject o, bool fillsColumn)
    {
        var all = AchievementSeries.All;
        var nearest = all.FindAll(series => !series.IsComplete).OrderByDescending(series => series.Progress.Share).Take(MaxGoals).ToArray();
        if (nearest.Length == 0)
            return;

        var progress = LocalizationPlatform.FormatText("Label_Of", $"{all.Sum(series => series.ReachedCount)}", $"{all.Sum(series => series.StepCount)}");
        var panel = o.Panel("Label_Goals", progress);
        if (fillsColumn)
            panel.Grow();

        foreach (var series in nearest)
            Show(panel.EmptyButton(series.Name, ButtonKind.Bare).Height(72).Grow(), series);
    }

    /// <summary>Shows a series; a click leads to the profile, which has all of them.</summary>
    static void Show(Button tile, AchievementSeries series)
    {
        tile.Clicked = () => RUDID_PanelManager.GoToState(ProfileScreen.Name);
        var row = tile.Owner.Row(18).Fill();
        row.Icon(series.Icon, 32);
        var progress = row.Column(8).Grow();
        var line = progress.Row();
        line.Text(series.Goal).Grow();
        line.Text(Utility.FormatAmount(series.Progress.Count), Font.Emphasis, Look.SecondaryText);
        progress.Bar(BarKind.Progress, series.Progress.Share);
    }
}
