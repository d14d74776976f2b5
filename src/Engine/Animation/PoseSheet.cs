namespace Engine;

/// <summary>All poses of one kind of body, and the clips, each of which is a series of them.</summary>
public sealed class PoseSheet
{
    readonly Dictionary<string, Clip> clips = [];

    /// <summary>The matrices of all bones, for each pose.</summary>
    public Matrix4x4[][] BoneMatrices { get; }

    public PoseSheet(Matrix4x4[][] boneMatrices, IEnumerable<Clip> clips)
    {
        BoneMatrices = boneMatrices;
        foreach (var clip in clips)
            this.clips.Add(clip.Name, clip);
    }

    public Clip? Find(string name) => clips.GetValueOrDefault(name);
}
