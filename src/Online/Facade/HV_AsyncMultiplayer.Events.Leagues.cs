namespace Kestrova;

public sealed partial class HV_AsyncMultiplayer
{
    /// <summary>All known leagues, and the running ones that were fetched.</summary>
    public static readonly Signal<HV_Leagues, List<HV_League>, string?> OnGetRunningLeaguesSuccessEvent = new();

    /// <summary>All known leagues, and the future ones that were fetched.</summary>
    public static readonly Signal<HV_Leagues, List<HV_League>, string?> OnGetFutureLeaguesSuccessEvent = new();

    /// <summary>All known leagues, and those that have just started.</summary>
    public static readonly Signal<HV_Leagues, List<HV_League>, string?> OnLeaguesStartedEvent = new();

    /// <summary>All known leagues, and those that have just ended.</summary>
    public static readonly Signal<HV_Leagues, List<HV_League>, string?> OnLeaguesCompletedEvent = new();

    /// <summary>All known leagues, and those that will start.</summary>
    public static readonly Signal<HV_Leagues, List<HV_League>, string?> OnLeaguesUpcomingEvent = new();

    public static readonly Signal<HV_League, string?> OnGetLeagueInfoSuccessEvent = new();
    public static readonly Signal<HV_League, string?> OnLeagueScoreUpdatedEvent = new();

    /// <summary>The group in which the player, or their clan, competes.</summary>
    public static readonly Signal<HV_LeagueGroup, HV_League, string?> OnGetLeagueGroupSuccessEvent = new();

    /// <summary>The league, its old status and its new one.</summary>
    public static Signal<HV_League, HV_LeagueStatus, HV_LeagueStatus> OnLeagueStatusChangedEvent => HV_League.StatusChanged;

    /// <summary>Raised with a page of a board, the player's own place, and their friends.</summary>
    public static readonly Signal<HV_GameScores, string?> OnGetGameScoresSuccessEvent = new();

    /// <summary>Raised with a board's best entries. Here, <see cref="HV_GameScores.you"/> is the player's clan, and null if it isn't among them.</summary>
    public static readonly Signal<HV_GameScores, string?> OnGetGlobalGameScoresSuccessEvent = new();

    /// <summary>Raised with a board's best entries, and those around the player.</summary>
    public static readonly Signal<HV_GameScores, string?> OnGetNearByGameScoresSuccessEvent = new();
    public static readonly Signal<HV_GameScore, string?> OnGetMyGameScoreSuccessEvent = new();

    /// <summary>The player's places in finished leagues that bring rewards.</summary>
    public static readonly Signal<List<HV_LeagueRewardData>> OnCanProcessLeagueRewards = new();

    public static readonly Signal<int, string, string?> OnGetRunningLeaguesFailureEvent = new();
    public static readonly Signal<int, string, string?> OnGetFutureLeaguesFailureEvent = new();
    public static readonly Signal<int, string, string?> OnGetLeagueInfoFailureEvent = new();
    public static readonly Signal<int, string, string?> OnGetLeagueGroupFailureEvent = new();
    public static readonly Signal<int, string, string?> OnGetGameScoresFailureEvent = new();
    public static readonly Signal<int, string, string?> OnGetGlobalGameScoresFailureEvent = new();
    public static readonly Signal<int, string, string?> OnGetNearByGameScoresFailureEvent = new();
    public static readonly Signal<int, string, string?> OnGetMyGameScoreFailureEvent = new();
}
