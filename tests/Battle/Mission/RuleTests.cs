/*
 * Checks how win and loss rules count units and when they end a mission. A test sets the rules in
 * the Skirmish's callback, adds or removes units, and lets the game run for a few seconds, because
 * rules are judged as time passes and not at the moment of a kill. It then reads the mission's
 * state or the counters behind it. The last tests leave the fighting aside and check how a rule is
 * loaded from and packed into a list, and how progress is shown on the screen.
 */
namespace Kestrova.Tests;

public class RuleTests
{
    /// <summary>
    /// Keeps a mission from being won while its losses are tested, since nobody here kills 1000
    /// enemies. Tests share this one object, so none may change it.
    /// </summary>
    static readonly WinRule unreachableRule = new() { m_Condition = WinCondition.EnemiesKilled, m_Threshold = 1000 };

    static SceneObject Point(float x = 0) => new("Point") { Position = new(x, 0, 0) };

    [Theory]
    [InlineData(LossCondition.AlliesKilled, 2, MissionState.Failed_AlliesKilled)]
    [InlineData(LossCondition.AlliesRemaining, 1, MissionState.Failed_AlliesDefeated)]
    [InlineData(LossCondition.BuildingsDestroyed, 1, MissionState.Failed_BuildingsDestroyed)]
    [InlineData(LossCondition.EnemiesKilled, 1, MissionState.Failed_AlliesDefeated)]
    public void Each_rule_loses_a_mission_in_its_own_way(LossCondition condition, float threshold, MissionState end)
    {
        using var skirmish = new Skirmish(m =>
        {
            m.m_WinRules = [unreachableRule];
            m.m_LossRules = [new() { m_Condition = condition, m_Threshold = threshold, m_UnitType = UnitType.AnyInfantry }];
        });
        var enemy = Skirmish.Enemy();
        SceneObject[] allies = [Skirmish.Ally(), Skirmish.Ally(), Skirmish.Ally()];
        // One ally of three is lost, which fulfils none of the four rules: one is killed where 2
        // are needed, and two remain where the limit is 1. Without this step a rule that fires too
        // early would go unnoticed.
        skirmish.Kill(allies[0], killer: enemy);
        skirmish.Game.Run(2);
        Assert.Equal(MissionState.InProgress, MissionManagerScript.GetMissionState());

        // Causes what the rule under test waits for. A second dead ally makes 2 killed and leaves
        // 1 remaining. The building counts although the rule's unit type is AnyInfantry.
        skirmish.Kill(condition switch
        {
            LossCondition.BuildingsDestroyed => Skirmish.Unit(UnitType.Building, LayerType.Building),
            LossCondition.EnemiesKilled => enemy,
            _ => allies[1],
        });
        skirmish.Game.Run(2);
        Assert.Equal(end, MissionManagerScript.GetMissionState());
    }

    [Theory]
    [InlineData(eINGAME_FTUE_SAVE_STATE.Second_Mission, "Challenge_T1_C2")]
    [InlineData(eINGAME_FTUE_SAVE_STATE.Diamond_Click, "Challenge_T1_C3")]   // the marks at the picture's edge
    public void A_mission_that_teaches_can_be_lost_once_it_was_won_even_by_a_player_who_skips_the_lessons(
        eINGAME_FTUE_SAVE_STATE lesson, string mission)
    {
        // The same loss is played twice: it is ignored while the mission has never been won, and
        // ends the mission once it has. Skipping the lessons happens in both rounds, so it must
        // not make the difference.
        foreach (var (hasWon, end) in new[] { (false, MissionState.InProgress), (true, MissionState.Failed_AlliesKilled) })
        {
            using var skirmish = new Skirmish(m =>
            {
                PersistentDataManager.SkipLessons();
                // The earlier victory is recorded in the callback, together with the lesson, so
                // that both are known before the ally dies.
                if (hasWon)
                    PersistentDataManager.SetMissionEventCompleted(mission, isInGame: true);

                m.SaveState = lesson;
                m.m_WinRules = [unreachableRule];
                m.m_LossRules = [new() { m_Condition = LossCondition.AlliesKilled, m_Threshold = 1, m_UnitType = UnitType.AnyInfantry }];
            });
            skirmish.Kill(Skirmish.Ally(), killer: Skirmish.Enemy());
            skirmish.Game.Run(2);
            Assert.Equal(end, MissionManagerScript.GetMissionState());
        }
    }

