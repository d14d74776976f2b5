namespace Brevix;

public static partial class Events
{
    public static partial class Groups
    {
        public static class Clan
        {
            public static readonly Outcome<List<BXClan>> OnClanListRetrieved = new();

            /// The clans of this page, and how many match in all; -1 when the server doesn't say.
            public static readonly Outcome<List<BXClan>, long> OnClanSearchCompleted = new();
            public static readonly Outcome<BXClan> OnClanDetailsRetrieved = new();
            public static readonly Outcome<List<BXGroupConfig>> OnClanConfigRetrieved = new();
            public static readonly Outcome<List<BXClanRole>> OnClanRolesRetrieved = new();
            public static readonly Outcome<Dictionary<string, bool>> OnClanPermissionsRetrieved = new();

            public static readonly Outcome<BXUser, BXClan> OnClanCreated = new(), OnClanLeft = new();

            /// With the id of the request that the clan must answer first; null when the user is already a member.
            public static readonly Outcome<BXUser, BXClan, string?> OnClanJoined = new();

            /// With the name of each member's role.
            public static readonly Outcome<BXClan, OrderedDictionary<BXUser, string?>> OnClanMemberListRetrieved = new();
            public static readonly Outcome<BXClan, List<BXUser>> OnClanAdminListRetrieved = new();
            public static readonly Outcome<BXUser, List<BXGroupInvite>> OnClanInvitesRetrieved = new();
            public static readonly Outcome<List<BXGroupTrailRecord>> OnClanTrailRetrieved = new();

            public static readonly Outcome<BXClan, List<BXActivityRecord>> OnClanActivityFeedRetrieved = new();
            public static readonly Outcome<BXUser, BXClan> OnClanActivityPosted = new(), OnClanMsgPosted = new();

            /// With whether the deletion was forced.
            public static readonly Outcome<BXUser, BXClan, bool> OnClanDeleted = new();
            public static readonly Outcome<BXUser, BXClan> OnClanUpdated = new(), OnClanInvitesSent = new();
            public static readonly Outcome<BXUser, BXClan, List<BXUser>> OnClanAdminsUpdated = new();
            public static readonly Outcome<BXClan, List<BXClanMembershipRequest>> OnClanMembershipRequestsRetrieved = new();

            /// With the requests that couldn't be answered.
            public static readonly Outcome<BXUser, BXClan, List<BXClanMembershipRequest>> OnClanMembershipsUpdated = new();

            /// The member who did it, then the one who was removed or now leads.
            public static readonly Outcome<BXClan, BXUser, BXUser> OnClanMemberRemoved = new(), OnClanOwnershipTransferred = new();

            /// The member and their new role.
            public static readonly Outcome<BXClan, BXUser, string> OnClanPromotionSucceeded = new(), OnClanDemotionSucceeded = new();

            public static readonly Outcome<BXException> OnClanListFailed = new(), OnClanSearchFailed = new(),
                OnClanDetailsFailed = new(), OnClanConfigListFailed = new(), OnClanRoleListFailed = new(),
                OnClanPermissionListFailed = new(), OnClanCreationFailed = new(), OnClanJoinFailed = new(),
                OnClanLeaveFailed = new(), OnClanMemberListFailed = new(), OnClanAdminListFailed = new(),
                OnClanInviteListFailed = new(), OnClanTrailFailed = new(), OnClanActivityFeedFailed = new(),
                OnClanActivityPostFailed = new(), OnClanMsgPostFailed = new(), OnClanDeletionFailed = new(),
                OnClanUpdateFailed = new(), OnClanAdminsUpdateFailed = new(), OnClanMembershipReqListingFailed = new(),
                OnClanMembershipUpdateFailed = new(), OnClanInvitesFailed = new(), OnClanMemberRemovalFailed = new(),
                OnClanOwnershipTransferFailed = new(), OnClanPromotionFailed = new(), OnClanDemotionFailed = new();
        }
    }
}
