namespace Kestrova;

/// An enemy is heard once when he begins to run.
public sealed partial class AISoldierControllerScript
{
    const float SoundDelay = 0.2f;

    GameSoundScript? _combactSoundScript, _runSoundScript;
    bool _IScombatRun;

    void CreateRunningSounds() =>
        (_combactSoundScript, _runSoundScript) = (CreateScound("Snd_Combat_Run_Prefab"), CreateScound("Snd_Run_Prefab"));

    public GameSoundScript? CreateScound(string path) =>
        Resources.Template(path)?.New(parent: Owner).Get<GameSoundScript>();

    void PlayRunningSound()
    {
        if (_IScombatRun || !MissionManagerScript.IsEnemy(Owner) || _combactSoundScript is null && _runSoundScript is null)
            return;
        StopTask(nameof(PlaySound));
        StartTask(PlaySound());
    }

    Steps PlaySound()
    {
        yield return Seconds(SoundDelay);
        var sound = m_CurrentAnimClip == m_CombatRunClip ? _combactSoundScript
            : m_CurrentAnimClip == m_RunClip ? _runSoundScript
            : null;
        _IScombatRun |= sound != null;
        sound?.PlaySound();
    }
}
