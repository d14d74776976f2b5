namespace ScoringSystem;

/// <summary>How a rule changes the part of the running score that its <see cref="Modifier"/> names.</summary>
public enum Operator { NONE, ADD, SUBTRACT, MULTIPLY, DIVIDE, ASSIGN }
