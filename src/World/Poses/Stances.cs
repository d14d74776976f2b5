namespace Kestrova.World;

/// Poses that people hold.
static class Stances
{
    /// Weapon held low before the chest.
    public static Pose Ready => new()
    {
        [Bone.RightArm] = new(-38, 0, -22), [Bone.RightForearm] = new(-62),
        [Bone.LeftArm] = new(-12, 0, 12), [Bone.LeftForearm] = new(-75), [Bone.Weapon] = new(28, 38),
        [Bone.RightThigh] = new(-4, 0, -5), [Bone.LeftThigh] = new(4, 0, 5), [Bone.LeftShin] = new(4),
    };

    public static Pose Aim => new()
    {
        [Bone.Hips] = new(0, 12), [Bone.Chest] = new(6, -8),
        [Bone.RightArm] = new(-72, -22), [Bone.RightForearm] = new(-24),
        [Bone.LeftArm] = new(-52, 0, 24), [Bone.LeftForearm] = new(-82),
        [Bone.RightThigh] = new(-16, 0, -7), [Bone.RightShin] = new(10),
        [Bone.LeftThigh] = new(14, 0, 8), [Bone.LeftShin] = new(12),
    };

    public static Pose Kneel => new()
    {
        Shift = new(0, -.42f, 0),
        [Bone.Chest] = new(10),
        [Bone.RightArm] = new(-72, -22), [Bone.RightForearm] = new(-24),
        [Bone.LeftArm] = new(-52, 0, 24), [Bone.LeftForearm] = new(-82),
        [Bone.RightThigh] = new(-82), [Bone.RightShin] = new(84),
        [Bone.LeftThigh] = new(4), [Bone.LeftShin] = new(88),
    };

    /// A tube on the shoulder.
    public static Pose Shoulder => new()
    {
        [Bone.Hips] = new(0, 14), [Bone.Chest] = new(2, -14),
        [Bone.RightArm] = new(-105, -18), [Bone.RightForearm] = new(-46),
        [Bone.LeftArm] = new(-80, 0, 10), [Bone.LeftForearm] = new(-92),
        [Bone.RightThigh] = new(-18, 0, -8), [Bone.RightShin] = new(8),
        [Bone.LeftThigh] = new(16, 0, 10), [Bone.LeftShin] = new(10),
    };

    /// Without a weapon.
    public static Pose Stand => new()
    {
        [Bone.RightArm] = new(-6, 0, -7), [Bone.RightForearm] = new(-14),
        [Bone.LeftArm] = new(-2, 0, 7), [Bone.LeftForearm] = new(-18),
        [Bone.RightThigh] = new(-3, 0, -4), [Bone.LeftThigh] = new(3, 0, 4),
    };

    /// Both hands on something heavy.
    public static Pose Carry => new()
    {
        [Bone.Chest] = new(-6), [Bone.Head] = new(4),
        [Bone.RightArm] = new(-48, 0, -4), [Bone.RightForearm] = new(-44),
        [Bone.LeftArm] = new(-48, 0, 4), [Bone.LeftForearm] = new(-44),
    };

    /// Bent over work on the ground.
    public static Pose Crouch => new()
    {
        Shift = new(0, -.40f, 0),
        [Bone.Chest] = new(34), [Bone.Head] = new(-8),
        [Bone.RightArm] = new(-70, 0, -4), [Bone.RightForearm] = new(-20),
        [Bone.LeftArm] = new(-58, 0, 4), [Bone.LeftForearm] = new(-34),
        [Bone.RightThigh] = new(-96, 0, -12), [Bone.RightShin] = new(108),
        [Bone.LeftThigh] = new(-40, 0, 12), [Bone.LeftShin] = new(112),
    };

    /// On the back, one hand on the wound.
    public static Pose Wounded => new()
    {
        Body = new(-84), Shift = new(0, .14f, -.35f), WeaponShift = new(.5f, 0, 0),
        [Bone.Chest] = new(22, 8), [Bone.Head] = new(24, -14),
        [Bone.RightArm] = new(-34, 0, -12), [Bone.RightForearm] = new(-96),
        [Bone.LeftArm] = new(-10, 0, 64), [Bone.LeftForearm] = new(-30),
        [Bone.RightThigh] = new(-52, 0, -8), [Bone.RightShin] = new(86),
        [Bone.LeftThigh] = new(-6, 0, 14), [Bone.LeftShin] = new(10), [Bone.Weapon] = new(0, 60, 70),
    };
}
