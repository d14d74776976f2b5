namespace Kestrova;

/// A look that the camera takes during play.
public sealed class CutSceneData
{
    public CutSceneID cutSceneID = CutSceneID.None;
    public SceneObject targetTransform = null!;

    /// Degrees of the lens; 0 leaves it.
    public float targetFOV;

    /// Seconds until play goes on.
    public float duration;
    public string messgaeKey = "";
}
