namespace Engine;

/// <summary>All poses of one kind of body, a row each, and the clips that name stretches of them.</summary>
public sealed class PoseSheet
{
    readonly Dictionary<string, Clip> clips = [];

    /// <summary>Bone matrices by row.</summary>
    public Matrix4x4[][] BoneMatrices { get; }

    public PoseSheet(Matrix4x4[][] boneMatrices, IEnumerable<Clip> clips)
    {
        BoneMatrices = boneMatrices;
        foreach (var clip in clips)
            this.clips.Add(clip.Name, clip);
    }

    public Clip? Find(string name) => clips.GetValueOrDefault(name);
}
