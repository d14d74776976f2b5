/*
 * Copies a reply's data into this session. The order in update matters: users are read before
 * scores, because ReadScore has to match each score to a player of the session and throws if it
 * finds nobody. Attributes are merged, while users and both score tables are rebuilt, each only
 * after its new entries have been read. PreferOwnUser puts the session's own user object in place
 * of an equal one, so that the tables refer to that object.
 */
namespace Brevix;

public sealed partial class BXSession
{
    public void update(JsonMap data)
    {
        has_rounds = data.Find("has_rounds", has_rounds);
        is_turn_based = data.Find("is_turn_based", is_turn_based);
        // An empty text counts as no league and keeps the current id.
        league_id = data.Find<string>("league_id") is { Length: > 0 } league ? league : league_id;
        update_times(data);
        update_attribs(data);
        update_users(data);
        // Without users, no score could be matched to a player.
        if (users.Count > 0)
            update_scores(data);
    }

    public void update_times(JsonMap data)
    {
        // The times have no fallback to their current values, so a null in the reply clears an
        // earlier time.
        start_time = data.GetNullable<string>("start_time");
        end_time = data.GetNullable<string>("end_time");
        start_time_timestamp = (ulong)data.GetNullable<long>("start_time_timestamp");
        end_time_timestamp = (ulong)data.GetNullable<long>("end_time_timestamp");
    }

    public void update_attribs(JsonMap data)
    {
        foreach (var (name, value) in (data.GetNullable<JsonMap>("attribs") ?? []).MembersAsText)
            attribs[name] = value;
    }

    public void update_scores(JsonMap data)
    {
        update_sess_scores(data);
        update_round_scores(data);
    }

    void update_users(JsonMap data)
    {
        if (data.GetNullable<object>("users") is null)
            return;

        // ToArray runs the lazy Select now, so an entry that throws does so before Clear and
        // leaves the old users in place.
        var read = data.GetList<JsonMap>("users").Select(entry =>
        {
            var player = new BXUser(entry);
            player.update_scores(entry);
            return (PreferOwnUser(player), entry.GetNullable<string>("state") ?? "unknown");
        }).ToArray();
        users.Clear();
        foreach (var (player, state) in read)
            users[player] = state;
    }

    void update_sess_scores(JsonMap data) =>
        Refill(session_scores, data, "session_scores", entry => ReadScore<SessionScore>(entry, entry.Get<JsonMap>("user")));

    void update_round_scores(JsonMap data) => Refill(round_scores, data, "round_scores", entry =>
    {
        // A round score has the player's attributes one level deeper, in "attribs", with the
        // creator flag beside them; a session score has them directly in "user".
        var player = entry.Get<JsonMap>("user");
        var score = ReadScore<RoundScore>(entry, player.Get<JsonMap>("attribs"));
        if (entry.Find<string>("result") is { Length: > 0 } result)
            score.result = Enum.Parse<SessionResult>(result, ignoreCase: true);

        score.creator = player.Find("creator", false);
        // This is set while entries are being read, so if several are marked as creator, the last
        // one counts.
        if (score.creator)
            current_initiator = score.user;

        return score;
    });

    /// <summary>
    /// A null list leaves the scores alone, but an empty one clears them. If a player occurs twice,
    /// the later entry wins.
    /// </summary>
    static void Refill<T>(OrderedDictionary<BXUser, T> scores, JsonMap data, string name, Func<JsonMap, T> read)
        where T : SessionScore
    {
        if (data.GetNullable<object>(name) is null)
            return;

        var all = data.GetList<JsonMap>(name).Select(read).ToArray();
        scores.Clear();
        foreach (var score in all)
            scores[score.user!] = score;
    }

    /// <summary>Reads a score. A number of the wrong type counts as 0.</summary>
    T ReadScore<T>(JsonMap entry, JsonMap player) where T : SessionScore, new()
    {
        int ReadInt(string name) => entry.GetValueOrDefault(name) is long number ? (int)number : 0;
        return new()
        {
            user = PreferOwnUser(find_user_with_attribs(new OrderedDictionary<string, string?>(player.MembersAsText))
                ?? throw new FormatException($"A score of nobody in this session: {WireJson.Write(player)}")),
            xp = ReadInt("xp"),
            rp = ReadInt("rp"),
            hp = ReadInt("hp"),
            score = entry.GetValueOrDefault("score") is double points ? (float)points : 0,
        };
    }

    /// <summary>Returns the user on this device if <paramref name="candidate"/> is the same player, and otherwise the candidate.</summary>
    BXUser PreferOwnUser(BXUser candidate) => user?.Equals(candidate) == true ? user : candidate;
}
