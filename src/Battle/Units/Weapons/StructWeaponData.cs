namespace Kestrova;

/// <summary>One of a unit's weapons. A class, despite the name.</summary>
public sealed class StructWeaponData
{
    public CharacterWeaponType m_CharacterWeaponType;

    /// <summary>-1 for a weapon that reaches as far as the unit sees.</summary>
    public float m_Range = -1;

    /// <summary>Seconds without a target after which the unit fills up the weapon's clip; -1 for never.</summary>
    public float m_ReloadIdle = -1;

    /// <summary>The object that carries <see cref="m_Weapon"/>.</summary>
    public SceneObject? m_WeaponRef { get => field.NullIfDestroyed(); set; }
    public SceneObject? m_MuzzleRef { get => field.NullIfDestroyed(); set; }

    /// <summary>Out of sight while the hands do something else.</summary>
    public Model? m_WeaponRenderer { get => field.NullIfDestroyed(); set; }

    public WeaponScript? m_Weapon { get => field.NullIfDestroyed(); set; }
}
