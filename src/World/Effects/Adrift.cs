namespace Kestrova.World;

/// What is left of a boat lies deep in the water, and the wind drives it until it meets land, a ship or another wreck.
public sealed class Adrift : Component
{
    /// Metres: how much of it is under water at last, and how near it comes to land and to others.
    const float Sinks = .55f, Berth = 4, Fender = .5f;

    /// Metres a second for each of the wind's, seconds until it lies that deep, and from one look ahead to the next.
    const float Drifts = .16f, Settles = 12, Rhythm = .5f;

    float deep;
    bool isHeld;

    protected override void OnEnabled()
    {
        (deep, isHeld) = (0, false);
        Every(Rhythm, nameof(LookAhead), Rhythm);
    }

    protected override void OnDisabled() => CancelCalls();

    static Vector3 Wind => Game.Current.Drawing.Atmosphere.Wind with { Y = 0 };

    void LookAhead()
    {
        if (Game.Current.Drawing.Ground is not { } ground || Wind == default)
            return;
        var (way, hull) = (Vector3.Normalize(Wind), Owner.Forward * (Get<BoxCollider>()?.Size.Z / 2 ?? 0));
        var ahead = Position + way * Berth;
        isHeld = !IsSea(ahead) || !IsSea(ahead + hull) || !IsSea(ahead - hull) || Get<Relic>()?.HasRoomAt(Position + way * Fender) == false;

        bool IsSea(Vector3 place) => ground.IsSeaAt(place.X, place.Z);
    }

    protected override void OnFrame()
    {
        var sinks = MathF.Min(Sinks - deep, Sinks / Settles * Time.Delta);
        if (isHeld && sinks <= 0)
            return;
        deep += sinks;
        Position += (isHeld ? default : Wind * (Drifts * Time.Delta)) - new Vector3(0, sinks, 0);
    }
}
