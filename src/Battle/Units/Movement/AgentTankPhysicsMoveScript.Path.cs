/*
 * Walks a unit along its follower's way and carries out what each destination asks for. OnFrame
 * calls FollowPath in frames when the unit isn't waiting, stepping aside, or halting for or
 * chasing a target; it then either rests at the end, picks another destination or steers on.
 * Arrival is noticed by comparing curDestination, kept from the last frame, with the follower's
 * destination, so curDestination may be updated only after the work at the reached place is done.
 * Waits begun here are counted down by OnFrame and hold the unit from the next frame on.
 */
namespace Kestrova;

/// <summary>What a unit does on its way, and at its destinations.</summary>
public sealed partial class AgentTankPhysicsMoveScript
{
    /// <summary>
    /// Metres, height included, from the corner reached last within which a patrolling or wandering
    /// unit may choose its next destination.
    /// </summary>
    const float StrollRange = 5;
    /// <summary>
    /// Seconds that a unit pauses after gathering, in place of the destination's own time.
    /// </summary>
    const float GatheringPause = 2;

    /// <summary>The follower's destination in the last frame. When the follower has another one, the unit has just reached this one.</summary>
    SceneObject? curDestination { get => field.NullIfDestroyed(); set; }

    void FollowPath(AgentPathFollowScript follow)
    {
        if (!follow.ready)
            return;

        follow.CopyChangedPath();
        if (!follow.HasPath && !follow.IsAtPathEnd)
            return;

        // Tested before the path's end, or a unit that is done could be sent on to another
        // destination.
        if (follow.finalDestinationReached)
            StopAtEnd(follow);
        else if (follow.IsAtPathEnd)
            GoToNextDestination(follow);
        else
            WalkOn(follow);
    }

    void StopAtEnd(AgentPathFollowScript follow)
    {
        // Read before curDestination moves on below: it is the place just reached whose wait and
        // shots count.
        var node = curDestination?.Get<AgentPathNode>();
        if (node is { explodeOnArrival: true })
            node.dynamite?.New(Position);

        agent!.IsStopped = true;
        // A unit at rest comes here every frame; once curDestination has caught up, the wait and
        // the shots aren't begun again.
        if (curDestination == follow.destination)
            return;

        curDestination = follow.destination;
        if (node is null)
            return;

        m_setWaitTime = follow.ignoreWiatingAfterGathering ? 0 : node.m_waitTime;   // true for a moment after the unit has stopped gathering
        m_isWaiting = !follow.ignoreWiatingAfterGathering;
        Note($"in the else Name is : {Owner.Name} is gathering : {follow.ignoreWiatingAfterGathering}");
        FireFrom(node);
    }

    void WalkOn(AgentPathFollowScript follow)
    {
        // Steering can tell the follower that a stretch is done, so destinations are compared only
        // afterwards and a change made there counts in this same frame.
        SteerToPoint(follow, follow.m_PrevPathNode, follow.m_NextPathNode);
        // Ends the halt that an earlier wait or target left on the agent.
        agent!.IsStopped = false;
        if (curDestination == follow.destination)
            return;

        // On the first stretch curDestination is null, as it is if the place was destroyed, and
        // nothing is carried out.
        if (curDestination is { } destination && destination.Get<AgentPathNode>() is { } node)
            Arrive(follow, destination, node);

        // Must come before curDestination changes, since SetHeight takes the wait time from the
        // place just reached.
        SetHeight(follow);
        curDestination = follow.destination;
    }

    void GoToNextDestination(AgentPathFollowScript follow)
    {
        if (follow.IsOrderedToStay)
            return;

        // Other modes choose at once and stop if there is no choice. Patrolling and wandering
        // units first have to be near the corner: 3 m off to one side and 4 m to the other gives 9
        // + 16 = 25, which is just enough.
        if (follow.traversalMode is not (TraverseMode.PATROL or TraverseMode.WANDER))
        {
            if (!follow.SetPossibleNextDestination())
                agent!.IsStopped = true;
        }
        else if (Vector3.DistanceSquared(m_MockRigidbody?.m_LastPos ?? Position, follow.CurrentNode) <= StrollRange * StrollRange)   // near the corner reached last
            follow.SetPossibleNextDestination();
    }

    /// <summary>Does what the reached destination asks for: waits, fires, switches the search for targets. The next destination is already set.</summary>
    void Arrive(AgentPathFollowScript follow, SceneObject destination, AgentPathNode node)
    {
        // With a wait of 3 and a look-around wait of 6, a unit that looks around without a time of
        // its own waits 6 seconds, others 3. A wait of 0 ends in the next frame before the unit
        // would stand.
        if (destination.Get<ResourceTriggerScript>() is null)
            Wait(follow is { m_ShouldWaitForLookAround: true, m_LookAroundTime: <= 0 } && node.m_LookAroundwaitTime > 0
                ? node.m_LookAroundwaitTime
                : node.m_waitTime);
        else if (follow.ignoreWiatingAfterGathering)
        {
            Wait(GatheringPause);
            LetOthersGoOn();
            // The node is shared, so units that arrive here later don't wait for finished work
            // either.
            node.m_waitTime = 0;
            Note($"{Owner.Name} overrodeing the pathdelay ");
        }
        else if (IsSomebodyGathering())
        {
            Wait(node.m_waitTime);
            Note($"Gather is active wait for him to complete it {Owner.Name}");
        }
        else
            Note($"Gather is not active yet dont set the wait time {Owner.Name}");

        FireFrom(node);
        if (node.UseToggleAITargeting && m_TargetSelection != null)
            m_TargetSelection.On = node.ToggleOn;
    }

    /// <summary>Ends the wait of all other soldiers of the player's side: the work is done.</summary>
    void LetOthersGoOn()
    {
        // Ends their waits wherever they stand, not just at this resource.
        foreach (var soldier in Scene.GetTagged("Soldier"))
            if (soldier != Owner && MissionManagerScript.IsAlly(soldier)
                && soldier.Get<AgentTankPhysicsMoveScript>() is { } other)
            {
                other.m_setWaitTime = 0;
                other.m_WaitTimer = 0;
                other.m_isWaiting = false;
                Note($"{soldier.Name} overrodeing the others {other.m_WaitTimer}curDestination : {curDestination}"
                    + $"_ad.curDestination {other.curDestination}");
            }
    }

    static void Note(string line) => Game.Current.Log.Note(line);

    /// <summary>
    /// Looks at all soldiers of the player's side, the asking unit included.
    /// </summary>
    static bool IsSomebodyGathering()
    {
        foreach (var soldier in Scene.GetTagged("Soldier"))
            if (MissionManagerScript.IsAlly(soldier) && soldier.Get<AgentPathFollowScript>() is { GatheringActive: true })
                return true;

        return false;
    }

    void FireFrom(AgentPathNode node)
    {
        if (node is { fireWeapon: true, fireWeaponTarget: { } target })
            Get<AIWeaponControllerScript>()?.SetTargetFromPathNode(target, node.fireWeaponDelay, node.numShots, node.numShotDelay);
    }

    /// <summary>Gives aircraft the height that their next destination wants.</summary>
    void SetHeight(AgentPathFollowScript follow)
    {
        if (flight is null)
            return;

        // A destination without a node counts as height 0, which switches the target height off.
        var height = follow.GetDestinationNode()?.m_targetHeight ?? 0;
        if (height == 0)
            flight.enableTargetHeight(enable: false, height: 0, waitTime: 0);
        else
            flight.enableTargetHeight(enable: true, height, curDestination?.Get<AgentPathNode>()?.m_waitTime ?? 0);
    }
}
