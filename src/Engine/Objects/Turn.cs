namespace Engine;

/// Helpers for rotations. Angles are degrees; yaw 0 looks along +Z, 90 along +X.
public static class Turn
{
    const float ToRadians = MathF.PI / 180;

    public static Quaternion Yaw(float degrees) =>
        Quaternion.CreateFromAxisAngle(Vector3.UnitY, degrees * ToRadians);

    public static Quaternion Euler(float pitch, float yaw, float roll) =>
        Quaternion.CreateFromYawPitchRoll(yaw * ToRadians, pitch * ToRadians, roll * ToRadians);

    /// The rotation that looks along a direction, upright; the other one for a direction without length.
    public static Quaternion Towards(Vector3 direction, Quaternion otherwise)
    {
        if (direction.LengthSquared() < 1e-10f)
            return otherwise;
        var yaw = HalfWayTo(new(direction.Z, direction.X));
        var pitch = HalfWayTo(new(new Vector2(direction.X, direction.Z).Length(), -direction.Y));
        return new(yaw.X * pitch.Y, yaw.Y * pitch.X, -yaw.Y * pitch.Y, yaw.X * pitch.X);
    }

    /// Cosine and sine of half a direction's angle: rotations are made of these, and roots cost far less than angles.
    static Vector2 HalfWayTo(Vector2 way)
    {
        var length = way.Length();
        return length == 0 ? Vector2.UnitX
            : Vector2.Normalize(way.X >= 0 ? new(way.X + length, way.Y) : new(MathF.Abs(way.Y), MathF.CopySign(length - way.X, way.Y)));
    }

    /// Any rotation, each as likely as the others.
    public static Quaternion Any(Random chance)
    {
        var (share, first, second) = (chance.NextSingle(), chance.NextSingle() * MathF.Tau, chance.NextSingle() * MathF.Tau);
        var (a, b) = (MathF.Sqrt(1 - share), MathF.Sqrt(share));
        return new(a * MathF.Sin(first), a * MathF.Cos(first), b * MathF.Sin(second), b * MathF.Cos(second));
    }

    /// What Euler made it from: pitch, yaw and roll.
    public static Vector3 AnglesOf(Quaternion rotation)
    {
        var (right, up) = (Vector3.Transform(Vector3.UnitX, rotation), Vector3.Transform(Vector3.UnitY, rotation));
        var pitch = -MathF.Asin(Math.Clamp(Vector3.Transform(Vector3.UnitZ, rotation).Y, -1, 1)) / ToRadians;
        return new(pitch, YawOf(rotation), MathF.Atan2(right.Y, up.Y) / ToRadians);
    }

    public static float YawOf(Quaternion rotation)
    {
        var forward = Vector3.Transform(Vector3.UnitZ, rotation);
        return MathF.Atan2(forward.X, forward.Z) / ToRadians;
    }

    /// Turns from one rotation to another by at most so many degrees.
    public static Quaternion Step(Quaternion from, Quaternion to, float degrees)
    {
        var angle = AngleBetween(from, to);
        return angle <= degrees ? to : Quaternion.Slerp(from, to, degrees / angle);
    }

    public static float AngleBetween(Quaternion a, Quaternion b) =>
        2 * MathF.Acos(Math.Clamp(MathF.Abs(Quaternion.Dot(a, b)), 0, 1)) / ToRadians;

    public static float AngleBetween(Vector3 a, Vector3 b)
    {
        var lengths = MathF.Sqrt(a.LengthSquared() * b.LengthSquared());
        return lengths < 1e-12f ? 0 : MathF.Acos(Math.Clamp(Vector3.Dot(a, b) / lengths, -1, 1)) / ToRadians;
    }

    /// The shortest way from one angle to another, -180 to 180.
    public static float Difference(float from, float to)
    {
        var difference = (to - from) % 360;
        return difference > 180 ? difference - 360 : difference < -180 ? difference + 360 : difference;
    }
}
