namespace Brevix;

public static partial class Events
{
    public static class Leaderboards
    {
        public static readonly Outcome<BXLeaderboard> OnGlobalLBRetrieved = new();

        /// The user's own entry, all players, and his friends.
        public static readonly Outcome<LBEntry, BXLeaderboard, BXLeaderboard> OnUserLBRetrieved = new();

        /// The user's own entry, how many there are and what they have together (-1 when unknown), and the board's id.
        public static readonly Outcome<LBEntry, long, double, string> OnUserLBEntryRetrieved = new();

        /// The user's own entry, those around him, and the first of all.
        public static readonly Outcome<LBEntry, BXLeaderboard, BXLeaderboard> OnUserLBNearbyEntriesRetrieved = new();

        public static readonly Outcome<BXException> OnGlobalLBFailed = new(), OnUserLBFailed = new(),
            OnUserLBEntryFailed = new(), OnUserLBNearbyEntriesFailed = new();
    }
}
