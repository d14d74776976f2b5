namespace Kestrova;

/// <summary>Makes a unit halt for targets from the moment this object is created until the unit panics or is calmed.</summary>
sealed class StructPanicData
{
    readonly AgentTankPhysicsMoveScript? agentTroopMoveScripts;
    readonly AgentPathFollowScript? agentPathFollowScripts;
    readonly AITargetSelectionScript? aiTargetScripts;
    readonly AIMovementOnTargetAcquired m_MovementOnTargetAcquired;

    public StructPanicData(SceneObject unit)
    {
        agentTroopMoveScripts = unit.Get<AgentTankPhysicsMoveScript>();
        agentPathFollowScripts = unit.Get<AgentPathFollowScript>();
        aiTargetScripts = unit.Get<AITargetSelectionScript>();
        if (agentTroopMoveScripts is { } mover)
        {
            m_MovementOnTargetAcquired = mover.m_MovementOnTargetAcquired;
            mover.m_MovementOnTargetAcquired = AIMovementOnTargetAcquired.ForceStop;
        }
    }

    /// <summary>Keeps the unit from walking, also when it has already set out.</summary>
    public void StayPut()
    {
        agentPathFollowScripts?.traversalMode = TraverseMode.NONE;
        agentPathFollowScripts?.NoMoreDestinations();
    }

    public void Panic(bool forgetsTargets)
    {
        if (forgetsTargets && aiTargetScripts != null)
            aiTargetScripts.On = false;

        RestoreMovement();
        agentTroopMoveScripts?.soldierController?.Panic();
        agentPathFollowScripts?.ActivatePanic();
    }

    void RestoreMovement()
    {
        if (agentTroopMoveScripts != null)
            agentTroopMoveScripts.m_MovementOnTargetAcquired = m_MovementOnTargetAcquired;
    }

    /// <summary>Gives the unit back its own behaviour.</summary>
    public void CalmDown()
    {
        RestoreMovement();
        if (aiTargetScripts != null)
            aiTargetScripts.On = true;
    }
}