    [Fact]
    public void Enemies_who_come_through_do_not_end_a_lesson_in_which_allies_are_rescued()
    {
        using var skirmish = new Skirmish(m =>
        {
            m.SaveState = eINGAME_FTUE_SAVE_STATE.Second_Mission;
            // The place of rescue is 200 away and no lab rat is added, so the mission can't be won
            // while the truck stands at the point of the loss rule.
            m.m_WinRules = [new() { m_Condition = WinCondition.AlliesRescued, m_Threshold = 2, m_UnitType = UnitType.LabRat, m_Points = [Point(200)] }];
            m.m_LossRules = [new() { m_Condition = LossCondition.EnemyAtPoint, m_Threshold = 1, m_UnitType = UnitType.Truck, m_Points = [Point()] }];
        });
        // A single truck would be enough for the threshold of 1. It is the lesson that must keep
        // the mission going.
        Skirmish.Enemy(UnitType.Truck);
        skirmish.Game.Run(4);
        Assert.Equal(MissionState.InProgress, MissionManagerScript.GetMissionState());
    }

    [Fact]
    public void An_enemy_who_is_gone_without_a_killer_does_not_remain()
    {
        using var skirmish = new Skirmish(m => m.m_WinRules =
            [new() { m_Condition = WinCondition.EnemiesRemaining, m_UnitType = UnitType.Any }]);
        // The three enemies go in different ways: by a kill, by suicide and by being switched off.
        // Each must lower the number that remain, but only the first may count as killed.
        SceneObject[] enemies = [Skirmish.Enemy(), Skirmish.Enemy(), Skirmish.Enemy(UnitType.Jeep)];
        skirmish.Kill(enemies[0]);
        enemies[1].Send("OnSuicide");
        enemies[2].Send("OnSetActive", false);
        Assert.Equal(0, Skirmish.Stat("EnemiesRemaining"));
        Assert.Equal(1, Skirmish.Stat("EnemiesKilled"));
        skirmish.Game.Run(0.5f);
        // Nobody is left, yet half a second later the mission still goes on. The victory has to
        // come within 3 seconds, not at once.
        Assert.Equal(MissionState.InProgress, MissionManagerScript.GetMissionState());
        skirmish.Game.Run(2.5f);
        Assert.Equal(MissionState.Completed, MissionManagerScript.GetMissionState());
    }

    [Fact]
    public void Units_that_leave_at_a_point_are_counted_once_and_a_query_changes_nothing()
    {
        var rule = new LossRule
        {
            m_Condition = LossCondition.EnemyAtPoint, m_Threshold = 3, m_UnitType = UnitType.Truck,
            m_DeactivateUnitAtPoint = true,
        };
        // The rule is created outside the callback, so that the queries below can pass the same
        // object that the mission uses.
        using var skirmish = new Skirmish(m =>
        {
            m.m_WinRules = [unreachableRule];
            m.m_LossRules = [rule];
            rule.m_Points = [Point(), Point(5)];
        });
        foreach (var arrivalCount in new[] { 1, 2 })
        {
            Skirmish.Enemy(UnitType.Truck, new(2, 0, 0));
            // The truck at 2 is within 15 of both points, 2 from one and 3 from the other. It must
            // count as one unit, with the smaller distance as the nearest.
            Assert.Equal(1, skirmish.Mission.CheckForObjectsNearPoints(rule, 15, out var nearest, sendStatEvents: false));
            Assert.Equal(2, nearest, 0.01f);
            skirmish.Game.Run(3);
            // Each truck adds exactly one, although it was near two points and the query above had
            // already found it. A query that sent statistics would show up here as a number too
            // high.
            Assert.Equal(arrivalCount, Skirmish.Stat("EnemiesAtPoint"));
            // The rule switches the truck off once it is counted, so it is no longer found and
            // can't be counted again.
            Assert.Equal(0, skirmish.Mission.CheckForObjectsNearPoints(rule, 15, out _, sendStatEvents: false));
        }

        // The third arrival reaches the threshold of 3, although the first two trucks have left:
        // the rule adds up arrivals, not those present.
        Skirmish.Enemy(UnitType.Truck);
        skirmish.Game.Run(3);
        Assert.Equal(MissionState.Failed_EnemyAtPoint, MissionManagerScript.GetMissionState());
    }

    [Fact]
    public void Allies_are_rescued_once_no_enemy_is_near()
    {
        using var skirmish = new Skirmish(m => m.m_WinRules =
        [
            new()
            {
                m_Condition = WinCondition.AlliesRescued, m_Threshold = 2, m_UnitType = UnitType.LabRat, m_Points = [Point()],
            },
        ]);
        // An enemy 20 away is near enough to hold up the rescue of the lab rat at the point.
        var enemy = Skirmish.Enemy(position: new(20, 0, 0));
        var first = Skirmish.Ally(UnitType.LabRat);
        skirmish.Game.Run(3);
        Assert.Equal(0, Skirmish.Stat("AlliesAtPoint"));

        skirmish.Kill(enemy);
        skirmish.Game.Run(1.5f);
        Assert.Equal(1, Skirmish.Stat("AlliesAtPoint"));
        // The first ally leaves after he was counted. He must stay counted, so that the second
        // arrival makes 2 and wins, although the two were never there together.
        first.Position = new(100, 0, 0);
        Skirmish.Ally(UnitType.LabRat);
        skirmish.Game.Run(3);
        Assert.Equal(MissionState.Completed, MissionManagerScript.GetMissionState());
    }

