namespace Kestrova;

/// <summary>Leads a unit from point to point of a path, somewhat aside of other units. The game's own units have <see cref="AgentPathFollowScript"/> instead.</summary>
public sealed class AIPathFollowScript : Component
{
    /// <summary>The path that the unit takes; -1 for the nearest.</summary>
    public int m_PathId = -1;

    /// <summary>The unit keeps the point that it was given instead of looking for the nearest.</summary>
    public bool forceFollowAssignedPath;

    public SceneObject? m_PrevPathNode { get => field.NullIfDestroyed(); set; }
    public SceneObject? m_NextPathNode { get => field.NullIfDestroyed(); set; }

    /// <summary>How far aside the unit walks, as a share of what its next point allows to that side.</summary>
    public float m_OffsetNormal;

    /// <summary>The higher, the slower the unit sways from side to side, despite the name.</summary>
    float m_offsetFrequency;

    /// <summary>The point to which the unit walks now (<see cref="m_NextPathNode"/>), not the one where it is.</summary>
    PathNodeScript? m_CurrentPathNodeScript { get => field.NullIfDestroyed(); set; }
    PathScript? m_CurrentPathScript { get => field.NullIfDestroyed(); set; }

    protected override void OnEnabled() => GetNewOffsetNormal();

    /// <summary>Sets how far aside the unit walks from now on (<see cref="m_OffsetNormal"/>).</summary>
    public void GetNewOffsetNormal()
    {
        m_OffsetNormal = m_CurrentPathScript?.GetNewOffsetNormal() ?? 0;
        m_offsetFrequency = m_CurrentPathScript?.GetNewOffsetFrequency() ?? 0;
    }

    public void OnInitForPathing()
    {
        if (!forceFollowAssignedPath)
        {
            PathNodeManagerScript.GetClosestPath(Owner, out var next, out var previous, m_PathId);
            m_PrevPathNode = previous;
            m_NextPathNode = next;
        }

        m_PrevPathNode ??= m_NextPathNode;   // its mover needs both
        ApplyNode();
    }

    public void OnReachedNextPathNode()
    {
        m_PrevPathNode = m_NextPathNode;
        m_NextPathNode = PathNodeManagerScript.GetNextPathNode(m_NextPathNode);
        ApplyNode();
    }

    void ApplyNode()
    {
        m_CurrentPathNodeScript = m_NextPathNode?.Get<PathNodeScript>();
        if (m_NextPathNode is null)
            m_OffsetNormal = 0;

        if (m_CurrentPathNodeScript?.m_ParentPath is not { } path)
            return;

        m_CurrentPathScript = path;
        if (path.isChangingOffsetEachNode)
            GetNewOffsetNormal();
    }

    protected override void OnFrame()
    {
        if (m_offsetFrequency > 0 && m_CurrentPathScript is { m_OffsetType: EPathOffsetType.GlobalSineWave }
            && MissionManagerScript.GetMissionState() == MissionState.InProgress)
            m_OffsetNormal = MathF.Sin(Time.Now / m_offsetFrequency);
    }

    public SceneObject? GetNextPathNode() => m_NextPathNode;

    /// <summary>Whether the path is wide enough here to walk beside its middle.</summary>
    public bool HasPathChoices() => m_CurrentPathScript != null
        && m_CurrentPathNodeScript is { } node && (node.m_LeftPathOffset > 0 || node.m_RightPathOffset > 0);

    /// <summary>Finds where the unit steers to: a metre past a point, and aside.</summary>
    public Vector3 GetSteeringPoint(SceneObject point) => m_CurrentPathNodeScript is { m_ParentPath: not null } node
        ? GetPointPast(point, m_OffsetNormal * (m_OffsetNormal > 0 ? node.m_RightPathOffset : node.m_LeftPathOffset))
        : GetPointPast(point, 0);

    /// <summary>Finds where the unit steers to at the right edge of the path, not outside it.</summary>
    public Vector3 GetOutsidePathSteeringPointRight(SceneObject point) =>
        GetPointPast(point, HasPathChoices() ? m_CurrentPathNodeScript!.m_RightPathOffset : 0);

    /// <summary>Finds where the unit steers to at the left edge of the path, not outside it.</summary>
    public Vector3 GetOutsidePathSteeringPointLeft(SceneObject point) =>
        GetPointPast(point, HasPathChoices() ? -m_CurrentPathNodeScript!.m_LeftPathOffset : 0);

    static Vector3 GetPointPast(SceneObject point, float metresToRight) => point.Position + point.Forward - point.Left * metresToRight;
}
