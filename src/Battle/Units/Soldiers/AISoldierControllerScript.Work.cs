/*
 * Runs the clips for alerts, throwing, gathering, crates and wrecking vehicles, driven by
 * messages. A job's flag keeps UpdateAnimState from choosing another clip meanwhile. Gathering and
 * wrecking go through PlayThen: the entry clip leads to the loop, and the end message starts the
 * exit clip, after which the flag is cleared. OnDisabled cancels pending steps and resets the
 * flags.
 */
namespace Kestrova;

/// <summary>What people do with their hands besides shooting.</summary>
public sealed partial class AISoldierControllerScript
{
    const float QuickFadeDuration = 0.1f;

    /// <summary>The crate in the unit's arms, shown while the unit carries it.</summary>
    public SceneObject? m_CreateHelper { get => field.NullIfDestroyed(); set; }

    [Message] void onAlertAllies()
    {
        Game.Current.Log.Note("play alert animation ");
        PlaySpecial(m_AlertAlliesClip);
    }

    /// <summary>Shows how the unit throws a lure.</summary>
    [Message] void OnPlaySpecialAnim()
    {
        m_InCombatState = true;
        PlaySpecial(m_ThrowObjectClip);
    }

    void PlaySpecial(string? clip)
    {
        // Holds UpdateAnimState back for the clip's length; a missing clip counts as 0 seconds.
        m_overrideNormalAnimation = true;
        PlayAnim(clip, force: true, QuickFadeDuration);
        After(LengthOf(clip), OnSpecialAniEnd);
    }

    void OnSpecialAniEnd() => m_overrideNormalAnimation = false;

    [Message] void OnUnitGatheringAnimInit(SceneObject resource)
    {
        m_Gathering = true;
        PlayThen(m_GatheringEntryClip, OnUnitGatheringLoop);
    }

    void OnUnitGatheringLoop()
    {
        if (m_Gathering)
            PlayAnim(m_GatheringIdleClip, force: false, FadeDuration);
    }

    [Message] void OnUnitGatheringAnimEnd()
    {
        if (!m_Gathering || m_Dead)
            return;

        // If work ends during the entry clip, the loop is still pending. It would cut off the exit
        // clip, as m_Gathering stays true until that has played.
        CancelCall(OnUnitGatheringLoop);
        PlayThen(m_GatheringExitClip, OnUnitGatheringExit);
    }

    void OnUnitGatheringExit() => m_Gathering = false;

    [Message] void OnUnitDropingAnimInit(SceneObject crate)
    {
        m_Droping = true;
        PlayAnim(m_DropEntryClip, force: false, FadeDuration);
    }

    [Message] void OnUnitDropingAnimEnd()
    {
        if (!m_Droping)
            return;

        m_Droping = false;
        SetCarrying(false);
    }

    /// <summary>
    /// The unit keeps its crate: a later OnUnitDropingAnimEnd finds the flag cleared and returns.
    /// </summary>
    [Message] void OnUnitDropingExit() => m_Droping = false;

    /// <summary>Puts a crate into the unit's arms.</summary>
    [Message] void onSetAnimationWithCreate() => SetCarrying(true);

    void SetCarrying(bool isCarrying)
    {
        if (m_CreateHelper is { } helper)
            helper.Active = isCarrying;

        m_WalkClip = isCarrying ? m_WithBoxWalk : m_NormalWalk;
        m_CombatWalkClip = m_WalkClip;
        m_RunClip = isCarrying ? m_WithBoxRun : m_NormalRun;
        // If this is null, GetCombatClip returns m_CombatIdleClip even for a moving unit.
        m_CombatRunClip = m_RunClip;
    }

    [Message] void OnUnitVehicleDestroyAnimInit()
    {
        m_WreakerDestroyVehicleInProgress = true;
        Send("HaltTheAgent");
        PlayThen(m_WreckerEntryClip, OnUnitVehicleDestroyAnimLoop);
    }

    void OnUnitVehicleDestroyAnimLoop()
    {
        Send("ResumeAgent");
        Send("StartDestroyingVehicle");
        if (m_WreakerDestroyVehicleInProgress)
            PlayAnim(m_WreckerLoopClip, force: false, FadeDuration);
    }

    [Message] void OnUnitVehicleDestroyAnimEnd()
    {
        if (!m_WreakerDestroyVehicleInProgress)
            return;

        Send("HaltTheAgent");
        // Left pending, the loop step would resume the agent and start the destruction during the
        // exit clip.
        CancelCall(OnUnitVehicleDestroyAnimLoop);
        PlayThen(m_WreckerExitClip, OnUnitDestroyExit);
    }

    void OnUnitDestroyExit()
    {
        m_WreakerDestroyVehicleInProgress = false;
        Send("ResumeAgent");
    }

    /// <summary>
    /// Without a clip the wait is 0 seconds, so the chain still goes on to its next step.
    /// </summary>
    void PlayThen(string? clip, Action next)
    {
        PlayAnim(clip, force: false, FadeDuration);
        After(LengthOf(clip), next);
    }
}
