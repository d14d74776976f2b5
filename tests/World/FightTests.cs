using Kestrova;
using Kestrova.World;

namespace World.Tests;

public class FightTests
{
    static Game NewBattle()
    {
        var game = new Game();
        Rooms.Open();
        new SceneObject("Pool") { Tag = "ObjectPool" }.Add<PoolManagerScript>();
        var mission = new SceneObject("Mission").Add<MissionManagerScript>(m =>
            m.m_WinRules = [new() { m_Condition = WinCondition.TimeExpired, m_Threshold = 1000 }]);
        game.Step();
        mission.startMission();
        return game;
    }

    static List<SceneObject> Squad(string unit, int count, float z) =>
        Enumerable.Range(0, count).Select(i => Resources.Template($"Units/{unit}")!.New(new(i * 4, 0, z))).ToList();

    [Fact]
    public void Two_squads_fight_until_one_is_gone()
    {
        using var game = NewBattle();
        var squads = new[] { Squad("Rifleman", 6, 30), Squad("Marine", 4, 0) };
        Assert.True(game.RunUntil(() => squads.Any(squad => squad.All(man => man.Get<HealthScript>()!.m_Dead)), 120));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_convoy_scatters_at_its_first_loss()
    {
        using var game = NewBattle();
        var (lost, near, far) = (Squad("Truck", 1, 0)[0], Squad("Truck", 1, 40)[0], Squad("Truck", 1, 200)[0]);
        var refuge = new SceneObject("Refuge") { Position = new(60, 0, 0) };
        AgentPathFollowScript[] drivers = [near.Get<AgentPathFollowScript>()!, far.Get<AgentPathFollowScript>()!];
        foreach (var driver in drivers)
            driver.panicPotentialDestinations = [refuge];
        game.Step();
        lost.Send("OnBuildingCollapse", new SceneObject("Rocket"));
        game.Step();
        Assert.Equal([true, false], drivers.Select(driver => driver.PotentialDestinations.Contains(refuge)));
    }

    [Theory, InlineData("OnSuicide", false), InlineData("OnSuicideTrigger", true)]
    public void Who_dies_stays_in_the_street_and_who_is_taken_away_does_not(string end, bool stays)
    {
        using var game = NewBattle();
        var survivor = Squad("Survivor0", 1, 0)[0];
        game.Step();
        survivor.Send(end);
        game.Run(5);
        Assert.Equal(stays, survivor.ActiveInScene);
    }

    [Fact]
    public void Every_unit_can_be_made_and_every_weapon_has_its_shot()
    {
        using var game = NewBattle();
        var faults = new List<string>();
        game.Log.Written += (level, text) => faults.Add(text);
        foreach (var template in UnitTemplates.All)
        {
            var unit = template.New(new(0, 0, 1000));
            if (unit.Get<AIWeaponControllerScript>()?.m_Weapon is { m_FireType: WeaponFireType.EFT_Projectile, m_FirePrefab: null })
                faults.Add($"{unit} has nothing to shoot with.");
        }
        Assert.Empty(faults);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_destroyed_vehicle_leaves_a_wreck_and_no_new_one()
    {
        using var game = NewBattle();
        var truck = PoolManagerScript.FindPooledObject(Resources.Template("Units/Truck"), default, Quaternion.Identity)!;
        truck.Send("OnSuicideTrigger");
        game.Run(1);
        Assert.Single(Scene.GetAll<Wreck>());
        Assert.DoesNotContain(Scene.GetAll<HealthScript>(), unit => unit.Owner.ActiveInScene);
    }

    [Theory]
    [InlineData("Tank", "Truck")]
    [InlineData("RocketSoldier", "Technical")]
    [InlineData("Infected0", "Marine")]
    public void Units_destroy_those_whom_they_are_made_to_fight(string attacker, string victim)
    {
        using var game = NewBattle();
        var (one, other) = (Squad(attacker, 1, 2)[0], Squad(victim, 1, 0)[0]);
        other.Layer = (int)LayerType.Ally;
        other.Get<AITargetSelectionScript>()?.Destroy();
        if (attacker != "Infected0")
            one.Position = new(0, 0, 40);
        Assert.True(game.RunUntil(() => other.Get<HealthScript>()!.m_Dead, 90));
    }
}
