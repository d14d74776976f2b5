using Kestrova.World;

namespace World.Tests;

public class FightTests
{
    static Game NewBattle()
    {
        var game = new Game();
        GameAssemblies.RegisterTemplates();
        new SceneObject("Pool") { Tag = "ObjectPool" }.Add<PoolManagerScript>();
        var mission = new SceneObject("Mission").Add<MissionManagerScript>(m =>
            m.m_WinRules = [new() { m_Condition = WinCondition.TimeExpired, m_Threshold = 1000 }]);
        game.Step();
        mission.startMission();
        return game;
    }

    static List<SceneObject> AddSquad(string unit, int count, float z) =>
        Enumerable.Range(0, count).Select(i => Resources.Template($"Units/{unit}")!.New(new(i * 4, 0, z))).ToList();

    [Fact]
    public void Two_squads_fight_until_one_is_gone()
    {
        using var game = NewBattle();
        var squads = new[] { AddSquad("Rifleman", 6, 30), AddSquad("Marine", 4, 0) };
        Assert.True(game.RunUntil(() => squads.Any(squad => squad.All(man => man.Get<HealthScript>()!.m_Dead)), 120));
        Assert.Empty(game.Errors);
    }

    [Theory]
    [InlineData("Gunner", true), InlineData("SkyHunter", false), InlineData("SkyOutlaw", false), InlineData("MissileLauncher", false)]
    public void Soldiers_who_can_fire_only_at_the_drone_leave_marines_to_others_who_cry_out(string listener, bool joinsIn)
    {
        using var game = NewBattle();
        var marine = AddSquad("Marine", 1, 0)[0];
        var hearer = AddSquad(listener, 1, 68)[0];
        AddSquad("Rifleman", 4, 54);
        game.Run(3);
        Assert.Equal(joinsIn ? marine : null, hearer.Get<AITargetSelectionScript>()!.m_Target);
    }

    [Theory, InlineData("SkyHunter"), InlineData("SkyOutlaw")]
    public void Nobody_hears_of_the_drone_from_those_who_alone_can_reach_it(string hunter)
    {
        using var game = NewBattle();
        var drone = new SceneObject("Drone") { Tag = Player.Tag, Layer = (int)LayerType.Zuvez, Position = new(0, 300, 0) };
        var riflemen = AddSquad("Rifleman", 2, 40);
        var hunters = AddSquad(hunter, 4, 44);
        game.Run(5);
        Assert.All(hunters, unit => Assert.Equal(drone, unit.Get<AITargetSelectionScript>()!.m_Target));
        Assert.All(riflemen, unit => Assert.Null(unit.Get<AITargetSelectionScript>()!.m_Target));
    }

    [Fact]
    public void A_bloater_takes_all_around_it_along_and_the_player_has_the_credit()
    {
        using var game = NewBattle();
        var bloater = AddSquad("Bloater", 1, 0)[0];
        var near = AddSquad("Infected0", 1, 8)[0];
        var marine = AddSquad("Marine", 1, -8)[0];
        var far = AddSquad("Infected0", 1, 40)[0];
        var cannon = new SceneObject("Cannon");
        var shot = new SceneObject("Shot");
        cannon.Add<WeaponScript>();
        cannon.Add<InstigatorScript>().m_InstigatorRef = new SceneObject("Drone") { Tag = Player.Tag };
        var killers = new List<SceneObject?>();
        MessageManagerScript.GameObjectDiedEventList.Add((_, killer) => killers.Add(killer));
        game.Step();
        shot.Add<InstigatorScript>().SetInstigator(cannon);
        shot.Add<DamageCauseScript>(cause => cause.m_DamageAmount = 5000);
        bloater.Send("OnTakeDamage", shot);
        game.Run(2);
        Assert.Equal([true, true, true, false], new[] { bloater, near, marine, far }.Select(unit => unit.Get<HealthScript>()!.m_Dead));
        Assert.Equal([cannon, cannon, cannon], killers);
        Assert.Empty(game.Errors);
    }

    [Theory, InlineData("Infected0", 20), InlineData("Bloater", 3)]
    public void The_infected_tear_down_the_building_that_they_reach(string attacker, float within)
    {
        using var game = NewBattle();
        var house = Resources.Template("Buildings/Laboratory")!.New(new(0, 0, 0));
        house.Get<HealthScript>()!.SetHealthMax(attacker == "Bloater" ? 400 : 200);
        var besiegers = AddSquad(attacker, 3, 7.5f);
        SceneObject? destroyer = null;
        MessageManagerScript.GameObjectDiedEventList.Add((victim, killer) =>
        {
            if (victim == house)
                destroyer = killer;
        });
        Assert.True(game.RunUntil(() => house.Get<HealthScript>()!.m_Dead, within));
        Assert.Contains(destroyer, besiegers);   // only then the mission counts the building
        Assert.Equal(attacker == "Bloater", besiegers.TrueForAll(unit => unit.Get<HealthScript>()!.m_Dead));
    }

