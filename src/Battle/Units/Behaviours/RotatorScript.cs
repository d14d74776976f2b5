namespace Kestrova;

/// <summary>
/// Nothing in the game uses this. Turns its object by <see cref="RotateAmount"/> degrees in every frame. It may slow down, and starts anew when it is switched
/// on.
/// </summary>
public sealed class RotatorScript : Component
{
    public Vector3 RotateAmount;

    /// <summary>Despite its name it slows down: each turn is <see cref="rateOfAcc"/> times the previous one.</summary>
    public bool accelerate;
    public float rateOfAcc = 0.0256f;

    Vector3 oldRotate;
    Vector3 angles;

    protected override void OnCreated() => oldRotate = RotateAmount;

    protected override void OnEnabled()
    {
        RotateAmount = oldRotate;
        angles = Turn.AnglesOf(Owner.LocalRotation);
    }

    protected override void OnFrame()
    {
        angles += RotateAmount;
        Owner.LocalRotation = Turn.Euler(angles.X, angles.Y, angles.Z);
        if (accelerate)
            RotateAmount *= rateOfAcc;
    }
}
