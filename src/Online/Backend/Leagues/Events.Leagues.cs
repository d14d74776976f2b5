namespace Brevix;

public static partial class Events
{
    public static class Leagues
    {
        public static readonly Outcome<List<BXLeague>> OnRunningLeaguesRetrieved = new();
        public static readonly Outcome<List<BXLeague>> OnFutureLeaguesRetrieved = new();
        public static readonly Outcome<BXLeague> OnLeagueDetailsRetrieved = new();

        /// <summary>The league, and the user's division if it has divisions.</summary>
        public static readonly Outcome<BXLeague, BXLeagueSegmentInfo?> OnLeagueJoined = new();

        public static readonly Outcome<BXException> OnRunningLeaguesRequestFailed = new();
        public static readonly Outcome<BXException> OnFutureLeaguesRequestFailed = new();
        public static readonly Outcome<BXException> OnLeagueDetailsRetrievalFailed = new();
        public static readonly Outcome<BXException> OnLeagueJoinFailed = new();
    }
}
