namespace Kestrova;

/// <summary>Shows how badly a unit is hit, and leaves behind what is left of it.</summary>
public sealed class DamageEffectsScript : DeathListener
{
    const float DeathEventDelay = 0.1f;

    public List<DamageEffectInfo> m_DamageEffectList = [];

    /// <summary>What the unit usually leaves when it dies.</summary>
    public List<Template> m_DeathPrefabList = [];

    /// <summary>What the unit, infected or not, leaves when a rocket, missile or bomb of the player kills it; if empty, the usual things.</summary>
    public List<Template> m_ZombieDeathEffctPrefab = [];

    /// <summary>What the unit leaves when it blows itself up.</summary>
    public List<Template> m_onSucideExplosionPrefabList = [];

    public Template? m_DeathSound;

    /// <summary>Begins to send units when this one dies.</summary>
    public AgentWaveSpawner? spawnOnDeath { get => field.NullIfDestroyed(); set; }

    public SceneObject? _killBy { get => field.NullIfDestroyed(); private set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (m_Health != null)
            m_Health.DamageTakenEventList += ShowDamage;

        foreach (var info in m_DamageEffectList)
            CreateEffects(info);

        foreach (var template in m_DeathPrefabList.Concat(m_ZombieDeathEffctPrefab))
            PoolManagerScript.PrefillObjectsIntoPool(template, 1);
    }

    void CreateEffects(DamageEffectInfo info)
    {
        if (info.m_ParticleSystemPrefab is not { } template)
            return;

        var made = template.New(parent: info.m_SocketRef ?? Owner);
        info.m_ParticleSystemRef = made;
        info.Effects = [.. made.GetAllBelow<Effect>(inactiveToo: true)];
        foreach (var effect in info.Effects)
            effect.StartsManually = true;

        Clear(info);
    }

    protected override void OnEnabled() => m_DamageEffectList.ForEach(Clear);

    static void Clear(DamageEffectInfo info)
    {
        foreach (var effect in info.Effects)
            effect.Clear();
    }

    void ShowDamage(float healthFraction)
    {
        foreach (var info in m_DamageEffectList)
            if (info.m_ActivateDamagePct >= healthFraction)   // both are shares of the health left
                foreach (var effect in info.Effects)
                    if (!effect.IsPlaying)
                        effect.Play();
    }

    protected override void OnDied(SceneObject killer, bool isSuicide)
    {
        if (spawnOnDeath is { } spawner)
        {
            spawner.ResetSpawner();
            spawner.m_Active = true;
        }

        if (!isSuicide)
        {
            var isBlownUp = Player.Owns(killer) && HealthScript.IsExplosive(killer);
            LeaveBehind(isBlownUp && m_ZombieDeathEffctPrefab.Count > 0 ? m_ZombieDeathEffctPrefab : m_DeathPrefabList);
            PoolManagerScript.FindPooledObject(m_DeathSound, Position, Rotation);
        }

        m_DamageEffectList.ForEach(Clear);
        _killBy = killer;
    }

    /// <summary>Leaves copies of the templates behind. A wreck keeps the unit's direction; effects stand upright.</summary>
    void LeaveBehind(List<Template> templates, SceneObject? instigator = null)
    {
        foreach (var template in templates)
        {
            var turn = template.Prototype.Get<Effect>() != null ? Quaternion.Identity : Rotation;
            if (PoolManagerScript.FindPooledObject(template, Position, turn) is not { } made)
                continue;

            made.Send("OnSpawnedBy", Owner);
            made.Get<InstigatorScript>()?.SetInstigator(instigator ?? Owner);
        }
    }

    /// <summary>Blows the unit up after <paramref name="delay"/> seconds. It is gone with the blast.</summary>
    [Message] void PlaySuicideVFX(float delay)
    {
        After(delay, DelayedPlayVFX);
        After(delay + DeathEventDelay, SendDeathCompleteEvent);
    }

    /// <summary>Sets off the unit's blast. If the player killed the unit, the victims of the blast count as the player's, too.</summary>
    void DelayedPlayVFX() => LeaveBehind(m_onSucideExplosionPrefabList, Player.Owns(_killBy) ? _killBy : null);
    void SendDeathCompleteEvent() => Send("HandleDeathComplete");
}
