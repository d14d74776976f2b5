namespace Kestrova;

/// How a statistic changed.
public enum StatChangeType { Default, Add, Set, Count }
