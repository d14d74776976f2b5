namespace Kestrova;

/// <summary>The sound of a weapon. A fully upgraded weapon has clips of its own.</summary>
public sealed class WeaponSoundScript : GameSoundScript
{
    public Sound[] m_MaxedClipVariationList = [];
    public WeaponType weaponType;

    public void SetWeaponType(WeaponType wpnType) => weaponType = wpnType;

    public override void PlaySound()
    {
        if (!CanPlay)
            return;

        if (!m_UseAudioManager)
            PlayOnSource(PickRandom(IsMaxed ? m_MaxedClipVariationList : m_ClipVariationList));
        else if (PickRandom(m_ClipVariationList) is { } clip)
            AudioManagerScript.PlayAudioClip(clip);
    }

    bool IsMaxed => weaponType != WeaponType.None && PersistentDataManager.IsWeaponMaxed($"{weaponType}");
}
