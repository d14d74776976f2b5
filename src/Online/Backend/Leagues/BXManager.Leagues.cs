/*
 * Fetches a user's running or future leagues, or a single league by its id. Each method sends a
 * GET request and hands Send two things: the signal for a failure, and a function that parses the
 * reply and returns the action that raises the success signal. Results therefore arrive through
 * Events.Leagues and not as return values.
 */
namespace Brevix;

public sealed partial class BXManager
{
    public static void FetchRunningLeagues(BXUser user, string? TAG = null) =>
        FetchLeagues(BXRequest.Get($"leagues/{user}/running", TAG),
            Events.Leagues.OnRunningLeaguesRetrieved, Events.Leagues.OnRunningLeaguesRequestFailed);

    public static void FetchFutureLeagues(BXUser user, uint start = 0, uint limit = 5, string? TAG = null) =>
        FetchLeagues(BXRequest.Get($"leagues/{user}/future", TAG).Add("start", start).Add("limit", limit),
            Events.Leagues.OnFutureLeaguesRetrieved, Events.Leagues.OnFutureLeaguesRequestFailed);

    static void FetchLeagues(BXRequest request, RequestSignal<List<BXLeague>> done, RequestSignal<BXException> failed) =>
        request.Send(failed, reply =>
        {
            // Parsing happens here, before the returned action, which only raises the signal with
            // the finished list.
            var leagues = reply.GetListOrEmpty("leagues").ConvertAll(BXLeague.Read);
            return () => done.Raise(leagues, request.TAG);
        });

    public static void FetchLeagueDetails(string league_id, string? TAG = null) =>
        BXRequest.Get($"leagues/{league_id}", TAG).Send(Events.Leagues.OnLeagueDetailsRetrievalFailed, reply =>
        {
            var league = BXLeague.Read(reply.Get<JsonMap>("league"));
            return () => Events.Leagues.OnLeagueDetailsRetrieved.Raise(league, TAG);
        });
}
