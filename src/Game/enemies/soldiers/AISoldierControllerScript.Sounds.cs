/*
 * Starts a run sound after a short delay and marks it as played only if a running clip is still
 * current by then.
 */
namespace Kestrova;

/// An enemy is heard once when he begins to run.
public sealed partial class AISoldierControllerScript
{
    const float SoundDelay = 0.2f;

    public Template? m_RunSound;

    bool _IScombatRun;

    void PlayRunningSound()
    {
        if (_IScombatRun || m_RunSound is null || !MissionManagerScript.IsEnemy(Owner))
            return;
        // A call during the delay starts the wait over, so quick repeats yield one sound.
        StopTask(nameof(PlaySound));
        StartTask(PlaySound());
    }

    Steps PlaySound()
    {
        yield return Seconds(SoundDelay);
        if (m_CurrentAnimClip != m_CombatRunClip && m_CurrentAnimClip != m_RunClip)
            yield break;
        _IScombatRun = true;
        PoolManagerScript.FindPooledObject(m_RunSound, Position, Rotation);
    }
}
