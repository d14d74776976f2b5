namespace Kestrova;

/// Sit in a vehicle and get out one by one at the end of its way, or at once when it is badly hit. Who sits in it when it
/// burns is lost.
public sealed class Passengers : Component
{
    /// Seconds from one to the next, metres behind the vehicle's middle besides half its length, and the share of its health.
    const float Rhythm = 0.6f, Behind = 1.2f, Hurt = 0.6f;

    /// Metres around its door in which they find a place to stand.
    const float Room = 6;

    readonly Queue<Template> aboard = new();
    DestinationModifier? orders;

    /// How they come down.
    public string? Clip;

    /// Who, and where they go on foot.
    public void Board(IEnumerable<Template> people, DestinationModifier then)
    {
        aboard.Clear();
        foreach (var one in people)
            aboard.Enqueue(one);
        orders = then;
    }

    protected override void OnEnabled() => Every(Rhythm, nameof(LetOut), Rhythm);

    protected override void OnDisabled()
    {
        CancelCalls();
        aboard.Clear();
    }

    void LetOut()
    {
        if (aboard.Count == 0 || !HasStopped || MissionManagerScript.GetMissionState() != MissionState.InProgress)
            return;
        var door = Position - Owner.Forward * ((Get<BoxCollider>()?.Size.Z ?? 0) / 2 + Behind);
        if (!Navigation.Nearest(door, Behind, out _) && Navigation.Nearest(door, Room, out var free))   // a wreck lies there
            door = free;
        if (PoolManagerScript.FindPooledObject(aboard.Dequeue(), door, Turn.Yaw(180) * Rotation, Owner.Layer) is not { } unit)
            return;
        if (Clip != null && unit.Get<AISoldierControllerScript>()?.Act(Clip) is { } seconds)
            unit.Get<AgentTankPhysicsMoveScript>()?.SetLookAround(seconds);
        var walk = unit.Get<AgentPathFollowScript>();
        walk?.ModifyDestination(orders!);
        walk?.Hurry();
    }

    bool HasStopped => Get<AgentPathFollowScript>() is not { finalDestinationReached: false }
        || Get<HealthScript>() is { } health && health.m_Health < health.m_HealthMax * Hurt;
}
