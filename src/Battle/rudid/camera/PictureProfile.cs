namespace Kestrova;

/// What a camera makes of its picture.
public sealed record PictureProfile(bool IsThermal, PictureEffects Effects);
