namespace Kestrova.World;

/// <summary>Snow so thick that nothing but warmth gets through.</summary>
public sealed class Whiteout : Component
{
    const float FogDensity = 0.014f;

    protected override void OnStarted() => Game.Current.Drawing.Atmosphere = Game.Current.Drawing.Atmosphere with { FogPerMetre = FogDensity };
}
