namespace Kestrova;

/// <summary>Nothing in the game uses this. A civilian runs when soldiers come near.</summary>
public sealed class CivilianPanic : Component
{
    [Message] void OnTriggerEnter(Contact contact)
    {
        if (contact.Other.Tag != "Soldier")
            return;

        Get<AISoldierControllerScript>()?.Panic();
        if (Get<AgentPathFollowScript>() is not { } follower)
            return;

        if (Get<NavAgent>() is { } agent)
            agent.Speed = follower.m_SpeedPanic;

        follower.OnReachedNextPathNode();   // runs on to another place
    }
}
