namespace Kestrova.World;

/// Turns about the upright axis: rotors and radar dishes.
public sealed class Spin : Component
{
    /// Degrees a second.
    public float Speed;

    protected override void OnFrame() =>
        Owner.LocalRotation *= Quaternion.CreateFromAxisAngle(Vector3.UnitY, Speed * Time.Delta * MathF.PI / 180);
}
