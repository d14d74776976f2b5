namespace ScoringSystem;

/// How a rule changes it.
public enum Operator { NONE, ADD, SUBTRACT, MULTIPLY, DIVIDE, ASSIGN }
