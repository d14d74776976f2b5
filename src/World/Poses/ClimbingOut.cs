namespace Kestrova.World;

/// <summary>Ways out of a vehicle. They end where the person stands; they begin behind and above.</summary>
static class ClimbingOut
{
    /// <summary>Jumps down from the bed of a truck or through a hatch.</summary>
    public static Pose Jump(float phase)
    {
        var ready = Stances.Ready;
        var edge = Stances.Cover;
        edge.Shift = new(0, 1.15f, -1.1f);
        edge[Bone.Head] = new(16);
        var leap = Landing(hips: 0.66f, lean: 12);
        leap.Shift = new(0, 0.95f, -0.45f);
        return Pose.Interpolate(phase, (0, edge), (0.3f, edge), (0.5f, leap), (0.66f, Landing(hips: 0.42f, lean: 30)), (1, ready));
    }

    /// <summary>Climbs out of a door, one hand on its frame.</summary>
    public static Pose StepOut(float phase)
    {
        var seat = Landing(hips: 0.4f, lean: 10).WithHandsOnWeapon(left: 0);
        seat.Shift = new(0, 0.5f, -0.75f);
        seat.Rotation = new(0, 60);
        seat[Bone.LeftArm] = new(-130, 0, 20);
        var step = Landing(hips: 0.62f, lean: 26).WithHandsOnWeapon(left: 0);
        step.Shift = new(0, 0.12f, -0.4f);
        step.Rotation = new(0, 24);
        step[Bone.LeftArm] = new(-96, 0, 30);
        return Pose.Interpolate(phase, (0, seat), (0.45f, step), (1, Stances.Ready));
    }

    /// <summary>Both knees bent, so that the hips are this far above the ankles.</summary>
    static Pose Landing(float hips, float lean)
    {
        var pose = Stances.Ready;
        pose[Bone.Hips] = new(lean * 0.4f);
        pose[Bone.Chest] = new(lean * 0.6f);
        pose[Bone.Head] = new(-lean * 0.5f);
        Legs.PlaceFoot(pose, Bone.RightThigh, ahead: 0.02f, hips, lean * 0.4f);
        Legs.PlaceFoot(pose, Bone.LeftThigh, ahead: 0.2f, hips, lean * 0.4f);
        return pose;
    }
}
