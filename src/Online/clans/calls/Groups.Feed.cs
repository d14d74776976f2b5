using static Brevix.Events.Groups.Clan;

namespace Brevix;

public static partial class Groups
{
    public static partial class Manager
    {
        /// The time is in seconds since 1970; with 0 all count.
        public static void FetchClanActivities(BXClan clan, ulong since_ts = 0, uint start = 0, uint limit = 100,
            string? TAG = null) => FetchClanActivities(clan, since_ts, start, limit, TAG, () => { });

        internal static void FetchClanActivities(BXClan clan, ulong since_ts, uint start, uint limit, string? TAG, Action arrived) =>
            BXRequest.Get($"groups/{clan}/activities", TAG)
                .Add("start", start)
                .Add("limit", limit)
                .Add("since", since_ts == 0 ? null : since_ts)
                .Send(OnClanActivityFeedFailed, reply =>
                {
                    var activities = BXActivityRecord.ReadAll(reply);
                    arrived();
                    return () => OnClanActivityFeedRetrieved.Raise(clan, activities, TAG);
                });

        /// Of the clan whose news are asked for all the time.
        public static void FetchNextClanActivities(string? TAG = null) => ClanActivityManager.FetchNextActivities(TAG);

        public static void PostClanActivity(BXClan clan, BXUser user, string activity_type,
            IReadOnlyList<BXActivityRecord.Scopes>? scopes = null, JsonMap? extra_data = null, string? TAG = null) =>
            Activity(clan, user, activity_type, scopes, extra_data, TAG)
                .Send(OnClanActivityPostFailed, _ => () => OnClanActivityPosted.Raise(user, clan, TAG));

        public static void PostClanMessage(BXClan clan, BXUser user, JsonMap? msg, string? TAG = null) =>
            Message(clan, user, msg, TAG).Send(OnClanMsgPostFailed, _ => () => OnClanMsgPosted.Raise(user, clan, TAG));

        static BXRequest Activity(BXUserGroup group, BXUser user, string type, IReadOnlyList<BXActivityRecord.Scopes>? scopes,
            JsonMap? extra_data, string? tag) =>
            BXRequest.Post($"groups/{group}/activities", tag).AddUser(user).AddActivity(type, scopes, extra_data);

        static BXRequest Message(BXUserGroup group, BXUser user, JsonMap? msg, string? tag) =>
            BXRequest.Post($"groups/{group}/msg/post", tag).AddUser("sender", user).Add("msg", WireJson.Write(msg));
    }
}
