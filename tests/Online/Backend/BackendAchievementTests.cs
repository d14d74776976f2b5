/*
 * Checks that the list of all achievements and a player's own progress are requested and read
 * properly. Both tests' answers are put together from the same two JSON pieces, so a change to one
 * of these changes the expected values further down.
 */
using Brevix.Achievements;

namespace Kestrova.Tests;

public class BackendAchievementTests
{
    const string Wins = """{"description":"Win","reward":null,"requirements":{"operator":">=","field":"wins","value":"10"}}""";
    /// <summary>
    /// Holds fields without braces, so that the answers can add their own fields to the same
    /// object. The leading space keeps the first quote apart from the quotes that open the literal.
    /// </summary>
    const string Ace = """ "id":"ace","name":"Ace","descr":"","incremental":true,"repeatable":false,"total_goals":2 """;

    [Fact]
    public void Players_see_what_there_is_to_reach_and_how_far_they_are()
    {
        using var backend = new FakeBackend();
        backend.Check(
            new("GET achievements", "OnAllAchievementsRetrieved", "OnAllAchievementsFailed",
                _ => BXManager.FetchAllAchievements(FakeBackend.Tag), $$""" "achievements":[{ {{Ace}},"goals":[{{Wins}}]}] """),
            new("GET achievements/user/guest/abc", "OnUserAchievementsRetrieved", "OnUserAchievementsFailed",
                user => user.FetchAchievements(FakeBackend.Tag), """ "achievements":[] """));

        // The two entries cover both ends: a whole percentage with a goal ahead and none reached,
        // and a fraction with no goal ahead and one reached. Null and empty lists must both be
        // readable.
        backend.AnswerFields = $$"""
            "achievements":[{ {{Ace}},"completion":50,"next_goal":{{Wins}},"completed_goals":[]},
            { {{Ace}},"completion":50.5,"next_goal":null,"completed_goals":[{{Wins}}]}]
            """;
        backend.CallAndCollectEvents(user => user.FetchAchievements());
        var first = backend.GetReceived<List<UserAchievement>>()[0];
        var second = backend.GetReceived<List<UserAchievement>>()[1];
        Assert.Equal(backend.User, first.owner);
        Assert.Equal("Ace", first.name);
        Assert.Equal(2, first.total_goals);
        Assert.Equal(50, first.completion_percentage);
        Assert.Empty(first.completed_goals);
        Assert.Equal(50.5f, second.completion_percentage);
        Assert.Null(second.next_goal);
        // Compares by value, down to the requirement's parts. The null reward in the JSON becomes
        // a reward object that holds null.
        Assert.Equal(new("Win", new(">=", "wins", "10"), new(null)), Assert.Single(second.completed_goals));
    }
}
