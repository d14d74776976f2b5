/*
 * Checks how players fetch, request, answer and drop friends, and how differing server records
 * become BXFriend and BXFriendRequest objects. The first test compares requests and event names;
 * the theories put a JSON record into the fake backend's answer, make the call, and examine the
 * list that came with the event. xUnit creates the class anew for each case, so each starts with a
 * fresh backend and no requests.
 */
namespace Kestrova.Tests;

public sealed class FriendTests : IDisposable
{
    readonly FakeBackend backend = new();
    readonly BXUser bob = new("username", "bob");

    public void Dispose() => backend.Dispose();

    /// <summary>
    /// Friend requests carry the friends as one escaped JSON list, whereas a reply or an
    /// unfriending names its one friend in two fields, friend:mode and friend:id. Left to their
    /// defaults, a reply accepts and confirm is 0.
    /// </summary>
    [Fact]
    public void Players_find_friends_and_part() => backend.Check(
        new("POST social/graph/guest/abc/token token=t&expires=0", "OnTokenUpdateSuccess", "OnTokenUpdateFailed",
            user => user.UpdateToken("t", 0, FakeBackend.Tag)),
        new("GET social/graph/guest/abc show=all&start=0&limit=10", "OnFriendListRetrieved", "OnFriendListRetrievalFailed",
            user => user.FetchFriends(TAG: FakeBackend.Tag), """ "friends":[] """),
        new("POST social/graph/guest/abc/friend_requests friends=%5b%7b%22mode%22%3a%22username%22%2c%22id%22%3a%22bob%22%7d%5d",
            "OnFriendRequestsSent", "OnFriendRequestSendFailed",
            user => user.SendFriendRequests([bob], FakeBackend.Tag), """ "found":1 """),
        new("GET social/graph/guest/abc/friend_requests", "OnFriendRequestsRetrieved", "OnFriendRequestRetrievalFailed",
            user => user.ListFriendRequests(FakeBackend.Tag), """ "count":0 """),
        new("POST social/graph/guest/abc/friend_requests/reply req_id=41&friend%3amode=username&friend%3aid=bob&reply=accept",
            "OnFriendRequestReplied", "OnFriendRequestReplyFailed",
            user => user.FriendRequestReply(new("41", bob, null), TAG: FakeBackend.Tag)),
        new("POST social/graph/guest/abc/friend_requests/unfriend confirm=0&friend%3amode=username&friend%3aid=bob",
            "OnUnfriendCompleted", "OnUnfriendFailed", user => BXManager.Unfriend(user, bob, TAG: FakeBackend.Tag)));

    /// <summary>
    /// The check comes before sending: an empty mode throws at the call itself, and no request goes
    /// out.
    /// </summary>
    [Fact]
    public void Nobody_can_be_dropped_without_a_name()
    {
        Assert.Equal("Friend's mode cannot be empty",
            Assert.Throws<ArgumentException>(() => BXManager.Unfriend(bob, new("", ""))).Message);
        Assert.Empty(backend.Requests);
    }

    /// <summary>
    /// The friend's mode is taken from src, as with "tw", but for "me" from mode, and is "guest" if
    /// both are missing. The status ignores case, and an empty one counts as registered. A
    /// profile_scores that is a number, not an object, makes no user.
    /// </summary>
    [Theory]
    [InlineData("""{"src":"tw","mode":"fbid","id":"1","status":"UnRegistered","picture":{"data":{"url":null}}}""",
        "tw", BXFriendStatus.UNREGISTERED, false)]
    [InlineData("""{"src":"me","mode":"fbid","status":"","picture":{"data":{"url":null}},"profile_scores":3}""",
        "fbid", BXFriendStatus.REGISTERED, false)]
    [InlineData("""{"status":"registered","picture":{"data":{"url":""}},"attribs":{"name":"Bob"},"profile_scores":{}}""",
        "guest", BXFriendStatus.REGISTERED, true)]
    public void Friends_come_from_many_places(string data, string mode, BXFriendStatus status, bool plays)
    {
        backend.AnswerFields = $"\"friends\":[{data}]";
        backend.CallAndCollectEvents(user => user.FetchFriends());
        var friend = Assert.Single(backend.GetReceived<List<BXFriend>>());
        Assert.Equal(mode, friend.mode);
        Assert.Equal(status, friend.status);
        Assert.Equal(plays, friend.user != null);
        // None of the records gives a width, and their picture addresses are null or empty, yet
        // there is a picture 128 wide.
        Assert.Equal(128, friend.picture!.Width);
        // Also holds without a src, as in the third record: both sides are null then.
        Assert.Equal(friend.src, friend.attrs.GetValueOrDefault("src"));
    }

    /// <summary>
    /// The email goes before the device id. An empty value is passed over, so the second case falls
    /// through to deviceid, whose mode is "guest". A name alone is no identity: the sender exists,
    /// but its mode and id are null.
    /// </summary>
    [Theory]
    [InlineData("""{"email":"e","deviceid":"d"}""", "email", "e"), InlineData("""{"fbid":"","deviceid":"d"}""", "guest", "d")]
    [InlineData("""{"name":"Bob"}""", null, null)]
    public void An_answer_goes_to_the_first_identity(string attributes, string? mode, string? id)
    {
        backend.AnswerFields = $$$"""
            "count":1,"requests":[{"id":"41","expiry":"2027-01-25 20:22:24 +01:00","sender":{"attribs":{{{attributes}}}}}]
            """;
        backend.CallAndCollectEvents(user => user.ListFriendRequests());
        var request = Assert.Single(backend.GetReceived<List<BXFriendRequest>>());
        Assert.Equal("41", request.req_id);
        Assert.Equal(mode, request.sender!.mode);
        Assert.Equal(id, request.sender.id);
        // The offset is taken off, giving UTC: 20:22:24 at +01:00 is 19:22:24.
        Assert.Equal(new DateTime(2027, 1, 25, 19, 22, 24), request.expiry);
    }
}
