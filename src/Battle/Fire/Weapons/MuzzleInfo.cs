namespace Kestrova;

/// <summary>Where shots leave a weapon, and what is seen and heard there.</summary>
public sealed class MuzzleInfo
{
    public SceneObject? m_MuzzleRef { get => field.NullIfDestroyed(); set; }
    public Template? m_MuzzleFlashPrefab;
    public Template? m_MuzzleAudioPrefab;

    /// <summary>The flash is seen before the player's camera instead of at the muzzle.</summary>
    public bool m_IsHUDMuzzleFlash;

    Effect? flash;
    SceneObject? sound;

    internal void CreateEffects(WeaponType weapon)
    {
        if ((m_IsHUDMuzzleFlash ? RigPoints.LowerCenter : m_MuzzleRef) is { } parent)
            flash = m_MuzzleFlashPrefab?.New(parent: parent).Get<Effect>();

        if (m_MuzzleRef is null)
            return;

        sound = m_MuzzleAudioPrefab?.New(parent: m_MuzzleRef);
        sound?.Get<WeaponSoundScript>()?.SetWeaponType(weapon);
    }

    internal void Show()
    {
        flash.NullIfDestroyed()?.Play();
        sound.NullIfDestroyed()?.Send("PlaySound");
    }
}
