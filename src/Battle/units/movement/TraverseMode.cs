namespace Kestrova;

/// How a unit walks its destinations.
public enum TraverseMode { NONE, PATH, LOOP, REVERSE, RANDOM, PATROL, WANDER, PATH_ONCE, ERATIC, FOLLOW }
