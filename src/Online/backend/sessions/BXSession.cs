namespace Brevix;

/// A match that users play one after the other, whenever they have time.
public sealed partial class BXSession(string? sessid, BXUser? user = null)
{
    public const string Play = "play", Waiting = "waiting", GameOver = "game_over";

    /// The user on this device; he stands among the users himself, the others as they were read.
    public BXUser? user = user;
    public string? sess_id = sessid, league_id, start_time, end_time;

    /// In seconds since 1970; 0 when unknown.
    public ulong start_time_timestamp, end_time_timestamp;
    public bool has_rounds, is_turn_based = true;

    /// Each with his state.
    public readonly OrderedDictionary<BXUser, string?> users = [];
    public readonly OrderedDictionary<string, string?> attribs = [];
    public JsonMap sess_attribs = [];
    public readonly OrderedDictionary<BXUser, SessionScore> session_scores = [];
    public readonly OrderedDictionary<BXUser, RoundScore> round_scores = [];

    /// Who began the round.
    public BXUser? current_initiator;

    /// The first whose identity doesn't contradict these attributes.
    public BXUser? find_user_with_attribs(IReadOnlyDictionary<string, string?> attrs) =>
        users.Keys.FirstOrDefault(user => BXUser.ID_ATTRS.All(name => !attrs.TryGetValue(name, out var wanted)
            || !user.attribs.TryGetValue(name, out var own) || own == wanted));

    /// The session's own object for somebody.
    public BXUser? find_user_with_id(BXUser user)
    {
        var identity = BXUser.getModeForService(user.mode);
        return users.Keys.FirstOrDefault(one => one.attribs.TryGetValue(identity, out var id) && id == user.id);
    }

    public string? getStateForUser(BXUser user) => find_user_with_id(user) is { } found ? users[found] : null;
    public SessionScore? getSessScoreForUser(BXUser user) => find_user_with_id(user) is { } found ? session_scores[found] : null;
    public RoundScore? getRoundScoreForUser(BXUser user) => find_user_with_id(user) is { } found ? round_scores[found] : null;

    /// Puts somebody into the session, without any score yet.
    internal void Add(BXUser user, string? state)
    {
        users[user] = state;
        session_scores[user] = new() { user = user };
        round_scores[user] = new() { user = user };
    }

    /// Whoever had the turn waits now.
    internal void GiveTurnTo(BXUser next)
    {
        foreach (var (user, state) in users.ToArray())
            users[user] = next.Equals(user) ? Play : state == Play ? Waiting : state;
    }
}
