namespace Kestrova;

/// <summary>A vehicle that drives into those of the player's side that cross its way. It doesn't survive that, and its wreck stays where they met.</summary>
public sealed class Ram : Component
{
    const float SteerInterval = 0.2f;

    /// <summary>Metres within which the ram sees a vehicle.</summary>
    const float SightRadius = 36;

    /// <summary>Metres to each side within which the ram strikes a vehicle; ahead of its bumper, twice as many.</summary>
    const float StrikeDistance = 1.4f;

    /// <summary>The damage that the crash does to the other vehicle.</summary>
    const float CrashDamage = 320;

    BoxCollider hull = null!;
    bool isChasing;

    protected override void OnCreated()
    {
        hull = Get<BoxCollider>()!;
        Owner.GetOrAdd<DamageCauseScript>().m_DamageAmount = CrashDamage;
    }

    public void Charge() => Every(SteerInterval, Steer, SteerInterval);

    protected override void OnDisabled() => CancelCalls();

    void Steer()
    {
        if (MissionManagerScript.GetMissionState() != MissionState.InProgress || Get<AgentPathFollowScript>() is not { } follow)
            return;

        var prey = FindPrey();
        if (prey != null && IsStruck(prey))
        {
            prey.Send("OnTakeDamage", Owner);
            Owner.KillBy(Owner);
        }
        else if (prey != null)
            follow.SetAgentDestination(prey.Position);
        else if (isChasing)
            follow.ResetAgentDestination(force: false);

        isChasing = prey != null;
    }

    /// <summary>The nearest vehicle of the player's side that isn't behind the ram.</summary>
    SceneObject? FindPrey()
    {
        var nearest = SightRadius;
        SceneObject? best = null;
        foreach (var other in Scene.GetTagged("Vehicle"))
        {
            if (other.IsGone || !other.ActiveInScene || other.Layer != (int)LayerType.Ally || other.Get<HealthScript>() is not { m_Dead: false })
                continue;

            var toOther = other.Position - Position;
            if (toOther.Length() >= nearest || Vector3.Dot(toOther, Owner.Forward) <= 0)
                continue;

            nearest = toOther.Length();
            best = other;
        }

        return best;
    }

    bool IsStruck(SceneObject prey)
    {
        var hitCentre = Position + Owner.Forward * (hull.Size.Z / 2 + StrikeDistance - hull.Size.X / 2);
        foreach (var hit in Physics.Overlap(hitCentre, hull.Size.X / 2 + StrikeDistance, Layers.Mask(prey.Layer)))
            if (hit.Object == prey)
                return true;

        return false;
    }
}
