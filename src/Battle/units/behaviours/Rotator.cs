namespace Kestrova;

/// Turns its object in every physics step, by so many degrees.
public sealed class Rotator : Component
{
    public float rotationX, rotationY, rotationZ;

    protected override void OnPhysicsStep() => Owner.LocalRotation *= Turn.Euler(rotationX, rotationY, rotationZ);
}
