namespace Kestrova.World;

delegate Pose Motion(float phase);

/// <summary>Samples motions into the poses of a pose sheet.</summary>
sealed class PoseSheetBuilder
{
    const int StepsPerSecond = 16;

    readonly List<Matrix4x4[]> poses = [];
    readonly List<Clip> clips = [];
    readonly Dictionary<string, Motion> motions = [];

    public void AddStill(string name, Pose pose) => Add(name, 1, loops: true, _ => pose, steps: 1);

    public void AddLoop(string name, float seconds, Motion motion, int steps = 16) =>
        Add(name, seconds, loops: true, motion, steps);

    public void AddOnce(string name, float seconds, Motion motion) =>
        Add(name, seconds, loops: false, motion, (int)MathF.Ceiling(seconds * StepsPerSecond));

    void Add(string name, float seconds, bool loops, Motion motion, int steps)
    {
        clips.Add(new(name, seconds, loops) { FirstPoseIndex = poses.Count, PoseCount = steps });
        motions[name] = motion;
        for (var i = 0; i < steps; i++)
            poses.Add(motion(GetPhase(i, steps, loops)).ToMatrices());
    }

    /// <summary>A loop's last step leads to its first; any other clip ends in its last.</summary>
    static float GetPhase(int step, int steps, bool loops) => loops || steps == 1 ? step / (float)steps : step / (steps - 1f);

    /// <summary>A motion from the chest up, combined with every step of the clips that may carry it.</summary>
    public void AddUpperBody(string name, float seconds, int steps, Motion motion, params string[] legs)
    {
        var firstPoseIndices = new Dictionary<Clip, int>();
        foreach (var clip in clips.Where(clip => legs.Contains(clip.Name)))
        {
            firstPoseIndices[clip] = poses.Count;
            for (var i = 0; i < clip.PoseCount; i++)
                for (var j = 0; j < steps; j++)
                    poses.Add(motions[clip.Name](GetPhase(i, clip.PoseCount, clip.Loops))
                        .WithUpperBody(motion(GetPhase(j, steps, loops: false))).ToMatrices());
        }

        clips.Add(new(name, seconds) { PoseCount = steps, FirstPoseIndexByLegClip = firstPoseIndices });
    }

    public PoseSheet Build() => new([.. poses], clips);
}
