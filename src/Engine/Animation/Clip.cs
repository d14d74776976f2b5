namespace Engine;

/// <summary>A named animation: rows of the pose sheet, or a movement of the object itself (doors, launchers).</summary>
public sealed class Clip(string name, float length, bool loops = false)
{
    public readonly string Name = name;
    public readonly float Length = length;
    public readonly bool Loops = loops;

    public int FirstRow { get; init; }
    public int Rows { get; init; }

    /// <summary>For clips from the chest up: the first of the rows that combine this clip with each clip of the legs.</summary>
    public IReadOnlyDictionary<Clip, int> FirstRowByLegClip { get; init; } = new Dictionary<Clip, int>();

    /// <summary>For things without bones: places the object as it is at this share of the clip.</summary>
    public Action<SceneObject, float>? Move { get; init; }

    internal int GetRowOffset(float seconds) => Math.Clamp((int)(seconds / Length * Rows), 0, Math.Max(0, Rows - 1));
}
