namespace Kestrova;

/// <summary>The list of what wins and loses the mission, and of its challenges if the player wants to keep them in sight.</summary>
public sealed partial class CanvasHUDHeader
{
    /// <summary>Setting of the player: 1 keeps the challenges in sight.</summary>
    public const string ShowChallengesKey = "ForceOIOpen";

    /// <summary>Goals with more steps than this have a bar without steps.</summary>
    const int MaxSteps = 12;

    sealed record Line(HudGoal Goal, Text? Progress, Bar? Bar);

    readonly List<Line> lines = [];
    readonly List<(CanvasHUDNotifications.Challenge Challenge, CanvasPopupPauseChallengeObject Line)> challenges = [];
    SceneObject objectives = null!;
    SceneObject goals = null!;

    /// <summary>
    /// Lists the goals, and does so again when the player skips the lessons, as the mission can be lost from then on. A goal with a bar has
    /// its count beside the bar, which leaves the whole line to its words. Seconds are told by the clock in the corner.
    /// </summary>
    void InitObjective()
    {
        lines.Clear();
        goals.Children.ToList().ForEach(line => line.Destroy());
        foreach (var goal in HudGoal.GetMissionGoals())
        {
            var line = goals.Column(2).Named("Goal");
            var row = line.Row(14);
            row.Icon(goal.Icon, 28, goal.Colour);
            row.Text(goal.TextOrKey).Grow().Wraps = true;
            Bar? bar = null;
            if (goal.GetCompletedFraction() >= 0)
            {
                row = line.Row(18).Pad(42, 0, 0, 0);
                bar = row.Bar(BarKind.Progress, 0, goal.Steps <= MaxSteps ? goal.Steps : 0).Size(0, 12).Grow();
            }

            lines.Add(new(goal, goal.IsTimed ? null : row.Text(goal.GetProgressText(), Font.Emphasis).Named("Progress"), bar));
        }
    }

    /// <summary>Lists the challenges, which are known once the mission has begun.</summary>
    void InitChallenges()
    {
        if (Prefs.GetInt(ShowChallengesKey) == 1)
            foreach (var challenge in Hud?.canvasNotif.Challenges ?? [])
                challenges.Add((challenge, objectives.Box("Challenge").Add<CanvasPopupPauseChallengeObject>()));

        UpdateObjective();
    }

    void UpdateObjective()
    {
        UpdateGoals(areTimed: false);
        foreach (var (challenge, line) in challenges)
            line.EnableChallenge(challenge.WasMetAtStart, challenge.ConditionsMetAtStart, challenge.Analyst);   // shows how far it is
    }

    /// <summary>Shows how far the goals are. Those that count seconds tick with the mission's clock.</summary>
    void UpdateGoals(bool areTimed)
    {
        foreach (var (goal, progress, bar) in lines)
        {
            if (goal.IsTimed != areTimed)
                continue;

            bar?.Value = goal.GetCompletedFraction();
            if (progress is null)
                continue;

            var text = goal.GetProgressText();
            if (text == progress.Value)
                continue;

            if (progress.Value != "")
                Pulse(progress);

            progress.Value = text;
        }
    }
}
