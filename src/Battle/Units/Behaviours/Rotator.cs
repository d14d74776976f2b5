namespace Kestrova;

/// <summary>Nothing in the game uses this. Turns its object by these degrees in every physics step.</summary>
public sealed class Rotator : Component
{
    public float rotationX;
    public float rotationY;
    public float rotationZ;

    protected override void OnPhysicsStep() => Owner.LocalRotation *= Turn.Euler(rotationX, rotationY, rotationZ);
}
