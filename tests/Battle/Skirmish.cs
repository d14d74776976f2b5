/*
 * Sets up a battle that tests can act on: static and player data, a scene with the drone and a
 * mission, and a cannon for the drone. The constructor runs the game as far as startMission, so a
 * test receives a mission that is under way. Units then come from Unit, Enemy or Ally, and Kill or
 * HitFatally sends them a deadly shot. Disposing ends the game and fails the test if the game has
 * collected errors.
 */
namespace Kestrova.Tests;

/// <summary>A mission on an empty field, in its first second. The test adds units and the rules for victory.</summary>
sealed class Skirmish : IDisposable
{
    readonly SceneObject cannon;

    public readonly Game Game = new();
    public readonly SceneObject Drone;
    public readonly MissionManagerScript Mission;

    public Skirmish(Action<MissionManagerScript> set, GameMode mode = GameMode.ChallengMode, string mission = "Challenge_T1_C1")
    {
        // Data, game mode and mission name are set before the scene is loaded, so they are there
        // when its objects are created.
        GameAssemblies.RegisterTemplates();
        StaticDataManager.InitFromGenericDTO(LoadGameStaticData.RetrieveGameStaticData("gameData.json"));
        PersistentDataManager.LoadPlayerData("", "");
        PersistentDataManager.gameMode = mode;
        PersistentDataManager.SetCurrentMission(mission);
        StatManagerScript.Init();
        StaticAchievementManager.Initialize();

        _ = HV_AsyncController.Instance;   // exists from the start, as in the game

        MissionManagerScript? made = null;
        SceneObject? drone = null;
        Scene.Load("field", () =>
        {
            drone = Unit(UnitType.None, LayerType.Zuvez, default);
            drone.Tag = Player.Tag;
            made = new SceneObject("Mission").Add<MissionManagerScript>(m =>
            {
                // `set` runs after these two values and before startMission, so a test can replace
                // them and its rules are in place when the mission starts.
                m.sceneName = mission;
                m.cameraLookAt = new("LookAt");
                set(m);
            });
        });
        Game.Step();
        // The scene callback fills both locals, so they are read after the load and a step.
        Mission = made!;
        Drone = drone!;
        // Weapon reads Drone, so the cannon can't be made any earlier.
        cannon = Weapon(WeaponGroup.Cannon, WeaponType.Cannon_K4C1);
        Game.Step();
        Mission.startMission();
    }

    /// <summary>A mission that lasts an hour, for tests that don't need its end.</summary>
    public static Skirmish Endless(Action<MissionManagerScript>? set = null) => new(m =>
    {
        // `set` runs after this rule is in place and may replace it.
        m.m_WinRules = [new() { m_Condition = WinCondition.TimeExpired, m_Threshold = 3600 }];
        set?.Invoke(m);
    });

    /// <summary>Adds a weapon to the drone.</summary>
    public SceneObject Weapon(WeaponGroup group, WeaponType type = WeaponType.None)
    {
        var weapon = new SceneObject("Weapon") { Layer = Drone.Layer };
        weapon.Add<TypeInfoScript>(t => { t.m_WeaponGroup = group; t.m_WeaponType = type; });
        weapon.Add<InstigatorScript>().m_InstigatorRef = Drone;
        return weapon;
    }

    public static SceneObject Unit(UnitType type, LayerType side, Vector3 position = default)
    {
        var unit = new SceneObject($"{type}") { Layer = (int)side, Position = position };
        unit.Tag = GetTag(type, side);
        unit.Add<TypeInfoScript>(t =>
            { t.m_UnitType = type; t.m_UniqueUnitType = Utility.ParseEnum(UniqueUnitType.None, $"{type}"); });
        unit.Add<CapsuleCollider>();
        unit.Add<HealthScript>();
        // Sent last, when the components that could listen are attached.
        unit.Send("OnSetActive", true);
        return unit;
    }

    /// <summary>
    /// Infantry is tested first, so a soldier type gets "Soldier" on any layer; the layer just
    /// separates buildings from the rest.
    /// </summary>
    static string GetTag(UnitType type, LayerType side)
    {
        if (TypeInfoScript.IsInfantry(type))
            return "Soldier";

        return side == LayerType.Building ? "Building" : "Vehicle";
    }

    public static SceneObject Enemy(UnitType type = UnitType.SoldierMG, Vector3 position = default) => Unit(type, LayerType.Enemy, position);
    public static SceneObject Ally(UnitType type = UnitType.Soldier_Marine, Vector3 position = default) => Unit(type, LayerType.Ally, position);

    /// <summary>Kills a unit: the player's cannon does it, unless <paramref name="killer"/> is given. If the unit is the drone, the player doesn't pay to revive it.</summary>
    public void Kill(SceneObject unit, SceneObject? killer = null)
    {
        HitFatally(unit, killer);
        if (HealthScript.rudidDead)
            D_Panel_ConfirmPurchaseYesNo.noResponse();   // the player gives up
    }

    /// <summary>
    /// Without an attacker, the drone is the instigator and the cannon the weapon. A given attacker
    /// is both, and the shot takes its layer.
    /// </summary>
    public void HitFatally(SceneObject unit, SceneObject? attacker = null)
    {
        var shot = new SceneObject("Shot") { Layer = (attacker ?? cannon).Layer };
        shot.Add<DamageCauseScript>(d => d.m_DamageAmount = 10_000);
        var instigator = shot.Add<InstigatorScript>();
        instigator.m_InstigatorRef = attacker ?? Drone;
        instigator.m_WeaponRef = attacker ?? cannon;
        unit.Send("OnTakeDamage", shot);
    }

    public static float Stat(string name) => StatManagerScript.GetStat(name);

    public void Dispose()
    {
        // The errors are copied before the game is disposed and checked after it, so a failed
        // check can't keep the game from being disposed.
        var errors = Game.Errors.ToArray();
        Game.Dispose();
        Assert.Empty(errors);
    }
}
