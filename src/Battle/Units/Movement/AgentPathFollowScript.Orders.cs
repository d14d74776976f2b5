namespace Kestrova;

/// <summary>What others tell a unit to do instead of its walk: go somewhere, work, come to a noise, or stand by.</summary>
public sealed partial class AgentPathFollowScript
{
    const int BusyYieldLevel = 5;
    const int FreeYieldLevel = 50;
    const float CallRange = 100;

    /// <summary>Seconds after work in which the unit doesn't wait at its destinations.</summary>
    public float m_ignoreWaitTime = 2;

    /// <summary>True while the unit follows an order to a waypoint instead of its own destinations.</summary>
    bool waypointModified;

    /// <summary>The unit listens to a noise, or goes there.</summary>
    bool distractModified;

    float m_waypointRange;
    float m_currentIgnoreTime;
    Vector3 m_waypointPos;

    /// <summary>The end of a detour: a noise, or a step aside.</summary>
    Vector3 posDistract;

    /// <summary>True while a soldier gathers something at a <see cref="ResourceTriggerScript"/>, or is on the way there.</summary>
    public bool GatheringActive { get; private set; }
    public bool ProtectingActive { get; private set; }

    /// <summary>True while a supply car stands and waits until its crate has been carried off.</summary>
    public bool IsDropAndPickUpActive { get; private set; }

    /// <summary>True while the unit sets down a crate, or is on the way to where it does.</summary>
    public bool IsDropActive { get; private set; }

    /// <summary>
    /// True for <see cref="m_ignoreWaitTime"/> seconds after the unit has stopped gathering. For that time it doesn't wait at
    /// the end of its way, and at a resource only briefly.
    /// </summary>
    public bool ignoreWiatingAfterGathering { get; private set; }

    /// <summary>An order keeps the unit where it is.</summary>
    public bool IsOrderedToStay => GatheringActive || ProtectingActive || IsDropAndPickUpActive || IsDropActive;

    float OrderSpeed => InFrenzy ? m_speedFrenzy : m_SpeedTarget;
    float NormalSpeed => InFrenzy ? m_speedFrenzy : m_SpeedDefault;

    /// <summary>Sends the unit to a point, around which a patrol goes on from then on. Nothing reads the range.</summary>
    public void SetAgentWaypoint(Vector3 pos, float range)
    {
        if (IsStrolling)
            posWander = pos;

        if (traversalMode == TraverseMode.PATROL)
            posInit = pos;

        finalDestinationReached = false;
        CancelCall(WanderCall);
        waypointModified = true;
        m_waypointPos = pos;
        m_waypointRange = range;
        Speed = OrderSpeed;
        Send("OnAgentWaypointEnabled", pos);
        SetAgentDestination(pos);
        if (traversalMode == TraverseMode.NONE && agent != null)
            agent.IsStopped = false;
    }

    void CancelWaypointOrder()
    {
        if (!waypointModified)
            return;

        waypointModified = false;
        m_waypointPos = default;
        Speed = m_SpeedDefault;
        Send("OnAgentWaypointDisabled");
    }

    public void ResetAgentWaypoint()
    {
        CancelWaypointOrder();
        ResetAgent();
        ResetAgentDestination(force: true);
    }

    /// <summary>
    /// Whether the unit may work at a place: it has no waypoint, or one close by. <paramref name="range"/> is compared with the square of the distance:
    /// 10 means 3.2 metres.
    /// </summary>
    public bool GetAgentGatheringValid(Vector3 pos, float range) =>
        !waypointModified || Vector3.DistanceSquared(m_waypointPos, pos) < range;

    /// <summary>Lets the unit listen for a while, and then go to where the noise is.</summary>
    public void SetAgentDistract(Vector3 pos, float idelDelay)
    {
        distractModified = true;
        SetDetour(pos);
        Send("OnAgentDistractActive", true);
        Speed = 0;
        After(idelDelay, DelyedSetDestrctDestination);
    }

