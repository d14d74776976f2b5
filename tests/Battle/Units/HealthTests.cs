/*
 * Checks how HealthScript turns a hit into lost health, and what follows death, reuse and
 * radiation. Shot builds the object that carries damage, shooter and tag, and the tests send it to
 * units of an endless skirmish with "OnTakeDamage". Most of these units start at 100, so the
 * expected values are 100 less the damage that got through.
 */
namespace Kestrova.Tests;

public class HealthTests
{
    /// <summary>
    /// `set` runs after the damage is assigned, so it can change any field of the cause. Without a
    /// shooter the instigator is set to null.
    /// </summary>
    static SceneObject Shot(float damage, SceneObject? shooter = null, string tag = "Untagged", Action<DamageCauseScript>? set = null)
    {
        var shot = new SceneObject("Shot") { Tag = tag };
        shot.Add<DamageCauseScript>(cause =>
        {
            cause.m_DamageAmount = damage;
            set?.Invoke(cause);
        });
        shot.Add<InstigatorScript>().SetInstigator(shooter);
        return shot;
    }

    static HealthScript Health(SceneObject unit) => unit.Get<HealthScript>()!;

    [Fact]
    public void Players_hurt_their_own_side_less()
    {
        using var skirmish = Skirmish.Endless();
        var ally = Skirmish.Ally();
        var enemy = Skirmish.Enemy();
        foreach (var unit in new[] { ally, enemy })
            unit.Send("OnTakeDamage", Shot(40, skirmish.Drone));

        // The drone's shot of 40 costs the ally a quarter of that, 10, and the enemy all of it.
        // The statistic adds up what was really lost, 10 + 40, not the 80 that were fired.
        Assert.Equal(90, Health(ally).m_Health);
        Assert.Equal(60, Health(enemy).m_Health);
        Assert.Equal(50, Skirmish.Stat("DamageWithAny"));
    }

    /// <summary>
    /// The armour of 30 softens the soldier's first hit to 50 - 30 = 20 and is then used up, so the
    /// second costs 50. A tank takes plain shots in full, but shots tagged "Missile" do nothing to
    /// it, however often they hit.
    /// </summary>
    [Theory]
    [InlineData(UnitType.SoldierMG, "Untagged", 80, 30)]
    [InlineData(UnitType.Tank, "Untagged", 50, 0)]
    [InlineData(UnitType.Tank, "Missile", 100, 100)]
    public void Armour_wears_off_people_and_keeps_missiles_off_tanks(UnitType type, string shot, float once, float twice)
    {
        using var skirmish = Skirmish.Endless();
        var health = Health(Skirmish.Enemy(type));
        health.SetReactiveArmor(30);
        health.Send("OnTakeDamage", Shot(50, tag: shot));
        Assert.Equal(once, health.m_Health);
        health.Send("OnTakeDamage", Shot(50, tag: shot));
        Assert.Equal(twice, health.m_Health);
    }

    /// <summary>
    /// The shot does 10, doubled against heavy armour. A matching weakness costs 20 and another one
    /// the plain 10; a matching resistance lets 0.1 through.
    /// </summary>
    [Theory]
    [InlineData(BonusDamageType.DT_Heavy, BonusDamageType.DT_None, 80)]
    [InlineData(BonusDamageType.DT_Light, BonusDamageType.DT_None, 90)]
    [InlineData(BonusDamageType.DT_Light, BonusDamageType.DT_Heavy, 99.9f)]   // resistance leaves a hundredth of the damage
    public void Weapons_are_strong_against_a_class_of_armour(BonusDamageType weakness, BonusDamageType resistance, float left)
    {
        using var skirmish = Skirmish.Endless();
        var health = Health(Skirmish.Enemy(UnitType.Tank));
        health.bonusDamageWeakness = weakness;
        health.bonusDamageResistance = resistance;
        health.Send("OnTakeDamage", Shot(10, set: cause =>
            { cause.bonusDamageAgainst = BonusDamageType.DT_Heavy; cause.m_BonusDamageMultiplier = 2; }));
        Assert.Equal(left, health.m_Health, 0.001);
    }

