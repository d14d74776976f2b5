/*
 * Checks what workers do inside trigger spheres: gather resources, or set down a crate. Each test
 * opens its own skirmish, builds a site from a trigger collider and a script, moves units made by
 * Worker into range, runs the game for some seconds and reads the results. In the gathering tests
 * the run times are chosen around a gatherTime of 2, so changing one means changing the other.
 */
namespace Kestrova.Tests;

public class WorkTests
{
    static SceneObject Worker(Vector3 position, UnitType type = UnitType.Soldier_Marine)
    {
        var worker = Skirmish.Ally(type, position);
        worker.Tag = "Soldier";
        worker.Add<AgentPathFollowScript>();
        worker.Add<AgentTankPhysicsMoveScript>();
        return worker;
    }

    [Fact]
    public void Soldiers_gather_in_turn_until_nothing_is_left()
    {
        using var skirmish = Skirmish.Endless();
        var site = new SceneObject("Crates");
        site.Add<SphereCollider>(c => { c.Radius = 10; c.IsTrigger = true; });
        site.Add<ResourceTriggerScript>(r =>
        {
            r.gatherMax = 3;
            r.gatherTime = 2;
            r.gatherLayer = Layers.Mask("TeamAlly");
        });
        var first = Worker(new(0, 0, 30));
        var second = Worker(new(0, 0, 40));
        skirmish.Game.Step();

        first.Position = default;
        skirmish.Game.Run(3);
        Assert.Equal(1, Skirmish.Stat("ResourcesGathered"));
        second.Position = new(1, 0, 0);
        first.Position = new(0, 0, 30);
        // The first worker left about 1 s into its next load. If the second took that over, 1 +
        // 1.5 s would exceed gatherTime and the count would be 2.
        skirmish.Game.Run(1.5f);
        Assert.Equal(1, Skirmish.Stat("ResourcesGathered"));
        // That makes 5.5 s for the second worker: loads at 2 s and 4 s raise the count from 1 to
        // 3, which is gatherMax.
        skirmish.Game.Run(4);
        Assert.Equal(3, Skirmish.Stat("ResourcesGathered"));
        Assert.False(site.Active);
    }

    [Fact]
    public void A_crate_is_set_down_once_and_wakes_the_infected()
    {
        using var skirmish = Skirmish.Endless();
        var noiseMeterSwitchCount = 0;
        MessageManagerScript.OnToggleFrenzyMode.Add(_ => noiseMeterSwitchCount++);
        var site = new SceneObject("Drop");
        site.Add<SphereCollider>(c => { c.Radius = 5; c.IsTrigger = true; });
        var crate = site.Child("Crate");
        crate.Active = false;
        var drop = site.Add<ResourceDropScript>(d => { d.DropUnitType = UnitType.Technician; d.dropObject = crate; });
        // The marine must leave nothing, the first technician sets the crate down, and the second
        // finds it there and must not toggle the mode again.
        foreach (var type in new[] { UnitType.Soldier_Marine, UnitType.Technician, UnitType.Technician })
        {
            var worker = Worker(new(30, 0, 0), type);
            skirmish.Game.Step();
            worker.Position = new(1, 0, 0);
            skirmish.Game.Run(2);
            var isCrateThere = drop.isCreateAlreadyDrop();
            Assert.Equal(type == UnitType.Technician, isCrateThere);
        }

        Assert.Equal(1, noiseMeterSwitchCount);
    }

    [Fact]
    public void A_fallen_soldier_gathers_nothing_though_it_stays_where_it_fell()
    {
        using var skirmish = Skirmish.Endless();
        var site = new SceneObject("Crates");
        site.Add<SphereCollider>(c => { c.Radius = 10; c.IsTrigger = true; });
        var crates = site.Add<ResourceTriggerScript>(r =>
        {
            r.gatherTime = 2;
            r.gatherLayer = Layers.Mask("TeamAlly");
        });
        var worker = Worker(new(0, 0, 30));
        worker.Get<HealthScript>()!.m_IsHumanoid = true;
        worker.Position = default;
        skirmish.Game.Run(1);
        Assert.True(crates.GatherActive);
        skirmish.Kill(worker, Skirmish.Enemy(position: new(50, 0, 0)));
        skirmish.Game.Run(5);
        // The body must still be in the scene, or the zero below would prove nothing about the
        // fallen.
        Assert.True(worker.Active);
        Assert.Equal(0, Skirmish.Stat("ResourcesGathered"));
        Assert.False(crates.GatherActive);
    }
}
