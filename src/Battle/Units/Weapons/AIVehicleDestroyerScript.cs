namespace Kestrova;

/// <summary>Nothing in the game uses this. Lets a unit run up to a vehicle, hold it and smash it.</summary>
public sealed class AIVehicleDestroyerScript : Component
{
    public float m_TargetLockDistance;

    SceneObject? m_Target { get => field.NullIfDestroyed(); set; }

    /// <summary>The unit has reached the vehicle, and holds it.</summary>
    bool LockTarget;

    [Message] void OnTargetAcquired(SceneObject target)
    {
        if (target.Tag is not ("Vehicle" or "SoundObject"))
            return;

        m_Target = target;
        LockTarget = false;
        Send("OnAIAcquiredVehicleTarget");
    }

    protected override void OnFrame()
    {
        if (LockTarget || m_Target is not { } target || Vector3.Distance(Position, target.Position) > m_TargetLockDistance)
            return;

        LockTarget = true;
        target.Send("HaltTheAgent");
    }

    protected override void OnDisabled() => OnTargetLost();

    [Message] void OnTargetLost()
    {
        if (m_Target is not { } target)
            return;

        target.Send("ResumeAgent");
        m_Target = null;
        LockTarget = false;
        Send("OnAILostVehicleTarget");
        Send("OnUnitVehicleDestroyAnimEnd");
    }
}
