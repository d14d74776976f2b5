namespace Brevix;

public static partial class Events
{
    public static partial class Groups
    {
        public static class Clan
        {
            public static readonly RequestSignal<List<BXClan>> OnClanListRetrieved = new();

            /// <summary>The clans of this page, and how many match in all; -1 when the server doesn't say.</summary>
            public static readonly RequestSignal<List<BXClan>, long> OnClanSearchCompleted = new();
            public static readonly RequestSignal<BXClan> OnClanDetailsRetrieved = new();
            public static readonly RequestSignal<List<BXGroupConfig>> OnClanConfigRetrieved = new();
            public static readonly RequestSignal<List<BXClanRole>> OnClanRolesRetrieved = new();

            /// <summary>Raised with the permissions that a clan's roles can have, and whether the server offers each; not with the user's own.</summary>
            public static readonly RequestSignal<Dictionary<string, bool>> OnClanPermissionsRetrieved = new();

            public static readonly RequestSignal<BXUser, BXClan> OnClanCreated = new();
            public static readonly RequestSignal<BXUser, BXClan> OnClanLeft = new();

            /// <summary>Raised with the id of the request that the clan must answer first; null when the user is already a member.</summary>
            public static readonly RequestSignal<BXUser, BXClan, string?> OnClanJoined = new();

            /// <summary>Raised with the name of each member's role.</summary>
            public static readonly RequestSignal<BXClan, OrderedDictionary<BXUser, string?>> OnClanMemberListRetrieved = new();
            public static readonly RequestSignal<BXClan, List<BXUser>> OnClanAdminListRetrieved = new();
            public static readonly RequestSignal<BXUser, List<BXGroupInvite>> OnClanInvitesRetrieved = new();

            /// <summary>Raised with a user's history with groups, such as when they joined or left one.</summary>
            public static readonly RequestSignal<List<BXGroupTrailRecord>> OnClanTrailRetrieved = new();

            public static readonly RequestSignal<BXClan, List<BXActivityRecord>> OnClanActivityFeedRetrieved = new();
            public static readonly RequestSignal<BXUser, BXClan> OnClanActivityPosted = new();
            public static readonly RequestSignal<BXUser, BXClan> OnClanMsgPosted = new();

            /// <summary>Raised with whether the deletion was forced.</summary>
            public static readonly RequestSignal<BXUser, BXClan, bool> OnClanDeleted = new();
            public static readonly RequestSignal<BXUser, BXClan> OnClanUpdated = new();
            public static readonly RequestSignal<BXUser, BXClan> OnClanInvitesSent = new();
            public static readonly RequestSignal<BXUser, BXClan, List<BXUser>> OnClanAdminsUpdated = new();
            public static readonly RequestSignal<BXClan, List<BXClanMembershipRequest>> OnClanMembershipRequestsRetrieved = new();

            /// <summary>Raised with the requests that couldn't be answered.</summary>
            public static readonly RequestSignal<BXUser, BXClan, List<BXClanMembershipRequest>> OnClanMembershipsUpdated = new();

            /// <summary>The member who did it, then the one who was removed.</summary>
            public static readonly RequestSignal<BXClan, BXUser, BXUser> OnClanMemberRemoved = new();

            /// <summary>The former owner, then the new one.</summary>
            public static readonly RequestSignal<BXClan, BXUser, BXUser> OnClanOwnershipTransferred = new();

            /// <summary>The member and their new role.</summary>
            public static readonly RequestSignal<BXClan, BXUser, string> OnClanPromotionSucceeded = new();

            /// <summary>The member and their new role.</summary>
            public static readonly RequestSignal<BXClan, BXUser, string> OnClanDemotionSucceeded = new();

            public static readonly RequestSignal<BXException> OnClanListFailed = new();
            public static readonly RequestSignal<BXException> OnClanSearchFailed = new();
            public static readonly RequestSignal<BXException> OnClanDetailsFailed = new();
            public static readonly RequestSignal<BXException> OnClanConfigListFailed = new();
            public static readonly RequestSignal<BXException> OnClanRoleListFailed = new();
            public static readonly RequestSignal<BXException> OnClanPermissionListFailed = new();
            public static readonly RequestSignal<BXException> OnClanCreationFailed = new();
            public static readonly RequestSignal<BXException> OnClanJoinFailed = new();
            public static readonly RequestSignal<BXException> OnClanLeaveFailed = new();
            public static readonly RequestSignal<BXException> OnClanMemberListFailed = new();
            public static readonly RequestSignal<BXException> OnClanAdminListFailed = new();
            public static readonly RequestSignal<BXException> OnClanInviteListFailed = new();
            public static readonly RequestSignal<BXException> OnClanTrailFailed = new();
            public static readonly RequestSignal<BXException> OnClanActivityFeedFailed = new();
            public static readonly RequestSignal<BXException> OnClanActivityPostFailed = new();
            public static readonly RequestSignal<BXException> OnClanMsgPostFailed = new();
            public static readonly RequestSignal<BXException> OnClanDeletionFailed = new();
            public static readonly RequestSignal<BXException> OnClanUpdateFailed = new();
            public static readonly RequestSignal<BXException> OnClanAdminsUpdateFailed = new();
            public static readonly RequestSignal<BXException> OnClanMembershipReqListingFailed = new();
            public static readonly RequestSignal<BXException> OnClanMembershipUpdateFailed = new();
            public static readonly RequestSignal<BXException> OnClanInvitesFailed = new();
            public static readonly RequestSignal<BXException> OnClanMemberRemovalFailed = new();
            public static readonly RequestSignal<BXException> OnClanOwnershipTransferFailed = new();
            public static readonly RequestSignal<BXException> OnClanPromotionFailed = new();
            public static readonly RequestSignal<BXException> OnClanDemotionFailed = new();
        }
    }
}
