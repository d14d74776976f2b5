namespace Kestrova;

/// Leaves its parent as soon as it is in play.
public sealed class DetachFromParentScript : Component
{
    /// Where it goes then; it stays where it is if null.
    public SceneObject? m_RecenterRef { get => field.Live(); set; }

    protected override void OnEnabled()
    {
        Owner.SetParent(null);
        UpdatePosition();
    }

    public void UpdatePosition()
    {
        if (m_RecenterRef != null)
            (Position, Rotation) = (m_RecenterRef.Position, Quaternion.Identity);
    }
}
