namespace Kestrova;

/// What a layout file fills or moves. Scenes that are built by other means do without.
public sealed partial class MissionManagerScript
{
    public readonly MissionManagerInitGroup setupCivilian = new(), setupAlly = new(), setupEnemy = new(), setupRaider = new();

    public SceneObject? killTriggers, indicators, gifts;

    /// The middle of the drone's circle, and its camera's place on it.
    public SceneObject? rudidAnchor, rudidCameraAnchor;

    public OcclusionArea? occlusionArea;
}
