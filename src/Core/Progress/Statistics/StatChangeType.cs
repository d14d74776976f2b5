namespace Kestrova;

/// <summary>How a statistic changed. The game uses only Add and Set.</summary>
public enum StatChangeType { Default, Add, Set, Count }
