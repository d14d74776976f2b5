namespace Brevix;

public static partial class Events
{
    public static partial class Groups
    {
        public static class Clan
        {
            public static readonly Outcome<List<BXClan>> OnClanListRetrieved = new();

            /// <summary>The clans of this page, and how many match in all; -1 when the server doesn't say.</summary>
            public static readonly Outcome<List<BXClan>, long> OnClanSearchCompleted = new();
            public static readonly Outcome<BXClan> OnClanDetailsRetrieved = new();
            public static readonly Outcome<List<BXGroupConfig>> OnClanConfigRetrieved = new();
            public static readonly Outcome<List<BXClanRole>> OnClanRolesRetrieved = new();
            public static readonly Outcome<Dictionary<string, bool>> OnClanPermissionsRetrieved = new();

            public static readonly Outcome<BXUser, BXClan> OnClanCreated = new();
            public static readonly Outcome<BXUser, BXClan> OnClanLeft = new();

            /// <summary>Raised with the id of the request that the clan must answer first; null when the user is already a member.</summary>
            public static readonly Outcome<BXUser, BXClan, string?> OnClanJoined = new();

            /// <summary>Raised with the name of each member's role.</summary>
            public static readonly Outcome<BXClan, OrderedDictionary<BXUser, string?>> OnClanMemberListRetrieved = new();
            public static readonly Outcome<BXClan, List<BXUser>> OnClanAdminListRetrieved = new();
            public static readonly Outcome<BXUser, List<BXGroupInvite>> OnClanInvitesRetrieved = new();
            public static readonly Outcome<List<BXGroupTrailRecord>> OnClanTrailRetrieved = new();

            public static readonly Outcome<BXClan, List<BXActivityRecord>> OnClanActivityFeedRetrieved = new();
            public static readonly Outcome<BXUser, BXClan> OnClanActivityPosted = new();
            public static readonly Outcome<BXUser, BXClan> OnClanMsgPosted = new();

            /// <summary>Raised with whether the deletion was forced.</summary>
            public static readonly Outcome<BXUser, BXClan, bool> OnClanDeleted = new();
            public static readonly Outcome<BXUser, BXClan> OnClanUpdated = new();
            public static readonly Outcome<BXUser, BXClan> OnClanInvitesSent = new();
            public static readonly Outcome<BXUser, BXClan, List<BXUser>> OnClanAdminsUpdated = new();
            public static readonly Outcome<BXClan, List<BXClanMembershipRequest>> OnClanMembershipRequestsRetrieved = new();

            /// <summary>Raised with the requests that couldn't be answered.</summary>
            public static readonly Outcome<BXUser, BXClan, List<BXClanMembershipRequest>> OnClanMembershipsUpdated = new();

            /// <summary>The member who did it, then the one who was removed.</summary>
            public static readonly Outcome<BXClan, BXUser, BXUser> OnClanMemberRemoved = new();

            /// <summary>The former owner, then the new one.</summary>
            public static readonly Outcome<BXClan, BXUser, BXUser> OnClanOwnershipTransferred = new();

            /// <summary>The member and their new role.</summary>
            public static readonly Outcome<BXClan, BXUser, string> OnClanPromotionSucceeded = new();

            /// <summary>The member and their new role.</summary>
            public static readonly Outcome<BXClan, BXUser, string> OnClanDemotionSucceeded = new();

            public static readonly Outcome<BXException> OnClanListFailed = new();
            public static readonly Outcome<BXException> OnClanSearchFailed = new();
            public static readonly Outcome<BXException> OnClanDetailsFailed = new();
            public static readonly Outcome<BXException> OnClanConfigListFailed = new();
            public static readonly Outcome<BXException> OnClanRoleListFailed = new();
            public static readonly Outcome<BXException> OnClanPermissionListFailed = new();
            public static readonly Outcome<BXException> OnClanCreationFailed = new();
            public static readonly Outcome<BXException> OnClanJoinFailed = new();
            public static readonly Outcome<BXException> OnClanLeaveFailed = new();
            public static readonly Outcome<BXException> OnClanMemberListFailed = new();
            public static readonly Outcome<BXException> OnClanAdminListFailed = new();
            public static readonly Outcome<BXException> OnClanInviteListFailed = new();
            public static readonly Outcome<BXException> OnClanTrailFailed = new();
            public static readonly Outcome<BXException> OnClanActivityFeedFailed = new();
            public static readonly Outcome<BXException> OnClanActivityPostFailed = new();
            public static readonly Outcome<BXException> OnClanMsgPostFailed = new();
            public static readonly Outcome<BXException> OnClanDeletionFailed = new();
            public static readonly Outcome<BXException> OnClanUpdateFailed = new();
            public static readonly Outcome<BXException> OnClanAdminsUpdateFailed = new();
            public static readonly Outcome<BXException> OnClanMembershipReqListingFailed = new();
            public static readonly Outcome<BXException> OnClanMembershipUpdateFailed = new();
            public static readonly Outcome<BXException> OnClanInvitesFailed = new();
            public static readonly Outcome<BXException> OnClanMemberRemovalFailed = new();
            public static readonly Outcome<BXException> OnClanOwnershipTransferFailed = new();
            public static readonly Outcome<BXException> OnClanPromotionFailed = new();
            public static readonly Outcome<BXException> OnClanDemotionFailed = new();
        }
    }
}
