/*
 * Checks which reward rule a standing of rank, score and number of players is matched with.
 */
namespace Kestrova.Tests;

public class RewardRuleTests
{
    /// Rules are numbered from 0; -1 is none.
    [Theory]
    [InlineData("top;<=;3, top;<=;10", 4, 0, 100, 1)]
    [InlineData("per;<=;10, top;<=;10", 5, 0, 100, 1)]   // a place goes before a part
    [InlineData("per;<=;10", 7, 0, 100, 0)]
    [InlineData("per;<=;10", 101, 0, 1000, -1)]          // the best 11 %
    [InlineData("per;<=;10", 1, 0, 0, -1)]
    [InlineData("top;<>;11|50", 50, 0, 100, 0)]
    [InlineData("top;<=;10!score;>=;500", 5, 400, 100, -1)]
    [InlineData("top;<=;10!score;>=;500, score;>=;500", -1, 600, 100, 1)]
    [InlineData("fight;>;0", 1, 1, 1, -1)]
    [InlineData("top;=>;1, top;<=;x, nonsense", 1, 1, 1, -1)]
    public void A_standing_finds_its_reward(string rules, double rank, double score, long all, int reward)
    {
        // "per" compares the rank as a part of all: 7 of 100 is 7 % and fits, while 101 of 1000 is
        // rounded up to 11 % and does not. Conditions joined by "!" must all hold.
        var read = rules.Split(", ").Select(rule => new RwdData(new JsonMap { ["cond"] = rule })).ToList();
        Assert.Equal(reward, RwdData.Choose(read, score, rank, all) is { } found ? read.IndexOf(found) : -1);
    }

    [Fact]
    public void A_reward_that_was_given_leaves_nothing_for_worse_places()
    {
        var rules = new[] { "top;<=;3", "top;<=;10", "score;>;0" }.Select(rule => new RwdData(new JsonMap { ["cond"] = rule })).ToList();
        // Rank 2 fits all three rules, but as the first is already given, the result is null and
        // not the next one.
        rules[0].bRewarded = true;
        Assert.Null(RwdData.Choose(rules, 100, 2, 50));
    }
}
