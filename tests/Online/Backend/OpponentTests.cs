/*
 * Checks the plain and the random search for other players against a fake backend. One test
 * compares the requests sent and the events that tell of success or failure. The others prepare an
 * answer, let the game ask, and look at the event text or the received lists. xUnit makes a new
 * instance for each test case, so none sees the requests of another.
 */
namespace Kestrova.Tests;

public sealed class OpponentTests : IDisposable
{
    /// <summary>
    /// The flag is text in capitals and must still be read as true. Mode and id together become one
    /// attribute, which is named after the mode.
    /// </summary>
    const string Bob = """{"mode":"username","id":"bob","name":"Bob","is_bot":"TRUE","profile_scores":{"level":7}}""";

    readonly FakeBackend backend = new();

    public void Dispose() => backend.Dispose();

    /// <summary>
    /// Each case gives the expected request, the events of success and failure, the call and the
    /// fields of the answer. Custom queries follow the built-in ones without replacing them, so the
    /// last case sends limit=5 and then limit=9.
    /// </summary>
    [Fact]
    public void Players_look_for_opponents() => backend.Check(
        new("GET lobby/guest/abc compare=level&delta=3&start=0&limit=25", "OnOppnsFound", "OnOppnSearchFailed",
            user => user.FindOpponents(limit: 25, TAG: FakeBackend.Tag), """ "all":{"data":[]},"friends":{"data":[]} """),
        new("GET lobby/guest/abc/random compare=level&delta=3&epsilon=5&limit=5&exclude_friends=0", "OnRandomOppnsFound",
            "OnRandomOppnSearchFailed", user => user.FindRandomOpponents(TAG: FakeBackend.Tag), """ "random":{"data":[]} """),
        new("GET lobby/guest/abc/random compare=xp&delta=2.5&epsilon=5&limit=5&exclude_friends=1&online_only=1&limit=9",
            "OnRandomOppnsFound", "OnRandomOppnSearchFailed", user => user.FindRandomOpponents(LobbyFilter.XP, 2.5f,
                exclude_friends: true, online_only: true, custom_queries: new Dictionary<string, string> { ["limit"] = "9" },
                TAG: FakeBackend.Tag), """ "random":{"data":[]} """));

    [Fact]
    public void Strangers_and_friends_are_found()
    {
        // Three braces mark an insertion here, so the space within the closing braces of the
        // picture is needed: without it three would meet.
        backend.AnswerFields = $$$"""
            "all":{"data":[{{{Bob}}},{"profile_scores":{}}]},
            "friends":{"data":[{"id":"cy","status":"registered","Status":"away","picture":{"data":{"url":"x"} }}]}
            """;
        // The second opponent has neither id nor name and is shown as somebody.
        Assert.Equal("OnOppnsFound([bob, somebody], [BXFriend], none)", backend.CallAndCollectEvents(user => user.FindOpponents()));
        var bob = backend.GetReceived<List<BXUser>>()[0];
        var friend = backend.GetReceived<List<BXFriend>>()[0];
        Assert.True(bob.is_bot);
        // A flag that the answer lacks stays null instead of turning false.
        Assert.Null(bob.locked);
        Assert.Equal(7, bob.profile_scores.scores["level"]);
        Assert.Equal("username, name", string.Join(", ", bob.attribs.Keys));
        Assert.Equal("guest", friend.mode);
        Assert.Equal("cy", friend.id);
        // The answer also has a lower-case status, whose value "registered" must not turn up here.
        Assert.Equal("away", friend.attrs["Status"]);
        // The address lies at picture.data.url in the answer and is flattened into one attribute.
        Assert.Equal("x", friend.attrs["picture_url"]);
    }

    /// <summary>
    /// A number as flag, a number as name and missing scores each make the whole search fail.
    /// </summary>
    [Theory]
    [InlineData("""{"profile_scores":{},"is_bot":1}"""), InlineData("""{"profile_scores":{},"name":1}""")]
    [InlineData("""{"id":"bob"}""")]
    public void An_unreadable_opponent_is_told(string opponent)
    {
        backend.AnswerFields = $$""" "random":{"data":[{{opponent}}]} """;
        Assert.Equal("OnRandomOppnSearchFailed(-20, none)", backend.CallAndCollectEvents(user => user.FindRandomOpponents()));
    }

    /// <summary>A random search isn't repeated after an error, as that would only make a busy server busier.</summary>
    [Fact]
    public void A_random_search_is_sent_once()
    {
        backend.CreateAnswer = _ => new("Busy", 503);
        Assert.StartsWith("OnServerError", backend.CallAndCollectEvents(user => user.FindRandomOpponents()));
        Assert.Single(backend.Requests);
        Assert.StartsWith("OnServerError", backend.CallAndCollectEvents(user => user.FindOpponents()));
        // One request came from the random search, so the plain one was tried three times.
        Assert.Equal(4, backend.Requests.Count());
    }
}
