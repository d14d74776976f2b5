namespace Kestrova;

/// <summary>Which destination comes next.</summary>
public sealed partial class AgentPathFollowScript
{
    /// <summary>The unit has been sent out.</summary>
    public bool ready { get; private set; }

    /// <summary>The unit stands until it is sent out again: at the end of its way, or wherever <see cref="NoMoreDestinations"/> has stopped it.</summary>
    public bool finalDestinationReached { get; private set; }

    /// <summary>Null while the unit walks to a point that is none of its destinations.</summary>
    public SceneObject? destination { get => field.NullIfDestroyed(); private set; }

    /// <summary>The middle of the unit's patrol, and of the area in which it follows targets.</summary>
    public Vector3 posInit { get; private set; }

    int targetIndex = -1;
    bool isGoingBack;
    bool panicModified;

    /// <summary>The point to which a unit goes that patrols or wanders.</summary>
    Vector3 posWander;

    (TraverseMode, List<SceneObject>)? beforePanic;

    /// <summary>Kept, since battles make this call all the time: a new delegate each time would cost memory.</summary>
    Action WanderCall => field ??= GetNextDestinationWander;

    public bool HasDestination => destination != null;

    /// <summary>The unit has a list of destinations to choose from. Says nothing about a path, despite the name.</summary>
    public bool HasAssignedPath => PotentialDestinations.Count > 0;
    public SceneObject? GetDestination() => destination;
    public AgentPathNode? GetDestinationNode() => destination?.Get<AgentPathNode>();

    bool IsStrolling => traversalMode is TraverseMode.PATROL or TraverseMode.WANDER;

    public void ModifyDestination(IDestinationModifier modifier)
    {
        traversalMode = modifier.TraversalMode;
        PotentialDestinations = modifier.PotentialDestinations;
        OnInitForPathing();
    }

    public void ModifyPanicDestination(IDestinationModifier modifier)
    {
        panicTraversalMode = modifier.TraversalMode;
        panicPotentialDestinations = modifier.PotentialDestinations;
        OnInitForPathing();
    }

    /// <summary>Sends the unit out, unless it has a destination.</summary>
    public void OnInitForPathing()
    {
        if (HasDestination)
            return;

        ready = false;
        finalDestinationReached = false;
        if (agent != null)
            agent.On = true;

        Speed = CruiseSpeed;
        if (IsStrolling)
        {
            posInit = Position;
            posWander = Position;
        }

        destination = GetNextDestination(force: false);
        SetAgentDestination();
        ready = true;
    }

    /// <summary>
    /// Chooses the next destination, and may send the unit off. Null when there is none, or when the unit strolls, follows a noise
    /// or steps aside: it is sent to a free point then. With <paramref name="force"/> a strolling unit doesn't rest before.
    /// </summary>
    public SceneObject? GetNextDestination(bool force)
    {
        if (distractModified)
        {
            SetAgentDestination(Get<DistractScript>()?.GetDistractPos(posDistract) ?? posDistract);
            return null;
        }

        if (pathModified)   // the unit is stepping aside
        {
            SetAgentDestination(posDistract);
            return null;
        }

        if (IsStrolling)
        {
            CancelWaypointOrder();
            CancelCall(WanderCall);
            After(force ? 0 : m_WanderDelay, WanderCall);
            return null;
        }

        if (traversalMode == TraverseMode.NONE)
            return null;

        CancelWaypointOrder();   // back on its own way it walks and fights as before
        if (traversalMode == TraverseMode.FOLLOW)
            return PotentialDestinations is [{ ActiveInScene: true } leader, ..] ? leader : RandomDestination;

        return HasAssignedPath ? PickNextAssigned() : RandomDestination;
    }

    static SceneObject? RandomDestination => AgentNavigationManager.Instance is { HasDestinations: true } registry
        ? registry.GetDestination()
        : null;

