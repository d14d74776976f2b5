namespace Brevix;

public static partial class Events
{
    public static partial class Groups
    {
        public static class Faction
        {
            public static readonly Outcome<List<BXFaction>> OnFactionListRetrieved = new();
            public static readonly Outcome<BXFaction> OnFactionDetailsRetrieved = new();
            public static readonly Outcome<BXUser, BXFaction> OnFactionJoined = new(), OnFactionLeft = new(),
                OnFactionMsgPosted = new(), OnFactionActivityPosted = new();
            public static readonly Outcome<BXFaction, List<BXActivityRecord>> OnFactionActivityFeedRetrieved = new();
            public static readonly Outcome<BXException> OnFactionListFailed = new(), OnFactionDetailsFailed = new(),
                OnFactionJoinFailed = new(), OnFactionLeaveFailed = new(), OnFactionMsgPostFailed = new(),
                OnFactionActivityFeedFailed = new(), OnFactionActivityPostFailed = new();
        }
    }
}
