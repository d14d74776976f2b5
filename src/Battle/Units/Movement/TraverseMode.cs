namespace Kestrova;

/// <summary>How a unit walks its destinations.</summary>
public enum TraverseMode { NONE, PATH, LOOP, REVERSE, RANDOM, PATROL, WANDER, PATH_ONCE, ERATIC, FOLLOW }
