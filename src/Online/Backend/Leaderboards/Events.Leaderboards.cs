namespace Brevix;

public static partial class Events
{
    public static class Leaderboards
    {
        public static readonly Outcome<BXLeaderboard> OnGlobalLBRetrieved = new();

        /// <summary>The user's own entry, the entries of all players, and those of the user's friends.</summary>
        public static readonly Outcome<LBEntry, BXLeaderboard, BXLeaderboard> OnUserLBRetrieved = new();

        /// <summary>The user's own entry, number and total score of all entries (-1 when unknown), and the board's id.</summary>
        public static readonly Outcome<LBEntry, long, double, string> OnUserLBEntryRetrieved = new();

        /// <summary>The user's own entry, the entries around it, and the top of the board.</summary>
        public static readonly Outcome<LBEntry, BXLeaderboard, BXLeaderboard> OnUserLBNearbyEntriesRetrieved = new();

        public static readonly Outcome<BXException> OnGlobalLBFailed = new();
        public static readonly Outcome<BXException> OnUserLBFailed = new();
        public static readonly Outcome<BXException> OnUserLBEntryFailed = new();
        public static readonly Outcome<BXException> OnUserLBNearbyEntriesFailed = new();
    }
}
