namespace Kestrova.World;

/// <summary>Two people who stand on the same spot: one goes backwards and drags the other, who is wounded.</summary>
static class Rescue
{
    static readonly Footwork steps = new(Reach: 0.28f, Lift: 0.1f, GroundShare: 0.62f, HipHeight: 0.66f);

    /// <summary>Looks back at the other, bent over, both hands on the straps. The weapon hangs before the chest.</summary>
    public static Pose Drag(float phase)
    {
        var heave = MathF.Sin(phase * MathF.Tau * 2);
        var pose = Legs.Stride(1 - phase, steps, lean: 8).WithArms(new(-52 + heave * 4, 0, 4), new(-8));
        pose.Rotation = new(0, 180);
        pose[Bone.Hips] = new(20);
        pose[Bone.Chest] = new(32 - heave * 4);
        pose[Bone.Head] = new(-34);
        pose[Bone.Weapon] = new(50, 60);
        pose.WeaponShift = new(0.02f, -0.1f, 0.06f);
        return pose;
    }

    /// <summary>Lies on the back, head and shoulders up, heels on the ground.</summary>
    public static Pose Dragged(float phase)
    {
        var sin = MathF.Sin(phase * MathF.Tau);
        var heave = MathF.Sin(phase * MathF.Tau * 2);
        return new()
        {
            Rotation = new(-72 + heave * 2, 180), Shift = new(0, 0.06f, -2.05f),
            [Bone.Weapon] = new(80, 10), WeaponShift = new(0.08f, -0.25f, 0.1f),
            [Bone.Chest] = new(26 - heave * 3, sin * 4), [Bone.Head] = new(16, sin * 16),
            [Bone.RightArm] = new(-10, 0, -12), [Bone.RightForearm] = new(-88, 0, 40),
            [Bone.LeftArm] = new(14, 0, 34 + sin * 6), [Bone.LeftForearm] = new(-16),
            [Bone.RightThigh] = new(-6, 0, -8), [Bone.RightShin] = new(12 + heave * 3),
            [Bone.LeftThigh] = new(-34 + sin * 4, 0, 10), [Bone.LeftShin] = new(52),
        };
    }
}
