/*
 * Answers hits, death, infection, panic and distraction by choosing a clip and passing it to
 * PlayAnim. The flags isPlayingToEnd, m_Dead and m_Infected make UpdateAnimState skip its own
 * choice, so that walking or standing doesn't cut these clips short. A timer ends the first, while
 * m_Dead lasts until OnDisabled.
 */
namespace Kestrova;

/// <summary>Hits, death, infection and panic.</summary>
public sealed partial class AISoldierControllerScript
{
    const float VanishDelay = 0.2f;

    [Message] void OnTakeDamage(SceneObject causer)
    {
        if (MissionManagerScript.GetMissionState() != MissionState.InProgress || m_Dead || isPlayingToEnd || MissionManagerScript.IsAlly(Owner))
            return;

        if (PickRandom(GetReactionClip()) is { } clip)
            PlayToEnd(clip, FadeDuration);
    }

    void OnClipPlayedToEnd() => isPlayingToEnd = false;

    /// <summary>
    /// Null is tested first, as it would equal a clip field that is unset. With a crate, walk and
    /// combat walk are the same clip, so the combat reactions win.
    /// </summary>
    public string[] GetReactionClip() => m_CurrentAnimClip switch
    {
        null => [],
        var clip when clip == m_CombatWalkClip => m_ConbatWalkReaction,
        var clip when clip == m_CombatRunClip => m_ConbatRunReaction,
        var clip when clip == m_RunClip => m_RunReaction,
        var clip when clip == m_WalkClip => m_walkReaction,
        _ => [],
    };

    [Message] void OnUnitDeath(bool isByPlayer)
    {
        // Cleared by hand, because CancelCalls below also drops the pending OnClipPlayedToEnd.
        isPlayingToEnd = false;
        m_Dead = true;
        CancelCalls();   // whatever the unit was about to do
        Fall((isByPlayer ? PickRandom(m_DeathClipForPlayerWeapon) : null) ?? PickRandom(m_DeathClip));
    }

    [Message] public void PlayDeath() => Fall(PickRandom(m_DeathClip));

    void Fall(string? clip)
    {
        if (clip is null)
            return;

        if (m_UnitType == UnitType.Zombie_Boomshiner)
        {
            Send("PlayVFX", false);
            Send("PlaySuicideVFX", VanishDelay);
        }

        PlayAnim(clip, force: true, FadeDuration);
    }

    [Message] void OnUnitInfected(eInfectedState infection)
    {
        m_Infected = infection is eInfectedState.TRANSITION or eInfectedState.COMPLETE;
        if (!m_Infected)
            return;

        // COMPLETE restarts the clip without a fade, even if TRANSITION has already begun it.
        var isRising = infection == eInfectedState.COMPLETE;
        PlayAnim(m_InfectionClip, force: isRising, isRising ? 0 : FadeDuration);
    }

    public void Panic()
    {
        if (!canPanic || IsDeadOrInfected)
            return;

        // Lasts until OnEnabled; GetBaseClip heeds it only while the unit moves outside combat.
        m_InPanicState = true;
        PlayAnim(panicClip, force: false, FadeDuration);
    }

    [Message] void OnAgentDistractActive(bool active)
    {
        m_isDistractActivated = active;
        if (active && !IsDeadOrInfected)
            PlayAnim(m_DistractInitClip, force: true, FadeDuration);
    }
}
