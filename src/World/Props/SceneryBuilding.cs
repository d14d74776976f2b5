namespace Kestrova.World;

/// <summary>
/// A building of the place, which breaks when shells, rockets and bombs strike it often enough. Bullets don't hurt it. Buildings that a mission
/// adds have <see cref="DestructibleBuildingScript"/> instead.
/// </summary>
sealed class SceneryBuilding : Component
{
    /// <summary>The health that every building has, whatever its size.</summary>
    const float BaseHealth = 150;

    /// <summary>The health that each cubic metre adds.</summary>
    const float HealthPerVolume = 0.7f;

    /// <summary>The share of its colliders' height that is left once it has fallen.</summary>
    const float RemainingShare = 0.35f;

    Mesh[] stages = [];
    float maxHealth;
    float damage;
    int stage;

    protected override void OnCreated()
    {
        stages = Ruins.GetMeshes(Owner.Name);
        maxHealth = GetMaxHealth(Owner.Name);
    }

    public static float GetMaxHealth(string building) =>
        BaseHealth + Solids.GetBlocks(building).Sum(block => block.Size.X * block.Size.Y * block.Size.Z) * HealthPerVolume;

    [Message] void OnTakeDamage(SceneObject causer)
    {
        var cause = causer.Get<DamageCauseScript>();
        if (cause is null || cause.m_DamageType == DamageType.DT_Bullet || stage == stages.Length)
            return;

        damage += cause.m_DamageAmount * cause.m_DamageMultiplier;
        var next = Math.Min(stages.Length, (int)(damage / maxHealth * stages.Length));
        if (next == stage)
            return;

        stage = next;
        Owner.Find(PowerCut.LightName)?.Destroy();
        Get<Model>()!.Mesh = stages[stage - 1];
        var dust = PoolManagerScript.FindPooledObject(EffectTemplates.Collapse, Position, Quaternion.Identity);
        dust?.Get<DustCloud>()!.Size = Owner.Get<BoxCollider>()!.Size.Length() / 2;
        if (stage == stages.Length)
            foreach (var wall in Owner.GetAll<BoxCollider>())
            {
                wall.Size *= new Vector3(1, RemainingShare, 1);
                wall.Centre *= new Vector3(1, RemainingShare, 1);
            }
    }
}
