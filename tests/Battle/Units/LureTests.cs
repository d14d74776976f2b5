namespace Kestrova.Tests;

public class LureTests
{
    static readonly Template technician = new("Tests/Technician", o =>
    {
        FlatLand.AddWalkerParts(o);
        o.Get<TypeInfoScript>()!.m_UnitType = UnitType.Technician;
    });

    [Fact]
    public void A_wailing_tower_draws_the_infected_who_hear_it_and_lets_them_go()
    {
        using var skirmish = FlatLand.NewSkirmish();
        var tower = new SceneObject("Tower").Add<DistractTriggerScript>(t =>
        {
            t.zombieIdelTime = 0.5f;
            t.distractResetTime = 2;
        });
        var near = CreateInfected(15);
        var deaf = CreateInfected(-15, level: 9);
        var far = CreateInfected(48);
        skirmish.Game.Step();
        tower.AttemptDistract(null, radius: 30, activeDuration: 5, soundCananLevel: 1);
        skirmish.Game.Run(5);
        Assert.InRange(near.Position.X, -6, 8);
        Assert.Equal(-15, deaf.Position.X);
        Assert.Equal(48, far.Position.X);
        tower.AttemptDistract(null, radius: 99, activeDuration: 5, soundCananLevel: 9);   // the tower is still resting
        skirmish.Game.Run(2);
        Assert.Equal(48, far.Position.X);
        Assert.True(skirmish.Game.RunUntil(() => !tower.distractActive, 3));
        tower.Send("OnTowerDestroyed");
        tower.AttemptDistract(null, radius: 99, activeDuration: 5, soundCananLevel: 9);
        Assert.False(tower.distractActive);

        static SceneObject CreateInfected(float x, int level = 0) => FlatLand.Walker.New(new(x, 0, 0), configure: o =>
        {
            o.Layer = (int)LayerType.Zombie;
            o.Add<DistractScript>(d => d.soundCananUpgradelevelRequired = level);
        });
    }

    [Fact]
    public void A_shot_of_the_player_wakes_a_siren_that_all_but_bloaters_follow()
    {
        using var skirmish = FlatLand.NewSkirmish();
        var siren = new SceneObject("Siren") { Layer = (int)LayerType.Building }.Add<Siren>(s =>
        {
            s.WailDuration = 5;
            s.RestDuration = 3;
        });
        siren.Owner.Add<CapsuleCollider>(pole => pole.Height = 7);
        var house = Skirmish.Unit(UnitType.Building, LayerType.Building, new(0, 0, 3));
        var ordinary = CreateInfected(20, UnitType.Zombie_Normal);
        var bloater = CreateInfected(-20, UnitType.Zombie_Boomshiner);
        skirmish.Game.Step();
        Shoot(new SceneObject("Gun of a marine") { Layer = (int)LayerType.Ally });
        Assert.True(siren.IsReady);
        Shoot(skirmish.Weapon(WeaponGroup.Cannon));
        Assert.Equal(house.Get<HealthScript>()!.m_HealthMax, house.Get<HealthScript>()!.m_Health);
        skirmish.Game.Run(4.5f);
        Assert.InRange(ordinary.Position.X, -6, 8);
        Assert.Equal(-20, bloater.Position.X);
        Assert.False(siren.IsReady);
        Assert.True(skirmish.Game.RunUntil(() => siren.IsReady, 6));

        static void Shoot(SceneObject gun)
        {
            var shot = new SceneObject("Shell") { Position = new(0, 20, -20) };
            shot.LookAt(new(0, 1, 0));
            shot.Add<InstigatorScript>().SetInstigator(gun);
            shot.Add<DamageCauseScript>(cause => cause.m_DamageAmount = 10);
            shot.Add<InstantHitScript>(shell => shell.m_DamageRadius = 4).OnFired(gun.GetOrAdd<WeaponScript>());
        }

        static SceneObject CreateInfected(float x, UnitType type) => FlatLand.Walker.New(new(x, 0, 0), configure: o =>
        {
            o.Layer = (int)LayerType.Zombie;
            o.Get<TypeInfoScript>()!.m_UnitType = type;
            o.Add<DistractScript>();
        });
    }

    [Fact]
    public void A_thrown_lure_wails_where_it_lands_and_the_horde_settles_there()
    {
        using var skirmish = FlatLand.NewSkirmish();
        var horde = FlatLand.Walker.New(new(60, 0, 0), configure: o =>
        {
            o.Layer = (int)LayerType.Zombie;
            o.Add<HordeScript>(h => h.distractDistance = 3);
        });
        SceneObject? lure = null;
        var template = new Template("Tests/Lure", o =>
        {
            lure = o;
            o.Add<SphereCollider>();
            o.Add<Body>();
            var tower = o.Add<DistractTriggerScript>();
            o.Add<ThrowObjectProjectile>(l => { l.distractRadius = 30; l._distractTrigger = tower; });
        });
        new SceneObject("Thrower").Add<ThrowObject>(t =>
        {
            t.Target = FlatLand.Point(40, 0);
            t._projectileObject = template;
        });
        skirmish.Game.Run(1.5f);
        Assert.InRange(lure!.Position.Y, 9, 10.5f);
        skirmish.Game.Run(1.7f);
        Assert.Equal(40, lure.Position.X, 0.5f);
        skirmish.Game.Run(6);
        Assert.InRange(horde.Position.X, 33, 47);
    }

    [Fact]
    public void A_supply_car_waits_for_its_technician()
    {
        using var skirmish = FlatLand.NewSkirmish();
        var drop = new SceneObject("Drop") { Position = new(30, 0, 0) };
        drop.Add<ResourceDropScript>();
        var stop = new SceneObject("Stop") { Position = new(15, 0, 0), Layer = Layers.IndexOf("Trigger") };
        stop.Add<SphereCollider>(ball => ball.IsTrigger = true);
        stop.Add<PickupAndDropScript>(pickup => pickup.m_detinationTransform = drop);
        var car = FlatLand.Walker.New(configure: o =>
        {
            o.Tag = "Vehicle";
            o.Layer = (int)LayerType.Ally;
            o.Get<TypeInfoScript>()!.m_UnitType = UnitType.LabRat;
            var follow = o.Get<AgentPathFollowScript>()!;
            follow.traversalMode = TraverseMode.PATH;
            follow.PotentialDestinations = [FlatLand.Point(40, 0)];
            o.Add<TechnicianControllerScript>(van =>
            {
                van.TechnicianPrefab = technician;
                van.SpawnPointRef = [o.Child("Door", new(0, 0, 2))];
            });
        });
        var enemy = Skirmish.Enemy(UnitType.Tank, new(15, 0, 15));
        skirmish.Game.Run(10);
        Assert.Equal(15, car.Position.X, 3f);
        Assert.Null(Scene.FindByTag("Soldier"));   // the technician stays inside while an enemy is near
        enemy.Destroy();
        Assert.True(skirmish.Game.RunUntil(() => Scene.FindByTag("Soldier") is { Position.X: > 25 }, 8));
        var carrier = Scene.FindByTag("Soldier")!;
        Assert.Equal(15, car.Position.X, 3f);
        Assert.True(skirmish.Game.RunUntil(() => !carrier.Active, 8));
        skirmish.Game.Run(6);
        Assert.Equal(40, car.Position.X, 3f);
    }
}
