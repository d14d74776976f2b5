namespace Engine;

/// What a camera adds to its picture.
[Flags]
public enum PictureEffects
{
    None = 0,

    /// Out of focus, for a game behind a menu.
    Blur = 1,

    /// Fire and lamps shine beyond their edges.
    Bloom = 2,

    /// Colours part towards the corners, as through a plain lens.
    Fringes = 4,

    /// Deeper shade in corners and folds.
    DeepShade = 8,

    /// Lines of a thermal screen.
    ScanLines = 16,

    /// Little light, made much of, in green.
    NightGlass = 32,
}
