/*
 * Checks how kills turn into points, both in a story mission and under live events that scale the
 * score or bring rules of their own. Most tests start a Skirmish, kill enemies through it and read
 * the result from the statistics or the floating texts. The callback given to Skirmish sets the
 * live event and the mission's rules. The last test needs no mission and checks only how
 * ScoreConfig reads its text.
 */
using ScoringSystem;

namespace Kestrova.Tests;

public class ScoreTests
{
    /// <summary>
    /// No test here comes near 1000 kills, so the mission isn't won while points are still being
    /// counted.
    /// </summary>
    static readonly WinRule unreachableRule = new() { m_Condition = WinCondition.EnemiesKilled, m_Threshold = 1000 };

    [Fact]
    public void Kills_in_a_row_are_worth_more_until_the_drone_is_hit_or_time_passes()
    {
        using var skirmish = new Skirmish(m => m.m_WinRules = [unreachableRule], GameMode.StoryMode, "Story_T1_M1");
        var shown = new List<string>();
        MessageManagerScript.FloatingTextEventList.Add((_, text, _) => shown.Add(text));

        void KillTank() => skirmish.Kill(Skirmish.Enemy(UnitType.Tank));
        for (var i = 0; i < 3; i++)
            KillTank();

        // Damage ends the row, so the next tank is worth 500 again. The 3.1 seconds after it do
        // the same for the last tank.
        MessageManagerScript.PlayerTakeDamageEvent();
        KillTank();
        skirmish.Game.Run(3.1f);
        KillTank();

        Assert.Equal(["+500", "+1000", "+1500", "+500", "+500"], shown);
        Assert.Equal(4000, Skirmish.Stat("MissionScore"));
        // Five tanks at 500 each, without the extra for rows. Only the second and the third kill
        // continued a row, hence 2 below.
        Assert.Equal(2500, Skirmish.Stat("MissionScoreBase"));
        Assert.Equal(2, Skirmish.Stat("MissionScoreComboKills"));
        foreach (var statistic in new[] { "Tank", "AllVehicle", "" })
        {
            Assert.Equal(5, Skirmish.Stat(statistic + "EnemiesKilledByCannon_K4C1"));
            Assert.Equal(0, Skirmish.Stat(statistic + "EnemiesRemaining"));
        }
    }

    /// <summary>
    /// Kills in a row count once, twice and three times: a tank gives 100 * 1.5 = 150, then 300 and
    /// 450. A zombie gives 0.4, 0.8 and 1.2: the first shows no text and the others round to +1,
    /// but the score keeps the fractions and ends at 2.4.
    /// </summary>
    [Theory]
    [InlineData(1.5f, UnitType.Tank, "+150 +300 +450", 900)]
    [InlineData(0.04f, UnitType.Zombie_Normal, "+1 +1", 2.4f)]
    public void The_points_over_a_kill_include_the_factor_of_a_live_event(float multiplier, UnitType enemy, string expectedText, float score)
    {
        using var skirmish = new Skirmish(m =>
        {
            HV_AsyncController.EventManager.currentEvent = new() { modeData = new() { ScoreMultiplier = multiplier } };
            m.m_WinRules = [unreachableRule];
        }, GameMode.LEMode);
        var shown = new List<string>();
        MessageManagerScript.FloatingTextEventList.Add((_, text, _) => shown.Add(text));
        for (var i = 0; i < 3; i++)
            skirmish.Kill(Skirmish.Enemy(enemy));

        Assert.Equal(expectedText, string.Join(' ', shown));
        Assert.Equal(score, Skirmish.Stat("MissionScore"), 3);
    }

