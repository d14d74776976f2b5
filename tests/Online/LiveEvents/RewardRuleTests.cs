/*
 * Checks how a player's standing is matched against reward rules written as text, and how one
 * board's rewards can depend on the place held on another. The first two tests turn cond strings
 * into RwdData and let RwdData.Choose pick one from the score, rank and player count. The last
 * builds a whole league from JSON and asks the EventData made from it which boards may pay.
 */
namespace Kestrova.Tests;

public class RewardRuleTests
{
    /// <summary><paramref name="ruleIndex"/> is the number of the rule that applies, from 0; -1 if none does.</summary>
    [Theory]
    [InlineData("top;<=;3, top;<=;10", 4, 0, 100, 1)]
    [InlineData("per;<=;10, top;<=;10", 5, 0, 100, 1)]   // a rule for a place (top) goes before one for a percentage (per)
    [InlineData("per;<=;10", 7, 0, 100, 0)]
    [InlineData("per;<=;30", 3, 0, 10, 0)]               // exactly 30 %
    [InlineData("per;<=;10", 101, 0, 1000, -1)]          // place 101 of 1000 isn't among the best 10 %
    [InlineData("per;<=;10", 1, 0, 0, -1)]
    [InlineData("top;<>;11|50", 50, 0, 100, 0)]
    [InlineData("top;<=;10!score;>=;500", 5, 400, 100, -1)]
    [InlineData("top;<=;10!score;>=;500, score;>=;500", -1, 600, 100, 1)]
    [InlineData("fight;>;0", 1, 1, 1, -1)]
    [InlineData("top;=>;1, top;<=;x, nonsense", 1, 1, 1, -1)]
    public void A_standing_finds_its_reward(string rules, double rank, double score, long playerCount, int ruleIndex)
    {
        // The list keeps the order of the string, so the expected index counts rules as they are
        // written, including those that can't be read.
        var read = rules.Split(", ").Select(rule => new RwdData(new JsonMap { ["cond"] = rule })).ToList();
        Assert.Equal(ruleIndex, RwdData.Choose(read, score, rank, playerCount) is { } found ? read.IndexOf(found) : -1);
    }

    [Fact]
    public void A_reward_that_was_given_leaves_nothing_for_worse_places()
    {
        var rules = new[] { "top;<=;3", "top;<=;10", "score;>;0" }.Select(rule => new RwdData(new JsonMap { ["cond"] = rule })).ToList();
        // Place 2 with a score of 100 would also meet the second and third rule, so the null below
        // shows that a given reward ends the search instead of passing it on to the next rule.
        rules[0].bRewarded = true;
        Assert.Null(RwdData.Choose(rules, 100, 2, 50));
    }

    [Theory, InlineData(2, true), InlineData(4, false), InlineData(-1, false)]
    public void A_board_may_pay_only_who_stands_well_on_another_one(long rank, bool isPaid)
    {
        using var game = new Game();
        var fights = new HV_LeaderboardConfig { id = "12", description = "fights" };
        if (rank > 0)
            fights.you = new() { rank = rank, delta = 0 };   // without a delta, the player hasn't played

        var league = new HV_League { leaderboardConfigs = { new() { id = "11", description = "ranked" }, fights } };
        league.rewardConfigs.Add((JsonMap)WireJson.Read("""{"rankRewards":[{"cond":"top;<=;1"}]}""")!);
        league.customConfigs.Add((JsonMap)WireJson.Read("""
            {"ranked_lb_tag":"ranked","fight_lb_tag":"fights","modeData":{"rewardEligibility":[{"rewards":"rankRewards","lb_tag":"fights","cond":"top;<=;3"}]}}
            """)!);
        var rules = new EventData(league).rewardEligibility;
        // Board 11 carries the tag "ranked", whose rankRewards ask for a top 3 place on "fights".
        // Rank 2 meets this, while rank 4 and a player without an entry don't. Board 12 has no
        // such condition, and an empty id is refused.
        Assert.Equal(isPaid, rules.IsEligible("11"));
        Assert.True(rules.IsEligible("12"));
        Assert.False(rules.IsEligible(""));
    }
}
