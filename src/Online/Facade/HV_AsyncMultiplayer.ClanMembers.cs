/*
 * Sends membership requests to the backend and applies the answers to the game's record of the
 * clan. A public method checks the player's state, with InitialCheck last, so that it runs only
 * for calls that pass the other conditions. The answer comes later to a handler registered in
 * SubscribeToClanMembers, which updates the record where needed and raises an event. Joining takes
 * several replies: OnClanJoinAnswered starts the entry and OnClanMembers completes it. The fields
 * accepted, rejected and oldOwnerNewRole carry values from a request to its answer, and a newer
 * request overwrites them.
 */
using Brevix;
using static Brevix.Events.Groups.Clan;

namespace Kestrova;

/// <summary>The members of a clan: how they join, which roles they have, and how they leave.</summary>
public sealed partial class HV_AsyncMultiplayer
{
    /// <summary>What each role permits.</summary>
    public HV_ClanRoles ClanRoles { get; private set; } = new();

    /// <summary>The requests that the last answer has accepted.</summary>
    List<HV_ClanJoinRequest> accepted = [];

    /// <summary>The requests that the last answer has rejected.</summary>
    List<HV_ClanJoinRequest> rejected = [];

    /// <summary>
    /// Kept from the request, because the reply to a transfer names the two users but not the role
    /// that the old owner gets.
    /// </summary>
    ClanRole oldOwnerNewRole;

    void SubscribeToClanMembers()
    {
        Subscribe(OnClanMemberListRetrieved, OnClanMembers);
        Subscribe(OnClanMemberListFailed, (error, tag) =>
        {
            // The list may have been fetched to enter a clan. FailClanRequest then also ends the
            // pending entry and reports that it failed.
            FailClanRequest(error, tag, OnClanListMembersFailureEvent);
            UpdateChatConnection(hasNetwork: true);
        });
        Subscribe(OnClanJoined, OnClanJoinAnswered);
        Subscribe(OnClanMembershipRequestsRetrieved, OnJoinRequests);
        Subscribe(OnClanMembershipReqListingFailed, (error, tag) =>
        {
            // Without this reset, GetClanJoinRequests would return early from then on.
            // OnClanUnanswered does the same for requests that never reached the server.
            player?.clan?.requests.bIsBusy = false;
            Fail(OnClanListJoinRequestsFailureEvent, error, tag);
        });
        Subscribe(OnClanMembershipsUpdated, OnJoinRequestsAnswered);
        Subscribe(OnClanMemberRemoved, OnMemberRemoved);
        Subscribe(OnClanOwnershipTransferred, OnOwnershipTransferred);
        Subscribe(OnClanPromotionSucceeded, (clan, user, role, tag) => OnRankChanged(clan, user, role, tag, OnClanPromotionSuccessEvent));
        Subscribe(OnClanDemotionSucceeded, (clan, user, role, tag) => OnRankChanged(clan, user, role, tag, OnClanDemotionSuccessEvent));
        Subscribe(OnClanRolesRetrieved, (roles, tag) =>
        {
            // ClanRoles is read anew for each reply, so the roles go into the current object even
            // after ForgetClans has replaced it.
            roles.ForEach(ClanRoles.AddRole);
            OnSuccess(roles, tag);
        });
        Subscribe(OnClanRoleListFailed, (error, tag) => OnFaliure(error, tag));
        Relay(OnClanJoinFailed, OnClanJoinRequestFailureEvent);
        Relay(OnClanMembershipUpdateFailed, OnClanRespondJoinRequestsFailureEvent);
        Relay(OnClanMemberRemovalFailed, OnRemoveClanMemberFailureEvent);
        Relay(OnClanOwnershipTransferFailed, OnClanTransferOwnershipFailureEvent);
        Relay(OnClanPromotionFailed, OnClanPromotionFailureEvent);
        Relay(OnClanDemotionFailed, OnClanDemotionFailureEvent);
    }

    public void FetchClanRoles(string? tag)
    {
        if (InitialCheck(tag))
            Groups.Manager.ListAvailableClanRoles(tag);
    }

    public void GetClanMembers(string? tag)
    {
        if (clan is { } ownClan)
            GetClanMembers(ownClan, tag);
    }

    public void GetClanMembers(HV_Clan targetClan, string? tag)
    {
        if (IsLoginCreated && isPlayerValid && targetClan.IsValid && InitialCheck(tag))
            Groups.Manager.ListClanMembers(targetClan.ToBackend(), tag);
    }

