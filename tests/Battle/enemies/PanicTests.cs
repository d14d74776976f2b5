/*
 * Takes one unit through being calm, panicking and being switched off and on again. The panic
 * script sits on a child object and steers the path and movement scripts of its parent, so the
 * test reads its effects there.
 */
namespace Kestrova.Tests;

public class PanicTests
{
    [Fact]
    public void The_first_shot_makes_a_unit_run_and_the_next_life_is_calm()
    {
        using var field = Field.Open();
        var unit = Field.Walker.New(before: o =>
        {
            var follow = o.Get<AgentPathFollowScript>()!;
            (follow.panicTraversalMode, follow.panicPotentialDestinations) = (TraverseMode.PATH, [Field.Point(0, 30)]);
            // Differs from the ForceStop expected below, so that finding ForceStop proves that the
            // value was replaced.
            o.Get<AgentTankPhysicsMoveScript>()!.m_MovementOnTargetAcquired = AIMovementOnTargetAcquired.Ignore;
            o.Child("Fear", build: fear => fear.Add<UnitPanicScript>());
        });
        unit.Send("OnTargetAcquired", Skirmish.Ally(at: new(20, 0, 0)));
        field.Game.Run(2);
        var mover = unit.Get<AgentTankPhysicsMoveScript>()!;
        Assert.Equal((AIMovementOnTargetAcquired.ForceStop, 0), (mover.m_MovementOnTargetAcquired, unit.Position.Z));
        unit.GetBelow<UnitPanicScript>()!.ActivatePanic();
        field.Game.Run(7);
        Assert.Equal(30, unit.Position.Z, 2f);

        // Going inactive and active again stands for the next life, which must not inherit the
        // panic's path.
        unit.Active = false;
        unit.Active = true;
        field.Game.Run(.1f);
        Assert.Equal(AIMovementOnTargetAcquired.ForceStop, mover.m_MovementOnTargetAcquired);
        Assert.Equal(TraverseMode.NONE, unit.Get<AgentPathFollowScript>()!.traversalMode);
    }
}
