namespace Kestrova;

/// <summary>Knows when a homing shot is after its unit.</summary>
public sealed class TrackedByProjScript : Component
{
    /// <summary>The unit changes to this layer once a homing shot is after it, and stays there until the unit is switched off. Empty: the unit keeps its layer.</summary>
    public string m_LayerSwitchName = "";

    public SceneObject? m_TrackingProj { get => field.NullIfDestroyed(); private set; }

    int m_DefaultLayer;

    protected override void OnCreated() => m_DefaultLayer = Owner.Layer;
    protected override void OnEnabled() => m_TrackingProj = null;
    protected override void OnDisabled() => Owner.Layer = m_DefaultLayer;

    public bool IsTracked() => m_TrackingProj != null;

    public void OnTrackedByProj(SceneObject projectile)
    {
        if (m_LayerSwitchName != "")
            Owner.Layer = Layers.IndexOf(m_LayerSwitchName);

        m_TrackingProj = projectile;
    }

    public void OnEndTrackedByProj(SceneObject projectile)
    {
        if (m_TrackingProj == projectile)
            m_TrackingProj = null;
    }
}
