using Brevix;
using static Brevix.Events.Groups.Clan;

namespace Kestrova;

/// <summary>The members of a clan: how they join, which roles they have, and how they leave.</summary>
public sealed partial class HV_AsyncMultiplayer
{
    /// <summary>What each role permits.</summary>
    public HV_ClanRoles ClanRoles { get; private set; } = new();

    /// <summary>The requests that the last answer was about.</summary>
    List<HV_ClanJoinRequest> accepted = [], rejected = [];

    ClanRole oldOwnerNewRole;

    void HearClanMembers()
    {
        Hear(OnClanMemberListRetrieved, OnClanMembers);
        Hear(OnClanMemberListFailed, (error, tag) =>
        {
            OnEnteringRefused(error, tag, OnClanListMembersFailureEvent);
            KeepChat(hasNetwork: true);
        });
        Hear(OnClanJoined, OnClanJoinAnswered);
        Hear(OnClanMembershipRequestsRetrieved, OnJoinRequests);
        Hear(OnClanMembershipReqListingFailed, (error, tag) =>
        {
            player?.clan?.requests.bIsBusy = false;
            Fail(OnClanListJoinRequestsFailureEvent, error, tag);
        });
        Hear(OnClanMembershipsUpdated, OnJoinRequestsAnswered);
        Hear(OnClanMemberRemoved, OnMemberRemoved);
        Hear(OnClanOwnershipTransferred, OnOwnershipTransferred);
        Hear(OnClanPromotionSucceeded, (clan, user, role, tag) => OnRankChanged(clan, user, role, tag, OnClanPromotionSuccessEvent));
        Hear(OnClanDemotionSucceeded, (clan, user, role, tag) => OnRankChanged(clan, user, role, tag, OnClanDemotionSuccessEvent));
        Hear(OnClanRolesRetrieved, (roles, tag) =>
        {
            roles.ForEach(ClanRoles.AddRole);
            OnSuccess(roles, tag);
        });
        Hear(OnClanRoleListFailed, (error, tag) => OnFaliure(error, tag));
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
        if (clan is { } own)
            GetClanMembers(own, tag);
    }

    public void GetClanMembers(HV_Clan of, string? tag)
    {
        if (IsLoginCreated && isPlayerValid && of.IsValid && InitialCheck(tag))
            Groups.Manager.ListClanMembers(of.ToBackend(), tag);
    }

    void OnClanMembers(BXClan from, OrderedDictionary<BXUser, string?> users, string? tag)
    {
        var known = Known(from);
        known.CopyMembersFrom(users);
        OnSuccess(from, tag);
        if (entering?.Clan == known.id && known == player?.clan)
        {
            entering = null;
            OnPlayerJoinedClanEvent.Raise(known.name, known.id);
            OnClanAutoJoinedSuccessEvent.Raise(known, tag);
        }

        OnClanListMembersSuccessEvent.Raise(known, known.members, tag);
        KeepChat(hasNetwork: true);
    }

    /// <summary>Asks to join a clan. A clan that admits only invited players needs an invitation.</summary>
    public void SendClanJoinRequest(HV_Clan to, ClanRole role, string? inviteId, string? tag)
    {
        if (!IsLoginCreated || !isPlayerValid || clan != null || !to.IsValid || (to.privacy == ClanPrivacy.invite && string.IsNullOrEmpty(inviteId))
            || !InitialCheck(tag))
            return;

        Groups.Manager.JoinClan(to.ToBackend(), CurrentPlayerUser!, inviteId, role == ClanRole.none ? null : $"{role}", tag);
    }

    /// <summary>With a request's id, the player must wait until the clan answers; without one they have joined.</summary>
    void OnClanJoinAnswered(BXUser user, BXClan to, string? requestId, string? tag)
    {
        OnSuccess(to, tag);
        if (requestId is null && IsPlayer(user) && clan is null)
            EnterClan(to.IdToString(), tag);

        OnClanJoinRequestSuccessEvent.Raise(HV_User.Create(user)!, Known(to), tag);
    }

    /// <summary>Fetches the requests to join the player's clan.</summary>
    public void GetClanJoinRequests(string? tag)
    {
        if (clan is not { requests.bIsBusy: false } own || !InitialCheck(tag))
            return;

        own.requests.bIsBusy = true;
        Groups.Manager.ListClanMembershipRequests(own.ToBackend(), CurrentPlayerUser!, tag);
    }

    void OnJoinRequests(BXClan from, List<BXClanMembershipRequest> requests, string? tag)
    {
        OnSuccess(requests, tag);
        if (clan is not { } own || own.id != from.IdToString())
            return;

        own.requests.bIsBusy = false;
        var recent = new List<HV_ClanJoinRequest>();
        foreach (var request in requests.Where(request => !IsPlayer(request.user)))
            if (own.requests.AddRequest(request, out var isNew) is var at and >= 0 && isNew)
                recent.Add(own.requests.requestList[at]);

        OnClanListJoinRequestsSuccessEvent.Raise(own.requests, recent, tag);
    }

