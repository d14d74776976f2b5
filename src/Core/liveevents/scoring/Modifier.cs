namespace ScoringSystem;

/// The part of a running score that a rule changes.
public enum Modifier { NONE, SCORE, MULTIPLIER, TIME }
