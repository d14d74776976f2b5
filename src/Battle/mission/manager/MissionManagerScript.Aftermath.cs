namespace Kestrova;

/// What the last look shows after a victory: the own side goes on with what it does, and enemies who are left run.
public sealed partial class MissionManagerScript
{
    const float Runs = 70, RoomAround = 30;

    void LetFieldLive()
    {
        foreach (var kind in new[] { "Soldier", "Vehicle" })
            foreach (var unit in Scene.Tagged(kind))
                if (!unit.IsGone && unit.ActiveInScene && IsLiving(unit) && unit.Get<AgentPathFollowScript>() is { } walk)
                {
                    if (IsOn(unit, LayerType.Enemy))
                        Flee(walk);
                    unit.Get<AISoldierControllerScript>()?.AllowAnimationToPlay();
                    unit.Get<AgentTankPhysicsMoveScript>()?.StartTheAgentAgain();
                }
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
