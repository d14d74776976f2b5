namespace Kestrova;

/// <summary>A stop of the camera on its way through the intro.</summary>
public sealed class NodeObjectInfo
{
    /// <summary>What the camera looks at during this stop.</summary>
    public SceneObject nodeTransform = null!;

    /// <summary>Objects whose triggers go off when the camera arrives.</summary>
    public SceneObject[] nodeTransformList = [];

    /// <summary>Seconds that the camera stays.</summary>
    public float waitTime;
}
