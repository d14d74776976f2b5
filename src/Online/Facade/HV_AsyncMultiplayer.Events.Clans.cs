using Brevix;

namespace Kestrova;

public sealed partial class HV_AsyncMultiplayer
{
    public static readonly Signal<HV_Clan, string?> OnCreateClanSuccessEvent = new();
    public static readonly Signal<HV_Clan, string?> OnClanUpdateSuccessEvent = new();
    public static readonly Signal<HV_Clan, string?> OnClanInfoSuccessEvent = new();

    /// <summary>A clan has admitted the player, and its details and members have arrived.</summary>
    public static readonly Signal<HV_Clan, string?> OnClanAutoJoinedSuccessEvent = new();
    public static readonly Signal<List<HV_Clan>, string?> OnListClansSuccessEvent = new();
    public static readonly Signal<List<HV_Clan>, string?> OnSearchClansSuccessEvent = new();
    public static readonly Signal<string?> OnLeaveClanSuccessEvent = new();
    public static readonly Signal<string?> OnClanPostMsgSuccessEvent = new();
    public static readonly Signal<string?> OnReleaseClanLockSuccessEvent = new();

    /// <summary>The clan's name and id.</summary>
    public static readonly Signal<string, string> OnPlayerJoinedClanEvent = new();

    /// <summary>The clan's name and id.</summary>
    public static readonly Signal<string, string> OnPlayerLeftClanEvent = new();
    public static readonly Signal<string, string, string?> OnDeleteClanSuccessEvent = new();

    /// <summary>The clan's name and id, and its owner.</summary>
    public static readonly Signal<string, string, string> OnClanDissolvedEvent = new();

    /// <summary>The clan's name and id, the member who was removed, and the one who did it.</summary>
    public static readonly Signal<string, string, string, string> OnClanMemberKickedEvent = new();

    public static readonly Signal<HV_User, string?> OnRemoveClanMemberSuccessEvent = new();
    public static readonly Signal<HV_User, string?> OnClanTransferOwnershipSuccessEvent = new();
    public static readonly Signal<HV_User, string?> OnClanPromotionSuccessEvent = new();
    public static readonly Signal<HV_User, string?> OnClanDemotionSuccessEvent = new();
    public static readonly Signal<HV_ClanProfileScores, string?> OnUpdateClanProfileScoresSuccessEvent = new();
    public static readonly Signal<HV_ClanProfileScores, string?> OnGetClanProfileScoresSuccessEvent = new();
    public static readonly Signal<HV_User, HV_Clan, string?> OnClanJoinRequestSuccessEvent = new();

    /// <summary>All requests, and the new ones.</summary>
    public static readonly Signal<HV_ClanJoinRequests, List<HV_ClanJoinRequest>, string?> OnClanListJoinRequestsSuccessEvent = new();

    /// <summary>All requests, the accepted ones, and the rejected ones.</summary>
    public static readonly Signal<HV_ClanJoinRequests, List<HV_ClanJoinRequest>, List<HV_ClanJoinRequest>, string?> OnClanRespondJoinRequestsSuccessEvent = new();
    public static readonly Signal<HV_Clan> OnClanJoinRequestRejected = new();
    public static readonly Signal<HV_Clan, List<HV_User>, string?> OnClanListMembersSuccessEvent = new();
    public static readonly Signal<HV_League?> OnClanJoinedLeagueGroup = new();
    public static readonly Signal<HV_Clan, IReadOnlyDictionary<string, string>, string?> OnGetClanSavedDataSuccessEvent = new();
    public static readonly Signal<HV_Clan, IReadOnlyDictionary<string, string>, string?> OnUpdateClanSavedDataSuccessEvent = new();

    /// <summary>All news, and the new items among it.</summary>
    public static readonly Signal<HV_ClanActivities, List<HV_ClanActivity>, string?> OnClanActivitiesReceived = new();

    /// <summary>The request in the clan's news, the player who gave, and the amount.</summary>
    public static readonly Signal<HV_ClanActivity, HV_User, int, string?> OnClanDonationReceived = new();

    /// <summary>The request in the clan's news, the player who asked, and the amount.</summary>
    public static readonly Signal<HV_ClanActivity, HV_User, int, string?> OnClanDonationRequestReceived = new();

    /// <summary>What others gave while the player was away.</summary>
    public static readonly Signal<List<HV_ClanActivity>> OnClanMissedDonationNotification = new();

    public static readonly Signal<HV_ClanLock> OnAcquireClanLockSuccessEvent = new();
    public static readonly Signal<HV_ClanLock, int, string, string?> OnAcquireClanLockFailureEvent = new();
    public static readonly Signal OnClanLockExpired = new();

    public static readonly Signal<int, string, string?> OnLeaveClanFailureEvent = new();
    public static readonly Signal<int, string, string?> OnRemoveClanMemberFailureEvent = new();
    public static readonly Signal<int, string, string?> OnDeleteClanFailureEvent = new();
    public static readonly Signal<int, string, string?> OnUpdateClanProfileScoresFailureEvent = new();
    public static readonly Signal<int, string, string?> OnGetClanProfileScoresFailureEvent = new();
    public static readonly Signal<int, string, string?> OnClanInfoFailureEvent = new();
    public static readonly Signal<int, string, string?> OnListClansFailureEvent = new();
    public static readonly Signal<int, string, string?> OnClanJoinRequestFailureEvent = new();
    public static readonly Signal<int, string, string?> OnClanListJoinRequestsFailureEvent = new();
    public static readonly Signal<int, string, string?> OnClanRespondJoinRequestsFailureEvent = new();
    public static readonly Signal<int, string, string?> OnClanListMembersFailureEvent = new();
    public static readonly Signal<int, string, string?> OnClanPostMsgFailureEvent = new();
    public static readonly Signal<int, string, string?> OnSearchClansFailureEvent = new();
    public static readonly Signal<int, string, string?> OnClanTransferOwnershipFailureEvent = new();
    public static readonly Signal<int, string, string?> OnClanPromotionFailureEvent = new();
    public static readonly Signal<int, string, string?> OnClanDemotionFailureEvent = new();
    public static readonly Signal<int, string, string?> OnGetClanSavedDataFailureEvent = new();
    public static readonly Signal<int, string, string?> OnUpdateClanSavedDataFailureEvent = new();

    /// <summary>A clan has admitted the player, but its details or members can't be fetched. The game joins no clan by itself.</summary>
    public static readonly Signal<int, string, string?> OnClanAutoJoinedFailureEvent = new();
    public static readonly Signal<int, string, string?> OnReleaseClanLockFailureEvent = new();

    /// <summary>Raised with whatever else the server tells.</summary>
    public static readonly Signal<int, string, JsonMap?, string?> OnCreateClanFailureEvent = new();

    /// <summary>Raised with whatever else the server tells.</summary>
    public static readonly Signal<int, string, JsonMap?, string?> OnClanUpdateFailureEvent = new();
}
