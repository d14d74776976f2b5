/*
 * Checks that achievements pay gold and experience once, also across crashes and restarts, and
 * that a series shows its next step. The constructor registers the templates and starts the
 * managers through Begin; a test that restarts the player has to call Begin again. Rewards are
 * compared as balances of gold and experience, before and after counting.
 */
namespace Kestrova.Tests;

public sealed class AchievementTests : IDisposable
{
    readonly NewPlayer player = new();

    public AchievementTests()
    {
        GameAssemblies.RegisterTemplates();
        Begin();
    }

    public void Dispose() => player.Dispose();

    /// <summary>
    /// Reading Self is enough to bring up the achievement manager; the value itself is not needed.
    /// The statistics are initialised before it.
    /// </summary>
    static void Begin()
    {
        StatManagerScript.Init();
        _ = GlobalAchievementManager.Self;
    }

    static void Count(string statistic, int times = 1) => MessageManagerScript.IncStatEvent(statistic, times, UniqueUnitType.None);

    static int TargetOf(string achievement) =>
        StaticDataFinder.GetAchievementFromPK(achievement)!.primaryEventCondition!.target;

    static (int Gold, int Experience) Balance =>
        (PersistentDataManager.GetCurrencyOwned("Premium"), (int)PersistentDataManager.GetPlayerExperiencePoints());

    /// <summary>
    /// Works out the expected balance from the static data, so the tests hold when rewards are
    /// retuned.
    /// </summary>
    static (int, int) AddRewards((int Gold, int Experience) balance, params string[] achievements) => (
        balance.Gold + achievements.Sum(key => StaticDataFinder.GetAchievementFromPK(key)!.achievmentRewards.GetGoldReward()),
        balance.Experience + achievements.Sum(key => StaticDataFinder.GetAchievementFromPK(key)!.XpReward));

    [Fact]
    public void What_is_reached_is_paid_once_though_the_program_is_killed_in_that_moment()
    {
        var before = Balance;
        var target = TargetOf("Scrapyard_25");
        // One short of the target must leave the balance as it was.
        Count("AllVehicleEnemiesKilledByPlayer", target - 1);
        Assert.Equal(before, Balance);
        Count("AllVehicleEnemiesKilledByPlayer");
        var after = AddRewards(before, "Scrapyard_25");
        // The first pass checks the payment itself. The second sees the balance after a crash, a
        // restart and another full count, which must not have paid again.
        for (var start = 0; start < 2; start++)
        {
            Assert.Equal(after, Balance);
            player.CrashAndRestart();
            Begin();
            Count("AllVehicleEnemiesKilledByPlayer", target);
        }
    }

    [Fact]
    public void Steps_that_fall_together_are_all_paid_and_so_are_those_that_old_progress_has_reached_already()
    {
        var before = Balance;
        // A single event jumps from 0 to the higher target and so passes the lower step as well;
        // both rewards are due.
        Count("AllSoldierEnemiesKilledByPlayer", TargetOf("GroundRule_1000"));
        Assert.Equal(AddRewards(before, "GroundRule_100", "GroundRule_1000"), Balance);

        // Writes the statistic directly instead of sending an event, so that the reward falls due
        // when the managers start again after the restart.
        PersistentDataManager.UpdateStat("EnemiesKilledByBomb", TargetOf("Gravity"));
        PersistentDataManager.SaveStatData();
        player.Restart();
        Begin();
        Assert.Equal(AddRewards(before, "GroundRule_100", "GroundRule_1000", "Gravity"), Balance);
        Assert.Equal(["Gravity"], PersistentDataManager.achievementsToDisplay.Select(analyst => analyst.m_AchievementPK));
    }

    [Fact]
    public void A_series_shows_the_step_that_comes_next()
    {
        var series = AchievementSeries.All.Find(item => item.Name == "Achievement_Sorties")!;
        Assert.Equal("Win your first mission", series.Goal);
        Assert.Equal(0, series.ReachedCount);
        Assert.Equal(0f, series.Progress.Share);
        // 4 of 10 missions give a share of 0.4, while the first step, a single mission, is already
        // reached.
        Count("MissionCompleted", 4);
        Assert.Equal("Win 10 missions", series.Goal);
        Assert.Equal(1, series.ReachedCount);
        Assert.Equal(0.4f, series.Progress.Share);
        Assert.Equal(4, series.Progress.Count);
        // Now 304 missions are counted, beyond the last target of 200: the goal stays at that last
        // step and the share stops at 1.
        Count("MissionCompleted", 300);
        Assert.True(series.IsComplete);
        Assert.Equal("Win 200 missions", series.Goal);
        Assert.Equal(1f, series.Progress.Share);
    }
}
