namespace Kestrova;

/// <summary>What a camera makes of its picture.</summary>
public sealed record PictureProfile(bool IsThermal, PictureEffects Effects);
