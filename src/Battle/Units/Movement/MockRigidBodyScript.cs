namespace Kestrova;

/// <summary>Measures how fast a unit moves, for units that aim at it and for its own animations.</summary>
public sealed class MockRigidBodyScript : Component
{
    const float StopCheckDelay = 1;

    public float m_RepeatTime = 0.1f;
    public Vector3 m_LastPos;
    public Vector3 m_Velocity;
    public float m_VelocityMag;

    bool isMeasuring;

    public Vector3 GetHeading() => m_Velocity == default ? default : Vector3.Normalize(m_Velocity);
    public Vector3 GetVelocity() => m_Velocity;
    public float GetVelocityMag() => m_VelocityMag;
    public Vector3 GetLastPos() => m_LastPos;

    /// <summary>Forgets the place where the unit was before it came into play.</summary>
    protected override void OnEnabled()
    {
        ResetVelocity();
        SetMeasuring(true);
    }

    protected override void OnDisabled() => SetMeasuring(false);

    void SetMeasuring(bool isOn)
    {
        if (isMeasuring == isOn)
            return;

        isMeasuring = isOn;
        if (isOn)
            Every(m_RepeatTime, CalculateVelocity, 0);
        else
            CancelCall(CalculateVelocity);
    }

    void CalculateVelocity()
    {
        var position = Position;
        m_Velocity = (position - m_LastPos) / m_RepeatTime;
        m_VelocityMag = m_Velocity.Length();
        m_LastPos = position;
    }

    /// <summary>Measures from here on. <see cref="GetVelocity"/> keeps its value until the next measurement.</summary>
    public void ResetVelocity()
    {
        m_LastPos = Position;
        m_VelocityMag = 0;
    }

    protected override void OnFrame()
    {
        if (MissionManagerScript.GetMissionState() == MissionState.InProgress)
            SetMeasuring(true);
        else if (!IsPending(GameplayStop))
            After(StopCheckDelay, GameplayStop);
    }

    void GameplayStop()
    {
        if (MissionManagerScript.IsMissionFaild())
            SetMeasuring(false);
    }
}
