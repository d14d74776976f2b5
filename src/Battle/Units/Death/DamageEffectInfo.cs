namespace Kestrova;

/// <summary>Smoke or fire that shows how badly a unit is hit.</summary>
public sealed class DamageEffectInfo
{
    /// <summary>The share of the health at which the effect starts.</summary>
    public float m_ActivateDamagePct = 0.5f;

    public Template? m_ParticleSystemPrefab;
    public SceneObject? m_ParticleSystemRef { get => field.NullIfDestroyed(); set; }

    /// <summary>The part on which the effect hangs; the unit unless set.</summary>
    public SceneObject? m_SocketRef { get => field.NullIfDestroyed(); set; }

    internal Effect[] Effects = [];
}
