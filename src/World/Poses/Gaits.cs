namespace Kestrova.World;

/// Ways to move on two legs, at a point of the stride between 0 and 1.
static class Gaits
{
    /// Legs and trunk. Angles are the reach of the thighs, the bend of the knees and the lean of the back.
    static Pose Stride(float at, float thighs, float knees, float lean, float bob)
    {
        var (sin, cos) = MathF.SinCos(at * MathF.Tau);
        return new()
        {
            Shift = new(0, -bob * (1 - MathF.Abs(cos)), 0),
            [Bone.Hips] = new(0, sin * 6), [Bone.Chest] = new(lean, -sin * 10), [Bone.Head] = new(-lean * .6f),
            [Bone.RightThigh] = new(-sin * thighs), [Bone.RightShin] = new(knees * MathF.Max(0, cos) + 6),
            [Bone.LeftThigh] = new(sin * thighs), [Bone.LeftShin] = new(knees * MathF.Max(0, -cos) + 6),
        };
    }

    static Pose WithWeapon(this Pose pose, float at)
    {
        pose[Bone.RightArm] = new(-38, 0, -22);
        pose[Bone.RightForearm] = new(-62);
        pose[Bone.LeftArm] = new(-12 + 10 * MathF.Sin(at * MathF.Tau), 0, 12);
        pose[Bone.LeftForearm] = new(-75);
        pose[Bone.Weapon] = new(28, 38);
        return pose;
    }

    static Pose WithSwing(this Pose pose, float at, float swing, float elbows)
    {
        var sin = MathF.Sin(at * MathF.Tau);
        pose[Bone.RightArm] = new(swing * sin, 0, -7);
        pose[Bone.RightForearm] = new(-elbows);
        pose[Bone.LeftArm] = new(-swing * sin, 0, 7);
        pose[Bone.LeftForearm] = new(-elbows);
        return pose;
    }

    public static Pose Walk(float at) => Stride(at, thighs: 28, knees: 42, lean: 6, bob: .03f).WithWeapon(at);
    public static Pose Run(float at) => Stride(at, thighs: 46, knees: 82, lean: 17, bob: .07f).WithWeapon(at);
    public static Pose Stroll(float at) => Stride(at, 28, 42, 4, .03f).WithSwing(at, swing: 24, elbows: 18);
    public static Pose Jog(float at) => Stride(at, 44, 80, 14, .07f).WithSwing(at, swing: 42, elbows: 80);
    public static Pose CarryWalk(float at) => Stride(at, 22, 36, 0, .03f).With(Stances.Carry);
    public static Pose CarryRun(float at) => Stride(at, 38, 70, 0, .06f).With(Stances.Carry);

    /// Arms over the head.
    public static Pose Panic(float at)
    {
        var sin = MathF.Sin(at * MathF.Tau * 2);
        var pose = Stride(at, 50, 86, 14, .12f);
        pose[Bone.RightArm] = new(-150 + sin * 14, 0, -18);
        pose[Bone.RightForearm] = new(-40 - sin * 16);
        pose[Bone.LeftArm] = new(-150 - sin * 14, 0, 18);
        pose[Bone.LeftForearm] = new(-40 + sin * 16);
        return pose;
    }

    /// Bent low, hands on the neck.
    public static Pose Duck(float at)
    {
        var pose = Stride(at, 40, 84, 44, .05f);
        pose[Bone.RightArm] = new(-128, 0, -30);
        pose[Bone.RightForearm] = new(-118);
        pose[Bone.LeftArm] = new(-128, 0, 30);
        pose[Bone.LeftForearm] = new(-118);
        return pose;
    }

    /// Drags the left leg, one hand on the wound.
    public static Pose Limp(float at)
    {
        var sin = MathF.Sin(at * MathF.Tau);
        var pose = Stride(at, 24, 40, 20, .07f);
        pose[Bone.LeftThigh] = new(8 + sin * 14, 0, 9);
        pose[Bone.LeftShin] = new(8);
        pose[Bone.Chest] = new(20, -sin * 6, -8 - sin * 8);
        pose[Bone.RightArm] = new(-30, 0, -6);
        pose[Bone.RightForearm] = new(-98);
        pose[Bone.LeftArm] = new(10 - sin * 16, 0, 10);
        pose[Bone.LeftForearm] = new(-20);
        return pose;
    }

    /// The infected: arms forward, swaying.
    public static Pose Lurch(float at)
    {
        var sin = MathF.Sin(at * MathF.Tau);
        var pose = Stride(at, thighs: 20, knees: 25, lean: 20, bob: .03f);
        pose[Bone.Chest] = new(20, -sin * 10, sin * 9);
        pose[Bone.RightArm] = new(-75 + sin * 10, 0, 5);
        pose[Bone.RightForearm] = new(-10);
        pose[Bone.LeftArm] = new(-60 - sin * 12);
        pose[Bone.LeftForearm] = new(-18);
        pose[Bone.Weapon] = new(28, 38);
        return pose;
    }

    /// The infected that are fast: deep forward, arms thrown back.
    public static Pose Sprint(float at)
    {
        var sin = MathF.Sin(at * MathF.Tau);
        var pose = Stride(at, 58, 96, 40, .22f);
        pose[Bone.Head] = new(-34);
        pose[Bone.RightArm] = new(44 + sin * 20, 0, -26);
        pose[Bone.RightForearm] = new(-16);
        pose[Bone.LeftArm] = new(44 - sin * 20, 0, 26);
        pose[Bone.LeftForearm] = new(-16);
        return pose;
    }

    /// The infected that limp: one arm reaches out, one leg drags.
    public static Pose Hobble(float at)
    {
        var sin = MathF.Sin(at * MathF.Tau);
        var pose = Limp(at);
        pose[Bone.Chest] = new(28, -sin * 8, -16 - sin * 10);
        pose[Bone.RightArm] = new(-82 + sin * 8, 0, -8);
        pose[Bone.RightForearm] = new(-12);
        return pose;
    }
}
