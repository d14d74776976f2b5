/*
 * Checks the drone's weapons, view, gifts, armour, orders to soldiers, stealth and repair, one
 * behaviour per test. Most tests build a Flight from a list of weapons, whose order gives the
 * index used for selecting, and pass a callback when player data has to be set up before the
 * flight starts. They then act through MessageManagerScript events, touches or direct calls, let
 * the game run, and read counters such as FiredAny. Tests that need no drone in flight build a
 * Skirmish or a bare Game instead.
 */
namespace Kestrova.Tests;

public class DroneTests
{
    const WeaponType Cannon = WeaponType.Cannon_K4C1;
    const WeaponType Missiles = WeaponType.Missile_K4M2;

    /// <summary>
    /// Creates a target that can be marked and that outlasts the hits of a test, so damage shows as
    /// health below 10,000 while the truck remains there to be examined.
    /// </summary>
    static SceneObject Truck(float x, float z = 0)
    {
        var truck = Skirmish.Enemy(UnitType.Truck, new(x, 0, z));
        truck.Add<LockedByWeaponScript>();
        truck.Get<HealthScript>()!.SetHealthMax(10_000);
        return truck;
    }

    /// <summary>
    /// Works only for units that carry a LockedByWeaponScript, as those from Truck do; for others
    /// it throws.
    /// </summary>
    static bool IsMarked(SceneObject unit) => unit.Get<LockedByWeaponScript>()!.m_LockedByWeapon;

    [Fact]
    public void Missiles_go_to_the_marked_targets_one_after_the_other()
    {
        using var flight = new Flight([Cannon, Missiles]);
        MessageManagerScript.PlayerSelectWeaponEvent(1);
        var first = Truck(-12);
        var second = Truck(12);
        var missiles = flight.Drone.m_WeaponScriptList[1]!;
        // The clip sets how many targets can be marked, here two.
        Assert.Equal(2, missiles.m_CurrentClipAmmo);

        MessageManagerScript.PlayerFireWeaponEvent();   // without a marked target nothing is fired
        foreach (var truck in new[] { first, second, first })   // two missiles, so the third touch marks nothing
            flight.Touch(truck);

        Assert.True(IsMarked(first) && IsMarked(second));
        Assert.Equal(0, Skirmish.Stat("FiredAny"));

        MessageManagerScript.PlayerFireWeaponEvent();
        // Both trucks must lose health although only two missiles are fired, so each target gets
        // one of them.
        Assert.True(flight.Game.RunUntil(() => new[] { first, second }.All(truck => truck.Get<HealthScript>()!.m_Health < 10_000), 8));
        Assert.Equal(2, Skirmish.Stat("FiredAny"));
        Assert.False(IsMarked(first) || IsMarked(second));
    }

    [Fact]
    public void Another_weapon_ends_the_salvo()
    {
        using var flight = new Flight([Cannon, Missiles]);
        var truck = Truck(0);
        MessageManagerScript.PlayerSelectWeaponEvent(1);
        flight.Touch(truck);
        // Choosing the cannon drops the mark. Going back to the missiles does not restore it, so
        // the fire event further down finds no target and the counter stays at 0.
        MessageManagerScript.PlayerSelectWeaponEvent(0);
        flight.Game.Run(1);
        Assert.False(IsMarked(truck));
        MessageManagerScript.PlayerSelectWeaponEvent(1);
        MessageManagerScript.PlayerFireWeaponEvent();
        Assert.Equal(0, Skirmish.Stat("FiredAny"));
    }

