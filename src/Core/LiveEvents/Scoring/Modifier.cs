namespace ScoringSystem;

/// <summary>The part of a running score that a rule changes.</summary>
public enum Modifier { NONE, SCORE, MULTIPLIER, TIME }