    [Theory, InlineData(0.2f, 1), InlineData(7, 3)]
    public void Hit_under_its_raised_missile_a_truck_takes_its_neighbours_along(float after, int lost)
    {
        using var game = NewBattle();
        var house = Resources.Template("Buildings/DesertHouse0")!.New(new(150, 0, 0));
        SceneObject[] all = [AddSquad("MissileTruck", 1, 0)[0], AddSquad("Tank", 1, 11)[0], AddSquad("Rifleman", 1, -9)[0]];
        game.Run(after);
        all[0].KillBy(new SceneObject("Rocket"));
        game.Run(3);
        Assert.Equal(lost, all.Count(unit => unit.Get<HealthScript>()!.m_Dead));
        Assert.False(house.Get<HealthScript>()!.m_Dead);
        AddSquad("MissileTruck", 1, 60);
        Assert.True(game.RunUntil(() => house.Get<HealthScript>()!.m_Health < house.Get<HealthScript>()!.m_HealthMax, 40));
        Assert.Empty(game.Errors);
    }

    [Theory, InlineData(25, true), InlineData(-25, false)]
    public void Marines_at_night_hit_only_what_a_searchlight_shows(float lightZ, bool isHit)
    {
        using var game = NewBattle();
        AddSquad("Marine", 2, 0);
        var infected = AddSquad("Infected0", 1, 25)[0];
        infected.Get<AgentPathFollowScript>()!.On = false;
        infected.Get<NavAgent>()!.On = false;
        var health = infected.Get<HealthScript>()!;
        new SceneObject("Light").Add<GateLight>(light => light.Street = new("Street") { Position = new(0, 0, lightZ) });
        game.Run(8);
        Assert.Equal(isHit, health.m_Health < health.m_HealthMax);
    }

    [Theory, InlineData("Bunker"), InlineData("AntiAirGun")]
    public void A_tank_drives_around_what_stands_there_for_good(string obstacle)
    {
        using var game = NewBattle();
        game.Drawing.Ground = new(100);
        new SceneObject("Ground").Add<GroundCollider>();
        AddSquad(obstacle, 1, 0);
        var tank = AddSquad("Tank", 1, -20)[0].Get<NavAgent>()!;
        var nearest = float.MaxValue;
        game.Run(1);
        tank.Destination = new(0, 0, 20);
        game.Run(40, () => nearest = MathF.Min(nearest, tank.Position.Length()));
        Assert.True(tank.Position.Z > 15);
        Assert.InRange(nearest, 3, 10);
    }

    [Fact]
    public void Drivers_scatter_when_they_see_one_of_theirs_burn_ahead()
    {
        using var game = NewBattle();
        var lost = AddSquad("Truck", 1, 0)[0];
        var ahead = AddSquad("Truck", 1, 40)[0];
        var behind = AddSquad("Truck", 1, -40)[0];
        var far = AddSquad("Truck", 1, -200)[0];
        var refuge = new SceneObject("Refuge") { Position = new(60, 0, 0) };
        AgentPathFollowScript[] drivers = [.. new[] { behind, ahead, far }.Select(truck => truck.Get<AgentPathFollowScript>()!)];
        foreach (var driver in drivers)
            driver.panicPotentialDestinations = [refuge];

        game.Step();
        lost.KillBy(new SceneObject("Rocket"));
        game.Step();
        Assert.Equal([true, false, false], drivers.Select(driver => driver.PotentialDestinations.Contains(refuge)));
    }

    [Fact]
    public void Nobody_has_a_mark_near_a_dish_but_the_dish_itself()
    {
        using var game = NewBattle();
        var near = AddSquad("Radar", 1, -60)[0];
        var far = AddSquad("Radar", 1, 60)[0];
        var between = AddSquad("Rifleman", 1, 0)[0];
        Assert.Equal([false, false, true], RunAndListJammed());
        near.Destroy();
        Assert.Equal([false, true], RunAndListJammed()[1..]);
        far.Destroy();
        Assert.False(RunAndListJammed()[2]);

        bool[] RunAndListJammed()
        {
            game.Run(1);
            return [.. new[] { near, far, between }.Select(unit => !unit.IsGone && unit.Get<UIUnitScript>()!.m_IdentMarker!.m_UnitECMZone)];
        }
    }

    [Fact]
    public void Spotters_climb_lower_when_the_top_of_their_tower_goes_and_fall_with_it()
    {
        using var game = new Game();
        GameAssemblies.RegisterTemplates();
        game.Scenes.Sources.Add(MissionScene.Find);
        Assert.True(MissionStart.Play("Challenge_T1_C7"));
        game.Run(0.1f);
        var tower = Scene.Find(o => o.Name == "tower")!;
        var seen = new List<(int IntactTowerCount, float[] SpotterHeights)>();
        for (var hits = 0; hits < 3; hits++)
        {
            seen.Add((Scene.ActiveObjects.Count(o => o.Name == "BellTower"),
                [.. Scene.ActiveObjects.Where(o => o.Name == "Spotter").Select(o => MathF.Floor(o.Position.Y - tower.Position.Y))]));
            tower.Send("OnTakeDamageAmount", tower.Get<HealthScript>()!.m_HealthMax * 0.6f);
            game.Step();
        }

        Assert.Equal([1, 0, 0], seen.Select(state => state.IntactTowerCount));
        Assert.Equal([[11, 11], [7, 7], []], seen.Select(state => state.SpotterHeights));
    }

