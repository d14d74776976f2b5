namespace Kestrova.World;

/// Ways out of a vehicle. They end where the person stands; they begin behind and above.
static class ClimbingOut
{
    /// Jumps down from the bed of a truck or through a hatch.
    public static Pose Jump(float at)
    {
        var ready = Stances.Ready;
        var edge = Stances.Cover;
        (edge.Shift, edge[Bone.Head]) = (new(0, 1.15f, -1.1f), new(16));
        var leap = Landing(hips: .66f, lean: 12);
        leap.Shift = new(0, .95f, -.45f);
        return Pose.Through(at, (0, edge), (.3f, edge), (.5f, leap), (.66f, Landing(hips: .42f, lean: 30)), (1, ready));
    }

    /// Climbs out of a door, one hand on its frame.
    public static Pose StepOut(float at)
    {
        var seat = Landing(hips: .4f, lean: 10).Holding(left: 0);
        (seat.Shift, seat.Whole) = (new(0, .5f, -.75f), new(0, 60));
        seat[Bone.LeftArm] = new(-130, 0, 20);
        var step = Landing(hips: .62f, lean: 26).Holding(left: 0);
        (step.Shift, step.Whole, step[Bone.LeftArm]) = (new(0, .12f, -.4f), new(0, 24), new(-96, 0, 30));
        return Pose.Through(at, (0, seat), (.45f, step), (1, Stances.Ready));
    }

    /// Both knees bent, so that the hips are this far above the ankles.
    static Pose Landing(float hips, float lean)
    {
        var pose = Stances.Ready;
        (pose[Bone.Hips], pose[Bone.Chest], pose[Bone.Head]) = (new(lean * .4f), new(lean * .6f), new(-lean * .5f));
        Legs.Put(pose, Bone.RightThigh, ahead: .02f, hips, lean * .4f);
        Legs.Put(pose, Bone.LeftThigh, ahead: .2f, hips, lean * .4f);
        return pose;
    }
}
