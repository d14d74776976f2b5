namespace Kestrova.World;

/// <summary>What is left of a boat lies deep in the water, and the wind drives it until it meets land, a ship or another wreck.</summary>
public sealed class Adrift : Component
{
    /// <summary>Metres by which the wreck sinks in the end.</summary>
    const float SinkDepth = 0.55f;

    /// <summary>Metres that it keeps from land.</summary>
    const float MinLandDistance = 4;

    /// <summary>Metres that it keeps from others.</summary>
    const float MinObjectDistance = 0.5f;

    /// <summary>The share of the wind's speed at which it drifts.</summary>
    const float WindShare = 0.16f;

    /// <summary>Seconds until it has sunk to <see cref="SinkDepth"/>.</summary>
    const float SinkDuration = 12;

    const float CheckInterval = 0.5f;

    float sunkDepth;
    bool isHeld;

    protected override void OnEnabled()
    {
        sunkDepth = 0;
        isHeld = false;
        Every(CheckInterval, LookAhead, CheckInterval);
    }

    protected override void OnDisabled() => CancelCalls();

    static Vector3 Wind => Game.Current.Drawing.Atmosphere.Wind with { Y = 0 };

    void LookAhead()
    {
        if (Game.Current.Drawing.Ground is not { } ground || Wind == default)
            return;

        var direction = Vector3.Normalize(Wind);
        var hull = Owner.Forward * (Get<BoxCollider>()?.Size.Z / 2 ?? 0);
        var ahead = Position + direction * MinLandDistance;
        isHeld = !IsSea(ahead) || !IsSea(ahead + hull) || !IsSea(ahead - hull) || Get<WreckObstacle>()?.HasRoomAt(Position + direction * MinObjectDistance) == false;

        bool IsSea(Vector3 position) => ground.IsSeaAt(position.X, position.Z);
    }

    protected override void OnFrame()
    {
        var sinkDistance = MathF.Min(SinkDepth - sunkDepth, SinkDepth / SinkDuration * Time.Delta);
        if (isHeld && sinkDistance <= 0)
            return;

        sunkDepth += sinkDistance;
        Position += (isHeld ? default : Wind * (WindShare * Time.Delta)) - new Vector3(0, sinkDistance, 0);
    }
}
