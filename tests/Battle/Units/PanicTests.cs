namespace Kestrova.Tests;

public class PanicTests
{
    [Fact]
    public void The_first_shot_makes_a_unit_run_and_the_next_life_is_calm()
    {
        using var skirmish = FlatLand.NewSkirmish();
        var unit = FlatLand.Walker.New(configure: o =>
        {
            var follow = o.Get<AgentPathFollowScript>()!;
            follow.panicTraversalMode = TraverseMode.PATH;
            follow.panicPotentialDestinations = [FlatLand.Point(0, 30)];
            o.Get<AgentTankPhysicsMoveScript>()!.m_MovementOnTargetAcquired = AIMovementOnTargetAcquired.Ignore;
            o.Child("Fear", build: fear => fear.Add<UnitPanicScript>());
        });
        unit.Send("OnTargetAcquired", Skirmish.Ally(position: new(20, 0, 0)));
        skirmish.Game.Run(2);
        var mover = unit.Get<AgentTankPhysicsMoveScript>()!;
        Assert.Equal(AIMovementOnTargetAcquired.ForceStop, mover.m_MovementOnTargetAcquired);
        Assert.Equal(0, unit.Position.Z);
        unit.GetBelow<UnitPanicScript>()!.ActivatePanic();
        skirmish.Game.Run(7);
        Assert.Equal(30, unit.Position.Z, 2f);

        unit.Active = false;
        unit.Active = true;
        skirmish.Game.Run(0.1f);
        Assert.Equal(AIMovementOnTargetAcquired.ForceStop, mover.m_MovementOnTargetAcquired);
        Assert.Equal(TraverseMode.NONE, unit.Get<AgentPathFollowScript>()!.traversalMode);
    }

    [Fact]
    public void People_of_a_place_stand_still_until_a_shot_comes_near()
    {
        using var skirmish = FlatLand.NewSkirmish();
        var people = new[] { 0, 4 }.Select(x => FlatLand.Walker.New(new(x, 0, 0), configure: o =>
        {
            var follow = o.Get<AgentPathFollowScript>()!;
            follow.traversalMode = TraverseMode.PATH;
            follow.PotentialDestinations = [FlatLand.Point(x, -30)];
            follow.panicTraversalMode = TraverseMode.PATH;
            follow.panicPotentialDestinations = [FlatLand.Point(x, 30)];
        })).ToList();
        var market = new SceneObject("Market") { Tag = "AITrigger", Layer = Layers.IndexOf("TriggerProj") };
        market.Add<SphereCollider>(ball => { ball.Radius = 10; ball.IsTrigger = true; });
        market.Add<AIPanicArea>(area => area.m_PanicCharacterList = people);
        skirmish.Game.Run(3);
        Assert.All(people, person => Assert.Equal(0, person.Position.Z));

        var shot = new SceneObject("Shot") { Position = new(0, 5, -20), Layer = (int)LayerType.AllyFire };
        shot.Add<SphereCollider>(ball => ball.Radius = 0.2f);
        shot.Add<Body>(body => { body.UsesGravity = false; body.Velocity = new(0, 0, 30); });
        shot.Add<ProjectileScript>();
        skirmish.Game.Run(8);
        Assert.All(people, person => Assert.Equal(30, person.Position.Z, 2f));
    }
}
