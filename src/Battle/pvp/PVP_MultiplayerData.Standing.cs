namespace Kestrova;

/// Who leads, and who has done it all.
public sealed partial class PVP_MultiplayerData
{
    /// The first leads.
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
        if (PhotonManager.IsUserConnectedToRoom)
            UpdateScores(PhotonManager.CurrentRoomProperties!);
    }

    /// From 1; 0 for somebody who isn't there.
    public int GetPlayerRank(int an) => 1 + Standings.Select(score => score.an).ToList().IndexOf(an);

    /// To have done all challenges isn't enough.
    public bool HasWon => IsRewarded && GetPlayerRank(MyActorNumber) == 1;

    static int Target => PVP_ChallengesManager.Self.NumberOfChallenges;

    public bool IsTargetAchieved(int an) => Find(an) is { } player && IsThrough(player);
    static bool IsThrough(PVP_Player player) => player.GameState.ChallengesFinished >= Target;
    public bool IsMyTargetAchieved => Me is { } me && IsTargetAchieved(me.an);

    /// By anybody.
    public bool IsMatchTargetAchieved => players.Keys.Any(IsTargetAchieved);

    public bool HaveAllPlayersFinishedUpTo(int challenges) => players.Count > 0 && players.Values.All(player => player.GameState.ChallengesFinished >= challenges);

    /// While he still flew. Who is through leaves the room as soon as his machine shows the result.
    public bool HasLeft(int an) => PhotonManager.IsUserConnectedToRoom && !PhotonManager.IsPlayerActive(an)
        && Find(an)?.Triggers.IsTriggerSet(PVP_PlayerTriggers.eTriggers.PreviewResult) != true;

    /// Nobody waits for those who are gone.
    public bool HaveAllPlayersHasTrigger(PVP_PlayerTriggers.eTriggers trigger, bool bIgnoreBots) => players.Count > 0
        && players.Values.All(player => player.Triggers.IsTriggerSet(trigger) || bIgnoreBots && player.Triggers.IsBot || PhotonManager.HasGone(player.an));
}
