namespace Brevix;

public static partial class Events
{
    public static partial class Groups
    {
        public static class Faction
        {
            public static readonly Outcome<List<BXFaction>> OnFactionListRetrieved = new();
            public static readonly Outcome<BXFaction> OnFactionDetailsRetrieved = new();
            public static readonly Outcome<BXUser, BXFaction> OnFactionJoined = new();
            public static readonly Outcome<BXUser, BXFaction> OnFactionLeft = new();
            public static readonly Outcome<BXUser, BXFaction> OnFactionMsgPosted = new();
            public static readonly Outcome<BXUser, BXFaction> OnFactionActivityPosted = new();
            public static readonly Outcome<BXFaction, List<BXActivityRecord>> OnFactionActivityFeedRetrieved = new();
            public static readonly Outcome<BXException> OnFactionListFailed = new();
            public static readonly Outcome<BXException> OnFactionDetailsFailed = new();
            public static readonly Outcome<BXException> OnFactionJoinFailed = new();
            public static readonly Outcome<BXException> OnFactionLeaveFailed = new();
            public static readonly Outcome<BXException> OnFactionMsgPostFailed = new();
            public static readonly Outcome<BXException> OnFactionActivityFeedFailed = new();
            public static readonly Outcome<BXException> OnFactionActivityPostFailed = new();
        }
    }
}
