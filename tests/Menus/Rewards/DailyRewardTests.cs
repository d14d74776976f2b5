using System.Globalization;

namespace Kestrova.Tests;

/// <summary>The calendar of daily rewards, also with clocks that are wrong and games that are killed.</summary>
public sealed class DailyRewardTests : IDisposable
{
    readonly NewPlayer player = new();

    public DailyRewardTests() => GameAssemblies.RegisterTemplates();

    public void Dispose() => player.Dispose();

    static DailyRewardSnapshot Snapshot => HV_DailyReward.Instance.Calendar!.GetSnapshot()!;

    static void SetClock(string time)
    {
        var local = DateTime.Parse(time, CultureInfo.InvariantCulture, DateTimeStyles.AssumeLocal);
        HVTimer.Instance.StartStopwatch(new DateTimeOffset(local).ToUnixTimeMilliseconds());   // sets the clock
        HV_DailyReward.Instance.Initilize();
    }

    /// <summary>Each step of a story is a time at which the player claims as often as possible, and how many rewards that brings.</summary>
    [Theory]
    [InlineData("01-01 15:00 = 1, 01-01 23:59 = 0, 01-02 00:00 = 1, 01-03 12:00 = 1")]   // a day begins at midnight
    [InlineData("01-01 15:00 = 1, 01-05 15:00 = 1, 01-05 23:00 = 0, 01-06 01:00 = 1")]   // after missed days there is still only one reward a day
    [InlineData("01-10 12:00 = 1, 01-09 12:00 = 1, 01-10 13:00 = 0, 01-11 09:00 = 1")]   // the clock went back, and was put right
    [InlineData("01-10 12:00 = 1, 01-20 12:00 = 1, 01-10 13:00 = 0, 01-11 12:00 = 1, 01-20 13:00 = 0, 01-21 00:00 = 1")]   // the clock was ahead once
    [InlineData("01-31 23:00 = 1, 02-01 08:00 = 1, 01-31 21:00 = 0, 02-01 07:00 = 0, 02-02 00:00 = 1")]   // a flight west into the old month
    [InlineData("01-10 12:00 = 1, 06-10 12:00 = 1, 01-10 12:30 = 0, 01-11 12:00 = 1, 06-10 13:00 = 0")]   // each month counts its own rewards
    [InlineData("01-28 12:00 = 1, 02-28 12:00 = 1")]   // the game was closed for a month: the calendar begins anew
    public void Each_date_opens_one_reward_whatever_the_clock_does(string story)
    {
        foreach (var step in story.Split(", "))
        {
            SetClock("2027-" + step[..11]);
            var claimCount = 0;
            while (HV_DailyReward.Instance.Calendar!.ClaimReward() != null)
                claimCount++;

            Assert.Equal($"{step[..11]} = {claimCount}", step);
            player.CrashAndRestart();
        }
    }

    [Fact]
    public void A_month_pays_what_its_table_says_and_each_reward_once()
    {
        var cash = Wallet.Cash;
        var gold = Wallet.Gold;
        for (var day = 1; day <= 31; day++)
        {
            SetClock($"2027-03-{day:00} 20:00");
            Assert.Equal(day <= 28, HV_DailyReward.Instance.Calendar!.ClaimReward() != null);
        }

        Assert.Equal(cash + 10_300, Wallet.Cash);
        Assert.Equal(gold + 94, Wallet.Gold);
        Assert.Equal(4, PersistentDataManager.GetNumGifts("AirStrike"));
        Assert.Equal(8, player.Save.socialGiftsReceived.Count);
        Assert.True(Snapshot.HasAllClaimed);
        SetClock("2027-04-01 00:00");
        Assert.True(Snapshot is { ClaimedCount: 0, CanClaim: true });
        SetClock("2036-12-31 12:00");
        Assert.Equal(28, Snapshot.Days.Count);
    }

    [Theory]
    [InlineData("2027-03", 0)]
    [InlineData("2027-02", 1)]   // the next month begins on the next day, so its reminder stays
    public void A_player_who_has_claimed_all_is_called_back_only_for_a_new_month(string month, int last)
    {
        _ = new SceneObject("Screens").Add<Q_StateManager>();
        List<int> reminders = [];
        for (var day = 1; day <= 28; day++)
        {
            SetClock($"{month}-{day:00} 12:00");
            DailyRewardBonusPopUp.Open();
            player.Game.Run(0.1f);
            player.Game.PressOrClick("Claim");
            player.Game.PressOrClick("Enter");
            reminders.Add(Reminders.Waiting.Count);
        }

        Assert.Equal([.. Enumerable.Repeat(1, 27), last], reminders);
    }

    [Theory]
    [InlineData(14, 0, 13, 18)]   // 13 of the month's 31 days are missed
    [InlineData(4, 0, 3, 28)]
    [InlineData(1, 0, 0, 28)]
    [InlineData(31, 0, 27, 1)]
    public void The_calendar_counts_the_rewards_that_can_still_be_reached(int today, int claimed, int missed, int reachable)
    {
        SetClock($"2027-01-{today:00} 12:00");
        Assert.Equal(claimed, Snapshot.ClaimedCount);
        Assert.Equal(missed, Snapshot.MissedCount);
        Assert.Equal(reachable, Snapshot.MaxClaimedCount);
        HV_DailyReward.Instance.Calendar!.ClaimReward();
        Assert.Equal(claimed + 1, Snapshot.ClaimedCount);
        Assert.Equal(missed, Snapshot.MissedCount);
        Assert.Equal(reachable, Snapshot.MaxClaimedCount);
    }

    [Fact]
    public void Several_calendars_keep_their_own_states()
    {
        SetClock("2027-01-01 12:00");
        HV_RewardData Rewards() => new()
        {
            Configuration = new() { IsCalendarBased = true, StartTime = "2027-01-01" },
            DailyRewardSetDataCollection = [new() { StartDate = "2027-01-01", EndDate = "2027-02-01", DayRewards = [new(), new()] }],
        };
        var first = new HV_DailyRewardManager("first", Rewards(), isFirstCalendar: true);
        var second = new HV_DailyRewardManager("second", Rewards(), isFirstCalendar: false);
        first.ClaimReward();
        second.ClaimReward();
        Assert.Equal(1, first.GetSnapshot()!.ClaimedCount);
        Assert.Equal(1, second.GetSnapshot()!.ClaimedCount);
        Assert.Null(first.ClaimReward());
        Assert.Null(second.ClaimReward());
    }

    [Fact]
    public void The_calendar_reads_saves_of_another_version_and_survives_damaged_ones()
    {
        SetClock("2027-01-05 12:00");
        player.Save.DailyRewardDataString = """{"SaveRewardSet":{"SetKey":"2027-01","RewardsList":[{"status":2},{"status":2},{"status":1}]}}""";
        Assert.True(Snapshot is { ClaimedCount: 2, CanClaim: true });
        player.Save.DailyRewardDataString = "{ damaged";
        Assert.True(Snapshot is { ClaimedCount: 0, CanClaim: true });
    }
}
