/*
 * Checks how activities are posted and fetched, and how a fetched one is read. The cases given to
 * the fake backend pair a call with the request it must send, the events for success and failure,
 * and the fields of the answer. The second half sets an answer by hand and looks at the objects
 * that arrive with the event.
 */
using Scopes = Brevix.BXActivityRecord.Scopes;

namespace Kestrova.Tests;

public class ActivityTests
{
    [Fact]
    public void Players_tell_each_other_what_they_do()
    {
        using var backend = new FakeBackend();
        const string Done = "OnActivityPostSucceeded";
        const string Failed = "OnActivityPostFailed";
        const string None = """ "activities":[] """;
        // The type goes out in capitals. Scopes left out become "all", whereas an empty list is
        // sent as an empty value, so the two must not be treated alike. Extra data travels as JSON
        // text, {"x":1} in the second post.
        backend.Check(
            new("GET activity start=0&limit=100", "OnAppActivityFeedRetrieved", "OnAppActivityFeedFailed",
                _ => BXManager.FetchAppActivityFeed(TAG: FakeBackend.Tag), None),
            new("GET activity/guest/abc/inbox start=20&limit=10", "OnUserActivityInboxRetrieved",
                "OnUserActivityInboxRetrievalFailed", user => user.FetchActivityInbox(20, 10, FakeBackend.Tag), None),
            new("GET activity/guest/abc/outbox start=0&limit=100", "OnUserActivityOutboxRetrieved",
                "OnUserActivityOutboxRetrievalFailed", user => user.FetchActivityOutbox(TAG: FakeBackend.Tag), None),
            new("POST activity/guest/abc/post type=WIN&scopes=all", Done, Failed, user => user.PostActivity("win", TAG: FakeBackend.Tag)),
            new("POST activity/guest/abc/post type=WIN&extra_data=%7b%22x%22%3a1%7d&scopes=app%2cfriends%2cuser", Done, Failed,
                user => user.PostActivity("win", [Scopes.APP, Scopes.FRIENDS, Scopes.USER], new() { ["x"] = 1L }, FakeBackend.Tag)),
            new("POST activity/guest/abc/post type=WIN&scopes=", Done, Failed, user => user.PostActivity("win", [], TAG: FakeBackend.Tag)));

        backend.AnswerFields = """
            "activities":[{"activity_id":"1","activity_type":"WIN","source":"user","extra_data":null,
            "creation_time":"2020-05-01 10:00:00 +05:30","creator":{"attribs":{"username":"bob"},"is_bot":"TRUE"}}]
            """;
        backend.CallAndCollectEvents(user => user.FetchActivityInbox());
        var activity = Assert.Single(backend.GetReceived<List<BXActivityRecord>>());
        // Times are turned into UTC: 10:00 at +05:30 is 04:30, and the time stamp counts the
        // seconds to that same moment.
        Assert.Equal(new DateTime(2020, 5, 1, 4, 30, 0), activity.creation_time);
        Assert.Equal(1588307400ul, activity.creation_ts);
        Assert.Equal("bob", activity.creator!.attribs["username"]);
        // The flag comes as the text "TRUE" and must still be read as a truth value. A flag the
        // answer leaves out is false here.
        Assert.True(activity.creator.is_bot);
        Assert.False(activity.creator.locked);
    }
}
