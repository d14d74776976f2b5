namespace Kestrova;

/// <summary>What can't hurt its unit.</summary>
public sealed class DamageFilterScript : Component
{
    public List<DamageType> m_DamageFilterList = [];

    /// <summary>Tags of units whose shots do nothing.</summary>
    public List<string> m_DamageCauserTagFilterList = [];

    /// <summary>
    /// Tells whether a hit does nothing to the unit. <paramref name="causer"/> is the shot, explosion or melee weapon, not the
    /// unit behind it.
    /// </summary>
    public bool ShouldFilterDamage(DamageType type, SceneObject causer) => m_DamageFilterList.Contains(type)
        || (causer.Get<InstigatorScript>()?.m_InstigatorRef is { } source && m_DamageCauserTagFilterList.Contains(source.Tag));
}
