namespace Kestrova;

/// <summary>A heavy vehicle that doesn't stop for the infected: it knocks down those who stand before it.</summary>
public sealed class Plough : Component
{
    const float HitInterval = 0.1f;

    /// <summary>Metres a second below which the vehicle knocks nobody down.</summary>
    const float MinSpeed = 2;

    /// <summary>Metres to each side within which the vehicle knocks people down; ahead of its bumper, twice as many.</summary>
    const float BumperReach = 0.8f;

    static readonly uint infectedLayers = Layers.Mask("TeamZombie");

    BoxCollider hull = null!;
    Vector3 lastPosition;

    protected override void OnCreated() => hull = Get<BoxCollider>()!;

    protected override void OnEnabled()
    {
        lastPosition = Position;
        Every(HitInterval, KnockDown, HitInterval);
    }

    protected override void OnDisabled() => CancelCalls();

    void KnockDown()
    {
        var speed = Vector3.Distance(Position, lastPosition) / HitInterval;
        lastPosition = Position;
        if (speed < MinSpeed)
            return;

        var hitCentre = Position + Owner.Forward * (hull.Size.Z / 2 + BumperReach - hull.Size.X / 2);
        foreach (var hit in Physics.Overlap(hitCentre, hull.Size.X / 2 + BumperReach, infectedLayers))
            hit.Object.KillBy(Owner);
    }
}
