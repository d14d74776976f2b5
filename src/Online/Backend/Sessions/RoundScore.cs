namespace Brevix;

/// <summary>A player's score in the current round.</summary>
public sealed class RoundScore : SessionScore
{
    /// <summary>Whether this player began the round.</summary>
    public bool creator;
    public SessionResult result = SessionResult.TIE;
    public string? start_time;
    public int start_time_timestamp;

    /// <summary>What the player's game has added.</summary>
    public readonly OrderedDictionary<string, string?> extra = [];
}
