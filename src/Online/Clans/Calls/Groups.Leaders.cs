using static Brevix.Events.Groups.Clan;

namespace Brevix;

/// <summary>Requests that only some members may make; the server knows whom it permits. In lists, each user is a map of a mode and an id.</summary>
public static partial class Groups
{
    public static partial class Manager
    {
        /// <summary>Deletes a clan. <paramref name="force"/> deletes it even while it has other members.</summary>
        public static void DeleteClan(BXClan clan, BXUser user, bool force = false, string? TAG = null)
        {
            if (user is null)
                throw new ArgumentException("user object is null?");

            BXRequest.Post($"groups/{clan}/delete", TAG)
                .AddUser(user)
                .Add("force", force ? true : null)
                .Send(OnClanDeletionFailed, _ => () => OnClanDeleted.Raise(user, clan, force, TAG));
        }

        /// <summary>Changes the clan's attributes. Others stay, unless <paramref name="force_overwrite_attribs"/> is set.</summary>
        public static void UpdateClan(BXClan clan, BXUser user, JsonMap? new_attribs, bool force_overwrite_attribs = false,
            string? TAG = null) =>
            BXRequest.Post($"groups/{clan}", TAG)
                .AddUser(user)
                .AddEach(ToFields(new_attribs))
                .Add("replace_attrs", force_overwrite_attribs ? true : null)
                .Send(OnClanUpdateFailed, reply =>
                {
                    clan.update(reply.Get<JsonMap>("clan"));
                    return () => OnClanUpdated.Raise(user, clan, TAG);
                });

        public static void AddClanAdmins(BXClan clan, BXUser user, List<IReadOnlyDictionary<string, string>> new_admins,
            string? TAG = null) => ChangeAdmins(clan, user, new_admins, null, TAG);

        public static void RemoveClanAdmins(BXClan clan, BXUser user, List<IReadOnlyDictionary<string, string>> admins_to_remove,
            string? TAG = null) => ChangeAdmins(clan, user, admins_to_remove, remove: true, TAG);

        static void ChangeAdmins(BXClan clan, BXUser user, List<IReadOnlyDictionary<string, string>> users, bool? remove, string? tag) =>
            BXRequest.Post($"groups/{clan}/admins", tag)
                .AddUser(user)
                .Add("users", RequireIdentities(users))
                .Add("remove", remove)
                .Send(OnClanAdminsUpdateFailed, reply =>
                {
                    var admins = ReadAdmins(reply);
                    return () => OnClanAdminsUpdated.Raise(user, clan, admins, tag);
                });

        public static void SendClanInvites(BXClan clan, BXUser user, List<IReadOnlyDictionary<string, string>> invitees,
            string? TAG = null) =>
            BXRequest.Post($"groups/{clan}/invites", TAG)
                .AddUser(user)
                .Add("users", RequireIdentities(invitees))
                .Send(OnClanInvitesFailed, _ => () => OnClanInvitesSent.Raise(user, clan, TAG));

        static List<IReadOnlyDictionary<string, string>> RequireIdentities(List<IReadOnlyDictionary<string, string>> users)
        {
            string[] keys = ["mode", "id"];
            foreach (var user in users)
            {
                if (keys.FirstOrDefault(key => !user.ContainsKey(key)) is { } missing)
                    throw new ArgumentException($"{missing} key missing");

                foreach (var key in keys)
                    BXManager.Require(user[key], $"{key} value", "is empty");
            }

            return users;
        }

        /// <summary>Lists the users who wait to be admitted.</summary>
        public static void ListClanMembershipRequests(BXClan clan, BXUser user, string? TAG = null) =>
            BXRequest.Get($"groups/{clan}/membership/requests", TAG)
                .AddUser(user)
                .Send(OnClanMembershipReqListingFailed, reply =>
                {
                    var requests = reply.GetList<JsonMap>("membership_requests").ConvertAll(BXClanMembershipRequest.Read);
                    return () => OnClanMembershipRequestsRetrieved.Raise(clan, requests, TAG);
                });

