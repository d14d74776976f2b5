namespace ScoringSystem;

/// How a rule changes that part of the score.
public enum Operator { NONE, ADD, SUBTRACT, MULTIPLY, DIVIDE, ASSIGN }