    // OnSuicide takes a unit away, OnSuicideTrigger kills it.
    [Theory, InlineData("OnSuicide", false), InlineData("OnSuicideTrigger", true)]
    public void The_dead_stay_in_the_street_and_units_that_are_taken_away_do_not(string end, bool stays)
    {
        using var game = NewBattle();
        var survivor = AddSquad("Survivor0", 1, 0)[0];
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

    [Theory]
    [InlineData(WeaponGroup.Cannon, "OnBuildingCollapse", 1)]
    [InlineData(WeaponGroup.Missile, "OnBuildingCollapse", 1)]
    [InlineData(WeaponGroup.Cannon, "OnSuicide", 0)]
    public void The_dead_stay_until_there_are_too_many(WeaponGroup weapon, string end, int bodies)
    {
        using var game = NewBattle();
        var killer = new SceneObject("PlayerWeapon");
        killer.Add<TypeInfoScript>().m_WeaponGroup = weapon;
        int CountBodies() => Scene.ActiveObjects.Count(o => o.Name == "Body");
        void Kill(int count)
        {
            AddSquad("Rifleman", count, 0).ForEach(man => man.Send(end, killer));
            game.Run(4);
        }

        Kill(1);
        Assert.Equal(bodies, CountBodies());
        Assert.Equal(0, Scene.FindAllByTag("Soldier").Count(man => man.ActiveInScene));
        Kill(100);
        Assert.Equal(bodies * 80, CountBodies());
    }

    [Theory, InlineData("Bystander0", 5, true), InlineData("Saloon0", 5, true), InlineData("Saloon0", 60, false)]
    public void Nobody_shoots_at_bystanders_and_they_are_gone_when_they_have_got_away(string unit, float distance, bool isGone)
    {
        using var game = NewBattle();
        var runaway = AddSquad(unit, 1, 0)[0];
        var soldier = AddSquad("Rifleman", 1, 10)[0];
        runaway.Get<AgentPathFollowScript>()!.ModifyDestination(new DestinationModifier
        {
            traversalMode = TraverseMode.RANDOM, potentialDestinations = [new("Refuge") { Position = new(distance, 0, 0) }],
        });
        game.Run(4);
        Assert.Equal(!isGone, runaway.Active);
        Assert.False(soldier.Get<AgentTankPhysicsMoveScript>()!.HasTarget);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Sandbags_take_most_of_the_shots_at_who_kneels_behind_them(bool isInTheWay)
    {
        using var game = NewBattle();
        var marine = AddSquad("Marine", 1, 0)[0];
        var enemy = AddSquad("Rifleman", 1, 25)[0];
        marine.Get<AITargetSelectionScript>()!.Destroy();
        marine.Get<HealthScript>()!.SetHealthMax(1000);
        enemy.Get<HealthScript>()!.SetHealthMax(1e6f);
        Resources.Template("Props/Sandbags")!.New(new(0, 0, isInTheWay ? 1.5f : -1.5f));
        game.Run(60);
        Assert.InRange(1000 - marine.Get<HealthScript>()!.m_Health, isInTheWay ? 20 : 200, isInTheWay ? 150 : 1000);
    }

    [Fact]
    public void Passengers_get_out_where_their_truck_halts_and_run_on()
    {
        using var game = NewBattle();
        new SceneObject("Ground") { Layer = Layers.IndexOf("Ground") }.Add<BoxCollider>(box =>
            { box.Size = new(200, 2, 200); box.Centre = new(0, -1, 0); });
        var truck = AddSquad("Truck", 1, 0)[0];
        var people = Enumerable.Repeat(Resources.Template("Units/Rifleman")!, 3);
        truck.Get<Passengers>()!.Board(people, new()
        {
            traversalMode = TraverseMode.PATH, potentialDestinations = [new("Farm") { Position = new(0, 0, 60) }],
        });
        truck.Get<AgentPathFollowScript>()!.ModifyDestination(new DestinationModifier
        {
            traversalMode = TraverseMode.PATH, potentialDestinations = [new("Stop") { Position = new(0, 0, 30) }],
        });
        game.Run(2);
        Assert.Empty(Scene.FindAllByTag("Soldier"));
        game.Run(20);
        Assert.Equal(3, Scene.FindAllByTag("Soldier").Count(man => man.Position.Z > 50));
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
        var unit = AddSquad(attacker, 1, 2)[0];
        var other = AddSquad(victim, 1, 0)[0];
        other.Layer = (int)LayerType.Ally;
        other.Get<AITargetSelectionScript>()?.Destroy();
        if (attacker != "Infected0")
            unit.Position = new(0, 0, 40);

        Assert.True(game.RunUntil(() => other.Get<HealthScript>()!.m_Dead, 90));
    }
}
