namespace Brevix;

/// A player's score in the current round.
public sealed class RoundScore : SessionScore
{
    /// Whether this player began the round.
    public bool creator;
    public SessionResult result = SessionResult.TIE;
    public string? start_time;
    public int start_time_timestamp;

    /// What the player's game has added.
    public readonly OrderedDictionary<string, string?> extra = [];
}
