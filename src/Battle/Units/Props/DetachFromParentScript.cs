namespace Kestrova;

/// <summary>Leaves its parent as soon as it is in play.</summary>
public sealed class DetachFromParentScript : Component
{
    /// <summary>Where the detached object goes; null: it stays where it is.</summary>
    public SceneObject? m_RecenterRef { get => field.NullIfDestroyed(); set; }

    protected override void OnEnabled()
    {
        Owner.SetParent(null);
        UpdatePosition();
    }

    public void UpdatePosition()
    {
        if (m_RecenterRef != null)
        {
            Position = m_RecenterRef.Position;
            Rotation = Quaternion.Identity;
        }
    }
}
