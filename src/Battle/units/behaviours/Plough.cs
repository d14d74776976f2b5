namespace Kestrova;

/// A heavy vehicle that stops for none of the infected: who stands before it is knocked down.
public sealed class Plough : Component
{
    /// Seconds, metres a second below which it only pushes, and metres before its bumper.
    const float Rhythm = 0.1f, Slowest = 2, Ahead = 0.8f;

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
