namespace Brevix;

/// <summary>A match whose players take turns whenever they have time.</summary>
public sealed partial class BXSession(string? sessid, BXUser? user = null)
{
    public const string Play = "play";
    public const string Waiting = "waiting";
    public const string GameOver = "game_over";

    /// <summary>The user on this device. <see cref="users"/> has this same object, and objects read from replies for the others.</summary>
    public BXUser? user = user;
    public string? sess_id = sessid;
    public string? league_id;
    public string? start_time;
    public string? end_time;

    /// <summary>In seconds since 1970; 0 when unknown.</summary>
    public ulong start_time_timestamp;

    /// <summary>In seconds since 1970; 0 when unknown.</summary>
    public ulong end_time_timestamp;
    public bool has_rounds;
    public bool is_turn_based = true;

    /// <summary>The players, each with their state.</summary>
    public readonly OrderedDictionary<BXUser, string?> users = [];

    /// <summary>The game's own values for this session.</summary>
    public readonly OrderedDictionary<string, string?> attribs = [];

    /// <summary>What the services say about a finished match that was reported: "temp_sess" is "1" if they don't keep it.</summary>
    public JsonMap sess_attribs = [];

    public readonly OrderedDictionary<BXUser, SessionScore> session_scores = [];
    public readonly OrderedDictionary<BXUser, RoundScore> round_scores = [];

    /// <summary>The player who began the round.</summary>
    public BXUser? current_initiator;

    /// <summary>The first player whose identity doesn't contradict these attributes.</summary>
    public BXUser? find_user_with_attribs(IReadOnlyDictionary<string, string?> attrs) =>
        users.Keys.FirstOrDefault(user => BXUser.ID_ATTRS.All(name => !attrs.TryGetValue(name, out var expected)
            || !user.attribs.TryGetValue(name, out var actual) || actual == expected));

    /// <summary>The session's own object for a user; null if they don't play.</summary>
    public BXUser? find_user_with_id(BXUser user)
    {
        var idAttribute = user.IdAttribute;
        return users.Keys.FirstOrDefault(player => player.attribs.TryGetValue(idAttribute, out var id) && id == user.id);
    }

    public string? getStateForUser(BXUser user) => find_user_with_id(user) is { } found ? users[found] : null;
    public SessionScore? getSessScoreForUser(BXUser user) => find_user_with_id(user) is { } found ? session_scores[found] : null;
    public RoundScore? getRoundScoreForUser(BXUser user) => find_user_with_id(user) is { } found ? round_scores[found] : null;

    /// <summary>Adds a player without any score.</summary>
    internal void Add(BXUser user, string? state)
    {
        users[user] = state;
        session_scores[user] = new() { user = user };
        round_scores[user] = new() { user = user };
    }

    /// <summary>Gives a player the turn; the one who had it waits.</summary>
    internal void GiveTurnTo(BXUser next)
    {
        foreach (var (user, state) in users.ToArray())
        {
            if (next.Equals(user))
                users[user] = Play;
            else if (state == Play)
                users[user] = Waiting;
        }
    }
}
