namespace Kestrova;

/// <summary>The day's reward and mission, below the next mission of the campaign. Hidden when there are none.</summary>
sealed class HomeToday : Component
{
    const float CheckInterval = 0.5f;

    SceneObject panel = null!;
    SceneObject line = null!;
    HomeRow[] rows = [];

    public static void Build(SceneObject column) => column.Add<HomeToday>(today =>
    {
        today.panel = column.Panel().Named("Today");
        var reward = HomeRow.Build<HomeDailyReward>(today.panel, "gift", "Label_DailyReward", Key.C);
        today.line = today.panel.Hairline();
        today.rows = [reward, HomeRow.Build<HomeDailyMission>(today.panel, "objective", "Label_DailyMission", Key.M)];
        today.Refresh();
    });

    protected override void OnStarted() => Every(CheckInterval, Refresh);

    void Refresh()
    {
        foreach (var row in rows)
            row.Refresh();

        panel.Active = Array.Exists(rows, row => row.IsShown);
        line.Active = Array.TrueForAll(rows, row => row.IsShown);
    }
}
