namespace Kestrova;

/// <summary>The effects on a camera's picture.</summary>
public sealed record PictureProfile(bool IsThermal, PictureEffects Effects);
