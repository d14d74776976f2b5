/*
 * Plays a weapon's sounds in answer to its events, with m_Firing telling the first shot of a burst
 * from the later ones. OnCreated makes the copies of the sounds and subscribes; Fired opens or
 * continues a burst, OnStopped closes it, and OnDestroyed unsubscribes and silences the copies.
 */
namespace Kestrova;

/// <summary>Nothing in the game uses this. How a weapon sounds from the first shot of a burst to its end.</summary>
public sealed class WeaponAudioScipt : Component
{
    public List<WeaponAudioInfo> m_WeaponAudioList = [];

    WeaponScript? m_Weapon;
    bool m_Firing;

    protected override void OnCreated()
    {
        m_Weapon = Get<WeaponScript>();
        if (m_Weapon is not { } weapon)
            return;

        m_WeaponAudioList.ForEach(sound => sound.CreateSound(weapon));
        weapon.WeaponFiredEventList += Fired;
        weapon.WeaponStopFiringEventList += OnStopped;
        weapon.WeaponOverheatEventList += OnStopped;
    }

    protected override void OnDestroyed()
    {
        m_Weapon?.WeaponFiredEventList -= Fired;
        m_Weapon?.WeaponStopFiringEventList -= OnStopped;
        m_Weapon?.WeaponOverheatEventList -= OnStopped;
        m_WeaponAudioList.ForEach(sound => sound.m_AudioRef?.StopSound());
    }

    void Fired(SceneObject weapon)
    {
        if (m_Firing)
            Play(WeaponAudioState.Fired);
        else
        {
            // The first shot gets the opening sound and the loop in place of a Fired sound: three
            // shots give StartFiring with FireLoop, then Fired twice.
            Play(WeaponAudioState.StartFiring);
            Play(WeaponAudioState.FireLoop);
        }

        m_Firing = true;
    }

    void OnStopped(SceneObject weapon)
    {
        // Stops the loop alone; opening and shot sounds are left to play out.
        foreach (var sound in GetSounds(WeaponAudioState.FireLoop))
            sound.m_AudioRef?.StopSound();

        Play(WeaponAudioState.StopFiring);
        m_Firing = false;
    }

    void Play(WeaponAudioState state)
    {
        foreach (var sound in GetSounds(state))
            sound.m_AudioRef?.PlaySound();
    }

    IEnumerable<WeaponAudioInfo> GetSounds(WeaponAudioState state) => m_WeaponAudioList.Where(sound => sound.m_State == state);
}
