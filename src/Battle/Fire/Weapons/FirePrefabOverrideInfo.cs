namespace Kestrova;

/// <summary>Another shot for a weapon whose upgrade is at <see cref="LevelToOverride"/>.</summary>
public sealed class FirePrefabOverrideInfo
{
    public Template? m_FirePrefabOverride;
    public WeaponStatType StatType;
    public int LevelToOverride;

    /// <summary>The weapon's <see cref="WeaponScript.m_CacheFired"/> from then on.</summary>
    public bool isCachedFire;
}
