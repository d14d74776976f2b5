namespace Kestrova;

/// The list of what wins and loses the mission.
public sealed partial class CanvasHUDHeader
{
    /// More steps than this melt into one bar.
    const int MostSteps = 12;

    sealed record Line(HudGoal Goal, Text Progress, Bar? Bar);

    readonly List<Line> lines = [];
    SceneObject objectives = null!;

    void InitObjective()
    {
        foreach (var goal in HudGoal.OfMission())
        {
            var row = objectives.Row(14).Named("Goal");
            row.Icon(goal.Icon, 28, goal.Colour);
            row.Text(goal.Text).Grow().Wraps = true;
            var progress = row.Text(goal.Progress(), Font.Value).Named("Progress");
            var bar = goal.Share() < 0 ? null
                : objectives.Column().Pad(42, 0, 0, 0).Bar(BarKind.Progress, 0, goal.Steps <= MostSteps ? goal.Steps : 0)
                    .Height(12);
            lines.Add(new(goal, progress, bar));
        }
    }

    void UpdateObjective()
    {
        foreach (var (goal, progress, bar) in lines)
        {
            bar?.Value = goal.Share();
            var now = goal.Progress();
            if (now == progress.Value)
                continue;
            if (progress.Value != "" && goal.Steps > 0)
                Pulse(progress);
            progress.Value = now;
        }
    }
}
