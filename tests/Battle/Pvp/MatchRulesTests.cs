/*
 * Pins the building blocks of a match to fixed results: seeded numbers and shuffles, rule rows,
 * trophies and rewards, streaks, bots with their plans, and room codes. The expected values are
 * literals, so a changed algorithm or changed shipped rules show up as a failure. xUnit makes a
 * new instance for each case, so each has its own Game, created before the test body and disposed
 * after it. Static managers such as PVP_Bots are started by Init within the test that needs them,
 * before Instance is read.
 */
namespace Kestrova.Tests;

/// <summary>What a match is made of before it begins: challenges that all players share, rules, and bots.</summary>
public sealed class MatchRulesTests : IDisposable
{
    readonly Game game = new();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(1, "24 11 46 77 65")]
    [InlineData(-1, "24 11 46 77 65")]
    [InlineData(0, "72 81 76 55 20")]
    [InlineData(2_000_000_000, "10 99 72 72 73")]
    public void Everybody_draws_the_same_numbers(int seed, string numbers)
    {
        // One generator yields all five numbers in turn, so the order of the calls matters. Seeds
        // 1 and -1 must give the same series, and 0 is a usable seed with a series of its own.
        var random = new SeededRandom(seed);
        Assert.Equal(numbers, string.Join(' ', Enumerable.Range(0, 5).Select(_ => random.Next(100))));
    }

    /// <summary>
    /// Five of five letters are taken, so each result is a full permutation. Seed 0 happens to
    /// leave the order as it was.
    /// </summary>
    [Theory, InlineData(1, "DCEAB"), InlineData(42, "CBEAD"), InlineData(0, "ABCDE")]
    public void Everybody_shuffles_alike(int seed, string order) =>
        Assert.Equal(order, string.Concat(SeededRandom.Take([.. "ABCDE"], seed, 5)));

    [Theory]
    [InlineData("""{"UseChallengePool":true,"NoofChallenges":4,"ChallengeDifficultyScope":"PER_CHALLENGE","ChallengeDifficulty":["HARD","no"]}""", "HARD NONE EASY EASY")]
    [InlineData("""{"UseChallengePool":true,"NoofChallenges":3,"ChallengeDifficultyScope":"global","GlobalChallengeDifficulty":"MID"}""", "MID MID MID")]
    [InlineData("""{"UseChallengePool":false,"NoofChallenges":3,"ChallengeDifficultyScope":"GLOBAL","GlobalChallengeDifficulty":"MID"}""", "")]
    public void The_rules_say_how_hard_each_challenge_is(string row, string difficulties)
    {
        // System.Text.Json skips fields unless IncludeFields is set; fields of the row would keep
        // their defaults without it.
        var rules = new PVPFightData(System.Text.Json.JsonSerializer.Deserialize<PVPJsonFightData>(row, new System.Text.Json.JsonSerializerOptions { IncludeFields = true })!);
        // The first row wants four challenges but names two difficulties: "no" becomes NONE, and
        // the two missing ones become EASY. The second shows that the scope may be in lower case.
        // Without the pool the list stays empty, although a global difficulty is given.
        Assert.Equal(difficulties, string.Join(' ', rules.m_ePerChallengeDifficultyLevelList));
    }

    [Fact]
    public void The_shipped_rules_pay_by_rank_and_by_challenge()
    {
        var rules = PVPFightData.Load()!;
        // Trophies are looked up by a rank that counts from 0, rewards by one that counts from 1.
        // The sixth place is beyond the table: it gives 0 trophies and no reward.
        Assert.Equal([30, 15, 5, -5, -15, 0], Enumerable.Range(0, 6).Select(rules.GetTrophiesWinLose));
        Assert.Equal(120, Assert.Single(rules.GetRankReward(1)!.Rewards)._quantity);
        Assert.Equal(30, Assert.Single(rules.GetProgressionReward(3)!.Rewards)._quantity);
        Assert.Equal(100, rules.WagerWinPercentageList.Sum());
        Assert.Null(rules.GetRankReward(6));
    }

    [Fact]
    public void A_streak_grows_until_somebody_else_wins()
    {
        var stats = new PVPStats();
        // A streak is one less than the victories in a row.
        for (var win = 0; win < 12; win++)
            stats.UpdateStats(rank: 1, matchTimeTaken: 60, bPrivateMatch: false);

        Assert.Equal(11, stats.winStreak);
        Assert.Equal(11, stats.winStreakMax);
        // A second place takes the streak to -1, which is again one less than the victories in a
        // row, now 0. The maximum stays at 11.
        stats.UpdateStats(rank: 2, matchTimeTaken: 60, bPrivateMatch: false);
        Assert.Equal(-1, stats.winStreak);
        Assert.Equal(11, stats.winStreakMax);
    }

    [Fact]
    public void Strong_players_meet_strong_bots_whom_they_have_not_met_yet()
    {
        PVP_MatchMaking.Init();
        PVP_Bots.Init();
        PVP_BotsBehaviour.Init();
        var slots = PVP_MatchMaking.Instance!;
        var bots = PVP_Bots.Instance!;
        var plans = PVP_BotsBehaviour.Instance!;
        Assert.Equal(0, slots.GetMatchMakingSlot(100));
        var lastSlot = slots.MaxSlots - 1;
        // The lower bound of a range belongs to that range, so its minimum is enough for the last
        // slot.
        Assert.Equal(lastSlot, slots.GetMatchMakingSlot(slots.TrophyRanges[^1].min));

        var met = bots.GetBots(count: 4, seed: 7, []);
        // The seed is the same as before; only the excluded names can make this draw differ from
        // the first.
        var next = bots.GetBots(count: 4, seed: 7, met.Select(bot => bot.name));
        Assert.Equal(met, bots.GetBots(count: 4, seed: 7, []));
        Assert.Empty(met.Intersect(next));
        // The minimum for hard plans is inclusive: exactly that many trophies draw from Hard, one
        // trophy less draws from Medium.
        Assert.Subset(plans.Hard.ToHashSet(), plans.GetBotBehavoiurs(plans.TrophiesHard.min, count: 4, seed: 7).ToHashSet());
        Assert.Subset(plans.Medium.ToHashSet(), plans.GetBotBehavoiurs(plans.TrophiesHard.min - 1, count: 4, seed: 7).ToHashSet());
    }

    [Fact]
    public void A_bot_s_plan_says_when_each_challenge_ends_and_survives_being_sent()
    {
        var plan = new BotBehaviour(3, [new(PVP_BotDecision.eStatus.Completed, 90), new()], challenges: 3);
        plan = BotBehaviour.Read(plan.Serialize())!;
        plan.Validate([60, 45, 37]);
        Assert.Equal([PVP_CHALLENGE_STATUS.Completed, PVP_CHALLENGE_STATUS.Failed], plan.Statuses.Take(2));
        // The first challenge ends after 90 % of its 60 seconds, the second one after all of its 45.
        Assert.Equal([54, 99], plan.Times.Take(2));
        // The plan holds decisions for two of the three challenges. The third still gets an end,
        // 31 to 37 seconds after the second one's 99.
        Assert.InRange(plan.Times[2], 99 + 31, 99 + 37);
        // JSON of the wrong shape gives null instead of an exception.
        Assert.Null(BotBehaviour.Read("""{"an":"x","cs":5}"""));
    }

    /// <summary>A code consists of the number of the region, a 1, the places, and the digits of the room: 6, 1, 5 and 482.</summary>
    [Theory]
    [InlineData("615482", "eu", 5, true)]
    [InlineData("1415482", "usw", 5, true)]
    [InlineData("615123456", "eu", 5, true)]
    [InlineData("314123", "au", 4, false)]
    [InlineData("1615123", "", 5, false)]
    [InlineData("225123", "", 0, false)]
    [InlineData("165123", "", 0, false)]
    [InlineData("115123", "", 0, false)]
    [InlineData("61548x", "", 0, false)]
    [InlineData("61548", "eu", 5, false)]
    public void A_code_names_the_region_and_the_places(string code, string region, int places, bool canBelongToRoom)
    {
        _ = new SceneObject("Layer").Add<PhotonManager>();
        // The decoder can report a region and places for a code that still can't belong to a room:
        // 314123 gives "au" and 4. Two digits for the room, as in 61548, are too few, while three
        // and six are accepted.
        PhotonConnectionHandler.DecodeRoomCode(code, out var decodedRegion, out var size);
        Assert.Equal(region, decodedRegion);
        Assert.Equal(places, size);
        Assert.Equal(canBelongToRoom, PhotonConnectionHandler.CanDecodeRoomCode(code));
    }
}
