namespace Kestrova;

/// <summary>Finds who leads, and who has finished all challenges.</summary>
public sealed partial class PVP_MultiplayerData
{
    /// <summary>All players' scores, the best first. Players who have left stand behind all others.</summary>
    public IReadOnlyList<PVP_ScoreData> Standings =>
        [.. players.Values.OrderBy(player => player.HasLeft).ThenBy(player => player.Score).Select(player => player.Score)];

    void UpdateScores(RoomValues roomProperties)
    {
        foreach (var player in players.Values)
        {
            player.Score.DeSerialize(roomProperties, player.ActorNumber);
            player.HasLeft |= roomProperties.Find<bool>(PhotonManager.LeftKey + player.ActorNumber);
        }

        if (MatchEndTime > 0)
            PhotonBotsHandler.Instance?.CompletePlannedResults();
    }

    public void CalculateResult()
    {
        if (PhotonManager.IsUserConnectedToRoom)
            UpdateScores(PhotonManager.CurrentRoomProperties!);
    }

    /// <summary>The player's place, from 1; 0 for a number that nobody has.</summary>
    public int GetPlayerRank(int an) => 1 + Standings.Select(score => score.an).ToList().IndexOf(an);

    /// <summary>True only for the first place. Finishing all challenges isn't enough.</summary>
    public bool HasWon => IsPrizePaid && GetPlayerRank(MyActorNumber) == 1;

    static int ChallengeCount => PVP_ChallengesManager.Self.NumberOfChallenges;

    /// <summary>True when the player has finished all challenges of the match, failed ones too.</summary>
    public bool IsTargetAchieved(int an) => Find(an) is { } player && HasFinished(player);
    static bool HasFinished(PVP_Player player) => player.ChallengeProgress.ChallengesFinished >= ChallengeCount;

    /// <summary>True when this game's player has finished all challenges of the match, failed ones too.</summary>
    public bool IsMyTargetAchieved => Me is { } me && IsTargetAchieved(me.ActorNumber);

    /// <summary>True when any player has finished all challenges.</summary>
    public bool IsMatchTargetAchieved => players.Keys.Any(IsTargetAchieved);

    public bool HaveAllPlayersFinishedUpTo(int challenges) => players.Count > 0 && players.Values.All(player => player.ChallengeProgress.ChallengesFinished >= challenges);

    public bool HasLeft(int actorNumber) => Find(actorNumber) is { HasLeft: true };

    /// <summary>True when all have passed the milestone. Nobody waits for players who are gone.</summary>
    public bool HaveAllPlayersHasTrigger(PVP_PlayerTriggers.eTriggers trigger, bool bIgnoreBots) => players.Count > 0
        && players.Values.All(player => player.Triggers.IsTriggerSet(trigger) || (bIgnoreBots && player.Triggers.IsBot) || PhotonManager.IsMissingFromRoom(player.ActorNumber));
}
