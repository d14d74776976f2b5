namespace Kestrova.World;

/// <summary>Turns about the upright axis: rotors and radar dishes.</summary>
public sealed class Spin : Component
{
    /// <summary>Degrees a second.</summary>
    public float Speed;

    protected override void OnFrame() =>
        Owner.LocalRotation *= Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians(Speed * Time.Delta));
}
