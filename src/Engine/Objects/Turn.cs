namespace Engine;

/// <summary>Helpers for rotations. Angles are degrees; yaw 0 looks along +Z, 90 along +X.</summary>
public static class Turn
{
    const float ToRadians = MathF.PI / 180;

    public static Quaternion Yaw(float degrees) =>
        Quaternion.CreateFromAxisAngle(Vector3.UnitY, degrees * ToRadians);

    public static Quaternion Euler(float pitch, float yaw, float roll) =>
        Quaternion.CreateFromYawPitchRoll(yaw * ToRadians, pitch * ToRadians, roll * ToRadians);

    /// <summary>The upright rotation that looks along a direction; <paramref name="defaultValue"/> if the direction has no length.</summary>
    public static Quaternion Towards(Vector3 direction, Quaternion defaultValue)
    {
        if (direction.LengthSquared() < 1e-10f)
            return defaultValue;

        var x = direction.X;
        var y = direction.Y;
        var z = direction.Z;
        var level = MathF.Sqrt(x * x + z * z);
        var yaw = Half(z, x, level);
        var pitch = Half(level, -y, direction.Length());
        return Quaternion.Normalize(new(yaw.Cos * pitch.Sin, yaw.Sin * pitch.Cos, -yaw.Sin * pitch.Sin, yaw.Cos * pitch.Cos));
    }

    /// <summary>Cosine and sine of half an angle, both times the same factor. Faster than computing the angle.</summary>
    static (float Cos, float Sin) Half(float ahead, float aside, float length)
    {
        if (length < 1e-6f)
            return (1, 0);

        return ahead >= 0 ? (ahead + length, aside) : (MathF.Abs(aside), MathF.CopySign(length - ahead, aside));
    }

    /// <summary>Any rotation, each as likely as the others.</summary>
    public static Quaternion RandomRotation(Random random)
    {
        var share = random.NextSingle();
        var first = random.NextSingle() * MathF.Tau;
        var second = random.NextSingle() * MathF.Tau;
        var a = MathF.Sqrt(1 - share);
        var b = MathF.Sqrt(share);
        return new(a * MathF.Sin(first), a * MathF.Cos(first), b * MathF.Sin(second), b * MathF.Cos(second));
    }

    /// <summary>The pitch, yaw and roll from which Euler makes this rotation.</summary>
    public static Vector3 AnglesOf(Quaternion rotation)
    {
        var left = Vector3.Transform(Vector3.UnitX, rotation);
        var up = Vector3.Transform(Vector3.UnitY, rotation);
        var pitch = -MathF.Asin(Math.Clamp(Vector3.Transform(Vector3.UnitZ, rotation).Y, -1, 1)) / ToRadians;
        return new(pitch, YawOf(rotation), MathF.Atan2(left.Y, up.Y) / ToRadians);
    }

    public static float YawOf(Quaternion rotation)
    {
        var forward = Vector3.Transform(Vector3.UnitZ, rotation);
        return MathF.Atan2(forward.X, forward.Z) / ToRadians;
    }

    /// <summary>Turns from one rotation towards another, by at most <paramref name="degrees"/>.</summary>
    public static Quaternion RotateTowards(Quaternion from, Quaternion to, float degrees)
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

    /// <summary>The shortest way from one angle to another, -180 to 180.</summary>
    public static float Difference(float from, float to)
    {
        var difference = (to - from) % 360;
        return difference switch
        {
            > 180 => difference - 360,
            < -180 => difference + 360,
            _ => difference,
        };
    }
}