    [Fact]
    public void A_pulled_trigger_fires_again_once_it_may()
    {
        // The callback runs before the flight is under way, so the start of the flight has to set
        // the flag to true again, or the first count would be 0.
        using var flight = new Flight([Cannon], _ => PersistentDataManager.CanFireWeapon = false);   // left over from an earlier flight
        flight.Drone.PullTrigger();
        Assert.NotEqual(0, CountShots(1));
        PersistentDataManager.CanFireWeapon = false;
        // Gives a burst that has already begun a moment to end before the silent seconds are
        // counted.
        flight.Game.Run(0.1f);
        Assert.Equal(0, CountShots(3));
        // The trigger is not pulled a second time: it stays pulled while firing is forbidden, and
        // the flag alone brings the shots back.
        PersistentDataManager.CanFireWeapon = true;
        Assert.NotEqual(0, CountShots(1));

        // Returns only the shots of the given period, so the counts do not depend on what was
        // fired before.
        double CountShots(float seconds)
        {
            var before = Skirmish.Stat("FiredAny");
            flight.Game.Run(seconds);
            return Skirmish.Stat("FiredAny") - before;
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_building_hides_a_target_behind_it(bool isHidden)
    {
        using var flight = new Flight([Missiles]);
        var truck = Truck(0);
        // The building stands between the camera and the truck at the origin. The same window
        // position is queried in both cases, so only the building can turn the answer from the
        // truck into null.
        if (isHidden)
            Skirmish.Unit(UnitType.Building, LayerType.Building, new(0, 20, -20)).Get<CapsuleCollider>()!.Radius = 3;

        flight.Game.Step();
        Assert.Equal(isHidden ? null : truck, flight.Drone.FindBestWeaponTarget(flight.GetWindowPosition(truck)));
    }

    [Fact]
    public void Touching_a_missile_releases_a_flare_and_fires_nothing()
    {
        using var flight = new Flight([Missiles]);
        // Layer and collider make the missile something a touch can hit, and it hangs above a
        // truck so that a touch could also mean the target behind.
        var missile = new SceneObject("Missile") { Layer = Layers.IndexOf("SAMProj"), Position = new(0, 200, 0) };
        missile.Add<SphereCollider>();
        Truck(0);
        var flares = flight.Drone.Get<PlayerWeaponControllerScript>()!.m_CountermeasureWeapon!;
        Assert.Equal(2, flares.m_CurrentClipAmmo);
        Assert.Equal(15, flares.m_ReloadTime);

        PersistentDataManager.PurchaseGift("ReserveFlares", 1);
        PersistentDataManager.ToggleEquipBooster("ReserveFlares");
        // The drone's own two flares go first, leaving 1 and then 0, while the gift in reserve
        // stays untouched.
        for (var left = 1; left >= 0; left--)
        {
            flight.Touch(missile);
            Assert.Equal(left, flares.m_CurrentClipAmmo);
            Assert.Equal(1, PersistentDataManager.GetNumGifts("ReserveFlares"));
        }

        flight.Touch(missile);
        Assert.Equal(0, PersistentDataManager.GetNumGifts("ReserveFlares"));
        flight.Touch(missile);   // no flares are left, so the touch marks the truck behind the missile
        Assert.Equal(0, Skirmish.Stat("FiredAny"));
        Assert.Equal(4, Skirmish.Stat("FiredCountermeasure"));   // the touch that uses up the gift fires two: one of the weapon, one of the reserve

        PersistentDataManager.PurchaseGift("ReserveFlares", 1);
        PersistentDataManager.ToggleEquipBooster("ReserveFlares");
        PersistentDataManager.IsAutoFlare = true;
        // The mission has to be over before the launch is reported. Automatic flares are on and a
        // gift is equipped, so during the mission this launch could have used it up.
        MissionManagerScript.Instance!.EndMission(MissionState.Completed);
        flight.Game.Step();
        PlayerRudidControllerScript.OnProjSamFire.Raise(missile);   // too late to change anything
        Assert.Equal(1, PersistentDataManager.GetNumGifts("ReserveFlares"));
    }

    [Theory]
    [InlineData(0.2f, -1)]   // +X is on the left
    [InlineData(-0.2f, 1)]
    public void The_view_glides_after_the_finger_as_far_as_it_may(float share, int direction)
    {
        using var flight = new Flight([Cannon]);
        // The drag of a fifth of the window reaches beyond this radius, so the view ends at 30 and
        // not where the finger points.
        flight.Drone.m_CameraConstraintRadius = 30;
        var from = new Vector3(Screen.Width, Screen.Height, 0) / 2;
        var to = new Vector3(Screen.Width * share, 0, 0);
        MessageManagerScript.InputDragStartEvent(0, from);
        MessageManagerScript.InputDragEvent(0, from + to);
        flight.Game.Run(0.1f);
        // Multiplying by the direction makes both cases positive. After 0.1 seconds the view must
        // have moved but not arrived, which rules out a jump; two seconds later it is at the
        // limit.
        var soon = flight.Drone.m_DesiredCameraTargetPos.X * direction;
        flight.Game.Run(2);
        Assert.InRange(soon, 1, 29);
        Assert.Equal(30, flight.Drone.m_DesiredCameraTargetPos.X * direction, 0.5);
    }

    [Fact]
    public void Gifts_of_armour_are_used_up_as_it_wears_off()
    {
        using var flight = new Flight([Cannon], _ =>
        {
            PersistentDataManager.PurchaseGift("ReactiveArmor", 3);
            PersistentDataManager.ToggleEquipBooster("ReactiveArmor");
        });
        var left = new List<int>();
        // The damage adds up across shots: 40 uses up no gift, 55 the first and 105 the second,
        // which leaves 3, 2 and 1. Three gifts cover 150, so the third is still in use at the end.
        foreach (var damage in new[] { 40, 15, 50 })
        {
            var shot = new SceneObject("Shot");
            shot.Add<DamageCauseScript>().m_DamageAmount = damage;
            flight.Drone.Send("OnTakeDamage", shot);
            left.Add(PersistentDataManager.GetNumGifts("ReactiveArmor"));
        }

        Assert.Equal([3, 2, 1], left);   // each gift absorbs a damage of 50
        Assert.Equal(120, flight.Drone.RudidHealth);
    }

    [Theory]
    [InlineData(GameMode.ChallengMode, 0)]
    [InlineData(GameMode.PVPMode, 1)]   // challenges of a match bring their own weapons
    public void A_match_leaves_the_boosters_for_weapons_at_home(GameMode mode, int left)
    {
        string[] boosters = ["DamageIncreaser", "FasterReload"];
        using var flight = new Flight([Cannon], _ =>
        {
            // The mode is set before the flight starts, because that is when the boosters are used
            // up: no time runs between the constructor and the check.
            PersistentDataManager.gameMode = mode;
            foreach (var booster in boosters)
            {
                PersistentDataManager.PurchaseGift(booster, 1);
                PersistentDataManager.ToggleEquipBooster(booster);
            }
        });
        Assert.All(boosters, booster => Assert.Equal(left, PersistentDataManager.GetNumGifts(booster)));
    }

    /// <summary>
    /// Keeps the last waypoint sent to its soldier. It stays at the origin when no message arrives.
    /// </summary>
    sealed class Order : Component
    {
        public Vector3 Waypoint;

        [Message] void OnAgentWaypointEnabled(Vector3 waypoint) => Waypoint = waypoint;
    }

    [Fact]
    public void Soldiers_gather_where_the_player_looks()
    {
        using var flight = new Flight([Cannon]);
        // The soldiers start in a row at X = 30, away from the point looked at, so the waypoints
        // cannot simply be their own positions.
        var orders = Enumerable.Range(0, 4).Select(i =>
        {
            var soldier = Skirmish.Ally(position: new(30, 0, i * 5));
            soldier.Add<AgentPathFollowScript>();
            return soldier.Add<Order>();
        }).ToArray();
        // The attempt comes first and tells whether soldiers can be sent; the completion then
        // gives the orders.
        var canSendSoldiers = flight.Drone.AttemptFireWaypoint();
        Assert.True(canSendSoldiers);
        flight.Drone.CompleteFireWaypoint();
        // The first soldier is sent to within 3 of the origin and the other three to places 4 away
        // from his. Without orders all distances would be 0.
        Assert.Equal([0, 4, 4, 4], orders.Select(order => MathF.Round(Vector3.Distance(order.Waypoint, orders[0].Waypoint), 1)));
        Assert.InRange(orders[0].Waypoint.Length(), 0, 3);
    }

    /// <summary>
    /// Two kills are missing and the area deals 50 damage. Healths of 40 and 45 give both kills, 40
    /// and 80 only one, and a single enemy of 40 is one too few.
    /// </summary>
    [Theory]
    [InlineData(true, 40, 45)]
    [InlineData(false, 40, 80)]
    [InlineData(false, 40)]
    public void The_last_shot_is_known_before_it_is_fired(bool isLast, params int[] healths)
    {
        using var skirmish = Skirmish.Endless();
        // Taken from the mission data, so the test still leaves two kills open when the target
        // changes there.
        var requiredKills = StaticDataFinder.GetMission(Mission.Challenge_T1_C1)!.objective!.primaryEventCondition!.target;
        MessageManagerScript.IncStatEvent("EnemiesKilled", requiredKills - 2, UniqueUnitType.None);
        var area = new SceneObject("Aim") { Layer = Layers.IndexOf("Trigger") };
        area.Add<CapsuleCollider>().IsTrigger = true;
        area.Add<UnitsInArea>().SetAreaDamage(radius: 10, damage: 50);
        var reports = new List<bool>();
        UnitsInArea.LastUnitEvent.Add(reports.Add);
        foreach (var health in healths)
            Skirmish.Enemy().Get<HealthScript>()!.m_Health = health;

        area.Position = new(1, 0, 0);
        skirmish.Game.Run(0.2f);
        Assert.Equal(isLast, area.Get<UnitsInArea>()!.HasFinalKill());
        // The event has to agree with HasFinalKill. It must also have been raised when the answer
        // is false, since an empty list would throw here.
        Assert.Equal(isLast, reports[^1]);
    }

    [Fact]
    public void A_stealth_drone_hides_again_a_while_after_the_last_shot()
    {
        using var game = new Game();
        var changes = new List<int>();
        // Subscribed before the drone exists, so that the first report, when it hides at the
        // start, is caught as well.
        RudidStealthFunctionality.OnRudidStealthEnabledEvent.Add(changes.Add);
        var stealth = new SceneObject("Drone").Add<RudidStealthFunctionality>();
        game.Step();
        stealth.ActivateVulnerability();
        game.Run(6);
        // The second shot restarts the wait of about 10 seconds. After 9.9 more the drone is still
        // vulnerable, though 15.9 have passed since the first shot; at 10.2 it is hidden. The
        // changes are therefore 1 for the start, -1 for each shot and 1 for hiding again.
        stealth.ActivateVulnerability();
        game.Run(9.9f);
        Assert.True(stealth.CanRudidTakeDamage());
        game.Run(0.3f);
        Assert.False(stealth.CanRudidTakeDamage());
        Assert.Equal([1, -1, -1, 1], changes);
    }

    [Fact]
    public void What_is_left_of_the_drone_is_kept_for_its_repair()
    {
        // The repair controller is created before the flight so that it is there to hear the end
        // of the mission.
        using var flight = new Flight([Cannon], _ => new SceneObject("Repairs").Add<RudidRepairController>());
        flight.Drone.Get<HealthScript>()!.m_Health = 73.9f;
        MessageManagerScript.MissionEndEvent(MissionState.Completed);
        // The health is stored under the key of the current drone and loses its fraction: 73.9
        // becomes 73, not 74.
        Assert.Equal(73, RudidRepairController.GetHealth(PersistentDataManager.GetCurrentRudidPK()));
    }
}
