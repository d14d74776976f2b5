namespace Kestrova;

/// <summary>Vehicles halt behind one that stands in their way, and not inside it.</summary>
public sealed partial class AgentTankPhysicsMoveScript
{
    /// <summary>Seconds: how often a driver looks ahead.</summary>
    const float LookInterval = 0.4f;

    /// <summary>Metres from bumper to bumper.</summary>
    const float BumperGap = 2.5f;

    /// <summary>Metres a second below which a vehicle counts as standing.</summary>
    const float StandstillSpeed = 1;

    /// <summary>Cosine of the angle within which something is ahead.</summary>
    const float MinAheadCosine = 0.85f;

    public void KeepColumn() => Every(LookInterval, MindColumn, LookInterval);

    float LengthOfHull => (m_Collider as BoxCollider)?.Size.Z ?? 0;

    void MindColumn()
    {
        if (agent is not { IsStopped: false } || m_Dead)
            return;

        var brakes = agent.Velocity.Length() * LookInterval;
        foreach (var other in Scene.GetTagged("Vehicle"))
            if (other != Owner && !other.IsGone && other.ActiveInScene && other.Get<AgentTankPhysicsMoveScript>() is { m_Dead: false } ahead
                && other.Position - Position is var toOther && toOther.Length() is var distance
                && distance < (LengthOfHull + ahead.LengthOfHull) / 2 + BumperGap + brakes
                && Vector3.Dot(toOther, Owner.Forward) > distance * MinAheadCosine && Vector3.Dot(other.Forward, Owner.Forward) > 0
                && ahead.agent is { } driver && driver.Velocity.Length() < StandstillSpeed)
            {
                Wait(LookInterval * 2);
                return;
            }
    }
}
