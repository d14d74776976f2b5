namespace Kestrova.World;

/// <summary>What is left of a boat lies deep in the water, and the wind drives it until it meets land, a ship or another wreck.</summary>
public sealed class Adrift : Component
{
    const float
        Sinks = 0.55f,   // metres of it under water in the end
        Berth = 4,      // metres that it keeps from land
        Fender = 0.5f;   // metres that it keeps from others

    const float
        Drifts = 0.16f,   // metres a second, for each of the wind's
        Settles = 12,    // seconds until it has sunk that far
        Rhythm = 0.5f;    // seconds between two looks ahead

    float deep;
    bool isHeld;

    protected override void OnEnabled()
    {
        deep = 0;
        isHeld = false;
        Every(Rhythm, nameof(LookAhead), Rhythm);
    }

    protected override void OnDisabled() => CancelCalls();

    static Vector3 Wind => Game.Current.Drawing.Atmosphere.Wind with { Y = 0 };

    void LookAhead()
    {
        if (Game.Current.Drawing.Ground is not { } ground || Wind == default)
            return;

        var way = Vector3.Normalize(Wind);
        var hull = Owner.Forward * (Get<BoxCollider>()?.Size.Z / 2 ?? 0);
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
