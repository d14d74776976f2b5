namespace Brevix;

/// <summary>
/// A reply about one leaderboard, which stands under the name of the score that it ranks, as do the scores in its rows. If the board was
/// asked for by its id, only the reply tells this name.
/// </summary>
sealed class BoardReply
{
    readonly JsonMap board;
    readonly string name;
    readonly string? id;
    readonly LBType? type;

    public BoardReply(JsonMap reply, string? id, LBType? type = null)
    {
        var all = reply.Get<JsonMap>("leaderboards");
        this.id = id;
        this.type = id is null ? type : null;
        name = this.type?.ToString().ToLowerInvariant() ?? all.GetAt(0).Key;
        board = all.Get<JsonMap>(name);
    }

    /// <summary>Reads one of the board's lists.</summary>
    public BXLeaderboard ReadPage(string list) => new()
    {
        lb_id = id,
        type = type,
        field = type is null ? name : null,
        entries = board.HasValue(list) ? board.GetList<JsonMap>(list).ConvertAll(row => ReadEntry(row, list)) : [],
        total_entries = board.Find("total_entries", -1L),
        total_score = board.Find("total_score", -1.0),
    };

    public LBEntry ReadUserEntry(BXUser user) => ReadUserEntry(user, board.Find<JsonMap>("you") ?? [], name);

    public static LBEntry ReadUserEntry(BXUser user, JsonMap data, string name) => new()
    {
        user = user,
        rank = (ulong)data.Find<long>("rank_global"),
        rank_friends = (ulong)data.Find<long>("rank_friends"),
        score = data.Find<double>(name),
        pos_delta = ReadDelta(data, "global_delta"),
    };

    LBEntry ReadEntry(JsonMap row, string list) => new()
    {
        rank = (ulong)row.Get<long>("rank"),
        score = list == "friends" ? row.Find<double>(name) : row.Get<double>(name),
        pos_delta = ReadDelta(row, "delta") ?? ReadDelta(row, "global_delta"),
        user = list == "friends" ? ReadFriend(row) : BXUser.Read(row.Get<JsonMap>("user")),
    };

    static long? ReadDelta(JsonMap row, string name) => row.HasValue(name) ? row.Get<long>(name) : null;

    /// <summary>Reads a friend, whose data are members of the row itself.</summary>
    BXUser ReadFriend(JsonMap row)
    {
        var friend = new BXUser(null, null);
        if (row.ContainsKey("profile_scores"))
            friend.update_scores(row);

        friend.SetAttributesFrom(row, except: ["profile_scores", "rank", name]);
        return friend;
    }
}
