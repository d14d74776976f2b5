/*
 * Keeps one HV_League object per league id and serves them by status, id or board. AddLeague
 * merges what the backend sends into this list, Update then counts the leagues down and lets them
 * change status by themselves, and RefreshTimeRemaining corrects the countdowns when the clock is
 * set.
 */
using Brevix;

namespace Kestrova;

/// <summary>The leagues that the player can see.</summary>
public sealed class HV_Leagues
{
    public readonly List<HV_League> leagueList = [];

    public IEnumerable<HV_League> RunningLeagues => GetByStatus(HV_LeagueStatus.Started, HV_ServerLayer.Settings.useRunningLeaguesValidation);
    public IEnumerable<HV_League> UpcomingLeagues => GetByStatus(HV_LeagueStatus.UpComing, HV_ServerLayer.Settings.useUpcomingLeaguesValidation);

    /// <summary>
    /// Lazy: the list is filtered while the caller loops, so adding or clearing leagues inside that
    /// loop throws.
    /// </summary>
    IEnumerable<HV_League> GetByStatus(HV_LeagueStatus status, bool onlyEligible) =>
        leagueList.Where(league => league.Status == status && (league.bIsEligible || !onlyEligible));

    /// <summary>Adds or updates a league, and returns its index. A league that isn't for this game is left out: -1.</summary>
    public int AddLeague(BXLeague from, HV_LeagueStatus status)
    {
        var index = leagueList.FindIndex(league => league.id == from.league_id);
        // Updating in place keeps references to the league valid, and skips the platform check
        // that new leagues must pass.
        if (index >= 0)
            leagueList[index].CopyFrom(from);
        else if (HV_League.Create(from) is { } league && (league.IsValidLeague || HV_Player.Current?.GetExistingLeagueTypeID(league.id) != null))
        {
            index = leagueList.Count;
            leagueList.Add(league);
        }
        else
            return -1;

        var added = leagueList[index];
        // A new league still has status None, so this raises no StatusChanged; a known league with
        // another status does.
        added.Status = status;
        added.UpdateEligibility();
        added.bIsEligible |= added.leaderboardConfigs.Exists(board => board.you is { totalEntries: > 0 });
        // Must follow the status, which decides whether the start or the end counts: a start 100 s
        // ahead gives 130 with the delay.
        added.RefreshTimeRemaining();
        return index;
    }

    public HV_League? GetLeague(string? leagueId) => leagueList.Find(league => league.id == leagueId);

    public HV_LeaderboardConfig? GetLeaderboardConfig(string lbId) =>
        leagueList.SelectMany(league => league.leaderboardConfigs).FirstOrDefault(board => board.id == lbId);

    /// <summary>Calculates the remaining times anew after the clock was set.</summary>
    public void RefreshTimeRemaining() => leagueList.ForEach(league => league.RefreshTimeRemaining());

    /// <summary>
    /// A league may raise StatusChanged here; handlers must not add or remove leagues, or ForEach
    /// throws.
    /// </summary>
    public void Update(double delta) => leagueList.ForEach(league => league.Update(delta));

    public void Clear()
    {
        leagueList.ForEach(league => league.Clear());
        leagueList.Clear();
    }
}
