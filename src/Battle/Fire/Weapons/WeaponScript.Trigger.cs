namespace Kestrova;

/// <summary>Decides when shots leave: the trigger, the wind-up, bursts, and the pause after a shot.</summary>
public sealed partial class WeaponScript
{
    /// <summary>Seconds that the barrel turns before the first shot.</summary>
    public float m_WindUpTime;

    /// <summary>Seconds that the barrel turns after the last shot.</summary>
    public float m_WindDownTime;

    /// <summary>Seconds from pulling the trigger to the first shot.</summary>
    public float m_PrefireTime;

    /// <summary>Seconds from shot to shot, despite the name.</summary>
    public float m_RateOfFire = 5;

    /// <summary>Seconds between the shots of a burst, despite the name.</summary>
    public float m_BurstRate;

    /// <summary>0 for no bursts.</summary>
    public int m_BurstAmount;

    public bool m_WantsToFire { get; private set; }

    /// <summary>False after a single shot until the trigger is released.</summary>
    public bool m_CanFire { get; private set; } = true;

    /// <summary>True in the middle of a burst or of automatic fire.</summary>
    public bool m_IsFiring { get; private set; }

    float m_WindTimer;
    float nextShotTime;
    int m_BurstCount;

    /// <summary>Kept, since battles make these calls all the time: new delegates each time would cost memory.</summary>
    Action EndShotPauseCall => field ??= WaitToFire;
    Action FireWeaponCall => field ??= FireWeapon;
    Action FireWeaponRetryCall => field ??= FireWeaponRetry;
    Action ContinueBurstCall => field ??= ContinueBurst;
    Action ContinueFiringCall => field ??= ContinueFiring;

    bool HasShot => m_ClipSize < 1 || m_CurrentClipAmmo > 0;

    bool IsBusy => IsReloading || IsPending(EndShotPauseCall) || IsPending(FireWeaponCall)
        || IsPending(FireWeaponRetryCall) || IsPending(ContinueBurstCall) || IsPending(ContinueFiringCall);

    /// <summary>False while the weapon is overheated, or busy with a shot, a pause or a reload. Its clip may be empty.</summary>
    public bool IsReadyToFire() => m_CanFire && !m_Overheated && !IsBusy;
    public bool IsWaitingToFire() => IsPending(EndShotPauseCall);

    /// <summary>False while the weapon is overheated or empty. Unlike <see cref="IsReadyToFire"/>, it may be true while the weapon is busy.</summary>
    public bool FireValid => m_CanFire && !m_Overheated && HasShot;

    public void OnStartFiring()
    {
        SetTarget(null);
        StartFiringAt(default);
    }

    [Message] public void OnStartFiringTarget(SceneObject? target)
    {
        SetTarget(target);
        StartFiringAt(default);
    }

    public void OnStartFiringPosition(Vector3 position)
    {
        SetTarget(null);
        StartFiringAt(position);
    }

    void StartFiringAt(Vector3 position)
    {
        m_TargetPos = position;
        m_TargetVec = default;   // direction of the next shot
        StartFiring();
    }

    public void StartFiring()
    {
        m_WantsToFire = true;
        if (m_WindUpTime <= 0 || m_WindTimer >= m_WindUpTime)
            Firing();
    }

    /// <summary>Starts a shot if the weapon is ready for one.</summary>
    void Firing()
    {
        if (IsReadyToFire() && HasShot)
            StartShot();
        else if (group == WeaponGroup.Countermeasure)   // flares save the drone, whatever the weapon is doing
            FireAfterDelay();
    }

    void StartShot()
    {
        FireAfterDelay();
        WeaponPrefireEventList?.Invoke(Owner);
    }

    void FireAfterDelay()
    {
        if (m_PrefireTime > 0)
            After(m_PrefireTime, FireWeaponCall);
        else
            FireWeapon();
    }

    /// <summary>Tries again after the barrel didn't face the target.</summary>
    void FireWeaponRetry() => StartShot();

    void ContinueBurst() => FireWeapon();

    void ContinueFiring()
    {
        m_BurstCount = 0;
        FireWeapon();
    }

    /// <summary>Ends the pause after a shot: the weapon is ready again.</summary>
    void WaitToFire()
    {
        m_BurstCount = 0;
        WeaponReadyEventList?.Invoke(Owner);
    }

    /// <summary>Decides what follows a shot: the next one, a pause, or a new clip.</summary>
    void ContinueAfterShot()
    {
        if (!HasShot)
            HandleEmptyClip();
        else if (m_BurstAmount >= 1 && m_BurstCount < m_BurstAmount)
        {
            m_IsFiring = true;
            After(m_BurstRate, ContinueBurstCall);
        }
        else if (m_RateOfFire > 0)
        {
            m_IsFiring = m_WantsToFire && m_CanFire && m_FireMode == WeaponFireMode.EFM_Auto;
            var pause = ScheduleNextShot();
            if (m_IsFiring)
                After(pause, ContinueFiringCall);

            After(pause, EndShotPauseCall);
            WeaponWaitToFireEventList?.Invoke(Owner);
        }
    }

    /// <summary>
    /// Sets the time of the next shot, and returns the seconds until then. Shots leave on whole frames; each makes up for the delay of the
    /// previous one, or small upgrades would do nothing.
    /// </summary>
    float ScheduleNextShot()
    {
        var delay = Time.Now - nextShotTime;
        nextShotTime = (delay is >= 0 and < Time.SecondsPerFrame ? nextShotTime : Time.Now) + m_RateOfFire;
        return nextShotTime - Time.Now;
    }

    void HandleEmptyClip()
    {
        m_IsFiring = false;
        isWeaponExhausted = !m_CanReload;
        if (!m_CanReload)
            return;

        WeaponStartReloadEventList?.Invoke(Owner);
        if (!m_ReloadOverTime)   // otherwise the clip fills shot by shot
            AttemptReload();
    }

    /// <summary>Releases the trigger. A burst that has begun goes to its end.</summary>
    public void OnStopFiring()
    {
        CancelCall(FireWeaponCall);
        CancelCall(FireWeaponRetryCall);
        CancelCall(ContinueFiringCall);
        if (m_IsFiring)
            WeaponStopFiringEventList?.Invoke(Owner);

        m_IsFiring = false;
        m_WantsToFire = false;
        m_CanFire = true;
        if (m_WindTimer > 0)
            m_WindTimer = m_WindDownTime;
    }

    void TurnBarrel()
    {
        if (!m_WantsToFire || m_Overheated || m_WindUpTime <= 0)
        {
            m_WindTimer = MathF.Max(0, m_WindTimer - Time.Delta);
            return;
        }

        m_WindTimer += Time.Delta;
        if (m_WindTimer > m_WindUpTime)
            StartFiring();
    }
}
