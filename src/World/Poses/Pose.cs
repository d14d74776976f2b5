namespace Kestrova.World;

/// Degrees about X, then Y, then Z. X swings an arm or leg back and nods the head forwards, Y turns to the left.
readonly record struct Angles(float X, float Y = 0, float Z = 0)
{
    public static Angles Between(Angles a, Angles b, float share) =>
        new(a.X + (b.X - a.X) * share, a.Y + (b.Y - a.Y) * share, a.Z + (b.Z - a.Z) * share);

    public Matrix4x4 ToMatrix()
    {
        const float Degree = MathF.PI / 180;
        return Matrix4x4.CreateRotationX(X * Degree)
            * Matrix4x4.CreateRotationY(Y * Degree) * Matrix4x4.CreateRotationZ(Z * Degree);
    }
}

/// How a person holds every part of the body. What isn't named hangs or stands straight.
sealed class Pose
{
    readonly record struct Joint(Bone? Parent, float X, float Y, float Z = 0);

    static readonly Joint[] joints =
    [
        new(null, 0, .95f), new(Bone.Hips, 0, 1.02f), new(Bone.Chest, 0, 1.55f),
        new(Bone.Chest, -.24f, 1.46f), new(Bone.RightArm, -.27f, 1.17f),
        new(Bone.Chest, .24f, 1.46f), new(Bone.LeftArm, .27f, 1.17f),
        new(Bone.Hips, -.11f, .93f), new(Bone.RightThigh, -.12f, .5f),
        new(Bone.Hips, .11f, .93f), new(Bone.LeftThigh, .12f, .5f),
        new(Bone.Chest, .12f, 1.36f, .1f),
    ];

    readonly Angles[] turns = new Angles[joints.Length];

    public Angles this[Bone bone]
    {
        get => turns[(int)bone];
        set => turns[(int)bone] = value;
    }

    /// The whole person turns about the feet, then moves.
    public Angles Body;
    public Vector3 Shift;

    /// A weapon that slips out of the hands.
    public Vector3 WeaponShift;

    /// Every bone turns about its joint, then follows its parent.
    public Matrix4x4[] ToMatrices()
    {
        var made = new Matrix4x4[joints.Length];
        var body = Body.ToMatrix() * Matrix4x4.CreateTranslation(Shift);
        for (var i = 0; i < made.Length; i++)
        {
            var joint = new Vector3(joints[i].X, joints[i].Y, joints[i].Z);
            var slip = i == (int)Bone.Weapon ? WeaponShift : default;
            made[i] = Matrix4x4.CreateTranslation(-joint) * turns[i].ToMatrix()
                * Matrix4x4.CreateTranslation(joint + slip)
                * (joints[i].Parent is { } parent ? made[(int)parent] : body);
        }
        return made;
    }

    public static Pose Between(Pose a, Pose b, float share)
    {
        var made = new Pose
        {
            Body = Angles.Between(a.Body, b.Body, share),
            Shift = Vector3.Lerp(a.Shift, b.Shift, share),
            WeaponShift = Vector3.Lerp(a.WeaponShift, b.WeaponShift, share),
        };
        for (var i = 0; i < joints.Length; i++)
            made.turns[i] = Angles.Between(a.turns[i], b.turns[i], share);
        return made;
    }

    /// Goes through several poses, each at its share of the time.
    public static Pose Through(float at, params ReadOnlySpan<(float At, Pose Pose)> keys)
    {
        for (var i = 1; i < keys.Length; i++)
            if (at <= keys[i].At)
                return Between(keys[i - 1].Pose, keys[i].Pose,
                    Ease.InOut((at - keys[i - 1].At) / (keys[i].At - keys[i - 1].At)));
        return keys[^1].Pose;
    }

    /// These legs, with the other pose from the chest up, looking where the other looks.
    public Pose With(Pose above)
    {
        var made = Between(this, this, 0);
        for (var bone = Bone.Chest; bone <= Bone.Weapon; bone++)
            if (bone is < Bone.RightThigh or Bone.Weapon)
                made[bone] = above[bone];
        var chest = above[Bone.Chest];
        made[Bone.Chest] = chest with { Y = chest.Y + above[Bone.Hips].Y - this[Bone.Hips].Y };
        made.WeaponShift = above.WeaponShift;
        return made;
    }
}
