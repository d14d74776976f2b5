/*
 * Checks what is seen and counted when units are damaged or die: smoke, wrecks, ruins, dust and
 * statistics. The tests send damage or suicide messages to units in an endless skirmish with an
 * object pool, then look at the unit and at the copies of three small templates in the scene.
 * Count finds those copies by the template's name, so the names must stay distinct.
 */
namespace Kestrova.Tests;

public class DeathTests
{
    /// <summary>
    /// An effect that draws nothing: the tests need just its playing state and its presence in the
    /// scene.
    /// </summary>
    sealed class Smoke : Effect
    {
        public override void Draw(Particles particles, float age) { }
    }

    static readonly Template smoke = new("Tests/Smoke", o => o.Add<Smoke>());
    static readonly Template remains = new("Tests/Remains", o => o.Add<Model>());
    /// <summary>
    /// Built like `smoke` but with its own name, so that Count can tell the two apart.
    /// </summary>
    static readonly Template blast = new("Tests/Blast", o => o.Add<Smoke>());

    /// <summary>
    /// Adds the pool, under the tag "ObjectPool", to the endless mission; the tests here start from
    /// this and not from Skirmish.Endless.
    /// </summary>
    static Skirmish NewSkirmish()
    {
        var skirmish = Skirmish.Endless();
        new SceneObject("Pool") { Tag = "ObjectPool" }.Add<PoolManagerScript>();
        return skirmish;
    }

    /// <summary>
    /// Inactive objects are left out, so an effect that has been switched off no longer counts.
    /// </summary>
    static int Count(Template template) => Scene.ActiveObjects.Count(o => o.Name == template.Name);

    [Fact]
    public void A_tank_smokes_burns_and_leaves_a_wreck()
    {
        using var skirmish = NewSkirmish();
        var tank = Skirmish.Enemy(UnitType.Tank);
        var health = tank.Get<HealthScript>()!;
        var damage = tank.Add<DamageEffectsScript>(d =>
        {
            d.m_DamageEffectList =
            [
                new() { m_ParticleSystemPrefab = smoke },
                new() { m_ParticleSystemPrefab = smoke, m_ActivateDamagePct = 0.25f },   // a quarter of the health is left
            ];
            d.m_DeathPrefabList = [remains];
        });
        // Evaluated anew at each assertion, so it shows the effects as they are after the latest
        // shot.
        IEnumerable<bool> AreSmoking() => damage.m_DamageEffectList.Select(info => info.m_ParticleSystemRef!.Get<Effect>()!.IsPlaying);

        var shot = new SceneObject("Shot");
        shot.Add<DamageCauseScript>(cause => cause.m_DamageAmount = 30);
        // Each shot takes 30 of 100, which leaves 70, 40, 10 and then death. At 70 nothing smokes,
        // at 40 the first effect does, at 10 the second joins in because a quarter is 25, and
        // death stops both.
        foreach (var effects in (bool[][])[[false, false], [true, false], [true, true], [false, false]])
        {
            tank.Send("OnTakeDamage", shot);
            Assert.Equal(effects, AreSmoking());
        }

        Assert.Equal(1, Count(remains));
        Assert.False(tank.Active);
        // Switching the tank on again must undo its death: full health and no smoke.
        tank.Active = true;
        Assert.Equal(100, health.m_Health);
        Assert.Equal([false, false], AreSmoking());
    }

    /// <summary>
    /// A missile leaves the blast in place of the remains, a cannon the remains alone, and suicide
    /// neither. The weapon in the suicide row isn't used.
    /// </summary>
    [Theory]
    [InlineData(WeaponGroup.Missile, false, 0, 1)]
    [InlineData(WeaponGroup.Cannon, false, 1, 0)]
    [InlineData(WeaponGroup.Missile, true, 0, 0)]
    public void What_is_left_depends_on_the_weapon(WeaponGroup weapon, bool isSuicide, int remainsCount, int blastCount)
    {
        using var skirmish = NewSkirmish();
        var unit = Skirmish.Enemy();
        unit.Add<DamageEffectsScript>(d => { d.m_DeathPrefabList = [remains]; d.m_ZombieDeathEffctPrefab = [blast]; });
        if (isSuicide)
            unit.Send("OnSuicide");
        else
            unit.KillBy(skirmish.Weapon(weapon));

        Assert.Equal(remainsCount, Count(remains));
        Assert.Equal(blastCount, Count(blast));
    }

