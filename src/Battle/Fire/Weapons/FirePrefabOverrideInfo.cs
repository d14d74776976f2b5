namespace Kestrova;

/// <summary>Another shot for a weapon whose upgrade is at <see cref="LevelToOverride"/>.</summary>
public sealed class FirePrefabOverrideInfo
{
    public Template? m_FirePrefabOverride;
    public WeaponStatType StatType;
    public int LevelToOverride;

    /// <summary>The new value of <see cref="WeaponScript.m_CacheFired"/>: whether the weapon keeps one shot, and fires it again and again.</summary>
    public bool isCachedFire;
}
