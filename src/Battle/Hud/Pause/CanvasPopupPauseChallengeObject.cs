namespace Kestrova;

/// <summary>A line of the pause popup: a goal, and how far the player is.</summary>
public sealed class CanvasPopupPauseChallengeObject : Component
{
    Image icon = null!;
    Text textObjective = null!;
    Text textProgress = null!;
    Text textComplete = null!;
    Bar progress = null!;

    protected override void OnCreated()
    {
        Owner.Add<RowLayout>(row => row.Gap = 18);
        icon = Owner.Icon("objective", 32);
        var column = Owner.Column(8).Grow();
        var line = column.Row();
        textObjective = line.Text("").Grow();
        textProgress = line.Text("", Font.Emphasis, Look.SecondaryText);
        textComplete = line.Text("", Font.Emphasis);
        progress = column.Bar(BarKind.Progress, 0);
    }

    /// <summary>Nothing in the game uses this.</summary>
    public void DisableChallenge() => Owner.Active = false;

    /// <summary>
    /// Shows how far a challenge is. <paramref name="initComplete"/> and <paramref name="conditionStates"/> tell whether the challenge and each of
    /// its conditions were met when the mission began: if one of them no longer is, the challenge has failed.
    /// </summary>
    public void EnableChallenge(bool initComplete, List<bool> conditionStates, AnalystScript? analyst)
    {
        Owner.Active = true;
        var goal = StaticDataFinder.GetAchievementFromPK(analyst?.m_AchievementPK ?? "");
        textObjective.Value = goal?.name ?? "Label_NotAvailable";
        if (analyst is null || goal is null)
            Show(outcome: "", Look.PrimaryText, count: "", share: 0);
        else if (HasFailed(analyst, initComplete, conditionStates))
            Show("Label_Failed", Look.Bad, count: "", share: 0);
        else
        {
            var isMet = analyst.AreAllConditionsMetInGame();   // differs from AreAllConditionsMet for one objective
            var showsProgress = analyst.DisplayStats();
            Show(isMet ? "Label_Complete" : "", isMet ? Look.Good : Look.PrimaryText, showsProgress ? analyst.GetAnalystProgressAsString() : "",
                share: showsProgress && !analyst.HideProgressBar() ? analyst.GetAnalystProgressAsPercent() : 0);
        }
    }

    static bool HasFailed(AnalystScript analyst, bool wasMet, List<bool> conditionsBefore) =>
        (wasMet && !analyst.AreAllConditionsMet()) || analyst.CheckConditionStatesSeperately(conditionsBefore);

    void Show(string outcome, SkiaSharp.SKColor colour, string count, float share)
    {
        textComplete.Value = outcome;
        textComplete.Owner.Active = outcome != "";
        textProgress.Value = count;
        textProgress.Owner.Active = count != "";
        textObjective.Colour = colour;
        textComplete.Colour = colour;
        icon.Colour = colour;
        progress.Owner.Active = share > 0;
        progress.Value = share;
    }
}
