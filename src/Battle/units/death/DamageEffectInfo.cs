namespace Kestrova;

/// Smoke or fire that shows how badly a unit is hit.
public sealed class DamageEffectInfo
{
    /// The share of the health at which the effect starts.
    public float m_ActivateDamagePct = 0.5f;

    public Template? m_ParticleSystemPrefab;
    public SceneObject? m_ParticleSystemRef { get => field.Live(); set; }

    /// The part on which the effect hangs; the unit unless set.
    public SceneObject? m_SocketRef { get => field.Live(); set; }

    internal Effect[] Effects = [];
}
