using static Brevix.Events.Groups.Faction;

namespace Brevix;

public static partial class Groups
{
    public static partial class Manager
    {
        public static void ListFactions(string? TAG = null) =>
            BXRequest.Get($"groups/faction/list", TAG).Send(OnFactionListFailed, reply =>
            {
                var factions = reply.GetList<JsonMap>("factions").ConvertAll(data => new BXFaction(data));
                return () => OnFactionListRetrieved.Raise(factions, TAG);
            });

        public static void GetFactionDetails(string faction_id, string? TAG = null) =>
            GetFactionDetails(new BXFaction(faction_id), TAG);

        /// <summary>Unlike all other requests, this one needs the id with hyphens.</summary>
        public static void GetFactionDetails(BXFaction faction, string? TAG = null) =>
            BXRequest.Get($"groups/faction/{faction.id.ToString("D")}", TAG).Send(OnFactionDetailsFailed, reply =>
            {
                faction.update(reply.Get<JsonMap>("faction"));
                return () => OnFactionDetailsRetrieved.Raise(faction, TAG);
            });

        public static void JoinFaction(BXFaction faction, BXUser user, string? TAG = null) =>
            BXRequest.Post($"groups/{faction}/user/{user}/join", TAG)
                .Send(OnFactionJoinFailed, _ => () => OnFactionJoined.Raise(user, faction, TAG));

        public static void LeaveFaction(BXFaction faction, BXUser user, string? TAG = null) =>
            BXRequest.Post($"groups/{faction}/user/{user}/leave", TAG)
                .Send(OnFactionLeaveFailed, _ => () => OnFactionLeft.Raise(user, faction, TAG));

        public static void FetchFactionActivities(BXFaction faction, uint start = 0, uint limit = 100, string? TAG = null) =>
            BXRequest.Get($"groups/{faction}/activities", TAG)
                .Add("start", start)
                .Add("limit", limit)
                .Send(OnFactionActivityFeedFailed, reply =>
                {
                    var activities = BXActivityRecord.ReadAll(reply);
                    return () => OnFactionActivityFeedRetrieved.Raise(faction, activities, TAG);
                });

        public static void PostFactionActivity(BXFaction faction, BXUser user, string activity_type,
            IReadOnlyList<BXActivityRecord.Scopes>? scopes = null, JsonMap? extra_data = null, string? TAG = null) =>
            CreateActivityRequest(faction, user, activity_type, scopes, extra_data, TAG)
                .Send(OnFactionActivityPostFailed, _ => () => OnFactionActivityPosted.Raise(user, faction, TAG));

        public static void PostFactionMessage(BXFaction faction, BXUser user, JsonMap? msg, string? TAG = null) =>
            CreateMessageRequest(faction, user, msg, TAG).Send(OnFactionMsgPostFailed, _ => () => OnFactionMsgPosted.Raise(user, faction, TAG));
    }
}
