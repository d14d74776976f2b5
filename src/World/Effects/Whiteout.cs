namespace Kestrova.World;

/// Snow so thick that nothing but warmth gets through.
public sealed class Whiteout : Component
{
    const float Fog = .014f;

    protected override void OnStarted() => Game.Current.Drawing.Atmosphere = Game.Current.Drawing.Atmosphere with { FogPerMetre = Fog };
}
