namespace Kestrova.World;

/// Ways to go down, from 0 (standing) to 1. The last fifth is lying still.
static class Falls
{
    static float Way(float at) => MathF.Min(1, at * 1.25f);

    public static Pose Backwards(float at)
    {
        var way = Way(at);
        var drop = way * way;
        return new()
        {
            Body = new(-87.09f * drop), Shift = new(0, .13f * drop, -.35f * way), WeaponShift = new(.45f * way, 0, 0),
            [Bone.Chest] = new(-12 * way, 14 * way), [Bone.Head] = new(-20 * way, 30 * way),
            [Bone.RightArm] = new(-30 * way, 0, -70 * way), [Bone.RightForearm] = new(-40 * way),
            [Bone.LeftArm] = new(-20 * way, 0, 80 * way), [Bone.LeftForearm] = new(-50 * way),
            [Bone.RightThigh] = new(-30 * MathF.Sin(way * 3.1f) - 8 * way, 0, -14 * way),
            [Bone.RightShin] = new(50 * way),
            [Bone.LeftThigh] = new(-8 * way, 0, 18 * way), [Bone.LeftShin] = new(14 * way),
            [Bone.Weapon] = new(0, 60 * way, 70 * way),
        };
    }

    /// Knees give way, then flat on the face.
    public static Pose Forwards(float at)
    {
        var way = Way(at);
        var (knees, drop) = (MathF.Min(1, way * 2), MathF.Max(0, way * 2 - 1));
        return new()
        {
            Body = new(88 * drop * drop), WeaponShift = new(-.3f * drop, 0, .3f * drop),
            Shift = new(0, -.42f * knees * (1 - drop) + .16f * drop, .5f * drop),
            [Bone.Chest] = new(14 * knees * (1 - drop), -10 * way), [Bone.Head] = new(24 * (1 - drop), 40 * drop),
            [Bone.RightArm] = new(-20 * knees - 120 * drop, 0, -20 * way), [Bone.RightForearm] = new(-50 * knees),
            [Bone.LeftArm] = new(-10 * knees + 14 * drop, 0, 26 * way), [Bone.LeftForearm] = new(-30 * knees),
            [Bone.RightThigh] = new(-14 * knees * (1 - drop), 0, -10 * way),
            [Bone.RightShin] = new(92 * knees - 70 * drop),
            [Bone.LeftThigh] = new(-4 * knees * (1 - drop), 0, 14 * way), [Bone.LeftShin] = new(92 * knees - 88 * drop),
            [Bone.Weapon] = new(0, 80 * drop, 80 * drop),
        };
    }

    /// Half a turn, then onto the side.
    public static Pose Sideways(float at)
    {
        var way = Way(at);
        var drop = way * way;
        return new()
        {
            Body = new(0, 140 * way, 86 * drop), Shift = new(-.3f * way, .2f * drop, 0), WeaponShift = new(.2f * way, 0, .5f * way),
            [Bone.Chest] = new(24 * way, -20 * way), [Bone.Head] = new(18 * way),
            [Bone.RightArm] = new(-80 * way, 0, -20 * way), [Bone.RightForearm] = new(-60 * way),
            [Bone.LeftArm] = new(-50 * way, 0, 10 * way), [Bone.LeftForearm] = new(-70 * way),
            [Bone.RightThigh] = new(-50 * way), [Bone.RightShin] = new(70 * way),
            [Bone.LeftThigh] = new(-20 * way), [Bone.LeftShin] = new(50 * way),
            [Bone.Weapon] = new(0, 50 * way, 80 * way),
        };
    }

    /// Thrown by a blast: up, over, and flat four metres behind.
    public static Pose Blown(float at)
    {
        var way = Way(at);
        var height = 1.7f * MathF.Sin(way * MathF.PI);
        var limp = MathF.Sin(way * 9) * (1 - way);
        return new()
        {
            Body = new(-87 * MathF.Min(1, way * 1.6f), 50 * way), WeaponShift = new(.6f * way, 0, 1.2f * way),
            Shift = new(0, height + .13f * way, -3.6f * way),
            [Bone.Chest] = new(-20 * way + 30 * limp), [Bone.Head] = new(-24 * way),
            [Bone.RightArm] = new(-60 + 40 * limp, 0, -80 * way), [Bone.RightForearm] = new(-30),
            [Bone.LeftArm] = new(-80 - 40 * limp, 0, 70 * way), [Bone.LeftForearm] = new(-40),
            [Bone.RightThigh] = new(-40 * (1 - way) + 30 * limp, 0, -20 * way), [Bone.RightShin] = new(40),
            [Bone.LeftThigh] = new(-60 * (1 - way) - 30 * limp, 0, 16 * way), [Bone.LeftShin] = new(24),
            [Bone.Weapon] = new(120 * way, 200 * way, 80 * way),
        };
    }
}
