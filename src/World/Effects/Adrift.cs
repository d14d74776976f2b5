namespace Kestrova.World;

/// What is left of a boat lies deep in the water, and the wind drives it until it meets land.
public sealed class Adrift : Component
{
    /// Metres: how much of it is under water at last, and how near it comes to land.
    const float Sinks = .55f, Berth = 4;

    /// Metres a second for each of the wind's, and seconds until it lies that deep.
    const float Drifts = .16f, Settles = 12;

    float deep;

    protected override void OnEnabled() => deep = 0;

    protected override void OnFrame()
    {
        if (Game.Current.Drawing.Ground is not { } ground)
            return;
        var wind = Game.Current.Drawing.Atmosphere.Wind with { Y = 0 };
        var (ahead, hull) = (Position + Vector3.Normalize(wind) * Berth, Owner.Forward * (Get<BoxCollider>()?.Size.Z / 2 ?? 0));
        var step = IsSea(ahead) && IsSea(ahead + hull) && IsSea(ahead - hull) ? wind * (Drifts * Time.Delta) : default;
        var sinks = MathF.Min(Sinks - deep, Sinks / Settles * Time.Delta);
        if (step == default && sinks <= 0)
            return;
        deep += sinks;
        Position += step - new Vector3(0, sinks, 0);

        bool IsSea(Vector3 place) => ground.IsSeaAt(place.X, place.Z);
    }
}
