namespace Brevix;

public static partial class Events
{
    public static class Leaderboards
    {
        public static readonly RequestSignal<BXLeaderboard> OnGlobalLBRetrieved = new();

        /// <summary>The user's own entry, the entries of all players, and those of the user's friends.</summary>
        public static readonly RequestSignal<LBEntry, BXLeaderboard, BXLeaderboard> OnUserLBRetrieved = new();

        /// <summary>The user's own entry, number and total score of all entries (-1 when unknown), and the board's id.</summary>
        public static readonly RequestSignal<LBEntry, long, double, string> OnUserLBEntryRetrieved = new();

        /// <summary>The user's own entry, the entries around it, and the top of the board.</summary>
        public static readonly RequestSignal<LBEntry, BXLeaderboard, BXLeaderboard> OnUserLBNearbyEntriesRetrieved = new();

        public static readonly RequestSignal<BXException> OnGlobalLBFailed = new();
        public static readonly RequestSignal<BXException> OnUserLBFailed = new();
        public static readonly RequestSignal<BXException> OnUserLBEntryFailed = new();
        public static readonly RequestSignal<BXException> OnUserLBNearbyEntriesFailed = new();
    }
}
