/*
 * Checks the requests around a player's profile and what is read from the answers: login,
 * attributes, search and match history. All tests share one fake backend, whose user is guest
 * "abc" and which records requests and events. A login takes two requests, first the login itself
 * and then the profile, and it only succeeds once the profile could be read.
 */
namespace Kestrova.Tests;

public sealed class BackendProfileTests : IDisposable
{
    /// <summary>
    /// Mixes the ways in which values may arrive: a flag as text, whole numbers with a decimal
    /// part, a number with a thousands separator and a group without content.
    /// </summary>
    const string Profile = """
        "joined":"2026-12-01 10:00:00 +00:00","brevix_id":1234,"is_bot":"TRUE","attribs":{"username":"alice","age":12.0},
        "profile_scores":{"level":7,"xp":"1,000.5"},"active_sessions":[],"wallet":{"currencies":{"gold":5.0}},
        "groups":{"team":{},"clan":{"id":"0123456789abcdef0123456789abcdef","name":"Falcons"}}
        """;

    readonly FakeBackend backend = new();

    public void Dispose() => backend.Dispose();

    /// <summary>
    /// Creating a player adds the login id as an attribute of its own, fbid here. In a search,
    /// values that begin with an operator are joined to the name as they are, and others get an
    /// equals sign: "12" becomes fbid=12, and an empty value x=.
    /// </summary>
    [Fact]
    public void Players_ask_for_profiles() => backend.Check(
        new("POST profile/fb/1/new attrib%3afbid=1&attrib%3aname=Al", "OnProfileCreated", "OnProfileCreationFailed",
            _ => BXUser.Create("fb", "1", new Dictionary<string, string> { ["name"] = "Al" }, FakeBackend.Tag)),
        new("GET profile/guest/abc", "OnProfileRetrieved", "OnProfileRetrievalFailed",
            user => user.RefreshProfile(FakeBackend.Tag), Profile),
        new("GET profile/guest/abc/logout", "OnLogoutSucceeded", "OnLogoutFailed", user => user.Logout(FakeBackend.Tag)),
        new("POST profile/guest/abc attrib%3anick=Al", "OnProfileUpdated", "OnProfileUpdateFailed", user =>
        {
            user.SetAttribute("nick", "Al");
            user.UpdateProfile(FakeBackend.Tag);
        }),
        new("POST profile/search query=nick~%3dbob&query=level%3e%3d10&query=fbid%3d12&query=x%3d&extra_fields=a%2cb",
            "OnProfileSearchCompleted", "OnProfileSearchFailed", _ => BXUser.Search(new OrderedDictionary<string, string>
            { ["nick"] = "~=bob", ["level"] = ">=10", ["fbid"] = "12", ["x"] = "" }, ["a", "b"], FakeBackend.Tag), """ "count":0 """),
        new("GET profile/guest/abc/history start=0&limit=10&order=desc", "OnHistoryRetrieved", "OnHistoryRequestFailed",
            user => user.FetchHistory(TAG: FakeBackend.Tag), """ "paging":null,"history":{"count":0} """));

    [Fact]
    public void A_login_is_done_when_the_profile_is_there()
    {
        backend.AnswerFields = Profile;
        Assert.Equal("OnLoginSucceeded(abc, t)", backend.CallAndCollectEvents(user => user.Login("s", "t")));
        // The event carries the tag of the login call, though it is raised only after the second
        // request.
        Assert.Equal(["POST profile/guest/abc/login password=s", "GET profile/guest/abc"], backend.Requests);
        var alice = BXManager.User!;
        Assert.Equal(backend.User, alice);
        Assert.Equal("1234", alice.bx_id);
        Assert.True(alice.is_bot);
        Assert.Null(alice.locked);
        // Attributes are kept as text, and a number loses its empty decimal part: 12.0 becomes
        // "12". The score "1,000.5" is read as 1000.5.
        Assert.Equal("12", alice.attribs["age"]);
        Assert.Equal(1000.5, alice.profile_scores.scores["xp"]);
        Assert.Equal(5, alice.wallet.get("gold"));
        // The empty team makes no group, so the clan is the only one.
        Assert.Equal(alice, Assert.IsType<BXClan>(Assert.Single(alice.groups!)).member);
    }

