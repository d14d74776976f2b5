/*
 * Fires shots, blasts and an air strike in a small simulated battle and checks the health that
 * units lose. Most tests open a Skirmish, place units, send a shot off with Fire and run the game
 * for a while; a shot strikes at once or, after MakeFly, travels. Fire gives its shots a damage of
 * 10, which is the number the tests then look for.
 */
namespace Kestrova.Tests;

public class ShotTests
{
    /// <summary>
    /// A unit without a HealthScript counts as unhurt, so an expected 0 alone doesn't prove that
    /// the unit could be hurt.
    /// </summary>
    static float GetLostHealth(SceneObject unit) => unit.Get<HealthScript>() is { } health ? health.m_HealthMax - health.m_Health : 0;

    static SceneObject Weapon(SceneObject owner) => owner.Child("Weapon", build: o =>
    {
        o.Layer = owner.Layer;
        o.Add<InstigatorScript>().SetInstigator(owner);
        o.Add<WeaponScript>();
    });

    static SceneObject Fire(SceneObject shooter, Vector3 from, Vector3 targetPosition, Action<SceneObject> build,
        SceneObject? target = null)
    {
        // The weapon needs its target and aim before OnFired at the end, which is handed that
        // weapon. The build step must add a component that is an IOrdinanceScript, or the call
        // fails on null.
        var weapon = Weapon(shooter).Get<WeaponScript>()!;
        weapon.SetTarget(target);
        weapon.m_TargetPos = targetPosition;
        var shot = new SceneObject("Shot") { Position = from };
        shot.LookAt(targetPosition);
        shot.Add<InstigatorScript>().SetInstigator(weapon.Owner);
        shot.Add<DamageCauseScript>(cause => cause.m_DamageAmount = 10);
        build(shot);
        shot.Get<IOrdinanceScript>()!.OnFired(weapon);
        return shot;
    }

    /// <summary>Makes a shot that flies to its target, instead of striking at once.</summary>
    static void MakeFly(SceneObject shot, Action<ProjectileScript> set)
    {
        // Sets the tag, so a caller who wants another one must set it after this call.
        shot.Tag = "Missile";
        shot.Add<SphereCollider>(ball => ball.Radius = 0.2f);
        shot.Add<Body>(body => body.UsesGravity = false);
        shot.Add<ProjectileScript>(set);
    }

    [Fact]
    public void An_explosion_hurts_in_rings_and_counts_as_a_hit_each_time()
    {
        using var skirmish = Skirmish.Endless();
        var units = new[] { 3, 5, 11, 13 }.Select(x => Skirmish.Enemy(position: new(x, 0, 0))).ToArray();
        // Nearly a point, so that the distance of the unit alone decides which rings reach it. A
        // wide body at 5 could touch a ring that ends at 4.
        foreach (var unit in units)
            unit.Get<CapsuleCollider>()!.Radius = 0.01f;

        // Stays inactive until its parts are set, so that the explosion starts with the right
        // radius and steps.
        var blast = new SceneObject("Blast") { Active = false };
        blast.Add<DamageCauseScript>(cause => cause.m_DamageAmount = 30);
        blast.Add<InstigatorScript>().SetInstigator(PlayersWeapon(skirmish));
        blast.Add<ExplosionScript>(e => { e.m_ExplosionRadius = 12; e.m_ExpandSteps = 3; });
        blast.Active = true;
        skirmish.Game.Run(1);
        // Three steps up to 12 fit rings of 4, 8 and 12, with 30 damage each: the unit at 3 is in
        // all of them, 5 in two, 11 in one and 13 in none.
        Assert.Equal([90, 60, 30, 0], units.Select(GetLostHealth));
        var hits = Skirmish.Stat("HitsWithAny");
        // Switching the same blast off and on must make it explode anew, as happens to an object
        // that is used again. The unit that was out of reach now stands at 2.
        blast.Active = false;
        units[3].Position = new(2, 0, 0);
        blast.Active = true;
        skirmish.Game.Run(1);
        Assert.True(Skirmish.Stat("HitsWithAny") > hits);
    }

    static SceneObject PlayersWeapon(Skirmish skirmish)
    {
        var weapon = Weapon(skirmish.Drone);
        weapon.Add<TypeInfoScript>().m_WeaponGroup = WeaponGroup.Rocket;
        return weapon;
    }

    [Fact]
    public void Bullets_hurt_as_their_template_says_and_spare_their_own_side()
    {
        using var skirmish = Skirmish.Endless();
        var shooter = Skirmish.Enemy(position: new(0, 0, 20));
        var comrade = Skirmish.Enemy(position: new(1.5f, 0, 0));
        var enemy = Skirmish.Ally();
        // The shot starts in front of the shooter and passes the comrade, who stands 1.5 beside
        // its aim.
        Fire(shooter, new(0, 0.5f, 18), new(0, 0.5f, 0), shot => shot.Add<InstantHitScript>());
        Assert.Equal(10, GetLostHealth(enemy));
        Assert.Equal(0, GetLostHealth(comrade));
    }

