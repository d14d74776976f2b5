namespace Kestrova;

/// <summary>The running combo: what it multiplies by, and what it has brought so far.</summary>
public sealed partial class CanvasHUDNotifications
{
    /// <summary>The share by which the shown score approaches the real one in each frame.</summary>
    const float ScoreSmoothing = 0.05f;

    float displayedScore;

    /// <summary>The points that the running combo has brought, not those of the whole mission.</summary>
    float totalScore;

    void OnIncStat(string stat, float value)
    {
        if (stat == "MissionScore")
            totalScore += value;
    }

    void OnSetStat(string stat, float value)
    {
        var isCombo = stat == "MissionScoreCombo";
        if (!isCombo && stat != "MissionScoreEventMultiplier")
            return;

        // Events with a scoring of their own don't multiply by the combo.
        if (!isCombo || MissionManagerScript.CurrentEvent is not { useScoreConfig: true })
            ShowMultiplier((int)value, isCombo ? objComboAdd : objMultiplierEvent);

        if (value <= 1)
        {
            displayedScore = 0;
            totalScore = 0;
        }
    }

    void ShowMultiplier(int value, SceneObject label)
    {
        label.Active = value > 1;
        if (value < 2)
            return;

        label.FindDeep("Times")!.Get<Text>()!.Value = $"×{value}";
        if (label != objComboAdd || MissionManagerScript.Instance is not { } mission)
            return;

        comboTween?.Kill();
        comboBar.Value = 1;
        comboBar.SkipAnimation();
        comboTween = new(comboBar, mission.m_ScoreComboLength, t => comboBar.Value = 1 - t) { Curve = Ease.Linear };
    }

    void ShowScore()
    {
        textScoreAdd.Owner.Active = totalScore >= 0.5f;   // in some events only several kills bring a point
        if (totalScore < 0.5f || displayedScore == totalScore)
            return;

        var before = MathF.Round(displayedScore);
        displayedScore += (totalScore - displayedScore) * ScoreSmoothing;
        if (totalScore - displayedScore < 0.5f)
            displayedScore = totalScore;

        if (before == 0 || MathF.Round(displayedScore) != before)
            textScoreAdd.Value = $"+{Utility.FormatAmount(Math.Max(1, (int)MathF.Round(displayedScore)))}";
    }
}
