namespace Kestrova;

/// <summary>Plays the animations of people: how they stand, walk and run, in a fight and out of it.</summary>
public sealed partial class AISoldierControllerScript : Component
{
    const float SPEED_WALK = 0.2f;
    const float FadeDuration = 0.3f;
    const float TargetCheckInterval = 0.25f;

    /// <summary>The object whose animator is used; its own unless set.</summary>
    public SceneObject? m_AnimationRef { get => field.NullIfDestroyed(); set; }

    /// <summary>Metres a second from which on the unit runs; 0 or less: it only walks.</summary>
    public float m_RunThreshold = -1;

    /// <summary>Metres to the target within which the unit lifts its weapon; below 0: at any distance.</summary>
    public float m_CombatRange = -1;
    public bool canPanic;

    /// <summary>The unit goes on moving after the mission.</summary>
    public bool OverRideMissionEndState;

    public Animator? GetAnimation { get => field.NullIfDestroyed(); private set; }
    public bool InCombatState { get => m_InCombatState; set => m_InCombatState = value; }

    bool m_InCombatState;
    bool m_InPanicState;

    /// <summary>True while the unit turns, or rises as one of the infected. False for a bitten unit, and for the infected that have risen.</summary>
    bool m_Infected;

    bool m_Gathering;
    bool m_Dead;
    bool m_overrideNormalAnimation;
    bool m_WreakerDestroyVehicleInProgress;
    bool m_isDistractActivated;
    bool isPlayingToEnd;
    bool isStopPending;

    /// <summary>The unit is putting down its crate.</summary>
    bool m_Droping;

    string? m_CurrentAnimClip;
    string? panicClip;
    SceneObject? m_CombatTarget { get => field.NullIfDestroyed(); set; }
    MockRigidBodyScript? m_MockRigidbody;
    AIWeaponControllerScript? m_WeaponController;
    WeaponScript? currentWeapon;
    UnitType m_UnitType;

    /// <summary>Dead or infected: nothing makes the unit stand up again.</summary>
    bool IsDeadOrInfected => m_Dead || m_Infected;

    protected override void OnCreated()
    {
        Listen(MessageManagerScript.MissionEndEventList, OnMissionEnd);
        m_UnitType = TypeInfoScript.UnitTypeOf(Owner);
        m_MockRigidbody = Get<MockRigidBodyScript>();
        m_WeaponController = Get<AIWeaponControllerScript>();
        GetAnimation = (m_AnimationRef ?? Owner).Get<Animator>();
        m_CurrentAnimClip = GetAnimation?.InitialClip;
        if (canPanic)
            panicClip = PickRandom(m_panicClip);

        OnWeaponSwitch();
    }

    protected override void OnStarted()
    {
        if (m_UnitType == UnitType.Zombie_Boomshiner)
            Send("PlayVFX", true);
    }

    protected override void OnEnabled()
    {
        m_InPanicState = false;
        m_InCombatState = false;
        PlayAnim(m_IdleClip, force: false, FadeDuration);
    }

    /// <summary>Makes the unit healthy, calm and free of work, as it may come back from the pool.</summary>
    protected override void OnDisabled()
    {
        CancelCalls();
        m_WreakerDestroyVehicleInProgress = false;
        m_Gathering = false;
        m_Droping = false;
        m_overrideNormalAnimation = false;
        m_Dead = false;
        m_Infected = false;
        m_isDistractActivated = false;
        isPlayingToEnd = false;
        isStopPending = false;
        m_CombatTarget = null;
    }

    protected override void OnDestroyed() => ListenToWeapon(null);

    public void PlayAnim(string? newClip, bool force, float fade)
    {
        if (newClip is null || (newClip == m_CurrentAnimClip && !force))
            return;

        m_CurrentAnimClip = newClip;
        GetAnimation?.Play(newClip, fade);
        PlayRunningSound();
    }

    /// <summary>Plays a clip to its end, whatever the unit does meanwhile. Returns the clip's seconds.</summary>
    public float PlayToEnd(string clip, float fade = 0)
    {
        isPlayingToEnd = true;
        PlayAnim(clip, force: true, fade);
        CancelCall(OnClipPlayedToEnd);
        After(LengthOf(clip), OnClipPlayedToEnd);
        return LengthOf(clip);
    }

    public void PlayAdditiveAnim(string? newClip)
    {
        if (newClip != null)
            GetAnimation?.PlayUpperBody(newClip);
    }

    protected override void OnFrame()
    {
        if (OverRideMissionEndState || MissionManagerScript.GetMissionState() == MissionState.InProgress)
            UpdateAnimState();
        else
            StandStillAfterDefeat();
    }

