using static Brevix.Events.Groups.Clan;

namespace Brevix;

public static partial class Groups
{
    public static partial class Manager
    {
        const uint MaxPageSize = 100;

        /// <summary>Fetches a page of the clan's news. <paramref name="since_ts"/> is in seconds since 1970; 0 means all.</summary>
        public static void FetchClanActivities(BXClan clan, ulong since_ts = 0, uint start = 0, uint limit = 100,
            string? TAG = null) =>
            FetchClanActivities(clan, since_ts, start, limit, TAG, activities => OnClanActivityFeedRetrieved.Raise(clan, activities, TAG));

        /// <summary>Fetches all news since <paramref name="since_ts"/>, in several pages if necessary. The server sends the newest page first.</summary>
        internal static void FetchAllClanActivities(BXClan clan, ulong since_ts, uint firstPageSize, string? TAG, Action arrived)
        {
            var all = new List<BXActivityRecord>();
            Fetch(Math.Min(firstPageSize, MaxPageSize));

            void Fetch(uint pageSize) => FetchClanActivities(clan, since_ts, (uint)all.Count, pageSize, TAG, activities =>
            {
                all.InsertRange(0, activities);
                if (activities.Count >= pageSize)
                {
                    Fetch(MaxPageSize);
                    return;
                }

                arrived();
                OnClanActivityFeedRetrieved.Raise(clan, all, TAG);
            });
        }

        static void FetchClanActivities(BXClan clan, ulong since_ts, uint start, uint limit, string? TAG, Action<List<BXActivityRecord>> arrived) =>
            BXRequest.Get($"groups/{clan}/activities", TAG)
                .Add("start", start)
                .Add("limit", limit)
                .Add("since", since_ts == 0 ? null : since_ts)
                .Send(OnClanActivityFeedFailed, reply =>
                {
                    var activities = BXActivityRecord.ReadAll(reply);
                    return () => arrived(activities);
                });

        /// <summary>Fetches the news of the clan that <see cref="ClanActivityManager"/> polls.</summary>
        public static void FetchNextClanActivities(string? TAG = null) => ClanActivityManager.FetchNextActivities(TAG);

        public static void PostClanActivity(BXClan clan, BXUser user, string activity_type,
            IReadOnlyList<BXActivityRecord.Scopes>? scopes = null, JsonMap? extra_data = null, string? TAG = null) =>
            CreateActivityRequest(clan, user, activity_type, scopes, extra_data, TAG)
                .Send(OnClanActivityPostFailed, _ => () => OnClanActivityPosted.Raise(user, clan, TAG));

        public static void PostClanMessage(BXClan clan, BXUser user, JsonMap? msg, string? TAG = null) =>
            CreateMessageRequest(clan, user, msg, TAG).Send(OnClanMsgPostFailed, _ => () => OnClanMsgPosted.Raise(user, clan, TAG));

        static BXRequest CreateActivityRequest(BXUserGroup group, BXUser user, string type, IReadOnlyList<BXActivityRecord.Scopes>? scopes,
            JsonMap? extra_data, string? tag) =>
            BXRequest.Post($"groups/{group}/activities", tag).AddUser(user).AddActivity(type, scopes, extra_data);

        static BXRequest CreateMessageRequest(BXUserGroup group, BXUser user, JsonMap? msg, string? tag) =>
            BXRequest.Post($"groups/{group}/msg/post", tag).AddUser("sender", user).Add("msg", WireJson.Write(msg));
    }
}
