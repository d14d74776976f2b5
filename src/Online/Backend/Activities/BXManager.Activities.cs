/*
 * Reads activity feeds and posts to them. The three fetch methods differ only in their path and
 * their pair of signals; FetchActivities adds the range, sends the request and reads the reply.
 * Callers get nothing back directly: results and failures arrive through Events.ActivityFeed,
 * where the TAG tells requests apart. Posting goes through AddActivity instead, and its missing
 * scopes are replaced by ALL, which is sent as "all".
 */
namespace Brevix;

public sealed partial class BXManager
{
    /// <summary>Fetches the activities that everybody may see.</summary>
    public static void FetchAppActivityFeed(uint start = 0, uint limit = 100, string? TAG = null) =>
        FetchActivities(BXRequest.Get($"activity", TAG), start, limit,
            Events.ActivityFeed.OnAppActivityFeedRetrieved, Events.ActivityFeed.OnAppActivityFeedFailed);

    /// <summary>Fetches what others have posted to the user.</summary>
    public static void FetchUserActivityInbox(BXUser user, uint start = 0, uint limit = 100, string? TAG = null) =>
        FetchActivities(BXRequest.Get($"activity/{user}/inbox", TAG), start, limit,
            Events.ActivityFeed.OnUserActivityInboxRetrieved, Events.ActivityFeed.OnUserActivityInboxRetrievalFailed);

    /// <summary>Fetches what the user has posted to others.</summary>
    public static void FetchUserActivityOutbox(BXUser user, uint start = 0, uint limit = 100, string? TAG = null) =>
        FetchActivities(BXRequest.Get($"activity/{user}/outbox", TAG), start, limit,
            Events.ActivityFeed.OnUserActivityOutboxRetrieved, Events.ActivityFeed.OnUserActivityOutboxRetrievalFailed);

    /// <summary>
    /// Each caller must pass the two signals that belong to its path, since nothing here checks
    /// that they match. With the defaults, the request carries start=0 and limit=100.
    /// </summary>
    static void FetchActivities(BXRequest request, uint start, uint limit, RequestSignal<List<BXActivityRecord>> done,
        RequestSignal<BXException> failed) => request.Add("start", start).Add("limit", limit).Send(failed, reply =>
        {
            // All activities are read before the action that raises them is returned, so a
            // malformed entry that throws here keeps the done signal from being raised.
            var activities = BXActivityRecord.ReadAll(reply);
            return () => done.Raise(activities, request.TAG);
        });

    /// <summary>Posts an activity. Without scopes, everybody may see it.</summary>
    public static void PostActivity(BXUser user, string activity_type, IReadOnlyList<BXActivityRecord.Scopes>? scopes = null,
        JsonMap? extra_data = null, string? TAG = null) =>
        BXRequest.Post($"activity/{user}/post", TAG)
            .AddActivity(activity_type, scopes ?? [BXActivityRecord.Scopes.ALL], extra_data)
            .Send(Events.ActivityFeed.OnActivityPostFailed, Events.ActivityFeed.OnActivityPostSucceeded);
}
