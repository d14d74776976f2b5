namespace Brevix;

/// What a user has reached in the session's round.
public sealed class RoundScore : SessionScore
{
    /// He began the round.
    public bool creator;
    public SessionResult result = SessionResult.TIE;
    public string? start_time;
    public int start_time_timestamp;

    /// What the game has sent along.
    public readonly OrderedDictionary<string, string?> extra = [];
}
