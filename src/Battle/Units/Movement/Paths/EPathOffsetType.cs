namespace Kestrova;

/// <summary>How the units on a path spread.</summary>
public enum EPathOffsetType { None, GlobalSineWave, Randomized, NormalizedControlledSpread, Count }
