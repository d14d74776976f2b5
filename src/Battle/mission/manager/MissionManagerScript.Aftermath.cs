namespace Kestrova;

/// What the last look shows after a victory: the own side goes on with what it does, soldiers of the enemy who are left run
/// or yield, and the infected come after what is seen there.
public sealed partial class MissionManagerScript
{
    const float Runs = 70, RoomAround = 30;

    /// Metres before a vehicle that drives off, where the infected step into its way.
    const float Ahead = 36;

    /// They stay where they are and raise their hands.
    public bool EnemiesYield;

    /// They go on as if nothing had been decided.
    public bool EnemiesPress;

    /// Those who are left of the infected lose interest, and go.
    public bool InfectedLeave;

    void LetFieldLive()
    {
        var prey = moveToLocation?.Tag != "Vehicle" ? moveToLocation
            : new("Way ahead") { Position = moveToLocation.Position + moveToLocation.Forward * Ahead };
        foreach (var kind in new[] { "Soldier", "Vehicle", "civilian" })
            foreach (var unit in Scene.Tagged(kind))
                if (!unit.IsGone && unit.ActiveInScene && IsLiving(unit) && unit.Get<AgentPathFollowScript>() is { } walk)
                {
                    var isEnemy = IsOn(unit, LayerType.Enemy);
                    if (isEnemy && EnemiesYield)
                    {
                        unit.Get<AISoldierControllerScript>()?.Yield();
                        continue;
                    }
                    if (isEnemy && !EnemiesPress || InfectedLeave && IsOn(unit, LayerType.Zombie))
                        Flee(walk);
                    else if (IsOn(unit, LayerType.Zombie) && prey != null)
                        ComeAfter(walk, prey);
                    else if (unit.Tag == "Vehicle")
                        unit.Send("ResumeAgent");
                    unit.Get<AISoldierControllerScript>()?.AllowAnimationToPlay();
                    unit.Get<AgentTankPhysicsMoveScript>()?.StartTheAgentAgain();
                }
    }

    static void ComeAfter(AgentPathFollowScript infected, SceneObject prey)
    {
        (infected.panicTraversalMode, infected.panicPotentialDestinations) = (TraverseMode.PATH, [prey]);
        infected.ActivatePanic();
    }

    void Flee(AgentPathFollowScript enemy)
    {
        var away = (enemy.Position - (Anchor?.Position ?? default)) with { Y = 0 };
        var goal = enemy.Position + away * (Runs / MathF.Max(1, away.Length()));
        if (!Navigation.Nearest(goal, RoomAround, out var place))
            return;
        (enemy.panicTraversalMode, enemy.panicPotentialDestinations) = (TraverseMode.PATH, [new("Refuge") { Position = place }]);
        enemy.ActivatePanic();
    }
}
