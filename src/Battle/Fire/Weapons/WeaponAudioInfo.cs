namespace Kestrova;

/// <summary>Nothing in the game uses this. A sound of a weapon.</summary>
public sealed class WeaponAudioInfo
{
    public WeaponAudioState m_State;
    public Template? m_AudioPrefab;

    /// <summary>The weapon's own copy.</summary>
    internal GameSoundScript? m_AudioRef { get => field.NullIfDestroyed(); private set; }

    internal void CreateSound(WeaponScript weapon)
    {
        m_AudioRef = m_AudioPrefab?.New(parent: weapon.Owner).Get<GameSoundScript>();
        (m_AudioRef as WeaponSoundScript)?.SetWeaponType(weapon.WeaponPK);
    }
}