    public void UpdateAnimState()
    {
        if (!isPlayingToEnd && !m_Infected && !m_Gathering && !m_Dead && !m_Droping && !m_WreakerDestroyVehicleInProgress
            && !m_overrideNormalAnimation)
            PlayAnim(GetBaseClip(m_MockRigidbody?.m_VelocityMag ?? 0), false, FadeDuration);
    }

    string? GetBaseClip(float speed)
    {
        var isMoving = speed > SPEED_WALK;
        var isRunning = m_RunThreshold > 0 && speed >= m_RunThreshold;
        if (m_InCombatState || m_CombatTarget != null)
            return GetCombatClip(isMoving, isRunning);

        if (!isMoving)
            return m_isDistractActivated ? m_CombatIdleClip : m_IdleClip;

        if (m_InPanicState && panicClip != null)
            return panicClip;

        return isRunning ? m_RunClip : m_WalkClip;
    }

    string? GetCombatClip(bool isMoving, bool isRunning)
    {
        if (!isMoving || m_CombatRunClip is null)
            return m_CombatIdleClip;

        return isRunning ? m_CombatRunClip : m_CombatWalkClip;
    }

    /// <summary>Kept, since battles make this call all the time: a new delegate each time would cost memory.</summary>
    Action DelayedTargetAcquiredCall => field ??= DelayedTargetAcquired;

    [Message] void OnTargetAcquired(SceneObject target)
    {
        m_CombatTarget = target;
        CancelCall(DelayedTargetAcquiredCall);
        DelayedTargetAcquired();
    }

    [Message] void OnTargetLost() => m_CombatTarget = null;

    /// <summary>Makes the unit fight while its target is within <see cref="m_CombatRange"/>, and checks that again a moment later.</summary>
    void DelayedTargetAcquired()
    {
        if (m_CombatTarget is not { } target)
        {
            SetCombat(false);
            return;
        }

        SetCombat(m_CombatRange < 0 || Vector3.Distance(Position, target.Position) <= m_CombatRange);
        After(TargetCheckInterval, DelayedTargetAcquiredCall);
    }

    void SetCombat(bool isInCombat)
    {
        if (m_InCombatState == isInCombat)
            return;

        m_InCombatState = isInCombat;
        UpdateAnimState();
    }

    [Message] void OnWeaponSwitch() => ListenToWeapon(m_WeaponController?.m_WeaponRef?.Get<WeaponScript>());

    void ListenToWeapon(WeaponScript? weapon)
    {
        if (currentWeapon != null)
        {
            currentWeapon.WeaponPrefireEventList -= LiftWeapon;
            currentWeapon.WeaponReloadInitEventList -= Reload;
        }

        currentWeapon = weapon;
        if (weapon is null)
            return;

        weapon.WeaponPrefireEventList += LiftWeapon;
        weapon.WeaponReloadInitEventList += Reload;
    }

    void LiftWeapon(SceneObject weapon)
    {
        if (m_overrideNormalAnimation || m_WreakerDestroyVehicleInProgress)
            return;

        m_InCombatState = true;
        PlayAdditiveAnim(m_CombatAttackClip);
    }

    void Reload(SceneObject weapon) => PlayAdditiveAnim(m_CombatReloadClip);

    /// <summary>Sent by the mission while it gives a lesson.</summary>
    [Message] void OnPlayIdleAnimation(bool idle)
    {
        m_overrideNormalAnimation = idle;
        if (idle && !IsDeadOrInfected)
            PlayAnim(m_IdleClip, force: false, FadeDuration);
    }

    /// <summary>Reports a unit that the player hasn't met. Nothing sends this message.</summary>
    [Message] void OnUnitVisible(SceneObject target) => MessageManagerScript.OnGameUnitVisible(m_UnitType, target);

    void OnMissionEnd(MissionState end)
    {
        if (!IsDeadOrInfected && !MissionManagerScript.IsAlly(Owner))
            PlayAnim(m_IdleClip, force: false, FadeDuration);
    }

    /// <summary>Keeps the unit animated after the end of the mission, when it moves on. Plays nothing by itself.</summary>
    public void AllowAnimationToPlay() => OverRideMissionEndState = true;

    /// <summary>Lets the unit surrender: the weapon goes down, the hands go up.</summary>
    public void Yield()
    {
        if (!IsDeadOrInfected)
            PlayAnim(m_SurrenderClip, force: false, FadeDuration);
    }

    void StandStillAfterDefeat()
    {
        if (isStopPending)
            return;

        isStopPending = true;
        StartTask(GameplayStop());
    }

    /// <summary>Stops the animation after a defeat. The present clip ends first, so that the fallen finish falling.</summary>
    Steps GameplayStop()
    {
        yield return Seconds(m_CurrentAnimClip is { } clip ? LengthOf(clip) + 0.5f : 1);
        if (MissionManagerScript.IsMissionFaild())
            GetAnimation?.Stop();

        isStopPending = false;
    }
}
