/*
 * Checks how units aim and fire: range, ordered shots, damage factors, weapon changes and the
 * turning of turrets and bodies. CreateArmedUnit supplies an enemy with one weapon and a list that
 * records when it fires. The tests steer the unit mainly by the messages for target and line of
 * sight, the latter needed besides the target itself before a body turns, and then compare shots
 * or angles after a set time.
 */
namespace Kestrova.Tests;

public class UnitWeaponTests
{
    /// <summary>
    /// The returned list is live: it goes on filling as the game runs, so a test can clear it and
    /// watch for new shots.
    /// </summary>
    static (AIWeaponControllerScript Unit, List<float> Shots) CreateArmedUnit(Action<AIWeaponControllerScript>? set = null)
    {
        var unit = Skirmish.Enemy();
        var shots = new List<float>();
        var weapon = unit.Child("Weapon", build: o => o.Add<WeaponScript>(w => w.m_RateOfFire = 0.5f));
        weapon.Get<WeaponScript>()!.WeaponFiredEventList += _ => shots.Add(Time.Now);
        return (unit.Add<AIWeaponControllerScript>(c =>
        {
            c.m_WeaponRef = weapon;
            c.m_Range = 30;
            // Runs after the weapon and range are set, so a test can replace them or build on
            // them.
            set?.Invoke(c);
        }), shots);
    }

    /// <summary>
    /// The target's size of 4 adds to the range of 30: 34 metres is just within reach, 35 is not.
    /// </summary>
    [Theory]
    [InlineData(34, true)]
    [InlineData(35, false)]
    public void Large_targets_are_hit_from_further_away(float distance, bool fires)
    {
        using var skirmish = Skirmish.Endless();
        var (unit, shots) = CreateArmedUnit();
        var target = Skirmish.Ally(position: new(distance, 0, 0));
        target.Get<HealthScript>()!.m_Size = 4;
        unit.Send("OnTargetLOS", true);
        unit.Send("OnTargetAcquired", target);
        skirmish.Game.Run(2);
        // More than one shot in two seconds counts as firing.
        Assert.Equal(fires, shots.Count > 1);
        unit.Send("OnTargetLOS", false);
        // Gives a shot already under way time to leave before the list is cleared. After that,
        // silence is required.
        skirmish.Game.Run(0.5f);
        shots.Clear();
        skirmish.Game.Run(2);
        Assert.Empty(shots);
    }

    [Fact]
    public void A_path_orders_shots_at_fixed_times()
    {
        using var skirmish = Skirmish.Endless();
        var (unit, shots) = CreateArmedUnit();
        // Shot times are compared with this moment, so the clock need not start at zero.
        var begin = Time.Now;
        unit.SetTargetFromPathNode(Skirmish.Ally(), fireDelay: 1, numShots: 3, numShotdelay: 0.5f);
        skirmish.Game.Run(5);
        // The first shot comes after the delay of 1 second and the others 0.5 apart. Running for 5
        // seconds shows that no fourth follows.
        Assert.Equal([1, 1.5f, 2], shots.Select(time => MathF.Round(time - begin, 2)));
    }

    /// <summary>
    /// The mission's value is held between 0 and 1 and blends the two limits: 0.5 gives 0.8 + 0.5 *
    /// 0.4 = 1, while 3 and -1 end at 1.2 and 0.8.
    /// </summary>
    [Theory]
    [InlineData(0.5f, 1)]
    [InlineData(3, 1.2f)]
    [InlineData(-1, 0.8f)]
    public void The_mission_sets_how_hard_enemies_hit(float difficulty, float factor)
    {
        using var skirmish = Skirmish.Endless(m => m.EnemyDamageMultiplier = difficulty);
        var (unit, _) = CreateArmedUnit(c => { c.damageMultEnemyMin = 0.8f; c.damageMultEnemyMax = 1.2f; });
        Assert.Equal(factor, unit.GetDamageMultiplier(isAlly: false), 0.001);
        // Allies keep a factor of 1, whatever the mission sets.
        Assert.Equal(1, unit.GetDamageMultiplier(isAlly: true));
    }

    [Fact]
    public void A_unit_draws_its_first_weapon_and_the_other_when_that_is_used_up()
    {
        using var skirmish = Skirmish.Endless();
        var (unit, _) = CreateArmedUnit(c =>
        {
            var lure = c.Owner.Child("Lure", build: o => o.Add<WeaponScript>());
            // The weapon is already assigned when this callback runs, so it can go first in the
            // list, and the unit must draw it first.
            c.m_WeaponList =
            [
                new() { m_WeaponRef = c.m_WeaponRef, m_Weapon = c.m_WeaponRef!.Get<WeaponScript>() },
                new()
                {
                    m_WeaponRef = lure, m_Weapon = lure.Get<WeaponScript>(),
                    m_CharacterWeaponType = CharacterWeaponType.SoundObject,
                },
            ];
        });
        skirmish.Game.Step();
        Assert.Equal("Weapon", unit.m_WeaponRef!.Name);
        unit.Send("TrySwitchingWeapon");
        // The switch takes time: the new weapon is checked only after 2.1 seconds.
        skirmish.Game.Run(2.1f);
        Assert.Equal("Lure", unit.m_WeaponRef.Name);
        // The lure was given no layer here, so drawing it must put it on its bearer's side.
        Assert.Equal((int)LayerType.Enemy, unit.m_WeaponRef.Layer);
    }