    void OnClanMembers(BXClan backendClan, OrderedDictionary<BXUser, string?> users, string? tag)
    {
        // For a clan that is neither the player's own nor among the found ones, this is a new
        // record that only the event's receivers get to see.
        var clanRecord = GetOrCreateClan(backendClan);
        clanRecord.CopyMembersFrom(users);
        OnSuccess(backendClan, tag);
        // The entry is complete only when the list belongs to the awaited clan and OnClanDetails
        // has already made that clan the player's own. Clearing the pending entry lets the joined
        // events be raised once, and stops AdvanceClans from asking again after 30 seconds.
        if (pendingClanJoin?.Clan == clanRecord.id && clanRecord == player?.clan)
        {
            pendingClanJoin = null;
            OnPlayerJoinedClanEvent.Raise(clanRecord.name, clanRecord.id);
            OnClanAutoJoinedSuccessEvent.Raise(clanRecord, tag);
        }

        OnClanListMembersSuccessEvent.Raise(clanRecord, clanRecord.members, tag);
        UpdateChatConnection(hasNetwork: true);
    }

    /// <summary>Asks to join a clan. A clan that admits only invited players needs an invitation.</summary>
    public void SendClanJoinRequest(HV_Clan targetClan, ClanRole role, string? inviteId, string? tag)
    {
        if (!IsLoginCreated || !isPlayerValid || clan != null || !targetClan.IsValid || (targetClan.privacy == ClanPrivacy.invite && string.IsNullOrEmpty(inviteId))
            || !InitialCheck(tag))
            return;

        // A role of none goes out as null, so no role is asked for.
        Groups.Manager.JoinClan(targetClan.ToBackend(), CurrentPlayerUser!, inviteId, role == ClanRole.none ? null : $"{role}", tag);
    }

    /// <summary>With a request's id, the player must wait until the clan answers; without one they have joined.</summary>
    void OnClanJoinAnswered(BXUser user, BXClan backendClan, string? requestId, string? tag)
    {
        OnSuccess(backendClan, tag);
        // This only starts the entry. OnPlayerJoinedClanEvent follows when the members arrive, so
        // receivers of the event below can't rely on the clan being set yet.
        if (requestId is null && IsCurrentPlayer(user) && clan is null)
            EnterClan(backendClan.IdToString(), tag);

        OnClanJoinRequestSuccessEvent.Raise(HV_User.Create(user)!, GetOrCreateClan(backendClan), tag);
    }

    /// <summary>Fetches the requests to join the player's clan.</summary>
    public void GetClanJoinRequests(string? tag)
    {
        if (clan is not { requests.bIsBusy: false } ownClan || !InitialCheck(tag))
            return;

        // Set only after InitialCheck has passed: a call that sends nothing gets no reply to clear
        // the flag, and would block later calls.
        ownClan.requests.bIsBusy = true;
        Groups.Manager.ListClanMembershipRequests(ownClan.ToBackend(), CurrentPlayerUser!, tag);
    }

    void OnJoinRequests(BXClan backendClan, List<BXClanMembershipRequest> requests, string? tag)
    {
        OnSuccess(requests, tag);
        if (clan is not { } ownClan || ownClan.id != backendClan.IdToString())
            return;

        ownClan.requests.bIsBusy = false;
        var recent = new List<HV_ClanJoinRequest>();
        foreach (var request in requests.Where(request => !IsCurrentPlayer(request.user)))
        {
            // The index points into requestList and is negative when there is no entry to use.
            // With three requests, one by the player and one known already, at most one ends up in
            // the recent list.
            var index = ownClan.requests.AddRequest(request, out var isNew);
            if (index >= 0 && isNew)
                recent.Add(ownClan.requests.requestList[index]);
        }

        OnClanListJoinRequestsSuccessEvent.Raise(ownClan.requests, recent, tag);
    }

    /// <summary>Answers requests to join. Only the clan's owner can. Accepted players get this role.</summary>
    public void RespondClanJoinRequests(ClanRole acceptedRole, List<HV_ClanJoinRequest> accepted, List<HV_ClanJoinRequest> rejected, string? tag)
    {
        if (clan is not { } ownClan || !player!.user.bIsClanOwner || accepted.Count + rejected.Count == 0 || !InitialCheck(tag))
            return;

        // Copies, because the answer is handled later and the caller may have changed its own
        // lists by then.
        this.accepted = [.. accepted];
        this.rejected = [.. rejected];
        // The role is sent only if somebody is accepted. When all requests are rejected, or the
        // role is none, it is null.
        Groups.Manager.UpdateClanMemberships(ownClan.ToBackend(), CurrentPlayerUser!, accepted.Count > 0 && acceptedRole != ClanRole.none ? $"{acceptedRole}" : null,
            accepted.ConvertAll(request => request.ToBackend()), rejected.ConvertAll(request => request.ToBackend()), tag);
    }

