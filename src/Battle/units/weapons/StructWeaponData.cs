namespace Kestrova;

/// One of a unit's weapons.
public sealed class StructWeaponData
{
    public CharacterWeaponType m_CharacterWeaponType;

    /// -1 for a weapon that reaches as far as the unit sees.
    public float m_Range = -1;

    /// Seconds without a target after which it fills up its clip; -1 for never.
    public float m_ReloadIdle = -1;

    public SceneObject? m_WeaponRef { get => field.Live(); set; }
    public SceneObject? m_MuzzleRef { get => field.Live(); set; }

    /// Out of sight while the hands do something else.
    public Model? m_WeaponRenderer { get => field.Live(); set; }

    public WeaponScript? m_Weapon { get => field.Live(); set; }
}
