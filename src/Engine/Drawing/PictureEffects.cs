namespace Engine;

/// <summary>What a camera adds to its picture.</summary>
[Flags]
public enum PictureEffects
{
    None = 0,

    /// <summary>Out of focus, for a game behind a menu.</summary>
    Blur = 1,

    /// <summary>Fire and lamps shine beyond their edges.</summary>
    Bloom = 2,

    /// <summary>Colours part towards the corners, as through a plain lens.</summary>
    ChromaticAberration = 4,

    /// <summary>Deeper shade in corners and folds.</summary>
    StrongOcclusion = 8,

    /// <summary>Lines of a thermal screen.</summary>
    ScanLines = 16,

    /// <summary>Amplifies the light, and shows it in green.</summary>
    NightVision = 32,
}
