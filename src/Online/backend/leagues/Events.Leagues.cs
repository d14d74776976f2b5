/*
 * Gives league requests their outcomes: listeners get leagues or the joined one on success, and a
 * BXException on failure.
 */
namespace Brevix;

public static partial class Events
{
    public static class Leagues
    {
        /// <summary>
        /// Two objects of one type, so listeners can tell running leagues from future ones.
        /// </summary>
        public static readonly Outcome<List<BXLeague>> OnRunningLeaguesRetrieved = new(), OnFutureLeaguesRetrieved = new();
        public static readonly Outcome<BXLeague> OnLeagueDetailsRetrieved = new();

        /// The league, and the user's division if it has divisions.
        public static readonly Outcome<BXLeague, BXLeagueSegmentInfo?> OnLeagueJoined = new();

        public static readonly Outcome<BXException> OnRunningLeaguesRequestFailed = new(), OnFutureLeaguesRequestFailed = new(),
            OnLeagueDetailsRetrievalFailed = new(), OnLeagueJoinFailed = new();
    }
}
