namespace Kestrova;

/// <summary>A look that the camera takes during play.</summary>
public sealed class CutSceneData
{
    public CutSceneID cutSceneID = CutSceneID.None;
    public SceneObject targetTransform = null!;

    /// <summary>Degrees of the lens; 0 leaves it.</summary>
    public float targetFOV;

    /// <summary>Seconds until play goes on.</summary>
    public float duration;
    public string messgaeKey = "";
}