    void OnJoinRequestsAnswered(BXUser owner, BXClan backendClan, List<BXClanMembershipRequest> failed, string? tag)
    {
        // The reply lists only the requests that failed. So all are first marked as answered, and
        // those whose id is in that list are then marked as failed; the reverse order would let
        // the answer come after the failure.
        accepted.ForEach(request => request.Answer(isAccepted: true));
        rejected.ForEach(request => request.Answer(isAccepted: false));
        foreach (var request in accepted.Concat(rejected).Where(request => failed.Exists(failedRequest => failedRequest.IdToString == request.id)))
            request.Fail();

        OnSuccess(backendClan, tag);
        if (clan is not { } ownClan)
            return;

        OnClanRespondJoinRequestsSuccessEvent.Raise(ownClan.requests, accepted, rejected, tag);
        FetchNextClanActivities(null);
    }

    public void RemoveClanMember(string uName, string? tag)
    {
        // A name that isn't in the local list of members sends nothing, so the list must have been
        // fetched before.
        if (clan?.GetMember(uName) is { } member && InitialCheck(tag))
            Groups.Manager.RemoveClanMember(clan.ToBackend(), CurrentPlayerUser!, member.GetBXUser(), tag);
    }

    void OnMemberRemoved(BXClan backendClan, BXUser remover, BXUser removed, string? tag)
    {
        if (clan is { } ownClan && ownClan.id == backendClan.IdToString())
        {
            // The removed player's gifting news goes too, up to the present time.
            ownClan.activities.RemoveGiftingActivities(NameOf(removed), (ulong)TimeInSeconds);
            ownClan.RemoveMember(NameOf(removed));
        }

        OnSuccess(backendClan, tag);
        OnRemoveClanMemberSuccessEvent.Raise(HV_User.Create(removed)!, tag);
        // Fetches the list again, so that the record matches the backend's. Does nothing if the
        // player has no clan.
        GetClanMembers(null);
        FetchNextClanActivities(null);
    }

    /// <summary>Makes another member the owner. Only the owner can; they get <paramref name="oldOwnerRole"/>, or become a plain member.</summary>
    public void TransferClanOwnership(string uName, ClanRole oldOwnerRole, string? tag)
    {
        if (clan?.GetMember(uName) is not { } member || !player!.user.bIsClanOwner || !InitialCheck(tag))
            return;

        // Must be set before the request goes out, since OnOwnershipTransferred reads it. For
        // example, none is stored and sent as member.
        oldOwnerNewRole = oldOwnerRole == ClanRole.none ? ClanRole.member : oldOwnerRole;
        Groups.Manager.TransferClanOwnership(clan.ToBackend(), CurrentPlayerUser!, member.GetBXUser(), $"{oldOwnerNewRole}", tag);
    }

    void OnOwnershipTransferred(BXClan backendClan, BXUser oldOwner, BXUser newOwner, string? tag)
    {
        if (clan is { } ownClan && ownClan.id == backendClan.IdToString())
        {
            ownClan.SetRole(NameOf(oldOwner), oldOwnerNewRole);
            ownClan.SetRole(NameOf(newOwner), ClanRole.owner);
        }

        OnSuccess(backendClan, tag);
        // Looked up after SetRole, so that a known member is reported with the new role. Someone
        // who isn't in the list is built from the reply.
        OnClanTransferOwnershipSuccessEvent.Raise(clan?.GetMember(NameOf(newOwner)) ?? HV_User.Create(newOwner)!, tag);
        GetClanMembers(null);
        FetchNextClanActivities(null);
    }

    /// <summary>
    /// Promotion and demotion differ only in the backend call that they hand to ChangeRank.
    /// </summary>
    public void PromoteClanMember(string uName, ClanRole newRole, string? tag) => ChangeRank(Groups.Manager.PromoteMember, uName, newRole, tag);
    public void DemoteClanMember(string uName, ClanRole newRole, string? tag) => ChangeRank(Groups.Manager.DemoteMember, uName, newRole, tag);

    void ChangeRank(Action<BXClan, BXUser, BXUser, string, string?> change, string uName, ClanRole role, string? tag)
    {
        // A role equal to the present one sends nothing: making a plain member a member again is
        // no change. Whether the new role is higher or lower isn't compared here.
        if (clan?.GetMember(uName) is { } member && role != ClanRole.none && role != member.clanRole && InitialCheck(tag))
            change(clan.ToBackend(), CurrentPlayerUser!, member.GetBXUser(), $"{role}", tag);
    }

    void OnRankChanged(BXClan backendClan, BXUser user, string role, string? tag, Signal<HV_User, string?> signal)
    {
        // The role comes back as text. If no ClanRole has that name, the record keeps the old
        // role, but the event is still raised.
        if (clan is { } ownClan && ownClan.id == backendClan.IdToString() && EnumName.Find<ClanRole>(role) is { } rank)
            ownClan.SetRole(NameOf(user), rank);

        OnSuccess(backendClan, tag);
        signal.Raise(clan?.GetMember(NameOf(user)) ?? HV_User.Create(user)!, tag);
        FetchNextClanActivities(null);
    }
}
