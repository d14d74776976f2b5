namespace Kestrova;

/// <summary>Vehicles halt behind one that stands in their way, and not inside it.</summary>
public sealed partial class AgentTankPhysicsMoveScript
{
    /// <summary>Seconds: how often a driver looks ahead.</summary>
    const float Blinks = 0.4f;

    /// <summary>Metres from bumper to bumper.</summary>
    const float Bumpers = 2.5f;

    /// <summary>Metres a second below which a vehicle counts as standing.</summary>
    const float Stands = 1;

    /// <summary>Cosine of the angle within which something is ahead.</summary>
    const float InTheWay = 0.85f;

    public void KeepColumn() => Every(Blinks, nameof(MindColumn), Blinks);

    float LengthOfHull => (m_Collider as BoxCollider)?.Size.Z ?? 0;

    void MindColumn()
    {
        if (agent is not { Stopped: false } || m_Dead)
            return;

        var brakes = agent.Velocity.Length() * Blinks;
        foreach (var other in Scene.Tagged("Vehicle"))
            if (other != Owner && !other.IsGone && other.ActiveInScene && other.Get<AgentTankPhysicsMoveScript>() is { m_Dead: false } ahead
                && other.Position - Position is var way && way.Length() is var distance
                && distance < (LengthOfHull + ahead.LengthOfHull) / 2 + Bumpers + brakes
                && Vector3.Dot(way, Owner.Forward) > distance * InTheWay && Vector3.Dot(other.Forward, Owner.Forward) > 0
                && ahead.agent is { } driver && driver.Velocity.Length() < Stands)
            {
                Wait(Blinks * 2);
                return;
            }
    }
}
