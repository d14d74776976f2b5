/*
 * Tells the game about leagues, their groups, the scores in them and the rewards they bring. The
 * signals are static fields, except OnLeagueStatusChangedEvent, which hands out HV_League's own
 * signal, so listeners there hear whatever HV_League raises.
 */
namespace Kestrova;

public sealed partial class HV_AsyncMultiplayer
{
    /// All known leagues, and those that the event is about.
    public static readonly Signal<HV_Leagues, List<HV_League>, string?> OnGetRunningLeaguesSuccessEvent = new(),
        OnGetFutureLeaguesSuccessEvent = new(), OnLeaguesStartedEvent = new(), OnLeaguesCompletedEvent = new(), OnLeaguesUpcomingEvent = new();

    public static readonly Signal<HV_League, string?> OnGetLeagueInfoSuccessEvent = new(), OnLeagueScoreUpdatedEvent = new();
    public static readonly Signal<HV_LeagueGroup, HV_League, string?> OnGetLeagueGroupSuccessEvent = new();

    /// The league, its old status and its new one.
    public static Signal<HV_League, HV_LeagueStatus, HV_LeagueStatus> OnLeagueStatusChangedEvent => HV_League.StatusChanged;

    /// <summary>
    /// The three lists share one signature, so a single handler can serve them all.
    /// </summary>
    public static readonly Signal<HV_GameScores, string?> OnGetGameScoresSuccessEvent = new(), OnGetGlobalGameScoresSuccessEvent = new(),
        OnGetNearByGameScoresSuccessEvent = new();
    public static readonly Signal<HV_GameScore, string?> OnGetMyGameScoreSuccessEvent = new();

    /// The player's places in finished leagues that bring rewards.
    public static readonly Signal<List<HV_LeagueRewardData>> OnCanProcessLeagueRewards = new();

    /// <summary>
    /// Every OnGet signal above has its counterpart here. Leagues that start, complete or come up,
    /// changed scores or status, and rewards have none.
    /// </summary>
    public static readonly Signal<int, string, string?> OnGetRunningLeaguesFailureEvent = new(), OnGetFutureLeaguesFailureEvent = new(),
        OnGetLeagueInfoFailureEvent = new(), OnGetLeagueGroupFailureEvent = new(), OnGetGameScoresFailureEvent = new(),
        OnGetGlobalGameScoresFailureEvent = new(), OnGetNearByGameScoresFailureEvent = new(), OnGetMyGameScoreFailureEvent = new();
}