    [Fact]
    public void Allies_who_are_safe_are_counted_once_and_the_last_one_in_time()
    {
        using var skirmish = new Skirmish(m => m.m_WinRules =
        [
            new()
            {
                m_Condition = WinCondition.AlliesRescued, m_Threshold = 3, m_UnitType = UnitType.LabRat, m_Points = [Point()],
                m_DeactivateUnitAtPoint = true,
            },
        ]);
        Skirmish.Ally(UnitType.LabRat);
        Skirmish.Ally(UnitType.LabRat, new(1, 0, 0));
        skirmish.Game.Run(4);
        // The run of 4 seconds leaves time for repeated checks, but the two lab rats must still
        // add up to 2. That is one short of a victory.
        Assert.Equal(2, Skirmish.Stat("AlliesAtPoint"));
        Assert.Equal(MissionState.InProgress, MissionManagerScript.GetMissionState());

        Skirmish.Ally(UnitType.LabRat);
        // At 100 the enemy is too far away to hold up the third rescue.
        skirmish.Kill(Skirmish.Enemy(position: new(100, 0, 0)));   // this kill ends the mission before the point is checked again
        skirmish.Game.Run(2);
        Assert.Equal(MissionState.Completed, MissionManagerScript.GetMissionState());
        Assert.Equal(3, Skirmish.Stat("AlliesAtPoint"));
    }

    [Fact]
    public void Rules_are_read_from_layouts_and_written_back()
    {
        using var game = new Game();
        var root = new SceneObject("root");
        var gate = root.Child("gates").Child("gate");
        var rule = new LossRule();
        // The order is condition, threshold, unit type, names of points, and whether units leave
        // there. A threshold may be text. Names are looked up at any depth below root, here in
        // "gates", and one that isn't found keeps its place as null.
        rule.Load(["EnemyAtPoint", "2.5", "Tank", new List<object?> { "gate", "gone" }, true], root);
        Assert.Equal(LossCondition.EnemyAtPoint, rule.m_Condition);
        Assert.Equal(2.5f, rule.m_Threshold);
        Assert.Equal(UnitType.Tank, rule.m_UnitType);
        Assert.True(rule.m_DeactivateUnitAtPoint);
        Assert.Equal([gate, null], rule.m_Points);
        // Pack turns points back into names and leaves out the null, so "gone" is lost when the
        // rule is written.
        Assert.Equal<object?>(["EnemyAtPoint", 2.5f, "Tank", new List<object?> { "gate" }, true], rule.Pack());

        // An unknown condition becomes None, and a short list changes only the fields it has: the
        // unit type is still Tank from the first call.
        rule.Load(["?", 3], root);
        Assert.Equal(LossCondition.None, rule.m_Condition);
        Assert.Equal(3, rule.m_Threshold);
        Assert.Equal(UnitType.Tank, rule.m_UnitType);
    }

    [Fact]
    public void The_screen_counts_what_the_rules_count()
    {
        using var skirmish = new Skirmish(m =>
        {
            m.m_WinRules =
            [
                new()
                {
                    m_Condition = WinCondition.EnemiesKilled, m_Threshold = 4, m_UnitType = UnitType.AnyVehicle,
                    m_KilledBy = KilledBy.Player, m_DisplayType = DisplayStatsType.Stats,
                    m_statsDisplayOrder = StatsDisplayOrder.Second,
                },
                new()
                {
                    m_Condition = WinCondition.TimeExpired, m_Threshold = 75.4f, m_DisplayType = DisplayStatsType.Countdown,
                    m_statsDisplayOrder = StatsDisplayOrder.First,
                },
            ];
        });
        // Both jeeps are destroyed, but the rule counts kills by the player only, so the one
        // killed by an ally is left out. A kill without a named killer is the player's.
        skirmish.Kill(Skirmish.Enemy(UnitType.Jeep));
        skirmish.Kill(Skirmish.Enemy(UnitType.Jeep), killer: Skirmish.Ally());
        // The index follows the display order and not the list: the countdown stands second in
        // m_WinRules but is shown first. Its 75.4 seconds appear as 01:15.
        Assert.Equal(["01:15", "1 / 4"], [skirmish.Mission.GetProgressText(0), skirmish.Mission.GetProgressText(1)]);
        // One kill of the 4 asked for gives 0.25. Here the rule is taken by its place in the list,
        // where the kills still come first.
        Assert.Equal(0.25f, skirmish.Mission.GetWinConditionFactor(skirmish.Mission.m_WinRules[0]));
        Assert.Equal("1 / 1", skirmish.Mission.GetWinConditionText(   // two were destroyed, but no more than asked are shown
            new() { m_Condition = WinCondition.EnemiesKilled, m_Threshold = 1, m_UnitType = UnitType.AnyVehicle }));
    }
}
