namespace Kestrova;

/// <summary>Vehicles halt behind one that stands in their way, and not inside it.</summary>
public sealed partial class AgentTankPhysicsMoveScript
{
    const float LookInterval = 0.4f;

    /// <summary>Metres from bumper to bumper.</summary>
    const float BumperGap = 2.5f;

    /// <summary>Metres a second below which a vehicle counts as standing.</summary>
    const float StandstillSpeed = 1;

    /// <summary>Cosine of the angle within which something is ahead.</summary>
    const float MinAheadCosine = 0.85f;

    public void KeepColumn() => Every(LookInterval, KeepDistance, LookInterval);

    float LengthOfHull => (m_Collider as BoxCollider)?.Size.Z ?? 0;

    void KeepDistance()
    {
        if (agent is not { IsStopped: false } || m_Dead)
            return;

        var brakingDistance = agent.Velocity.Length() * LookInterval;
        foreach (var other in Scene.GetTagged("Vehicle"))
            if (other != Owner && !other.IsGone && other.ActiveInScene && StandsInWay(other, brakingDistance))
            {
                Wait(LookInterval * 2);
                return;
            }
    }

    /// <summary>Whether a vehicle stands close ahead. Vehicles that face this one don't count.</summary>
    bool StandsInWay(SceneObject other, float brakingDistance)
    {
        if (other.Get<AgentTankPhysicsMoveScript>() is not { m_Dead: false, agent: { } driver } ahead)
            return false;

        var toOther = other.Position - Position;
        var distance = toOther.Length();
        return distance < (LengthOfHull + ahead.LengthOfHull) / 2 + BumperGap + brakingDistance
            && Vector3.Dot(toOther, Owner.Forward) > distance * MinAheadCosine && Vector3.Dot(other.Forward, Owner.Forward) > 0
            && driver.Velocity.Length() < StandstillSpeed;
    }
}
