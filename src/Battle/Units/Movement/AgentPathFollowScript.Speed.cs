namespace Kestrova;

/// <summary>How fast a unit goes depends on what happens to it.</summary>
public sealed partial class AgentPathFollowScript
{
    const float WeakenedSpeedShare = 0.75f;

    /// <summary>Metres a second at ease. A speed that isn't set, here and below, is the agent's own.</summary>
    public float m_SpeedDefault = -1;

    /// <summary>Metres a second while the unit has a target, follows an order or hurries. Not a speed that it tries to reach.</summary>
    public float m_SpeedTarget = -1;

    /// <summary>Metres a second in panic.</summary>
    public float m_SpeedPanic = -1;

    /// <summary>Metres a second while the infected are wild.</summary>
    public float m_speedFrenzy = -1;

    /// <summary>Percent of the infected that run at a target while the danger is low.</summary>
    public float m_FullSpeedAtTargetPercentage_GreenMode = 100;

    /// <summary>Percent of the infected that run at a target while the danger is medium.</summary>
    public float m_FullSpeedAtTargetPercentage_YellowMode = 100;

    /// <summary>Metres a second of the infected that don't run at a target while the danger is low.</summary>
    public float m_AlternetTargetSpeedForZombie_GreenMode = -1;

    /// <summary>Metres a second of the infected that don't run at a target while the danger is medium.</summary>
    public float m_AlternetTargetSpeedForZombie_YellowMode = -1;

    (float Default, float Target, float Panic)? speedsBeforeInfection;
    int m_TargetedByNoOfUnits;

    float Speed
    {
        set
        {
            if (agent != null)
                agent.Speed = value;
        }
    }

    float CruiseSpeed
    {
        get
        {
            if (InFrenzy)
                return m_speedFrenzy;

            if (panicModified)
                return m_SpeedPanic;

            return waypointModified ? m_SpeedTarget : m_SpeedDefault;
        }
    }

    bool InFrenzy => isZombie && MissionManagerScript.Instance?.isFrenzyMeterReachToDangerLevel() == true;

    void InitSpeeds()
    {
        var agentSpeed = agent?.Speed ?? 0;
        SetIfMissing(ref m_SpeedDefault);
        SetIfMissing(ref m_SpeedTarget);
        SetIfMissing(ref m_SpeedPanic);
        SetIfMissing(ref m_speedFrenzy);
        if (m_AlternetTargetSpeedForZombie_GreenMode < 0)   // 0 is a speed, too
            m_AlternetTargetSpeedForZombie_GreenMode = agentSpeed;

        if (m_AlternetTargetSpeedForZombie_YellowMode < 0)
            m_AlternetTargetSpeedForZombie_YellowMode = agentSpeed;

        void SetIfMissing(ref float speed)
        {
            if (speed <= 0)
                speed = agentSpeed;
        }
    }

    /// <summary>Lets the unit go as fast as with a target.</summary>
    [Message] public void Hurry() => Speed = m_SpeedTarget;

    [Message] void OnTargetAcquired(SceneObject? target)
    {
        if (target != null)
            Speed = isZombie ? GetInfectedSpeed() : m_SpeedTarget;

        CancelCall(WanderCall);
    }

    /// <summary>Chooses the speed of an infected that has a target. Without a meter for noise all run.</summary>
    float GetInfectedSpeed()
    {
        if (MissionManagerScript.Instance?.isFrenzyActive() != true)
            return m_SpeedTarget;

        var (runnerPercent, slowSpeed) = MissionManagerScript.Instance?.GetFrenzyDangerLevel() switch
        {
            FrenzyDangerLevel.HIGH => (0, m_speedFrenzy),
            FrenzyDangerLevel.MEDIUM =>
                (m_FullSpeedAtTargetPercentage_YellowMode, m_AlternetTargetSpeedForZombie_YellowMode),
            _ => (m_FullSpeedAtTargetPercentage_GreenMode, m_AlternetTargetSpeedForZombie_GreenMode),
        };
        var drawnPercent = float.Lerp(0.1f, 100, Game.Current.Random.NextSingle());   // above 0, so that nobody runs at 0 percent
        return drawnPercent <= runnerPercent ? m_SpeedTarget : slowSpeed;
    }

    /// <summary>Changes the speed of an infected that already has a target.</summary>
    void UpdateInfectedSpeed()
    {
        if (Owner.Active && !distractModified && Get<AITargetSelectionScript>() is { m_HasTarget: true })
            Speed = GetInfectedSpeed();
    }

    [Message] void OnTargetLost() => Speed = CruiseSpeed;

    [Message] void OnUnitInfected(eInfectedState infection)
    {
        switch (infection)
        {
            case eInfectedState.INFECTED:
                speedsBeforeInfection ??= (m_SpeedDefault, m_SpeedTarget, m_SpeedPanic);
                m_SpeedDefault *= WeakenedSpeedShare;
                m_SpeedTarget *= WeakenedSpeedShare;
                m_SpeedPanic *= WeakenedSpeedShare;
                break;
            case eInfectedState.TRANSITION or eInfectedState.COMPLETE:
                CancelCall(WanderCall);
                NoMoreDestinations();
                break;
            default:
                finalDestinationReached = false;   // the infection had stopped the unit
                GetNextDestination(force: false);   // sends a strolling unit on
                break;
        }
    }

    void ForgetInfection()
    {
        if (speedsBeforeInfection is { } before)
            (m_SpeedDefault, m_SpeedTarget, m_SpeedPanic) = before;

        speedsBeforeInfection = null;
    }

    /// <summary>Lets a technician hurry while somebody is after them.</summary>
    [Message] void OnTragetedBySomeone(bool isTargeted)
    {
        if (m_UnitType != UnitType.Technician)
            return;

        m_TargetedByNoOfUnits += isTargeted ? 1 : -1;
        Speed = WorkSpeed;
    }

    float WorkSpeed => m_TargetedByNoOfUnits < 1 ? m_SpeedDefault : m_SpeedTarget;

    [Message] void HaltTheAgent() => Speed = 0;
    [Message] void ResumeAgent() => Speed = InFrenzy ? m_speedFrenzy : m_SpeedDefault;
}
