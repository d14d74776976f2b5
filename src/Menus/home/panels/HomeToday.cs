namespace Kestrova;

/// <summary>What the day brings, below the next mission. Out of sight on days that bring nothing.</summary>
sealed class HomeToday : Component
{
    const float LookAgain = 0.5f;

    SceneObject panel = null!;
    SceneObject line = null!;
    HomeRow[] rows = [];

    public static void Build(SceneObject column) => column.Add<HomeToday>(it =>
    {
        it.panel = column.Panel().Named("Today");
        var reward = HomeRow.Build<HomeDailyReward>(it.panel, "gift", "Label_DailyReward", Key.C);
        it.line = it.panel.Hairline();
        it.rows = [reward, HomeRow.Build<HomeDailyMission>(it.panel, "objective", "Label_DailyMission", Key.M)];
        it.Refresh();
    });

    protected override void OnStarted() => Every(LookAgain, nameof(Refresh));

    void Refresh()
    {
        foreach (var row in rows)
            row.Refresh();

        panel.Active = Array.Exists(rows, row => row.IsThere);
        line.Active = Array.TrueForAll(rows, row => row.IsThere);
    }
}