    /// <summary>
    /// A text of rules is "game mode*rule|rule|", and a rule is "unit,number;modifier;operator": "1,5;3;1" adds (operator 1) 5 to the time (modifier 3) for unit 1.
    /// </summary>
    [Fact]
    public void A_live_event_may_multiply_the_score_and_lengthen_the_mission()
    {
        var current = new EventData { modeData = new() { ScoreMultiplier = 1.5f } };
        using (var skirmish = new Skirmish(m =>
        {
            HV_AsyncController.EventManager.currentEvent = current;
            m.m_WinRules = [unreachableRule];
        }, GameMode.LEMode))
        {
            skirmish.Kill(Skirmish.Enemy(UnitType.Tank));
            Assert.Equal(100, Skirmish.Stat("MissionScoreBase"));
            Assert.Equal(150, Skirmish.Stat("MissionScore"));
        }

        // A rule that divides by 0 doesn't change the rules after it.
        current.useScoreConfig = true;
        // Unit 0 is the tank and unit 1 the carrier, which adds 10. The event's factor of 1.5 is
        // still set, yet the total is 10 and not 15.
        current.scoreConfigData = "1*0,0;2;4|1,10;1;1|";
        using (var skirmish = new Skirmish(m =>
        {
            HV_AsyncController.EventManager.currentEvent = current;
            m.m_WinRules = [unreachableRule];
        }, GameMode.LEMode))
        {
            skirmish.Kill(Skirmish.Enemy(UnitType.Tank));
            skirmish.Kill(Skirmish.Enemy(UnitType.APC));
            Assert.Equal(10, Skirmish.Stat("MissionScore"));
        }

        // A tank doubles the points that follow, an armoured carrier brings five seconds.
        current.scoreConfigData = "1*0,2;2;3|1,5;3;1|";
        using (var skirmish = new Skirmish(m =>
        {
            HV_AsyncController.EventManager.currentEvent = current;
            m.m_WinRules = [unreachableRule];
            m.m_LossRules = [new() { m_Condition = LossCondition.TimeExpired, m_Threshold = 10 }];
        }, GameMode.LEMode))
        {
            foreach (var type in new[] { UnitType.Tank, UnitType.SAM, UnitType.APC })
                skirmish.Kill(Skirmish.Enemy(type));

            Assert.Equal(100, Skirmish.Stat("MissionScore"));
            // The limit of 10 seconds has grown to 15, so the mission still runs at 14.9 and is
            // lost by 16.9.
            skirmish.Game.Run(14.9f);
            Assert.Equal(MissionState.InProgress, MissionManagerScript.GetMissionState());
            skirmish.Game.Run(2);
            Assert.Equal(MissionState.Failed_TimeExpired, MissionManagerScript.GetMissionState());
        }
    }

    /// <summary>
    /// Unit 10 is SoldierMG and unit 1 is APC. An empty rule keeps the one in its place, so the
    /// second text replaces only the APC's. Null means no change: those texts are empty, lack the
    /// mode, have too few parts or a bad number, or hold three rules for two places.
    /// </summary>
    [Theory]
    [InlineData("1*10,34.2;1;1|1,5.2;2;3|", "1*10,34.2;1;1|1,5.2;2;3|")]
    [InlineData("1*|7,2;3;5", "1*10,1;1;1|7,2;3;5|")]
    [InlineData("", null)]
    [InlineData("10,34.2;1;1", null)]
    [InlineData("1*10;34.2", null)]
    [InlineData("1*10,x;1;1", null)]
    [InlineData("1*10,2;1;1|1,2;1;1|2,2;1;1", null)]
    public void Rules_from_an_event_replace_those_in_their_place_and_bad_ones_change_nothing(string text, string? read)
    {
        using var game = new Game();
        var score = new ScoringSystem.Score(1, Modifier.SCORE, Operator.ADD);
        var rules = new ScoreConfig
        {
            selectedGameMode = GameMode.LEMode, unitScores = [new(UniqueUnitType.SoldierMG, score), new(UniqueUnitType.APC, score)],
        };
        var before = $"{rules}";
        rules.FromString(text);
        Assert.Equal(read ?? before, $"{rules}");
    }
}
