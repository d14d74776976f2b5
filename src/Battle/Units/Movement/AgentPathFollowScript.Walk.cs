namespace Kestrova;

/// <summary>The way to the destination, stretch by stretch.</summary>
public sealed partial class AgentPathFollowScript
{
    /// <summary>Metres around a point that can't be reached in which the unit looks for a point that can.</summary>
    const float WaypointSearchRadius = 100;

    readonly List<Vector3> calculatedPath = [];
    int nodeIndex;
    int lastPlanCount;

    /// <summary>The corner of the way from which the unit comes.</summary>
    public Vector3 m_PrevPathNode { get; private set; }

    /// <summary>The corner of the way to which the unit goes.</summary>
    public Vector3 m_NextPathNode { get; private set; }

    /// <summary>The end of the way.</summary>
    public Vector3 m_LastPathNode { get; private set; }

    public bool HasPath => calculatedPath.Count > 0;

    /// <summary>Whether the unit may step aside from its path.</summary>
    public bool HasPathChoices() => m_LeftPathOffset > 0 || m_RightPathOffset > 0;

    public Vector3 GetNextPathNode() => m_NextPathNode;
    public Vector3 DestinationPos => destination?.Position ?? agent?.Destination ?? Position;

    /// <summary>The corner of the way that the unit reached last. Without a way, its destination.</summary>
    public Vector3 CurrentNode => nodeIndex < calculatedPath.Count ? calculatedPath[nodeIndex] : DestinationPos;

    /// <summary>True also when a crowd keeps the unit from getting nearer, and when a strolling unit has no path yet.</summary>
    public bool IsAtPathEnd => HasPath ? CurrentNode == m_LastPathNode || agent is { IsHaltedNearGoal: true } : IsStrolling;

    public void SetAgentDestination()
    {
        if (destination is { } goal)
            SetAgentDestination(goal.Position);
    }

    /// <summary>Sends the unit to a point. If that can't be reached, a strolling unit looks for another.</summary>
    public void SetAgentDestination(Vector3 pos, bool retry = false)
    {
        if (agent is not { } walker)
            return;

        walker.ForgetPath();
        walker.Destination = pos;
        var path = walker.Path;
        if (IsStrolling && path.Status != PathStatus.Complete)
        {
            if (waypointModified && !retry && Navigation.TryFindNearest(pos, WaypointSearchRadius, out var reachablePoint))
            {
                SetAgentDestination(reachablePoint, retry: true);
                return;
            }

            walker.ForgetPath();
            GetNextDestination(force: false);
            return;
        }

        if (path.Status == PathStatus.Invalid && !retry && walker.FindRoom(pos, WaypointSearchRadius, out var beside))
        {
            SetAgentDestination(beside, retry: true);   // something lies there
            return;
        }

        CopyPath(walker);
    }

    /// <summary>
    /// Takes over a path that wrecks have changed. A unit whose destination lies under a wreck goes beside
    /// it; where wrecks shut the only way, it waits.
    /// </summary>
    public void CopyChangedPath()
    {
        if (agent is not { } walker || walker.PlanCount == lastPlanCount)
            return;

        lastPlanCount = walker.PlanCount;
        if (walker.Path.Status == PathStatus.Complete)
            CopyPath(walker);
        else if (walker is { HasGoal: true, HasPath: false })
            SetAgentDestination(walker.Destination);
    }

    void CopyPath(NavAgent walker)
    {
        lastPlanCount = walker.PlanCount;
        calculatedPath.Clear();
        for (var i = 0; i < walker.Path.Corners.Count; i++)
            calculatedPath.Add(walker.Path.Corners[i]);

        nodeIndex = 0;
        checkCurrentPathNode();
    }

    /// <summary>Sets the corners between which the unit walks, and the end of the way.</summary>
    public void checkCurrentPathNode()
    {
        if (!HasPath)
            return;

        m_LastPathNode = calculatedPath[^1];
        if (nodeIndex < calculatedPath.Count - 1)
        {
            m_PrevPathNode = CurrentNode;
            m_NextPathNode = calculatedPath[nodeIndex + 1];
        }
    }

    /// <summary>Called by the mover at the end of a stretch.</summary>
    public void OnReachedNextPathNode()
    {
        if (pathModified)   // the unit has stepped aside
            ResetModifiedpathForEraticMovement();
        else if (nodeIndex < calculatedPath.Count - 1)
        {
            m_PrevPathNode = m_NextPathNode;
            nodeIndex++;
            m_NextPathNode = CurrentNode;
            checkCurrentPathNode();   // goes on to the corner after this one, if there is any
        }
        else if (HasPath && HasAssignedPath)   // has destinations to choose from
            OnInitForPathing();   // sends out a unit that has no destination
    }

    public void ResetAgent()
    {
        agent?.ForgetPath();
        nodeIndex = 0;
    }

    /// <summary>Sends the unit back on its way after an interruption.</summary>
    public void ResetAgentDestination(bool force)
    {
        if (waypointModified)
            SetAgentDestination(m_waypointPos);
        else if (traversalMode == TraverseMode.WANDER)
            GetNextDestination(force);
        else if (traversalMode == TraverseMode.PATROL)
            SetAgentDestination(posWander);
        else
            SetAgentDestination();
    }
}
