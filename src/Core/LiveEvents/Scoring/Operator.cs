namespace ScoringSystem;

/// <summary>How a rule changes that part of the score.</summary>
public enum Operator { NONE, ADD, SUBTRACT, MULTIPLY, DIVIDE, ASSIGN }
