/*
 * Checks how a unit picks, keeps and loses its target: by distance and sight, by cries for help
 * from others, and under orders to go to a waypoint. Watcher builds an enemy with the targeting
 * script, Wall blocks its view, and the tests then let time pass and read the script's target
 * fields. Most tests switch the drone off, since a watcher accepts it as a target as well as
 * allies.
 */
namespace Kestrova.Tests;

public class TargetingTests
{
    static AITargetSelectionScript Watcher(Vector3 position, Action<AITargetSelectionScript>? set = null,
        UnitType type = UnitType.SoldierMG) =>
        Skirmish.Enemy(type, position).Add<AITargetSelectionScript>(watcher =>
        {
            watcher.m_TargetTagList = ["Soldier", "Zuvez"];
            watcher.m_TargetLayer = Layers.Mask("TeamAlly", "TeamRudid");
            // Runs last, so a test can override the tags and layers set above.
            set?.Invoke(watcher);
        });

    static SceneObject Wall(Vector3 position)
    {
        var wall = new SceneObject("Wall") { Position = position };
        // Wide along X and thin along Z, so unrotated it blocks a view along Z.
        wall.Add<BoxCollider>().Size = new(6, 6, 1);
        return wall;
    }

    [Fact]
    public void The_nearest_enemy_in_sight_is_the_target_until_it_is_dead_or_far_away()
    {
        using var skirmish = Skirmish.Endless();
        skirmish.Drone.Active = false;
        // The closest ally, at 10 metres, stands behind the wall, so the one at 20 metres is the
        // nearest in sight.
        Skirmish.Ally(position: new(0, 0, 10));
        Wall(new(0, 0, 5));
        var near = Skirmish.Ally(position: new(20, 0, 0));
        var far = Skirmish.Ally(position: new(40, 0, 8));
        var watcher = Watcher(default);
        skirmish.Game.Run(3);
        Assert.Equal(near, watcher.m_Target);

        skirmish.Kill(near, watcher.Owner);
        skirmish.Game.Run(0.5f);
        Assert.Equal(far, watcher.m_Target);

        // Turned by 90 degrees, the wall is wide along Z. The line from the watcher to the target
        // at (40, 8) passes x = 20 at z = 4, right through its middle. Losing sight alone must not
        // cost the watcher its target.
        Wall(new(20, 0, 4)).Rotation = Turn.Yaw(90);
        skirmish.Game.Run(2);
        Assert.Equal(far, watcher.m_Target);
        Assert.False(watcher.m_TargetLOS);

        far.Position = new(90, 0, 0);
        skirmish.Game.Run(2);
        Assert.False(watcher.m_HasTarget);
    }

    [Fact]
    public void Nobody_sees_a_stealth_drone_that_keeps_quiet()
    {
        using var skirmish = Skirmish.Endless();
        var stealth = skirmish.Drone.Add<RudidStealthFunctionality>();
        skirmish.Game.Step();
        stealth.ActivateVulnerability();   // lets the drone be seen
        var watcher = Watcher(new(0, 0, 20));
        skirmish.Game.Run(3);
        Assert.Equal(skirmish.Drone, watcher.m_Target);
        stealth.m_canTakeDamage = false;   // hides the drone
        // The watcher already holds the drone as its target, so this tests that it lets go, not
        // just that it fails to find it.
        skirmish.Game.Run(6);
        Assert.False(watcher.m_HasTarget);
    }

    /// <summary>
    /// One caller is too few where two are needed, and two are enough. A RaiderScout is answered
    /// alone even where five are needed.
    /// </summary>
    [Theory]
    [InlineData(UnitType.SoldierMG, 1, 1, true)]
    [InlineData(UnitType.SoldierMG, 1, 2, false)]
    [InlineData(UnitType.SoldierMG, 2, 2, true)]
    [InlineData(UnitType.RaiderScout, 1, 5, true)]
    public void Cries_for_help_are_answered_when_there_are_enough(UnitType caller, int callers, int neededCallers, bool isAnswered)
    {
        using var skirmish = Skirmish.Endless();
        skirmish.Drone.Active = false;
        var enemy = Skirmish.Ally();
        // The callers stand about 40 metres from the helper, within their alert radius of 60.
        for (var i = 0; i < callers; i++)
            Watcher(new(20, 0, i * 4), w => w.m_AlertAlliesRadius = 60, caller);

        // The number of callers needed is read from the helper, not from those who call.
        var helper = Watcher(new(60, 0, 0), w => w.m_AlertAlliesMax = neededCallers);
        skirmish.Game.Run(2.5f);
        Assert.Equal(isAnswered ? enemy : null, helper.m_Target);
        // The helper has no view of its own: its target comes from the cry alone, and where too
        // few call it has none.
        Assert.False(helper.m_TargetLOS);
    }

