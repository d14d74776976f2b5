/*
 * Holds the signals that report how league requests ended, with separate ones for success and
 * failure. They are static, so a handler hears the answers to the requests of all callers; the TAG
 * that BXManager passes when it raises one tells them apart.
 */
namespace Brevix;

public static partial class Events
{
    public static class Leagues
    {
        public static readonly RequestSignal<List<BXLeague>> OnRunningLeaguesRetrieved = new();
        public static readonly RequestSignal<List<BXLeague>> OnFutureLeaguesRetrieved = new();
        public static readonly RequestSignal<BXLeague> OnLeagueDetailsRetrieved = new();

        /// <summary>The league, and the user's division if it has divisions.</summary>
        public static readonly RequestSignal<BXLeague, BXLeagueSegmentInfo?> OnLeagueJoined = new();

        public static readonly RequestSignal<BXException> OnRunningLeaguesRequestFailed = new();
        public static readonly RequestSignal<BXException> OnFutureLeaguesRequestFailed = new();
        public static readonly RequestSignal<BXException> OnLeagueDetailsRetrievalFailed = new();
        public static readonly RequestSignal<BXException> OnLeagueJoinFailed = new();
    }
}
