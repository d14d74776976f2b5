namespace Kestrova;

/// <summary>All that is known of one member of a match.</summary>
public sealed class PVP_Player(int actorNumber)
{
    /// <summary>The member's number in the room.</summary>
    public int ActorNumber { get; } = actorNumber;
    public PVP_GameStateData ChallengeProgress { get; } = new(actorNumber);
    public PVP_PlayerDetails Details { get; } = new(actorNumber);
    public PVP_PlayerStats Stats { get; } = new(actorNumber);
    public PVP_PlayerTriggers Triggers { get; } = new(actorNumber);
    public PVP_ScoreData Score { get; } = new(actorNumber);

    /// <summary>
    /// True for a player who left while still flying, and gets no prize. The room decides that, so all games agree. Players who have finished may leave,
    /// and a player whose connection is lost may still come back for the prize.
    /// </summary>
    public bool HasLeft { get; set; }

    /// <summary>The records that travel as the member's own values. The score is the room's.</summary>
    public IEnumerable<PVP_MemberRecord> OwnRecords => [ChallengeProgress, Details, Stats, Triggers];

    public IEnumerable<PVP_Record> All => [.. OwnRecords, Score];
}
