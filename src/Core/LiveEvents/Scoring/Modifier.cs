namespace ScoringSystem;

/// <summary>What a rule for scores changes: the score, its multiplier or the time. <see cref="Operator"/> tells how.</summary>
public enum Modifier { NONE, SCORE, MULTIPLIER, TIME }
