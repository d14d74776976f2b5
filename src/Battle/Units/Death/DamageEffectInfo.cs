namespace Kestrova;

/// <summary>Smoke or fire that shows how badly a unit is hit.</summary>
public sealed class DamageEffectInfo
{
    /// <summary>The share of its health, from 0 to 1, that the unit has left when the effect starts. No percentage, and not the damage.</summary>
    public float m_ActivateDamagePct = 0.5f;

    public Template? m_ParticleSystemPrefab;
    public SceneObject? m_ParticleSystemRef { get => field.NullIfDestroyed(); set; }

    /// <summary>The part on which the effect hangs; the unit unless set.</summary>
    public SceneObject? m_SocketRef { get => field.NullIfDestroyed(); set; }

    internal Effect[] Effects = [];
}
