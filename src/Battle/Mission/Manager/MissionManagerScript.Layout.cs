namespace Kestrova;

/// <summary>Nothing in the game uses this. What a layout file fills or moves.</summary>
public sealed partial class MissionManagerScript
{
    public readonly MissionManagerInitGroup setupCivilian = new();
    public readonly MissionManagerInitGroup setupAlly = new();
    public readonly MissionManagerInitGroup setupEnemy = new();
    public readonly MissionManagerInitGroup setupRaider = new();

    /// <summary>The parent of the volumes under the land that remove units which fell through it.</summary>
    public SceneObject? killTriggers;

    public SceneObject? indicators;
    public SceneObject? gifts;

    /// <summary>The middle of the drone's circle.</summary>
    public SceneObject? rudidAnchor;

    /// <summary>The place of the drone's camera on that circle.</summary>
    public SceneObject? rudidCameraAnchor;

    public OcclusionArea? occlusionArea;
}
