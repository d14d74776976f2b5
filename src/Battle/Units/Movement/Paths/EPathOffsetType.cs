namespace Kestrova;

/// <summary>How the units on a path spread.</summary>
public enum EPathOffsetType
{
    None,

    /// <summary>Each unit sways from side to side as it walks.</summary>
    GlobalSineWave,
    Randomized,

    /// <summary>Each unit walks a fixed step beside the one before. At the edge of the path, the steps turn back.</summary>
    NormalizedControlledSpread,

    Count,
}
