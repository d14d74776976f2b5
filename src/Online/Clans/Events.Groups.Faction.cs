/*
 * Declares the signals that carry the outcome of faction requests to the game. Each kind of
 * request has a pair: one signal for success, with the data or the user and faction concerned, and
 * one for failure, with the exception. They are static, so listeners share one set for the whole
 * program and can subscribe without having a faction object.
 */
namespace Brevix;

public static partial class Events
{
    public static partial class Groups
    {
        public static class Faction
        {
            public static readonly RequestSignal<List<BXFaction>> OnFactionListRetrieved = new();
            public static readonly RequestSignal<BXFaction> OnFactionDetailsRetrieved = new();
            public static readonly RequestSignal<BXUser, BXFaction> OnFactionJoined = new();
            public static readonly RequestSignal<BXUser, BXFaction> OnFactionLeft = new();
            public static readonly RequestSignal<BXUser, BXFaction> OnFactionMsgPosted = new();
            public static readonly RequestSignal<BXUser, BXFaction> OnFactionActivityPosted = new();
            /// <summary>
            /// Names the faction beside its records, so that a listener can tell whose feed has
            /// arrived.
            /// </summary>
            public static readonly RequestSignal<BXFaction, List<BXActivityRecord>> OnFactionActivityFeedRetrieved = new();
            public static readonly RequestSignal<BXException> OnFactionListFailed = new();
            public static readonly RequestSignal<BXException> OnFactionDetailsFailed = new();
            public static readonly RequestSignal<BXException> OnFactionJoinFailed = new();
            public static readonly RequestSignal<BXException> OnFactionLeaveFailed = new();
            public static readonly RequestSignal<BXException> OnFactionMsgPostFailed = new();
            public static readonly RequestSignal<BXException> OnFactionActivityFeedFailed = new();
            public static readonly RequestSignal<BXException> OnFactionActivityPostFailed = new();
        }
    }
}
