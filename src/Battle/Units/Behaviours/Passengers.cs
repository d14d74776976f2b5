namespace Kestrova;

/// <summary>
/// People in a vehicle. They get out one by one at the end of its way, or at once when it is badly hit.
/// Those who are still in it when it burns are lost.
/// </summary>
public sealed class Passengers : Component
{
    /// <summary>Seconds between two passengers.</summary>
    const float ExitInterval = 0.6f;

    /// <summary>Metres behind the vehicle where passengers get out.</summary>
    const float ExitDistance = 1.2f;

    /// <summary>Share of the vehicle's health below which passengers leave at once.</summary>
    const float HurtHealthShare = 0.6f;

    /// <summary>Metres around the vehicle's door in which passengers find a place to stand.</summary>
    const float ExitSearchRadius = 6;

    /// <summary>Metres from the bow of a boat to where passengers can set foot on land.</summary>
    const float MaxLeapDistance = 5.5f;

    readonly Queue<Template> passengerTemplates = new();
    DestinationModifier? orders;

    /// <summary>The animation clip with which passengers get out; null: none.</summary>
    public string? Clip;

    /// <summary>Passengers leave over the bow and onto the quay. Out at sea they stay aboard.</summary>
    public bool LandsAshore;

    /// <summary>Puts people into the vehicle. Once out they walk as <paramref name="passengerOrders"/> says.</summary>
    public void Board(IEnumerable<Template> people, DestinationModifier passengerOrders)
    {
        passengerTemplates.Clear();
        foreach (var person in people)
            passengerTemplates.Enqueue(person);

        orders = passengerOrders;
        SendCount();
    }

    void SendCount() => Owner.Send("OnAboard", passengerTemplates.Count);

    protected override void OnEnabled() => Every(ExitInterval, LetOut, ExitInterval);

    protected override void OnDisabled()
    {
        CancelCalls();
        passengerTemplates.Clear();
    }

    void LetOut()
    {
        if (passengerTemplates.Count == 0 || !CanGetOut || MissionManagerScript.GetMissionState() != MissionState.InProgress)
            return;

        if (ExitPoint is not { } door)
            return;

        var template = passengerTemplates.Dequeue();
        var direction = LandsAshore ? Rotation : Turn.Yaw(180) * Rotation;
        if (PoolManagerScript.FindPooledObject(template, door, direction, Owner.Layer) is not { } unit)
            return;

        SendCount();
        if (Clip != null && unit.Get<AISoldierControllerScript>()?.PlayToEnd(Clip) is { } seconds)
            unit.Get<AgentTankPhysicsMoveScript>()?.Wait(seconds);

        var follower = unit.Get<AgentPathFollowScript>();
        follower?.ModifyDestination(orders!);
        follower?.Hurry();
    }

    Vector3? ExitPoint
    {
        get
        {
            var end = (Get<BoxCollider>()?.Size.Z ?? 0) / 2;
            if (LandsAshore)
                return Navigation.TryFindNearest(Position + Owner.Forward * end, MaxLeapDistance, out var quay) ? quay : null;

            var behind = Position - Owner.Forward * (end + ExitDistance);
            var isBlocked = !Navigation.TryFindNearest(behind, ExitDistance, out _);   // a wreck lies there
            return isBlocked && Navigation.TryFindNearest(behind, ExitSearchRadius, out var free) ? free : behind;
        }
    }

    bool CanGetOut => Get<AgentPathFollowScript>() is not { finalDestinationReached: false }
        || (Get<HealthScript>() is { } health && health.m_Health < health.m_HealthMax * HurtHealthShare);
}