    [Fact]
    public void A_hit_on_a_part_hurts_the_whole()
    {
        using var skirmish = NewSkirmish();
        var tower = Skirmish.Enemy(UnitType.Radar);
        // The dish has a collider but no HealthScript, so a hit on it can count only if it is
        // passed on to the tower.
        var dish = tower.Child("Dish", new(0, 5, 0), o => o.Add<SphereCollider>());
        // Added once the dish is there, and followed by a step before the hit.
        tower.Add<CompoundColliderParentScript>();
        skirmish.Game.Step();
        var shot = new SceneObject("Shot");
        // The damage stays at its default, which takes 10 from the tower.
        shot.Add<DamageCauseScript>();
        dish.Send("OnTakeDamage", shot);
        Assert.Equal(90, tower.Get<HealthScript>()!.m_Health);
    }

    /// <summary>
    /// The roll is in degrees: upright, the jeep outlives the 1.5 seconds; upside down, it is gone
    /// by then.
    /// </summary>
    [Theory, InlineData(0, true), InlineData(180, false)]
    public void A_vehicle_on_its_roof_does_not_last(float roll, bool lasts)
    {
        using var skirmish = NewSkirmish();
        var jeep = Skirmish.Enemy(UnitType.Jeep);
        jeep.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(roll));
        jeep.Add<ToppleDamageScript>();
        skirmish.Game.Run(1.5f);
        Assert.Equal(lasts, jeep.Active);
    }

    /// <summary>
    /// All three bombs destroy the house, but just the first makes it raise its own cloud.
    /// </summary>
    [Theory]
    [InlineData(WeaponType.Bomb_K4B1, 1)]
    [InlineData(WeaponType.Bomb_SOLCannon, 0)]
    [InlineData(WeaponType.Bomb_AirStrike, 0)]
    public void Strikes_from_the_sky_bring_their_own_dust(WeaponType weapon, int clouds)
    {
        using var skirmish = NewSkirmish();
        var house = Skirmish.Unit(UnitType.Building, LayerType.Building);
        house.Add<DestructibleBuildingScript>().m_CoverEffectPrefab = smoke;
        house.KillBy(skirmish.Weapon(WeaponGroup.Bomb, weapon));
        Assert.Equal(clouds, Count(smoke));
    }

    [Fact]
    public void A_building_breaks_and_becomes_a_ruin_under_clouds_of_dust()
    {
        using var skirmish = NewSkirmish();
        var house = Skirmish.Unit(UnitType.Building, LayerType.Building);
        // Keeps the house active after its death, since the ruin is one of its children.
        house.Get<HealthScript>()!.m_KeepActiveOnDead = true;
        var stages = new[] { house.Child("Whole"), house.Child("Breach"), house.Child("Ruin") };
        house.Add<DestructibleBuildingScript>(b => { b.DamageStages = [.. stages]; b.m_CoverEffectPrefab = smoke; });
        Assert.Equal([true, false, false], stages.Select(stage => stage.Active));
        var shot = new SceneObject("Shot");
        // The first hit leaves 40 of 100 and shows the breach; the second kills and shows the
        // ruin. Each change raises a cloud, hence two at the end, and the ruin's collider is off.
        shot.Add<DamageCauseScript>(cause => cause.m_DamageAmount = 60);
        house.Send("OnTakeDamage", shot);
        Assert.Equal([false, true, false], stages.Select(stage => stage.Active));
        house.Send("OnTakeDamage", shot);
        Assert.Equal([false, false, true], stages.Select(stage => stage.Active));
        Assert.Equal(2, Count(smoke));
        Assert.False(house.Get<Collider>()!.On);
    }

    [Fact]
    public void A_VIP_is_killed_or_escapes()
    {
        using var skirmish = NewSkirmish();
        // Both fates happen in one skirmish, so a count of 1 for each also shows that neither is
        // booked as the other.
        foreach (var escapes in new[] { false, true })
        {
            var car = Skirmish.Enemy(UnitType.VIP);
            car.Add<VIPVehicleScript>();
            if (escapes)
                car.Send("OnSuicide");
            else
                skirmish.Kill(car);
        }

        Assert.Equal(1, Skirmish.Stat("VIPKilledByPlayer"));
        Assert.Equal(1, Skirmish.Stat("VIPEnemiesEscaped"));
    }
}
