namespace Kestrova;

/// <summary>
/// What the last look shows after a victory: the player's side goes on with what it does, soldiers of the enemy who are left run or yield,
/// and the infected come after what is seen there.
/// </summary>
public sealed partial class MissionManagerScript
{
    const float EscapeDistance = 70;
    const float SearchRadius = 30;

    /// <summary>Metres before a vehicle that drives off, where the infected step into its way.</summary>
    const float AmbushDistance = 36;

    const int CrewSize = 3;
    const float ClimbOutInterval = 0.9f;
    const float HullDistance = 2.2f;

    /// <summary>Metres around the last shot that its smoke hides.</summary>
    const float SmokeRadius = 18;

    /// <summary>Enemies stay where they are and raise their hands.</summary>
    public bool EnemiesYield;

    /// <summary>Enemies go on as if nothing had been decided.</summary>
    public bool EnemiesPress;

    /// <summary>The crew of the last vehicle stops it, climbs out and walks away. The last look stays with them.</summary>
    public bool CrewLeaves;

    /// <summary>The infected who are left lose interest, and go.</summary>
    public bool InfectedLeave;

    SceneObject? abandonedVehicle { get => field.NullIfDestroyed(); set; }

    /// <summary>Chooses the vehicle whose crew gives up, before the last look begins.</summary>
    void ChooseAbandonedVehicle()
    {
        if (!CrewLeaves)
            return;

        abandonedVehicle = Enemies().Where(unit => unit.Tag == "Vehicle" && IsLiving(unit))
            .OrderBy(unit => TypeInfoScript.UnitTypeOf(unit) != UnitType.Tank)
            .ThenBy(DistanceFromLastShot)
            .FirstOrDefault();
        if (abandonedVehicle != null)
        {
            moveToLocation = abandonedVehicle;   // the last look shows it
            m_CameraOnMissionWin = CameraPostionOnMissionEnd.FixPosition;
        }
    }

    /// <summary>Metres to the last shot. Vehicles in its smoke come behind all others.</summary>
    float DistanceFromLastShot(SceneObject unit)
    {
        var distance = Vector3.Distance(unit.Position, lastEnemyKilledLocation);
        return distance < SmokeRadius ? distance + EscapeDistance : distance;
    }

    void StartAftermath()
    {
        if (abandonedVehicle != null)
            StartTask(Abandon(abandonedVehicle));

        var prey = moveToLocation;   // the infected come there, even if the camera shows another place
        if (moveToLocation?.Tag == "Vehicle" && moveToLocation != abandonedVehicle)
            prey = new("Way ahead") { Position = moveToLocation.Position + moveToLocation.Forward * AmbushDistance };

        foreach (var tag in UnitTags.All)
            foreach (var unit in Scene.GetTagged(tag))
                if (CanMove(unit) && unit.Get<AgentPathFollowScript>() is { } follower)
                    ActAfterVictory(follower, prey);
    }

    bool CanMove(SceneObject unit) => !unit.IsGone && unit.ActiveInScene && IsLiving(unit) && unit != abandonedVehicle
        && unit.Get<RoofSoldier>() is not { IsOnRoof: true };

    void ActAfterVictory(AgentPathFollowScript follower, SceneObject? prey)
    {
        var unit = follower.Owner;
        var isEnemy = IsOn(unit, LayerType.Enemy);
        var isInfected = IsOn(unit, LayerType.Zombie);
        if (isEnemy && EnemiesYield)
        {
            unit.Get<AISoldierControllerScript>()?.Yield();
            return;
        }

        if ((isEnemy && !EnemiesPress) || (isInfected && InfectedLeave))
            Flee(follower);
        else if (isInfected && prey != null)
            SendAfter(follower, prey);
        else if (unit.Tag == "Vehicle")
            unit.Send("ResumeAgent");

        unit.Get<AISoldierControllerScript>()?.AllowAnimationToPlay();   // although the mission is over
        unit.Get<AgentTankPhysicsMoveScript>()?.StartTheAgentAgain();
    }

    static void SendAfter(AgentPathFollowScript infected, SceneObject prey)
    {
        infected.panicTraversalMode = TraverseMode.PATH;
        infected.panicPotentialDestinations = [prey];
        infected.ActivatePanic();   // sends it to its prey
    }

    Steps Abandon(SceneObject vehicle)
    {
        for (var man = 0; man < CrewSize; man++)
        {
            yield return Seconds(ClimbOutInterval);
            var door = vehicle.Position + vehicle.Left * (man % 2 == 0 ? HullDistance : -HullDistance);
            if (PoolManagerScript.FindPooledObject(Resources.Template("Units/Rifleman"), door, vehicle.Rotation, vehicle.Layer) is not { } unit)
                continue;

            unit.Get<AISoldierControllerScript>()?.AllowAnimationToPlay();
            var goal = door - vehicle.Forward * EscapeDistance;
            if (Navigation.TryFindNearest(goal, SearchRadius, out var destination))
                unit.Get<AgentPathFollowScript>()?.ModifyDestination(new DestinationModifier
                    { traversalMode = TraverseMode.PATH, potentialDestinations = [new("Home") { Position = destination }] });

            unit.Get<AgentTankPhysicsMoveScript>()?.StartTheAgentAgain();
        }
    }

    void Flee(AgentPathFollowScript enemy)
    {
        var direction = (enemy.Position - (DroneOrbitCentre?.Position ?? default)) with { Y = 0 };
        var goal = enemy.Position + direction * (EscapeDistance / MathF.Max(1, direction.Length()));
        if (!Navigation.TryFindNearest(goal, SearchRadius, out var destination))
            return;

        enemy.panicTraversalMode = TraverseMode.PATH;
        enemy.panicPotentialDestinations = [new("Refuge") { Position = destination }];
        enemy.ActivatePanic();
    }
}
