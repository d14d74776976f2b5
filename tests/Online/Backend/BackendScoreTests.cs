/*
 * Checks how score changes are sent and what the player's own scores are afterwards. A change with
 * a sign is added to the old value and one without replaces it. The scores in the server's answer
 * go before the local sum, and a change that can't be read alters nothing.
 */
namespace Kestrova.Tests;

public sealed class BackendScoreTests : IDisposable
{
    readonly FakeBackend backend = new();

    public void Dispose() => backend.Dispose();

    /// <summary>
    /// Makes a new dictionary at each use. Its order counts, as the request lists the scores in it.
    /// </summary>
    static OrderedDictionary<string, string> Changes => new() { ["xp"] = "+25", ["hp"] = "-30", ["new"] = "-2", ["level"] = "7" };

    [Fact]
    public void The_server_keeps_what_a_player_has_reached() => backend.Check(
        new("POST scores/profile/guest/abc/set league_id=101&xp=%2b25&hp=-30&new=-2&level=7", "OnProfileScoresUpdated",
            "OnProfileScoreUpdateFailed", user => user.profile_scores.UpdateScores(Changes, "101", FakeBackend.Tag)),
        new("POST scores/profile/guest/abc/set xp=%2b25&hp=-30&new=-2&level=7", "OnProfileScoresUpdated",
            "OnProfileScoreUpdateFailed", user => user.profile_scores.UpdateScores(Changes, "", FakeBackend.Tag)),
        new("GET scores/profile/guest/abc", "OnProfileScoresRetrieved", "OnProfileScoresRetrievalFailed",
            user => user.RefreshScores(FakeBackend.Tag), """ "profile_scores":{} """));

    /// <summary>
    /// Without scores in the answer the changes are applied to xp 100 and level 3: xp becomes 125,
    /// level 7, and the unknown hp and new start from 0. With scores in the answer only those
    /// remain, so level is gone.
    /// </summary>
    [Theory]
    [InlineData("", "xp 125, level 7, hp -30, new -2"), InlineData(""" "profile_scores":{"xp":1} """, "xp 1")]
    public void The_servers_word_goes_before_ones_own_sum(string answer, string scores)
    {
        var ownScores = backend.User.profile_scores;
        ownScores.set(new() { ["xp"] = 100L, ["level"] = 3L });
        backend.AnswerFields = answer;
        backend.CallAndCollectEvents(_ => ownScores.UpdateScores(Changes));
        Assert.Equal(scores, string.Join(", ", ownScores.scores.Select(score => $"{score.Key} {score.Value}")));

        backend.AnswerFields = "";
        Assert.Equal("OnProfileScoreUpdateFailed(-20, none)",
            backend.CallAndCollectEvents(_ => ownScores.UpdateScores(new OrderedDictionary<string, string> { ["xp"] = "9", ["hp"] = "many" })));
        // The readable xp comes before the unreadable hp, and must not be taken over alone.
        Assert.NotEqual(9, ownScores.scores["xp"]);
    }
}