    [Fact]
    public void No_unit_is_hurt_by_its_own_shots_or_by_what_it_is_proof_against()
    {
        using var skirmish = Skirmish.Endless();
        var unit = Skirmish.Enemy();
        unit.Add<DamageFilterScript>().m_DamageFilterList.Add(DamageType.DT_Bullet);
        unit.Send("OnTakeDamage", Shot(10, shooter: unit));
        unit.Send("OnTakeDamage", Shot(10, set: cause => cause.m_DamageType = DamageType.DT_Bullet));
        // Neither shot counted: one came from the unit itself, the other was of a filtered type.
        Assert.Equal(100, Health(unit).m_Health);
        // m_DamageSelf lifts the protection from one's own shots.
        unit.Send("OnTakeDamage", Shot(10, shooter: unit, set: cause => cause.m_DamageSelf = true));
        Assert.Equal(90, Health(unit).m_Health);
    }

    /// <summary>
    /// A fallen body is cleared away about three seconds after death, so the checks at 2.9 and 3.1
    /// seconds lie on either side of that. A missile leaves no body to fall, and the ally's stays.
    /// WeaponGroup.None stands for a bare object without weapon type.
    /// </summary>
    [Theory]
    [InlineData(LayerType.Enemy, WeaponGroup.Cannon, true, false)]
    [InlineData(LayerType.Enemy, WeaponGroup.Missile, false, false)]
    [InlineData(LayerType.Ally, WeaponGroup.None, true, true)]
    public void The_dead_fall_before_they_are_gone(LayerType side, WeaponGroup weapon, bool falls, bool stays)
    {
        using var skirmish = Skirmish.Endless();
        var unit = Skirmish.Unit(UnitType.SoldierMG, side);
        Health(unit).m_IsHumanoid = true;
        unit.KillBy(weapon == WeaponGroup.None ? new("Rifle") : skirmish.Weapon(weapon));
        skirmish.Game.Run(2.9f);
        Assert.Equal(falls, unit.Active);
        skirmish.Game.Run(0.2f);
        Assert.Equal(stays, unit.Active);
    }

    [Fact]
    public void A_unit_from_the_pool_is_as_good_as_new()
    {
        using var skirmish = Skirmish.Endless();
        // Set before the HealthScript is added, which reads it for its starting health: 1 + 0.5 *
        // (3 - 1) = 2, times 100.
        skirmish.Mission.EnemyHealthMultiplier = 0.5f;   // halfway between the smallest and the largest factor
        var unit = new SceneObject("Tank") { Layer = (int)LayerType.Enemy, Tag = "Vehicle" };
        var health = unit.Add<HealthScript>(h => { h.m_HealthMultEnemyMin = 1; h.m_HealthMultEnemyMax = 3; });
        Assert.Equal(200, health.m_Health);
        unit.Send("OnSuicide");
        Assert.False(unit.Active);
        unit.Active = true;
        // Again 200 and not 400: the factor applies to the base health, not to the last value.
        Assert.Equal(200, health.m_Health);
        Assert.True(health.TargetValid);
    }

    /// <summary>
    /// One point each second. It holds no state, so Clone can hand out the same object.
    /// </summary>
    sealed class Dose : IRadiationDamage
    {
        public float Value => 1;
        public float Interval => 1;
        public float Radius => 5;
        public IRadiationDamage Clone() => this;
    }

    [Fact]
    public void A_soldier_who_leaves_one_poisoned_place_still_suffers_in_another()
    {
        using var skirmish = Skirmish.Endless();
        var health = Health(Skirmish.Enemy());
        var zones = new[] { new SceneObject("a"), new SceneObject("b") };
        foreach (var zone in zones)
        {
            zone.Add<RadiationZone>().SetDamage(new Dose());
            // Entry is announced by message, so the positions of unit and zones play no part.
            health.Send("OnEnterRadiationZone", zone);
        }

        skirmish.Game.Run(2.5f);
        // Each zone hurts at once and then every second: at 0, 1 and 2 seconds, so two zones take
        // 6. After the first is left, the other goes on at 3, 4 and 5 and takes 3 more.
        Assert.Equal(94, health.m_Health);
        health.Send("OnExitRadiationZone", zones[0]);
        skirmish.Game.Run(3);
        Assert.Equal(91, health.m_Health);
    }
}