        public static void UpdateClanMemberships(BXClan clan, BXUser user, string? accepted_role,
            List<BXClanMembershipRequest>? accepted, List<BXClanMembershipRequest>? rejected, string? TAG = null)
        {
            var answers = new[] { (Accept: true, To: accepted ?? []), (Accept: false, To: rejected ?? []) };
            BXRequest.Post($"groups/{clan}/membership/requests", TAG)
                .AddUser(user)
                .Add("requests", answers.Where(answer => answer.To.Count > 0).Select(answer => new JsonMap
                {
                    ["accept"] = answer.Accept,
                    ["request_ids"] = answer.To.Select(request => request.request_id),
                }))
                .Add("role", accepted_role is "" ? null : accepted_role)
                .Send(OnClanMembershipUpdateFailed, reply =>
                {
                    var failed = !reply.HasValue("failed_requests") ? [] : reply.GetList<JsonMap>("failed_requests").ConvertAll(data =>
                    {
                        var id = JsonMap.ReadId(data, "request_id");
                        var request = answers.SelectMany(answer => answer.To).FirstOrDefault(candidate => candidate.request_id == id);
                        return request with { failed = true, extra_data = data.Find<JsonMap>("extra") ?? request.extra_data };
                    });
                    return () => OnClanMembershipsUpdated.Raise(user, clan, failed, TAG);
                });
        }

        public static void RemoveClanMember(BXClan clan, BXUser admin, BXUser target_user, string? TAG = null)
        {
            BXManager.Require(target_user, "target_user");
            BXManager.Require(admin, "admin user's");
            // The mode, which is the kind of the id, may name an attribute, such as "fbid". The server expects the service, such as "fb".
            if (BXUser.ID_ATTRS.Contains(target_user.mode))
                target_user.mode = BXUser.getServiceForMode(target_user.mode);

            BXRequest.Post($"groups/{clan}/user/{admin}/remove", TAG)
                .AddUser("user", target_user)
                .Send(OnClanMemberRemovalFailed, _ => () => OnClanMemberRemoved.Raise(clan, admin, target_user, TAG));
        }

        public static void TransferClanOwnership(BXClan clan, BXUser cur_owner, BXUser new_owner, string? old_owner_new_role = null,
            string? TAG = null)
        {
            BXManager.Require(new_owner, "new_owner");
            BXManager.Require(cur_owner, "cur_owner's");
            BXRequest.Post($"groups/{clan}/{cur_owner}/ownership/transfer", TAG)
                .AddUser("user", new_owner)
                .Add("new_role", old_owner_new_role is "" ? null : old_owner_new_role)
                .Send(OnClanOwnershipTransferFailed, reply =>
                {
                    clan.update(reply.Get<JsonMap>("clan"));
                    return () => OnClanOwnershipTransferred.Raise(clan, cur_owner, new_owner, TAG);
                });
        }

        public static void PromoteMember(BXClan clan, BXUser caller, BXUser member, string new_role, string? TAG = null) =>
            AddRoleChange(caller, member, new_role, BXRequest.Post($"groups/{clan}/{caller}/promote", TAG))
                .Send(OnClanPromotionFailed, _ => () => OnClanPromotionSucceeded.Raise(clan, member, new_role, TAG));

        public static void DemoteMember(BXClan clan, BXUser caller, BXUser member, string new_role, string? TAG = null) =>
            AddRoleChange(caller, member, new_role, BXRequest.Post($"groups/{clan}/{caller}/demote", TAG))
                .Send(OnClanDemotionFailed, _ => () => OnClanDemotionSucceeded.Raise(clan, member, new_role, TAG));

        static BXRequest AddRoleChange(BXUser caller, BXUser member, string role, BXRequest request)
        {
            BXManager.Require(role, "new role");
            BXManager.Require(member, "target user's");
            BXManager.Require(caller, "caller's");
            return request.AddUser("user", member).Add("target_role", role);
        }
    }
}
