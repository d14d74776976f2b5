using static Brevix.Events.Groups.Clan;

namespace Brevix;

public static partial class Groups
{
    public static partial class Manager
    {
        public static void CreateClan(BXUser owner, JsonMap? attributes, string? TAG = null) =>
            BXRequest.Post($"groups/clan/user/{owner}/new", TAG)
                .AddEach(ToFields(attributes))
                .Send(OnClanCreationFailed, reply =>
                {
                    var clan = new BXClan(reply.Get<JsonMap>("clan"));
                    return () => OnClanCreated.Raise(owner, clan, TAG);
                });

        static IEnumerable<KeyValuePair<string, string>>? ToFields(JsonMap? attributes) =>
            attributes?.Select(attribute => KeyValuePair.Create(attribute.Key, attribute.Value as string ?? WireJson.Write(attribute.Value)));

        /// <summary>Joins an open clan, or with an invitation any clan, at once. Otherwise the clan must first answer the request.</summary>
        public static void JoinClan(BXClan clan, BXUser user, string? invite_id = null, string? role = null, string? TAG = null)
        {
            var invite = string.IsNullOrEmpty(invite_id) ? Guid.Empty : Guid.Parse(invite_id);
            BXRequest.Post($"groups/{clan}/user/{user}/join", TAG)
                .Add("invite_id", invite == Guid.Empty ? null : invite)
                .Add("role", role is "" ? null : role)
                .Send(OnClanJoinFailed, reply =>
                {
                    var request = reply.Find<string>("membership_request_id");
                    if (request is null)
                    {
                        clan.member = user;
                        clan.member_role = clan.member_role with { name = role };
                    }

                    return () => OnClanJoined.Raise(user, clan, request, TAG);
                });
        }

        public static void LeaveClan(BXClan clan, BXUser user, string? TAG = null) =>
            BXRequest.Post($"groups/{clan}/user/{user}/leave", TAG)
                .Send(OnClanLeaveFailed, _ => () => OnClanLeft.Raise(user, clan, TAG));

        public static void ListClanMembers(BXClan clan, string? TAG = null) =>
            BXRequest.Get($"groups/{clan}/members", TAG).Send(OnClanMemberListFailed, reply =>
            {
                var members = new OrderedDictionary<BXUser, string?>();
                foreach (var data in reply.GetList<JsonMap>("members"))
                    members.Add(BXUser.Read(data), data.Find<string>("role"));

                return () => OnClanMemberListRetrieved.Raise(clan, members, TAG);
            });

        public static void ListClanAdmins(BXClan clan, string? TAG = null) =>
            BXRequest.Get($"groups/{clan}/admins", TAG).Send(OnClanAdminListFailed, reply =>
            {
                var admins = ReadAdmins(reply);
                return () => OnClanAdminListRetrieved.Raise(clan, admins, TAG);
            });

        static List<BXUser> ReadAdmins(JsonMap reply) => reply.GetList<JsonMap>("admins").ConvertAll(BXUser.Read);

        /// <summary>Lists the invitations that the user has received.</summary>
        public static void ListClanInvites(BXUser user, string? TAG = null) =>
            BXRequest.Get($"groups/clan/user/{user}/invites", TAG).Send(OnClanInviteListFailed, reply =>
            {
                var invites = reply.GetNullable<List<object?>>("clan_invites") is null ? []
                    : reply.GetList<JsonMap>("clan_invites").ConvertAll(data =>
                        BXGroupInvite.Read(data, data.HasValue("clan") ? BXUserGroup.Read("clan", data) : null));
                return () => OnClanInvitesRetrieved.Raise(user, invites, TAG);
            });

        /// <summary>Fetches the user's history with one clan or with all; <paramref name="evt_type"/> limits it to one type of event.</summary>
        public static void FetchUserTrail(BXUser user, BXClan? clan = null, string? evt_type = null, ulong start = 0,
            ulong limit = 100, string? TAG = null) =>
            BXRequest.Post($"groups/clan/user/{user}/history", TAG)
                .Add("clan_id", clan?.id)
                .Add("evt", evt_type is "" ? null : evt_type)
                .Add("start", start)
                .Add("limit", limit)
                .Send(OnClanTrailFailed, reply =>
                {
                    var trail = reply.GetList<JsonMap>("events").ConvertAll(BXGroupTrailRecord.Read);
                    return () => OnClanTrailRetrieved.Raise(trail, TAG);
                });
    }
}
