namespace Kestrova;

/// <summary>A look that the camera takes during play.</summary>
public sealed class CutSceneData
{
    public CutSceneID cutSceneID = CutSceneID.None;

    /// <summary>What the camera looks at.</summary>
    public SceneObject targetTransform = null!;

    /// <summary>The field of view in degrees; 0 keeps it as it is.</summary>
    public float targetFOV;

    /// <summary>Seconds until play goes on.</summary>
    public float duration;

    /// <summary>Nothing in the game uses this.</summary>
    public string messgaeKey = "";
}
