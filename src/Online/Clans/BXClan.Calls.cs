namespace Brevix;

/// <summary>Calls for this clan. <see cref="Groups.Manager"/> has every call.</summary>
public sealed partial class BXClan
{
    /// <summary>The user on this device, who must lead the clan.</summary>
    static BXUser Leader => BXManager.User ?? throw new InvalidOperationException("Nobody is logged in.");

    public static void Create(BXUser owner, JsonMap? attributes, string? TAG = null) =>
        Groups.Manager.CreateClan(owner, attributes, TAG);

    public static void Search(IReadOnlyDictionary<string, string> queries, int start = 0, int? limit = null, string? TAG = null) =>
        Groups.Manager.SearchClans(queries, start, limit, TAG);

    public static void ListAvailablePermissions(string? TAG = null) => Groups.Manager.ListAvailableClanPermissions(TAG);
    public static void ListAvailableRoles(string? TAG = null) => Groups.Manager.ListAvailableClanRoles(TAG);
    public static void ListClanConfigs(string? TAG = null) => Groups.Manager.ListClanConfigs(TAG);

    public static void ListConfigDetails(string config_type, string? TAG = null) =>
        Groups.Manager.ListConfigDetails(config_type, TAG);

    public static void ListClanInvites(BXUser user, string? TAG = null) => Groups.Manager.ListClanInvites(user, TAG);

    public static void FetchUserTrailForAllClans(BXUser user, string? evt_type = null, ulong start = 0, ulong limit = 100,
        string? TAG = null) => Groups.Manager.FetchUserTrail(user, null, evt_type, start, limit, TAG);

    public void FetchUserTrail(BXUser user, string? evt_type = null, ulong start = 0, ulong limit = 100, string? TAG = null) =>
        Groups.Manager.FetchUserTrail(user, this, evt_type, start, limit, TAG);

    public void Join(BXUser user, string? invite_id = null, string? role = null, string? TAG = null) =>
        Groups.Manager.JoinClan(this, user, invite_id, role, TAG);

    public void Leave(BXUser user, string? TAG = null) => Groups.Manager.LeaveClan(this, user, TAG);
    public void ListMembers(string? TAG = null) => Groups.Manager.ListClanMembers(this, TAG);
    public void ListAdmins(string? TAG = null) => Groups.Manager.ListClanAdmins(this, TAG);

    public void FetchActivities(ulong since_ts = 0, uint start = 0, uint limit = 100, string? TAG = null) =>
        Groups.Manager.FetchClanActivities(this, since_ts, start, limit, TAG);

    public void PostActivity(BXUser user, string activity_type, IReadOnlyList<BXActivityRecord.Scopes>? scopes = null,
        JsonMap? extra_data = null, string? TAG = null) =>
        Groups.Manager.PostClanActivity(this, user, activity_type, scopes, extra_data, TAG);

    public void PostMessage(BXUser user, JsonMap? msg, string? TAG = null) => Groups.Manager.PostClanMessage(this, user, msg, TAG);

    public void Delete(BXUser user, bool force = false, string? TAG = null) => Groups.Manager.DeleteClan(this, user, force, TAG);

    public void Update(BXUser user, JsonMap? new_attribs, bool force_overwrite_attribs = false, string? TAG = null) =>
        Groups.Manager.UpdateClan(this, user, new_attribs, force_overwrite_attribs, TAG);

    public void AddAdmins(BXUser user, List<IReadOnlyDictionary<string, string>> new_admins, string? TAG = null) =>
        Groups.Manager.AddClanAdmins(this, user, new_admins, TAG);

    public void RemoveAdmins(BXUser user, List<IReadOnlyDictionary<string, string>> admins_to_remove, string? TAG = null) =>
        Groups.Manager.RemoveClanAdmins(this, user, admins_to_remove, TAG);

    public void SendInvites(BXUser user, List<IReadOnlyDictionary<string, string>> invitees, string? TAG = null) =>
        Groups.Manager.SendClanInvites(this, user, invitees, TAG);

    public void ListMembershipRequests(BXUser user, string? TAG = null) =>
        Groups.Manager.ListClanMembershipRequests(this, user, TAG);

    public void UpdateMemberships(BXUser user, string? accepted_role, List<BXClanMembershipRequest>? accepted,
        List<BXClanMembershipRequest>? rejected, string? TAG = null) =>
        Groups.Manager.UpdateClanMemberships(this, user, accepted_role, accepted, rejected, TAG);

    public void RemoveMember(BXUser member_to_remove, string? TAG = null) =>
        Groups.Manager.RemoveClanMember(this, Leader, member_to_remove, TAG);

    public void TransferOwnership(BXUser new_owner, string? old_owner_new_role = null, string? TAG = null) =>
        Groups.Manager.TransferClanOwnership(this, Leader, new_owner, old_owner_new_role, TAG);

    public void PromoteMember(BXUser member, string new_role, string? TAG = null) =>
        Groups.Manager.PromoteMember(this, Leader, member, new_role, TAG);

    public void DemoteMember(BXUser member, string new_role, string? TAG = null) =>
        Groups.Manager.DemoteMember(this, Leader, member, new_role, TAG);
}
