/*
 * Turns its owner towards the target's current position after each frame.
 */
namespace Kestrova;

/// <summary>Keeps looking at something.</summary>
public sealed class LookAtScript : Component
{
    /// <summary>
    /// A destroyed target reads as null, so the turning stops.
    /// </summary>
    public SceneObject? m_LookTargetRef { get => field.NullIfDestroyed(); set; }

    protected override void OnAfterFrame()
    {
        if (m_LookTargetRef is { } target)
            Owner.LookAt(target.Position);
    }
}