    [Fact]
    public void A_login_without_a_readable_profile_fails()
    {
        var other = new BXUser("username", "bob");
        backend.AnswerFields = """ "profile_scores":{} """;
        // Two events are due, first for the profile and then for the login, so the call has to
        // wait for both. The failed login still leaves its player as the current user.
        Assert.Equal("OnProfileRetrievalFailed(-20, t), OnLoginFailed(-20, t)", backend.CallAndCollectEvents(_ => other.Login(TAG: "t"), minEvents: 2));
        Assert.Equal("POST profile/username/bob/login", backend.Requests.First());
        Assert.Equal(other, BXManager.User);
    }

    [Fact]
    public void Only_what_arrived_counts_as_sent()
    {
        var user = backend.User;
        user.SetAttribute("deviceid", "new");
        user.SetAttribute("nick", "Al");
        // The nick changes again while the update with "Al" is under way. The answer may only
        // settle the values that were sent, so "Bo" stays to be sent.
        backend.CallAndCollectEvents(_ =>
        {
            user.UpdateProfile();
            user.SetAttribute("nick", "Bo");
        });
        Assert.Equal("new", user.id);
        backend.CallAndCollectEvents(_ => user.UpdateProfile());
        // The device id that arrived is the player's id from now on, also in the address. It isn't
        // sent again.
        Assert.Equal("POST profile/guest/new attrib%3anick=Bo", backend.Requests.Last());
        // Nothing is left to send, so no request may go out and there is no event to wait for. The
        // logout after it gives a stray request the chance to show: two updates and the logout
        // make three.
        user.UpdateProfile();
        backend.CallAndCollectEvents(_ => user.Logout());
        Assert.Equal(3, backend.Requests.Count());
    }

    [Fact]
    public void The_history_tells_old_matches_from_the_players_side()
    {
        backend.AnswerFields = """
            "paging":{"next":{"start":10}},"history":{"count":2,"data":[
            {"sess_id":"9f","result":"win","league_id":101,"score":1500.0,"creator":false,"extra":{"custom":{"x":1}},
            "oppn_extra":null,"start_time":"2020-01-02 03:04:05 +05:30","oppn":{"username":"bob"}},
            {"sess_id":"9e","result":null,"extra":null,"oppn_extra":{},"oppn":{}}]}
            """;
        // The 10 is the start of the next page, taken from the paging part of the answer.
        Assert.Equal("OnHistoryRetrieved(abc, [BXHistoryRecord, BXHistoryRecord], 10, none)",
            backend.CallAndCollectEvents(user => user.FetchHistory()));
        var first = backend.GetReceived<List<BXHistoryRecord>>()[0];
        var second = backend.GetReceived<List<BXHistoryRecord>>()[1];
        Assert.Equal("101", first.league_id);
        Assert.Equal(1500, first.my_score);
        // A score the answer doesn't mention is -1, which keeps it apart from a real 0.
        Assert.Equal(-1, first.oppn_score);
        // The record says that the player didn't create the match, so the opponent did. The second
        // record doesn't say it, and its creator stays null.
        Assert.Equal("bob", first.creator!.attribs["username"]);
        // The time is turned into UTC, which here falls on the day before: 03:04:05 at +05:30 is
        // 21:34:05. A missing time gives the default date and a time stamp of 0.
        Assert.Equal(new DateTime(2020, 1, 1, 21, 34, 5), first.start_time);
        Assert.Equal(1577914445ul, first.start_time_timestamp);
        Assert.Equal(default, second.start_time);
        Assert.Equal(0ul, second.start_time_timestamp);
        Assert.Equal(-1, second.my_score);
        Assert.Null(second.creator);
    }
}
