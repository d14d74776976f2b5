namespace Kestrova;

/// <summary>All that is known of one member of a match.</summary>
public sealed class PVP_Player(int an)
{
    public int an { get; } = an;
    public PVP_GameStateData GameState { get; } = new(an);
    public PVP_PlayerDetails Details { get; } = new(an);
    public PVP_PlayerStats Stats { get; } = new(an);
    public PVP_PlayerTriggers Triggers { get; } = new(an);
    public PVP_ScoreData Score { get; } = new(an);

    /// <summary>The records that travel as the member's own values. The score is the room's.</summary>
    public IEnumerable<PVP_Record> OwnRecords => [GameState, Details, Stats, Triggers];

    public IEnumerable<PVP_Record> All => OwnRecords.Append(Score);
}
