/*
 * Checks the conditions behind goals: how they compare counts, respect time limits, show their
 * progress and are read from text. Most tests build a record with CreateCondition, turn it into an
 * analyst with Goal, then change the counts of its conditions directly instead of playing a
 * mission. The game created at the start of a test supplies the clock that time limits and
 * countdowns depend on.
 */
namespace Kestrova.Tests;

public class GoalTests
{
    /// <summary>
    /// A time limit applies when within is above 0; otherwise its operator stays empty.
    /// </summary>
    static EventConditionStaticData CreateCondition(string statistic, string comparison, int target, float within = 0,
        bool countdown = false) => new()
    {
        pk = statistic, statKey = StatsKey.Parse(statistic), m_Operator = comparison, target = target,
        m_TimeThreshold = within, m_TimeThresholdOperator = within > 0 ? "<=" : "", m_IsCountdown = countdown,
    };

    /// <summary>
    /// Needs at least one condition, since the first also becomes the primary one. Saved progress
    /// is not loaded, so counting starts afresh.
    /// </summary>
    static AnalystScript Goal(DisplayType shown, params EventConditionStaticData[] conditions)
    {
        var record = new AchievementStaticData { pk = "Goal", displayStats = shown, primaryEventCondition = conditions[0] };
        record.eventConditionStaticDataList.AddRange(conditions);
        return StaticAchievementManager.BuildAnalyst(record, loadProgress: false);
    }

    [Theory]
    [InlineData(">=", 5, true)]
    [InlineData(">=", 4, false)]
    [InlineData(">", 5, false)]
    [InlineData("<", 4, true)]
    [InlineData("<=", 6, false)]
    [InlineData("==", 5, true)]
    [InlineData("!=", 5, false)]
    [InlineData("about", 5, false)]
    public void A_condition_compares_what_was_counted_and_can_be_granted(string comparison, int count, bool isMet)
    {
        using var game = new Game();
        var goal = Goal(DisplayType.None, CreateCondition("EnemiesKilled", comparison, 5));
        // With 5 the condition receives 5.9, which must still fail "> 5"; with 4 it receives 4.9,
        // which must fail ">= 5".
        goal.m_Conditions[0].ChangeCount(count + 0.9f, StatChangeType.Add);   // only whole numbers count
        Assert.Equal(isMet, goal.AreAllConditionsMet());
        goal.SetCompleted();
        // Granting a goal satisfies the known operators whatever the count is, but an unknown one
        // stays unmet.
        Assert.Equal(comparison != "about", goal.AreAllConditionsMet());
    }

    [Fact]
    public void Some_goals_must_be_reached_quickly()
    {
        using var game = new Game();
        var goal = Goal(DisplayType.None, CreateCondition("TankEnemiesKilled", ">=", 3, within: 10));
        // The first count, made without waiting, does not show in the progress. The next ones come
        // after 8, 16 and 17 seconds; they lie 9 seconds apart at most, so all three fit into the
        // limit of 10.
        foreach (var (wait, isMet, recent) in new[] { (0, false, 0), (8, false, 1), (8, false, 2), (1, true, 3) })
        {
            game.Run(wait);
            goal.m_Conditions[0].ChangeCount(1, StatChangeType.Add);
            Assert.Equal(isMet, goal.AreAllConditionsMet());
            Assert.Equal($"{recent} / 3", goal.GetAnalystProgressAsString());
        }

        var granted = Goal(DisplayType.None, CreateCondition("TankEnemiesKilled", ">=", 3, within: 10));
        // Completing a goal must also satisfy its time limit, though nothing was counted within
        // it.
        granted.SetCompleted();
        Assert.True(granted.AreAllConditionsMet());
    }

    [Fact]
    public void The_progress_is_shown_as_the_goal_wants_it_and_noticed_at_every_quarter()
    {
        using var game = new Game();
        var kills = Goal(DisplayType.None, CreateCondition("EnemiesKilled", ">=", 10));
        var points = Goal(DisplayType.DisplayPoints, CreateCondition("MissionScore", ">=", 900));
        var time = Goal(DisplayType.CountDown, CreateCondition("EnemiesKilled", ">=", 125, within: 125, countdown: true));
        StaticAchievementManager.ActivateAnalyst(time, activate: true);
        game.Run(65);
        // The countdown has 125 - 65 = 60 seconds left, shown as 1:00. Points appear without their
        // target.
        Assert.Equal(["0 / 10", "0", "1:00"], new[] { kills, points, time }.Select(goal => goal.GetAnalystProgressAsString()));
        Assert.Equal("00/10", kills.GetPvpAnalystProgressAsString());

        var notableCounts = new List<int>();
        for (var i = 1; i <= 10; i++)
        {
            kills.m_Conditions[0].SetCount(i);
            // Asked after each count, because a quarter is reported once, when it has been passed.
            // The quarters of 10 are 2.5, 5 and 7.5; exactly 5 is not yet past the half, so 6 is
            // the count that reports it.
            if (kills.AreConditionsNotable())
                notableCounts.Add(i);
        }

        Assert.Equal([3, 6, 8], notableCounts);
    }

    [Fact]
    public void Few_goals_are_shown_at_once_and_those_that_wait_come_first()
    {
        using var game = new Game();
        // Capital letters mark the active goals: A, C and E are active, b and d wait.
        AnalystScript[] goals =
            [.. "AbCdE".Select(name => new AnalystScript { m_AchievementPK = $"{name}", m_Active = char.IsUpper(name) })];
        string Shown(IEnumerable<AnalystScript> analysts) =>
            string.Concat(StaticAchievementManager.GetActiveAnalystsFromList([.. analysts]).Select(goal => goal.m_AchievementPK));
        // From five goals three are chosen: both waiting ones, then the first active one. Within
        // each group the given order is kept.
        Assert.Equal(["bdA", "bAC"], [Shown(goals), Shown(goals.Take(3))]);
    }

    /// <summary>
    /// The number may stand on either side, and the operator is returned as written, not mirrored.
    /// "==" yields no operator although number and name are found; text without any operator yields
    /// -1 and nulls.
    /// </summary>
    [Theory]
    [InlineData("EnemiesKilled>=10", 10, ">=", "EnemiesKilled")]
    [InlineData("5<FiredAny", 5, "<", "FiredAny")]
    [InlineData("FiredAny==5", 5, null, "FiredAny")]
    [InlineData("nothing", -1, null, null)]
    public void A_condition_can_be_written_as_one_text(string text, float count, string? comparison, string? statistic)
    {
        using var game = new Game();
        AchievementTokenisationScript.GetConditionalDataFromString(text, out var n, out var operatorToken, out var name);
        Assert.Equal(count, n);
        Assert.Equal(comparison, operatorToken);
        Assert.Equal(statistic, name);
    }
}
