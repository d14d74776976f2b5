namespace ScoringSystem;

/// <summary>The points of the latest kill, not the mission's total. Only the multiplier and the seconds won go on through the mission.</summary>
public sealed class ScoreMultiplierValue(float score, float multiplier)
{
    public float Score { get; private set; } = score;
    public float Multiplier { get; private set; } = multiplier;
    public float Time { get; private set; }

    public void SetMultiplier(float value) => Multiplier = value;

    public void Modify(Score rule)
    {
        if (rule.SelectedModifier == Modifier.SCORE)
            Score = rule.ApplyTo(Score);
        else if (rule.SelectedModifier == Modifier.MULTIPLIER)
            Multiplier = rule.ApplyTo(Multiplier);
        else if (rule.SelectedModifier == Modifier.TIME)
            Time = rule.ApplyTo(Time);
    }

    public void Reset()
    {
        Score = 0;
        Multiplier = 1;
        Time = 0;
    }

    public void Reset(Modifier part)
    {
        if (part == Modifier.SCORE)
            Score = 0;
        else if (part == Modifier.MULTIPLIER)
            Multiplier = 1;
        else if (part == Modifier.TIME)
            Time = 0;
    }
}