    /// <summary>Answers requests to join. Only the clan's owner can. Accepted players get this role.</summary>
    public void RespondClanJoinRequests(ClanRole acceptedRole, List<HV_ClanJoinRequest> accepted, List<HV_ClanJoinRequest> rejected, string? tag)
    {
        if (clan is not { } own || !player!.user.bIsClanOwner || accepted.Count + rejected.Count == 0 || !InitialCheck(tag))
            return;

        this.accepted = [.. accepted];
        this.rejected = [.. rejected];
        Groups.Manager.UpdateClanMemberships(own.ToBackend(), CurrentPlayerUser!, accepted.Count > 0 && acceptedRole != ClanRole.none ? $"{acceptedRole}" : null,
            accepted.ConvertAll(request => request.ToBackend()), rejected.ConvertAll(request => request.ToBackend()), tag);
    }

    void OnJoinRequestsAnswered(BXUser owner, BXClan from, List<BXClanMembershipRequest> failed, string? tag)
    {
        accepted.ForEach(request => request.Answer(accepted: true));
        rejected.ForEach(request => request.Answer(accepted: false));
        foreach (var request in accepted.Concat(rejected).Where(request => failed.Exists(one => one.IdToString == request.id)))
            request.Fail();

        OnSuccess(from, tag);
        if (clan is not { } own)
            return;

        OnClanRespondJoinRequestsSuccessEvent.Raise(own.requests, accepted, rejected, tag);
        FetchNextClanActivities(null);
    }

    public void RemoveClanMember(string uName, string? tag)
    {
        if (clan?.GetMember(uName) is { } member && InitialCheck(tag))
            Groups.Manager.RemoveClanMember(clan.ToBackend(), CurrentPlayerUser!, member.GetBXUser(), tag);
    }

    void OnMemberRemoved(BXClan from, BXUser by, BXUser removed, string? tag)
    {
        if (clan is { } own && own.id == from.IdToString())
        {
            own.activities.RemoveGiftingActivities(NameOf(removed), (ulong)TimeInSeconds);
            own.RemoveMember(NameOf(removed));
        }

        OnSuccess(from, tag);
        OnRemoveClanMemberSuccessEvent.Raise(HV_User.Create(removed)!, tag);
        GetClanMembers(null);
        FetchNextClanActivities(null);
    }

    /// <summary>Makes another member the owner. Only the owner can; they get <paramref name="oldOwnerRole"/>, or become a plain member.</summary>
    public void TransferClanOwnership(string uName, ClanRole oldOwnerRole, string? tag)
    {
        if (clan?.GetMember(uName) is not { } member || !player!.user.bIsClanOwner || !InitialCheck(tag))
            return;

        oldOwnerNewRole = oldOwnerRole == ClanRole.none ? ClanRole.member : oldOwnerRole;
        Groups.Manager.TransferClanOwnership(clan.ToBackend(), CurrentPlayerUser!, member.GetBXUser(), $"{oldOwnerNewRole}", tag);
    }

    void OnOwnershipTransferred(BXClan from, BXUser before, BXUser now, string? tag)
    {
        if (clan is { } own && own.id == from.IdToString())
        {
            own.SetRole(NameOf(before), oldOwnerNewRole);
            own.SetRole(NameOf(now), ClanRole.owner);
        }

        OnSuccess(from, tag);
        OnClanTransferOwnershipSuccessEvent.Raise(clan?.GetMember(NameOf(now)) ?? HV_User.Create(now)!, tag);
        GetClanMembers(null);
        FetchNextClanActivities(null);
    }

    public void PromoteClanMember(string uName, ClanRole newRole, string? tag) => ChangeRank(Groups.Manager.PromoteMember, uName, newRole, tag);
    public void DemoteClanMember(string uName, ClanRole newRole, string? tag) => ChangeRank(Groups.Manager.DemoteMember, uName, newRole, tag);

    void ChangeRank(Action<BXClan, BXUser, BXUser, string, string?> change, string uName, ClanRole role, string? tag)
    {
        if (clan?.GetMember(uName) is { } member && role != ClanRole.none && role != member.clanRole && InitialCheck(tag))
            change(clan.ToBackend(), CurrentPlayerUser!, member.GetBXUser(), $"{role}", tag);
    }

    void OnRankChanged(BXClan from, BXUser user, string role, string? tag, Signal<HV_User, string?> told)
    {
        if (clan is { } own && own.id == from.IdToString() && EnumName.Find<ClanRole>(role) is { } rank)
            own.SetRole(NameOf(user), rank);

        OnSuccess(from, tag);
        told.Raise(clan?.GetMember(NameOf(user)) ?? HV_User.Create(user)!, tag);
        FetchNextClanActivities(null);
    }
}
