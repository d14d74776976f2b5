namespace Kestrova.World;

/// <summary>What the drone tells its pilot by ear. It sits with the camera, where shots at the drone send their warnings.</summary>
sealed class CockpitSounds : Component
{
    const float CheckInterval = 0.25f;

    /// <summary>Seconds between two warnings of the same kind.</summary>
    const float WarningInterval = 3;

    /// <summary>Seconds between two beeps while the pilot marks targets; each marked one makes them faster.</summary>
    const float BeepInterval = 0.45f;

    SceneObject alarm = null!;
    RudidWeaponScript? weapon { get => field.NullIfDestroyed(); set; }
    float lastWarningTime = -WarningInterval;
    float lastBeepTime;

    protected override void OnCreated()
    {
        alarm = Owner.Child("Alarm", build: o => o.AddAlarmSound("warn_missile"));
        alarm.Active = false;
        Listen(MessageManagerScript.PlayerToggleFLIREventList, () => Play("thermal"));
        Listen(MessageManagerScript.PlayerZOOMOnEventList, () => Play("zoom"));
        Listen(MessageManagerScript.PlayerZOOMOffEventList, playSound =>
        {
            if (playSound)
                Play("zoom");
        });
        Listen(MessageManagerScript.PlayerSwitchWeaponEventList, (_, chosen, _) =>
            weapon = chosen?.Get<RudidWeaponScript>());
        Listen(MessageManagerScript.InputTouchHoldEventList, (_, _) => PlaySeekBeep());
        Every(CheckInterval, LookForMissiles);
    }

    static void Play(string clip)
    {
        if (Resources.Sound("Sounds/" + clip) is { } sound)
            AudioManagerScript.PlayAudioClip(sound);
    }

    void PlaySeekBeep()
    {
        if (weapon is not { m_SalvoOnRelease: true }
            || Time.Now - lastBeepTime < BeepInterval / (1 + weapon.m_SalvoTargetList.Count))
            return;

        lastBeepTime = Time.Now;
        Play("lock_seek");
    }

    [Message] void PlayAAShot()
    {
        if (Time.Now - lastWarningTime < WarningInterval || alarm.Active)
            return;

        lastWarningTime = Time.Now;
        Play("warn_aa");
    }

    /// <summary>Sounds the alarm while a missile follows the drone; flares turn the missile away.</summary>
    void LookForMissiles() => alarm.Active = PlayerRudidControllerScript.IsHunted;
}
