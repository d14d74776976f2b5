namespace Kestrova.World;

/// <summary>Degrees about X, then Y, then Z. X swings an arm or leg back and nods the head forwards, Y turns to the left.</summary>
readonly record struct Angles(float X, float Y = 0, float Z = 0)
{
    /// <summary>The same angles for the other side of the body.</summary>
    public Angles Mirrored => new(X, -Y, -Z);

    public static Angles Lerp(Angles a, Angles b, float share) =>
        new(float.Lerp(a.X, b.X, share), float.Lerp(a.Y, b.Y, share), float.Lerp(a.Z, b.Z, share));

    public Matrix4x4 ToMatrix() => Matrix4x4.CreateRotationX(float.DegreesToRadians(X))
        * Matrix4x4.CreateRotationY(float.DegreesToRadians(Y)) * Matrix4x4.CreateRotationZ(float.DegreesToRadians(Z));
}
