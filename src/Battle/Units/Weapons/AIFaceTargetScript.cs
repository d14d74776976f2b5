namespace Kestrova;

/// <summary>Turns a unit, or a part of it, towards its target, its work, or where the target will be.</summary>
public sealed class AIFaceTargetScript : Component
{
    /// <summary>The object in whose space the part turns; the world unless set.</summary>
    public SceneObject? m_BaseTransformRef { get => field.NullIfDestroyed(); set; }

    /// <summary>The part that turns; the unit unless set.</summary>
    public SceneObject? m_TransformRef { get => field.NullIfDestroyed(); set; }

    public SceneObject? m_Target { get => field.NullIfDestroyed(); set; }

    /// <summary>The speed of the unit's shots in metres a second.</summary>
    public float m_LeadMagnitude = 50;

    /// <summary>Factors on the direction to the target along each axis.</summary>
    public float m_MultX = 1;

    /// <summary>Factor on the vertical part of the direction to the target: with 0 the part looks neither up nor down.</summary>
    public float m_MultY;
    public float m_MultZ = 1;

    /// <summary>Degrees a second.</summary>
    public float m_FaceSpeed = 10;

    /// <summary>Without a target in sight, the part turns straight ahead again. The unit walks nowhere.</summary>
    public bool m_UseReturnPosition = true;

    bool m_TargetLOS;

    protected override void OnStarted() => m_TransformRef ??= Owner;
    protected override void OnDisabled() => m_Target = null;

    [Message] public void OnTargetAcquired(SceneObject target) => m_Target = target;

    [Message] void OnTargetLost() => m_Target = null;
    [Message] void OnTargetLOS(bool active) => m_TargetLOS = active;
    [Message] void OnUnitGatheringAnimInit(SceneObject? work) => FaceWork(work);
    [Message] void OnUnitGatheringAnimEnd() => FaceWork(null);
    [Message] void OnUnitDropingAnimInit(SceneObject? work) => FaceWork(work);
    [Message] void OnUnitDropingAnimEnd() => FaceWork(null);

    void FaceWork(SceneObject? work)
    {
        m_Target = work;
        m_TargetLOS = work != null;
    }

    protected override void OnFrame()
    {
        if (MissionManagerScript.GetMissionState() != MissionState.InProgress || m_TransformRef is not { } part)
            return;

        var step = m_FaceSpeed * Time.Delta;
        if (m_Target is { } target && m_TargetLOS)
            part.LocalRotation = Turn.RotateTowards(part.LocalRotation, Turn.Towards(GetDirection(part, target), part.LocalRotation), step);
        else if (m_UseReturnPosition && part.LocalRotation != Quaternion.Identity)
            part.LocalRotation = Turn.RotateTowards(part.LocalRotation, Quaternion.Identity, step);
    }

    Vector3 GetDirection(SceneObject part, SceneObject target)
    {
        var toTarget = m_BaseTransformRef is { } frame
            ? frame.ToLocal(target.Position) - frame.ToLocal(part.Position)
            : target.Position - part.Position;
        toTarget += Sight.LeadOf(target, toTarget.Length() / m_LeadMagnitude);
        return toTarget * new Vector3(m_MultX, m_MultY, m_MultZ);
    }
}
