namespace Brevix;

public static partial class Events
{
    public static class Leagues
    {
        public static readonly Outcome<List<BXLeague>> OnRunningLeaguesRetrieved = new(), OnFutureLeaguesRetrieved = new();
        public static readonly Outcome<BXLeague> OnLeagueDetailsRetrieved = new();

        /// The league, and with whom one competes there, if it is divided.
        public static readonly Outcome<BXLeague, BXLeagueSegmentInfo?> OnLeagueJoined = new();

        public static readonly Outcome<BXException> OnRunningLeaguesRequestFailed = new(), OnFutureLeaguesRequestFailed = new(),
            OnLeagueDetailsRetrievalFailed = new(), OnLeagueJoinFailed = new();
    }
}
