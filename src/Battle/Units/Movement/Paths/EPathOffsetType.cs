namespace Kestrova;

/// <summary>How the units on a path spread.</summary>
public enum EPathOffsetType
{
    None, GlobalSineWave, Randomized,

    /// <summary>Each unit walks a fixed step beside the one before. At the edge of the path, the steps turn back.</summary>
    NormalizedControlledSpread,

    Count,
}