    [Theory]
    [InlineData(true, 10)]
    [InlineData(false, 0)]
    public void A_shot_that_flies_past_blows_up_there_and_some_never_miss(bool neverMisses, float damage)
    {
        using var skirmish = Skirmish.Endless();
        var tank = Skirmish.Enemy(UnitType.Tank, new(2, 0, 0));
        // The path runs along x = 0 and the tank stands at x = 2, so the shot passes it at z = 0.
        // The aim lies 50 further on, which shows that the shot ends at the target and not at its
        // aim.
        var shot = Fire(skirmish.Drone, new(0, 0, -50), new(0, 0, 50), o => MakeFly(o, p => p.m_NeverMiss = neverMisses), tank);
        skirmish.Game.RunUntil(() => !shot.Active, 3);
        // Allows 5 either way, since a fast shot covers some distance in each step.
        Assert.Equal(0, shot.Position.Z, 5.0);
        Assert.Equal(damage, GetLostHealth(tank));
    }

    [Fact]
    public void A_missile_finds_a_target_that_drives()
    {
        using var skirmish = Skirmish.Endless();
        var truck = Skirmish.Enemy(UnitType.Truck);
        truck.Add<MockRigidBodyScript>();
        truck.Add<Driver>();
        // The shot has about 424 to go, which takes some 2.8 seconds at 150. The truck drives
        // about 34 in that time, so a shot that kept to its first aim would miss.
        Fire(skirmish.Drone, new(0, 300, -300), default,
            o => MakeFly(o, p =>
            {
                p.m_Homing = true;
                p.m_InitialSpeed = 150;
                p.m_HomingRate = 8;
            }), truck);
        Assert.True(skirmish.Game.RunUntil(() => GetLostHealth(truck) > 0, 5));
    }

    sealed class Driver : Component
    {
        /// <summary>
        /// Scaled by the step, this makes 12 per second at whatever step length the game uses.
        /// </summary>
        protected override void OnPhysicsStep() => Position += new Vector3(12 * Time.PhysicsStep, 0, 0);
    }

    static readonly Template flash = new("ShotTests/Flash", _ => { });

    [Theory]
    [InlineData("Missile", 0)]
    [InlineData("Untagged", 10)]
    public void Active_protection_stops_missiles_and_not_shells(string tag, float damage)
    {
        using var skirmish = Skirmish.Endless();
        var tank = Skirmish.Enemy(UnitType.Tank);
        var hasMissed = false;
        // The event reports whether the missile hit, so the flag turns it round. It stays false if
        // the event never comes, as is expected for the shell.
        PlayerRudidControllerScript.DeactivateKillCameraEvent.Add(hasHit => hasMissed = !hasHit);
        var shield = new SceneObject("Shield") { Tag = "APS", Layer = Layers.IndexOf("APS_Trigger") };
        shield.Add<SphereCollider>(ball => { ball.IsTrigger = true; ball.Radius = 8; });
        shield.Add<ActiveProtectionSystem>(aps =>
        {
            aps.MissileDetonationFX = flash;
            aps.DetonationPosition = shield.Child("Launcher", new(0, 3, 0));
        });
        var shot = Fire(skirmish.Drone, new(0, 0.5f, -40), new(0, 0.5f, 0), o =>
        {
            // The tag must follow MakeFly, which would otherwise put "Missile" back and make both
            // cases the same.
            MakeFly(o, p => p.enableKillCamera = true);
            o.Tag = tag;
        });
        Assert.True(skirmish.Game.RunUntil(() => !shot.Active, 3));
        Assert.Equal(damage, GetLostHealth(tank));
        Assert.Equal(damage == 0, hasMissed);
        // The flash belongs at the launcher, 3 above the tank. For a shell there must be none, so
        // the search gives null.
        Assert.Equal(damage == 0 ? new Vector3(0, 3, 0) : null, Scene.FindByPath("Flash")?.Position);
    }

    [Theory, InlineData(1), InlineData(0)]   // 0: no direction is given
    public void A_bomber_drops_its_bombs_evenly(float directionX)
    {
        using var skirmish = Skirmish.Endless();
        new SceneObject("Pool") { Tag = "ObjectPool" }.Add<PoolManagerScript>();
        var strike = new SceneObject("Strike").Add<AirStrikeWeapon>(s =>
            {
                // An empty template: the bombs have nothing that moves them and stay where they
                // were dropped.
                s.bombToDrop = new("Shots/TestBomb", _ => { });
                s.lifeTime = 4;
                s.bombsToDrop = 4;
                s.speed = 10;
            });
        strike.SetStartPositions(default, Direction: new(directionX, 0, 0), Weapon(skirmish.Drone).Get<WeaponScript>()!);
        skirmish.Game.Run(3.5f);
        // Four bombs in 4 seconds means one each second, and at a speed of 10 they lie 10 apart.
        // After 3.5 seconds the fourth has dropped and the strike isn't over. Length ignores the
        // direction, so the same numbers serve when none is given.
        Assert.Equal([0, 10, 20, 30], PoolManagerScript.Instance!.Owner.Children.Where(bomb => bomb.Active)
            .Select(bomb => MathF.Round(bomb.Position.Length())));
    }
}