    SceneObject? PickNextAssigned()
    {
        var count = PotentialDestinations.Count;
        if (traversalMode == TraverseMode.RANDOM)
        {
            var randomIndex = Game.Current.Random.Next(count);
            targetIndex = randomIndex == targetIndex ? (randomIndex + 1) % count : randomIndex;
            return AssignedDestination;
        }

        targetIndex += isGoingBack && traversalMode is (TraverseMode.REVERSE or TraverseMode.PATH_ONCE) ? -1 : 1;
        if (traversalMode == TraverseMode.PATH_ONCE && targetIndex >= count - 1)
            isGoingBack = true;

        if (targetIndex >= 0 && targetIndex < count)
        {
            if (traversalMode == TraverseMode.ERATIC && targetIndex > 0 && m_LookAroundTime > 0)
                mover?.SetLookAround(m_LookAroundTime);

            return AssignedDestination;
        }

        switch (traversalMode)
        {
            case TraverseMode.LOOP:
                targetIndex = 0;
                return AssignedDestination;
            case TraverseMode.REVERSE:   // at both ends the same destination comes twice
                isGoingBack = targetIndex > 0;
                targetIndex = Math.Clamp(targetIndex, 0, count - 1);
                return AssignedDestination;
            case TraverseMode.PATH or TraverseMode.ERATIC:
                Arrive();
                break;
        }

        return null;
    }

    SceneObject? AssignedDestination => PotentialDestinations[targetIndex].NullIfDestroyed();

    void Arrive()
    {
        MissionManagerScript.OnReachDestinationAfterWin.Raise();   // nobody listens until the allies are sent home
        if (traversalMode != TraverseMode.PATH || m_UnitType != UnitType.Technician || _TechControllerScript is not { } van)
            return;

        van.onTechReturnToVan();
        _TechControllerScript = null;
    }

    void GetNextDestinationWander()
    {
        if (IsOrderedToStay || agent is not { IsOnAndActive: true })
            return;

        posWander = MissionManagerScript.GetWanderPos(traversalMode == TraverseMode.PATROL ? posInit : Position, m_WanderRange);
        SetAgentDestination(posWander);
    }

    /// <summary>Called at the end of the path. True when the unit has somewhere to go.</summary>
    public bool SetPossibleNextDestination()
    {
        if (IsOrderedToStay)
        {
            if (IsAtPathEnd)
                ResetAgent();

            return false;
        }

        if (distractModified || pathModified)
            return false;

        if (IsStrolling)
        {
            if (IsPending(WanderCall))
                return false;

            GetNextDestination(force: false);
            return true;
        }

        if (traversalMode != TraverseMode.NONE && IsAtPathEnd)
        {
            ResetAgent();
            destination = GetNextDestination(force: false);
            SetAgentDestination();
        }

        if (traversalMode == TraverseMode.NONE || !HasDestination)
            NoMoreDestinations();

        return HasDestination;
    }

    /// <summary>Stops the unit where it is, also when it dies.</summary>
    public void NoMoreDestinations()
    {
        if (!finalDestinationReached)
            Halt();
    }

    void Halt()
    {
        CancelWaypointOrder();
        finalDestinationReached = true;
        m_PrevPathNode = default;
        m_NextPathNode = default;
        destination = null;
        targetIndex = -1;
        isGoingBack = false;
        ResetAgent();
    }

    /// <summary>Starts again from the first destination.</summary>
    public void ActivateAgent()
    {
        ResetAgent();
        NoMoreDestinations();
        OnInitForPathing();
    }

    /// <summary>Stops the unit until <see cref="ActivateAgent"/> sends it on.</summary>
    public void DeactivateAgent()
    {
        Halt();
        Speed = 0;
    }

    /// <summary>
    /// Sends the unit to its <see cref="panicPotentialDestinations"/> instead of its own destinations: to flee, or, for the
    /// infected, to attack.
    /// </summary>
    public void ActivatePanic()
    {
        ResetAgent();
        if (!panicModified)
        {
            panicModified = true;
            beforePanic = (traversalMode, PotentialDestinations);
            traversalMode = panicTraversalMode;
            PotentialDestinations = panicPotentialDestinations;
        }

        NoMoreDestinations();
        OnInitForPathing();
    }

    void ForgetPanic()
    {
        if (beforePanic is { } before)
            (traversalMode, PotentialDestinations) = before;

        panicModified = false;
        beforePanic = null;
    }
}
