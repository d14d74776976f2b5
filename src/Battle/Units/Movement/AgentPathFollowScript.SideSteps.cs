namespace Kestrova;

/// <summary>Units that walk erratically step aside now and then, so that they are hard to hit.</summary>
public sealed partial class AgentPathFollowScript
{
    const float MeshSearchRadius = 10;
    const float LeftStepShare = 0.51f;

    /// <summary>The unit steps aside by metres, not degrees. Without this and <see cref="m_usingAngleControl"/> it never steps aside.</summary>
    public bool m_usingDistanceControl;

    /// <summary>The unit steps aside by degrees, unless it does so by metres.</summary>
    public bool m_usingAngleControl;
    public float m_LeftSideDistance = 5;
    public float m_RightSideDistance = 5;
    public float m_LeftSideAngle = 45;
    public float m_RightSideAngle = 45;
    public float m_forwrdDistance = 8;
    public float m_TimeIntervelInManeuvers = 3;

    /// <summary>Right and left in turn instead of by chance.</summary>
    public bool m_useLeftRightSequence;

    /// <summary>The unit is stepping aside.</summary>
    bool pathModified;

    /// <summary>The next step of a sequence goes to the left.</summary>
    bool isMoveLeft;

    /// <summary>Seconds since the last step aside.</summary>
    float currentTime;

    void SideStepWhenDue()
    {
        if (finalDestinationReached)
            return;

        currentTime += Time.Delta;
        if (currentTime < m_TimeIntervelInManeuvers || pathModified)
            return;

        currentTime = 0;
        if ((m_usingDistanceControl || m_usingAngleControl) && Navigation.TryFindNearest(Position + PickSideStep(), MeshSearchRadius, out var aside))
            setModifiedpathForEraticMovement(aside);
    }

    Vector3 PickSideStep()
    {
        var toLeft = m_useLeftRightSequence ? isMoveLeft : Game.Current.Random.NextSingle() < LeftStepShare;
        isMoveLeft = !toLeft;
        if (m_usingDistanceControl)
            return Owner.Forward * m_forwrdDistance + Owner.Left * (toLeft ? m_LeftSideDistance : -m_RightSideDistance);

        var angle = toLeft ? m_LeftSideAngle : -m_RightSideAngle;
        return Vector3.Transform(Owner.Forward, Turn.Yaw(angle)) * m_forwrdDistance;
    }

    void setModifiedpathForEraticMovement(Vector3 pos)
    {
        pathModified = true;
        SetDetour(pos);
        GetNextDestination(force: false);   // sends the unit aside
    }

    /// <summary>Ends a step aside, and sends the unit back on its way.</summary>
    void ResetModifiedpathForEraticMovement()
    {
        currentTime = 0;
        pathModified = false;
        finalDestinationReached = false;
        if (!Owner.ActiveInScene)
            return;

        ResetAgent();
        ResetAgentDestination(force: false);
    }
}
