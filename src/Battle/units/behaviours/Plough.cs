namespace Kestrova;

/// <summary>A heavy vehicle that doesn't stop for the infected: it knocks down those who stand before it.</summary>
public sealed class Plough : Component
{
    /// <summary>Seconds between two blows.</summary>
    const float Rhythm = 0.1f;

    /// <summary>Metres a second below which it knocks nobody down.</summary>
    const float Slowest = 2;

    /// <summary>Metres that it reaches before its bumper.</summary>
    const float Ahead = 0.8f;

    static readonly uint infected = Layers.Mask("TeamZombie");

    BoxCollider hull = null!;
    Vector3 last;

    protected override void OnCreated() => hull = Get<BoxCollider>()!;

    protected override void OnEnabled()
    {
        last = Position;
        Every(Rhythm, nameof(KnockDown), Rhythm);
    }

    protected override void OnDisabled() => CancelCalls();

    void KnockDown()
    {
        var speed = Vector3.Distance(Position, last) / Rhythm;
        last = Position;
        if (speed < Slowest)
            return;

        var bumper = Position + Owner.Forward * (hull.Size.Z / 2 + Ahead - hull.Size.X / 2);
        foreach (var hit in Physics.Overlap(bumper, hull.Size.X / 2 + Ahead, infected))
            hit.Object.Send("OnBuildingCollapse", Owner);
    }
}
