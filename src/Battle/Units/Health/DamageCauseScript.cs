namespace Kestrova;

/// <summary>How much a shot, an explosion or a bite hurts, and whom most.</summary>
public sealed class DamageCauseScript : Component, ITemplateValues
{
    public DamageType m_DamageType = DamageType.DT_Any;

    public BonusDamageType bonusDamageAgainst;
    public float m_BonusDamageMultiplier = 1;

    /// <summary>Nothing in the game uses this.</summary>
    public float m_LEBonusDamageMultiplier = 0.5f;

    public float m_DamageAmount = 10;

    /// <summary>Nothing in the game uses this.</summary>
    public float m_LEDamageAmount;

    /// <summary>Set by the weapon that fires.</summary>
    public float m_DamageMultiplier = 1;

    /// <summary>May hurt the unit that fired.</summary>
    public bool m_DamageSelf;

    public void SetMultiplier(float multiplier) => m_DamageMultiplier = multiplier;
    public float GetMultiplier() => m_DamageMultiplier;

    /// <summary>Finds the factor on the damage to a class of armour; 0 without a bonus against it.</summary>
    public float GetBonusDamage(BonusDamageType victim) =>
        bonusDamageAgainst != BonusDamageType.DT_None && bonusDamageAgainst == victim ? m_BonusDamageMultiplier : 0;

    /// <summary>
    /// Takes one hit off a victim's health or armour. A bonus never makes it weaker. <paramref name="damageFactor"/> comes from the attacking unit's own
    /// strength and the victim's resistance, <see cref="m_DamageMultiplier"/> from the weapon.
    /// </summary>
    public void ApplyDamage(ref float value, SceneObject victim, float bonus, float damageFactor, float reductionPercent)
    {
        if (victim.Get<DamageFilterScript>()?.ShouldFilterDamage(m_DamageType, Owner) == true)
            return;

        var damage = m_DamageAmount * m_DamageMultiplier * MathF.Max(1, bonus) * damageFactor;
        value -= reductionPercent > 0 ? damage * (1 - reductionPercent / 100) : damage;
    }

    public void CopyTo(Component other)
    {
        var copy = (DamageCauseScript)other;
        copy.m_DamageType = m_DamageType;
        copy.bonusDamageAgainst = bonusDamageAgainst;
        copy.m_DamageSelf = m_DamageSelf;
        copy.m_DamageAmount = m_DamageAmount;
        copy.m_DamageMultiplier = m_DamageMultiplier;
        copy.m_BonusDamageMultiplier = m_BonusDamageMultiplier;
    }
}
