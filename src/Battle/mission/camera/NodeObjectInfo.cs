namespace Kestrova;

/// A stop of the camera on its way through the intro.
public sealed class NodeObjectInfo
{
    public SceneObject nodeTransform = null!;

    /// Objects whose triggers go off when the camera arrives.
    public SceneObject[] nodeTransformList = [];

    /// Seconds that the camera stays.
    public float waitTime;
}
