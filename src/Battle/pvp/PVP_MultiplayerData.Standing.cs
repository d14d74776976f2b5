namespace Kestrova;

/// <summary>Finds who leads, and who has finished all challenges.</summary>
public sealed partial class PVP_MultiplayerData
{
    /// <summary>All players' scores, the best first.</summary>
    public IReadOnlyList<PVP_ScoreData> Standings => [.. players.Values.Select(player => player.Score).Order()];

    void UpdateScores(RoomValues roomProperties)
    {
        foreach (var player in players.Values)
            player.Score.DeSerialize(roomProperties, player.an);

        if (MatchEndTime > 0)
            PhotonBotsHandler.Instance?.Book();

        OwePrize();
    }

    public void CalculateResult()
    {
        if (!PhotonManager.IsUserConnectedToRoom)
            return;

        UpdateScores(PhotonManager.CurrentRoomProperties!);
        left = [.. players.Keys.Where(HasLeft)];
    }

    /// <summary>The player's place, from 1; 0 for a number that nobody has.</summary>
    public int GetPlayerRank(int an) => 1 + Standings.Select(score => score.an).ToList().IndexOf(an);

    /// <summary>True only for the first place. Finishing all challenges isn't enough.</summary>
    public bool HasWon => IsRewarded && GetPlayerRank(MyActorNumber) == 1;

    static int Target => PVP_ChallengesManager.Self.NumberOfChallenges;

    public bool IsTargetAchieved(int an) => Find(an) is { } player && IsThrough(player);
    static bool IsThrough(PVP_Player player) => player.GameState.ChallengesFinished >= Target;
    public bool IsMyTargetAchieved => Me is { } me && IsTargetAchieved(me.an);

    /// <summary>True when any player has finished all challenges.</summary>
    public bool IsMatchTargetAchieved => players.Keys.Any(IsTargetAchieved);

    public bool HaveAllPlayersFinishedUpTo(int challenges) => players.Count > 0 && players.Values.All(player => player.GameState.ChallengesFinished >= challenges);

    /// <summary>Players who had left at the last result, for screens that are shown once the room is gone.</summary>
    HashSet<int> left = [];

    /// <summary>
    /// True for a player who left while still flying, and gets no prize. Those who have finished leave the room as soon as their machine shows
    /// the result, and a player whose connection is lost may still come back for the prize.
    /// </summary>
    public bool HasLeft(int an) => !PhotonManager.IsUserConnectedToRoom ? left.Contains(an)
        : PhotonManager.HasGone(an) && Find(an)?.Triggers.IsTriggerSet(PVP_PlayerTriggers.eTriggers.PreviewResult) != true;

    /// <summary>True when all have passed the milestone. Nobody waits for players who are gone.</summary>
    public bool HaveAllPlayersHasTrigger(PVP_PlayerTriggers.eTriggers trigger, bool bIgnoreBots) => players.Count > 0
        && players.Values.All(player => player.Triggers.IsTriggerSet(trigger) || (bIgnoreBots && player.Triggers.IsBot) || PhotonManager.HasGone(player.an));
}
