namespace Kestrova;

/// <summary>An enemy is heard once when it begins to run.</summary>
public sealed partial class AISoldierControllerScript
{
    const float SoundDelay = 0.2f;

    public Template? m_CombatRunSound;
    public Template? m_RunSound;

    /// <summary>The unit has been heard.</summary>
    bool _IScombatRun;

    void PlayRunningSound()
    {
        if (_IScombatRun || !MissionManagerScript.IsEnemy(Owner))
            return;

        CancelCall(PlaySound);
        After(SoundDelay, PlaySound);
    }

    void PlaySound()
    {
        var sound = (m_CurrentAnimClip == m_CombatRunClip ? m_CombatRunSound : null)
            ?? (m_CurrentAnimClip == m_RunClip ? m_RunSound : null);
        _IScombatRun = PoolManagerScript.FindPooledObject(sound, Position, Rotation) != null;
    }
}