    [Fact]
    public void A_turret_turns_to_its_target_and_back()
    {
        using var skirmish = Skirmish.Endless();
        var tank = Skirmish.Enemy(UnitType.Tank);
        tank.Rotation = Turn.Yaw(90);
        var turret = tank.Child("Turret", new(0, 1, 0));
        var gun = turret.Child("Gun");
        tank.Add<AITurretControl>(t => { t.m_TurretRoot = turret; t.m_MainGunRoot = gun; });
        // The target is 20 metres ahead and 20 above the turret, which sits 1 metre up. The turret
        // must therefore turn from 90 to 0 degrees, and the gun must rise by 45.
        tank.Send("OnTargetAcquired", Skirmish.Ally(position: new(0, 21, 20)));
        skirmish.Game.Run(1);
        // 35 degrees in one second, so the turn is gradual.
        Assert.Equal(55, Turn.YawOf(turret.Rotation), 1.5);
        skirmish.Game.Run(4);
        Assert.Equal(0, Turn.YawOf(turret.Rotation), 1.5);
        // The sine of 45 degrees: the gun does the raising, while the turret only turns sideways.
        Assert.Equal(0.707f, gun.Forward.Y, 0.02);
        tank.Send("OnTargetLost");
        skirmish.Game.Run(5);
        // Without a target the turret returns to the tank's own heading, not to 0.
        Assert.Equal(90, Turn.YawOf(turret.Rotation), 1.5);
    }

    /// <summary>
    /// A stealth value of 10 would add 0.1 to the time between shots for both types, and 10 / 50 =
    /// 0.2 to the soldier's delay before firing. The Viper's delay stays at 0.
    /// </summary>
    [Theory, InlineData(UnitType.SoldierMG, 1 / 50f), InlineData(UnitType.Zombie_Viper, 0)]
    public void A_unit_that_hunts_a_stealthy_drone_fires_later_and_more_seldom(UnitType type, float laterBy)
    {
        using var skirmish = Skirmish.Endless();
        var stealth = PersistentDataManager.GetCurrentRudidStatValue(ERudidStatType.Stealth);
        var (unit, _) = CreateArmedUnit();
        unit.Get<TypeInfoScript>()!.m_UnitType = type;
        // No frame runs before the checks, so adding the targeting script must be enough to bring
        // the new values about.
        unit.Owner.Add<AITargetSelectionScript>(eyes => eyes.m_TargetTagList = ["Zuvez"]);
        // At 0 the two checks below would pass even if stealth had no effect.
        Assert.NotEqual(0, stealth);
        Assert.Equal(0.5f + stealth / 100f, unit.m_Weapon!.m_RateOfFire, 0.001f);
        Assert.Equal(stealth * laterBy, unit.m_Weapon.m_PrefireTime, 0.001f);
    }

    /// <summary>
    /// The target is 20 metres away and 20 up, which is 45 degrees, and a negative pitch looks up.
    /// With a factor of 0 the body stays level.
    /// </summary>
    [Theory, InlineData(0, 0), InlineData(1, -45)]
    public void A_body_turns_to_its_target_and_looks_up_only_if_it_can(float up, float pitch)
    {
        using var skirmish = Skirmish.Endless();
        var body = new SceneObject("Body") { Position = new(50, 0, 0) };
        body.Add<AIFaceTargetScript>(face => { face.m_MultY = up; face.m_FaceSpeed = 90; });
        Vector3 Angles() => Turn.AnglesOf(body.Rotation);
        body.Send("OnTargetAcquired", new SceneObject("Drone") { Position = new(70, 20, 0) });
        skirmish.Game.Run(1);
        Assert.Equal(0, Angles().Y, 0.1f);   // the target isn't in sight yet
        body.Send("OnTargetLOS", true);
        skirmish.Game.Run(0.5f);
        // Half a second at 90 degrees per second is about 45, so the body is caught in mid-turn.
        Assert.InRange(Angles().Y, 25, 60);
        skirmish.Game.Run(1.5f);
        Assert.Equal((pitch, 90), (MathF.Round(Angles().X), MathF.Round(Angles().Y)));
        body.Send("OnTargetLost");
        skirmish.Game.Run(2);
        Assert.Equal(0, Angles().Y, 0.1f);
    }
}
