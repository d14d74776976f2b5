namespace Kestrova;

/// <summary>How a statistic changed.</summary>
public enum StatChangeType { Default, Add, Set, Count }