    void DelyedSetDestrctDestination()
    {
        Speed = OrderSpeed;
        GetNextDestination(force: false);
    }

    public void ResetAgentDistract()
    {
        distractModified = false;
        finalDestinationReached = false;
        if (!Owner.ActiveInScene)
            return;

        Speed = NormalSpeed;
        Send("OnAgentDistractActive", false);
        ResetAgent();
        ResetAgentDestination(force: false);
    }

    void SetDetour(Vector3 pos)
    {
        if (traversalMode == TraverseMode.PATROL)
            posInit = pos;

        finalDestinationReached = false;
        posDistract = pos;
        CancelCall(WanderCall);
    }

    public void SetAgentGathering(bool gather, Vector3 pos)
    {
        GatheringActive = gather;
        ignoreWiatingAfterGathering = !gather;
        m_currentIgnoreTime = 0;
        Game.Current.Log.Note($"{Owner.Name} : {(gather ? "started" : "stopped")} gathering");
        SetWorking(gather, pos, gather ? OrderSpeed : NormalSpeed);
        Send("OnGatherActive", gather);
    }

    public void SetAgentDropingCrate(bool active, Vector3 pos, float delay) =>
        StartTask(DelayedSetAgentDropingCrate(active, pos, delay));

    Steps DelayedSetAgentDropingCrate(bool active, Vector3 pos, float delay)
    {
        if (delay > 0)
            yield return Seconds(delay);

        IsDropActive = active;
        SetWorking(active, pos, WorkSpeed);
        Send("OnDropActive", active);
    }

    /// <summary>Sends the unit to its work, or back from it. Others make way for those who work.</summary>
    void SetWorking(bool active, Vector3 pos, float speed)
    {
        if (active)
        {
            CancelCall(WanderCall);
            SetAgentDestination(pos);
        }

        if (agent != null)
            agent.YieldLevel = active ? BusyYieldLevel : FreeYieldLevel;

        Speed = speed;
    }

    void ResumeWaitsWhenDue()
    {
        if (!ignoreWiatingAfterGathering)
            return;

        m_currentIgnoreTime += Time.Delta;
        if (m_currentIgnoreTime >= m_ignoreWaitTime)
            ignoreWiatingAfterGathering = false;
    }

    /// <summary>Stops a supply car while its crate is carried off, or lets it drive on. Nothing reads <paramref name="pos"/>.</summary>
    public void SetPickUpAndDrop(bool active, Vector3 pos)
    {
        IsDropAndPickUpActive = active;
        Speed = active ? 0 : m_SpeedDefault;
        if (active)
            CancelCall(WanderCall);
    }

    /// <summary>Lets all of the unit's side around it stand by, without running after targets. Nothing calls this method.</summary>
    public void AttemptAlertAlliesForProtecting(SceneObject? target, bool startprotecting)
    {
        if (target is null)
            return;

        foreach (var hit in Physics.Overlap(Position, CallRange, Layers.Mask(Owner.Layer)))
            if (hit.Object != Owner)
                hit.Object.Get<AgentPathFollowScript>()?.ProtectAllay(this, startprotecting);
    }

    void ProtectAllay(AgentPathFollowScript ally, bool startprotecting)
    {
        ProtectingActive = startprotecting;
        Game.Current.Log.Note($"ProtectAllay : {Owner.Name}   tagent name is : {ally.Owner.Name} protectAlley : {startprotecting}");
    }

    void ForgetOrders()
    {
        CancelCalls();
        waypointModified = false;
        distractModified = false;
        pathModified = false;
        GatheringActive = false;
        ProtectingActive = false;
        IsDropAndPickUpActive = false;
        IsDropActive = false;
        ignoreWiatingAfterGathering = false;
        m_TargetedByNoOfUnits = 0;
        currentTime = 0;   // since the last step aside
        if (agent != null)
            agent.YieldLevel = FreeYieldLevel;
    }
}
