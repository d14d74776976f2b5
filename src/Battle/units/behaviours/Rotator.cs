namespace Kestrova;

/// Nothing in the game uses this. Turns its object by these degrees in every physics step.
public sealed class Rotator : Component
{
    public float rotationX, rotationY, rotationZ;

    protected override void OnPhysicsStep() => Owner.LocalRotation *= Turn.Euler(rotationX, rotationY, rotationZ);
}