    [Fact]
    public void A_helper_goes_where_the_caller_saw_the_enemy_even_if_the_caller_falls_and_comes_back_elsewhere()
    {
        using var skirmish = Skirmish.Endless();
        skirmish.Drone.Active = false;
        var enemy = Skirmish.Ally();
        var caller = Watcher(new(20, 0, 0), w => w.m_AlertAlliesRadius = 60);
        var helper = Watcher(new(70, 0, 0));
        skirmish.Game.Run(2.5f);
        enemy.Position = new(0, 0, 12);
        skirmish.Game.Run(0.5f);
        // The helper follows the enemy's new position through the caller, half a second after the
        // move.
        Assert.Equal(enemy.Position, helper.TargetPosition);

        skirmish.Kill(caller.Owner, enemy);
        // Moving the dead caller far away imitates its reuse elsewhere. The helper must not take
        // its target position from there.
        caller.Owner.Position = new(300, 0, 0);
        skirmish.Game.Run(0.5f);
        Assert.Equal(enemy, helper.m_Target);
        Assert.Equal(enemy.Position, helper.TargetPosition);
    }

    [Fact]
    public void A_unit_on_its_way_ignores_cries_and_fights_only_near_its_waypoint()
    {
        using var skirmish = Skirmish.Endless();
        skirmish.Drone.Active = false;
        Skirmish.Ally();
        // The waypoint lies 60 metres from the watcher, twice this range, so the enemy is ignored
        // on the way.
        var watcher = Watcher(new(20, 0, 0), w => w.m_WaypointOverrideRange = 30);
        watcher.Send("OnAgentWaypointEnabled", new Vector3(80, 0, 0));
        skirmish.Game.Run(3);
        Assert.False(watcher.m_HasTarget);
        // Nothing else changes, so the waypoint alone had kept the unit from fighting.
        watcher.Send("OnAgentWaypointDisabled");
        skirmish.Game.Run(2);
        Assert.True(watcher.m_HasTarget);
    }

    /// <summary>
    /// The other target is 25 metres away: a gun range of 30 reaches it and 20 does not, so the
    /// unit then keeps the hidden one.
    /// </summary>
    [Theory, InlineData(30, true), InlineData(20, false)]
    public void A_hidden_target_gives_way_only_to_one_that_can_be_shot_at(float gunRange, bool changes)
    {
        using var skirmish = Skirmish.Endless();
        skirmish.Drone.Active = false;
        var near = Skirmish.Ally(position: new(0, 0, 10));
        var far = Skirmish.Ally(position: new(25, 0, 0));
        var watcher = Watcher(default, w => w.Owner.Add<AIWeaponControllerScript>(gun => gun.m_Range = gunRange));
        skirmish.Game.Run(2);
        Wall(new(0, 0, 5));
        skirmish.Game.Run(4);
        Assert.Equal(changes ? far : near, watcher.m_Target);
    }

    [Fact]
    public void A_unit_that_turned_or_was_lured_fights_again_in_its_next_life()
    {
        using var skirmish = Skirmish.Endless();
        skirmish.Drone.Active = false;
        var enemy = Skirmish.Ally(position: new(0, 0, 10));
        var watcher = Watcher(default);
        watcher.Send("OnAgentDistractActive", true);
        watcher.Send("OnUnitInfected", eInfectedState.TRANSITION);
        // Switching the unit off and on starts its next life, which must clear both the lure and
        // the infection. Either left over would keep it from finding the enemy.
        watcher.Owner.Active = false;
        watcher.Owner.Active = true;
        skirmish.Game.Run(2);
        Assert.Equal(enemy, watcher.m_Target);
    }
}
