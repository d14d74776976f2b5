namespace Kestrova;

/// How the units on a path spread.
public enum EPathOffsetType { None, GlobalSineWave, Randomized, NormalizedControlledSpread, Count }
