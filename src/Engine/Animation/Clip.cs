namespace Engine;

/// <summary>A named animation: a series of poses, or a movement of the object itself (doors, launchers).</summary>
public sealed class Clip(string name, float length, bool loops = false)
{
    public readonly string Name = name;
    public readonly float Length = length;
    public readonly bool Loops = loops;

    public int FirstPoseIndex { get; init; }
    public int PoseCount { get; init; }

    /// <summary>For clips from the chest up: the first of the poses that combine this clip with each clip of the legs.</summary>
    public IReadOnlyDictionary<Clip, int> FirstPoseIndexByLegClip { get; init; } = new Dictionary<Clip, int>();

    /// <summary>For things without bones: places the object as it is at this share of the clip.</summary>
    public Action<SceneObject, float>? Move { get; init; }

    internal int GetPoseOffset(float seconds) => Math.Clamp((int)(seconds / Length * PoseCount), 0, Math.Max(0, PoseCount - 1));
}
