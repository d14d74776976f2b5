namespace Kestrova;

/// <summary>A vehicle that takes soldiers of the player's side along. It rolls slowly while they run after it and jump on, then it drives off.</summary>
public sealed class Lift : Component
{
    const float CheckInterval = 0.4f;

    /// <summary>Seconds for which the vehicle waits for soldiers at most.</summary>
    const float MaxWaitTime = 8;

    /// <summary>Metres a second while the vehicle waits.</summary>
    const float WaitingSpeed = 1.2f;

    /// <summary>Metres from the vehicle's rear within which soldiers are called.</summary>
    const float CallDistance = 70;

    /// <summary>Metres from the vehicle's rear within which soldiers jump on.</summary>
    const float BoardingDistance = 3.5f;

    float waitedSeconds;

    /// <summary>Where the vehicle takes the soldiers; the end of its way unless set.</summary>
    public SceneObject? Goal { get => field.NullIfDestroyed(); set; }

    [Message] public void TakeAboard()
    {
        waitedSeconds = 0;
        if (Goal is { } goal)
            Get<AgentPathFollowScript>()?.ModifyDestination(
                new DestinationModifier { traversalMode = TraverseMode.PATH, potentialDestinations = [goal] });

        Get<AgentPathFollowScript>()?.ActivateAgent();
        Every(CheckInterval, UpdateBoarding);
    }

    protected override void OnDisabled() => CancelCalls();

    void UpdateBoarding()
    {
        var isAnyoneComing = false;
        var rear = Position - Owner.Forward * ((Get<BoxCollider>()?.Size.Z ?? 0) / 2);
        foreach (var person in Scene.FindAllByTag("Soldier"))
        {
            var distance = Vector3.Distance(person.Position, rear);
            if (distance > CallDistance || !MissionManagerScript.IsAlly(person) || person.Get<HealthScript>() is not { m_Dead: false })
                continue;

            if (distance < BoardingDistance)
                person.Active = false;
            else
            {
                isAnyoneComing = true;
                person.Get<AgentTankPhysicsMoveScript>()?.Wait(0);   // ends any pause of the soldier
                person.Get<AgentPathFollowScript>()?.SetAgentWaypoint(rear, 0);
            }
        }

        if (Get<NavAgent>() is not { } agent || Get<AgentPathFollowScript>() is not { } follow)
            return;

        if (isAnyoneComing)
            waitedSeconds += CheckInterval;

        var isLeaving = !isAnyoneComing || waitedSeconds > MaxWaitTime;
        agent.Speed = isLeaving ? follow.m_SpeedTarget : WaitingSpeed;
        if (isLeaving)
            CancelCall(UpdateBoarding);
    }
}
