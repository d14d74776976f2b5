using Brevix;

namespace Kestrova;

public sealed partial class HV_AsyncMultiplayer
{
    public static readonly Signal<HV_Clan, string?> OnCreateClanSuccessEvent = new(), OnClanUpdateSuccessEvent = new(),
        OnClanInfoSuccessEvent = new(), OnClanAutoJoinedSuccessEvent = new();
    public static readonly Signal<List<HV_Clan>, string?> OnListClansSuccessEvent = new(), OnSearchClansSuccessEvent = new();
    public static readonly Signal<string?> OnLeaveClanSuccessEvent = new(), OnClanPostMsgSuccessEvent = new(), OnReleaseClanLockSuccessEvent = new();

    /// The clan's name and id.
    public static readonly Signal<string, string> OnPlayerJoinedClanEvent = new(), OnPlayerLeftClanEvent = new();
    public static readonly Signal<string, string, string?> OnDeleteClanSuccessEvent = new();

    /// The clan's name and id, and its owner.
    public static readonly Signal<string, string, string> OnClanDissolvedEvent = new();

    /// The clan's name and id, the member who was removed, and the one who did it.
    public static readonly Signal<string, string, string, string> OnClanMemberKickedEvent = new();

    public static readonly Signal<HV_User, string?> OnRemoveClanMemberSuccessEvent = new(), OnClanTransferOwnershipSuccessEvent = new(),
        OnClanPromotionSuccessEvent = new(), OnClanDemotionSuccessEvent = new();
    public static readonly Signal<HV_ClanProfileScores, string?> OnUpdateClanProfileScoresSuccessEvent = new(), OnGetClanProfileScoresSuccessEvent = new();
    public static readonly Signal<HV_User, HV_Clan, string?> OnClanJoinRequestSuccessEvent = new();

    /// All requests, and the new ones.
    public static readonly Signal<HV_ClanJoinRequests, List<HV_ClanJoinRequest>, string?> OnClanListJoinRequestsSuccessEvent = new();

    /// All requests, the accepted ones, and the rejected ones.
    public static readonly Signal<HV_ClanJoinRequests, List<HV_ClanJoinRequest>, List<HV_ClanJoinRequest>, string?> OnClanRespondJoinRequestsSuccessEvent = new();
    public static readonly Signal<HV_Clan> OnClanJoinRequestRejected = new();
    public static readonly Signal<HV_Clan, List<HV_User>, string?> OnClanListMembersSuccessEvent = new();
    public static readonly Signal<HV_League?> OnClanJoinedLeagueGroup = new();
    public static readonly Signal<HV_Clan, IReadOnlyDictionary<string, string>, string?> OnGetClanSavedDataSuccessEvent = new(),
        OnUpdateClanSavedDataSuccessEvent = new();

    /// All news, and the new ones among them.
    public static readonly Signal<HV_ClanActivities, List<HV_ClanActivity>, string?> OnClanActivitiesReceived = new();

    /// The request in the clan's news, the player who gave or asked, and the amount.
    public static readonly Signal<HV_ClanActivity, HV_User, int, string?> OnClanDonationReceived = new(), OnClanDonationRequestReceived = new();

    /// What others gave while the player was away.
    public static readonly Signal<List<HV_ClanActivity>> OnClanMissedDonationNotification = new();

    public static readonly Signal<HV_ClanLock> OnAcquireClanLockSuccessEvent = new();
    public static readonly Signal<HV_ClanLock, int, string, string?> OnAcquireClanLockFailureEvent = new();
    public static readonly Signal OnClanLockExpired = new();

    public static readonly Signal<int, string, string?> OnLeaveClanFailureEvent = new(), OnRemoveClanMemberFailureEvent = new(),
        OnDeleteClanFailureEvent = new(), OnUpdateClanProfileScoresFailureEvent = new(), OnGetClanProfileScoresFailureEvent = new(),
        OnClanInfoFailureEvent = new(), OnListClansFailureEvent = new(), OnClanJoinRequestFailureEvent = new(),
        OnClanListJoinRequestsFailureEvent = new(), OnClanRespondJoinRequestsFailureEvent = new(), OnClanListMembersFailureEvent = new(),
        OnClanPostMsgFailureEvent = new(), OnSearchClansFailureEvent = new(), OnClanTransferOwnershipFailureEvent = new(),
        OnClanPromotionFailureEvent = new(), OnClanDemotionFailureEvent = new(), OnGetClanSavedDataFailureEvent = new(),
        OnUpdateClanSavedDataFailureEvent = new(), OnClanAutoJoinedFailureEvent = new(), OnReleaseClanLockFailureEvent = new();

    /// With whatever else the server tells.
    public static readonly Signal<int, string, JsonMap?, string?> OnCreateClanFailureEvent = new(), OnClanUpdateFailureEvent = new();
}
