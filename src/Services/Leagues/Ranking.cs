using Dapper;

namespace Services;

/// <summary>The places on one leaderboard at this moment: players as the store has them, and the services' own pilots among them.</summary>
sealed class Ranking
{
    public sealed record Row(string Owner, double Score, long ReachedAt);

    /// <summary>Competitors up to which the services' own pilots fill a board. The more players it has, the fewer pilots fly along.</summary>
    const int MinCompetitors = 300;

    const string AttributePrefix = "user.attrib.";
    const string RowColumns = "owner, score, reached AS ReachedAt";
    const string Order = "ORDER BY score DESC, reached, owner";

    readonly Db db;
    readonly string source;
    readonly object parameters;
    readonly List<Row> pilots = [];

    /// <summary>The sum of all players' scores.</summary>
    readonly double playerTotal;

    readonly BoardTotals cachedTotals;
    readonly string? cacheKey;

    /// <summary>Keeps totals under the name <paramref name="cacheKey"/>, or counts them anew without one.</summary>
    Ranking(Call call, string source, object parameters, string? cacheKey)
    {
        db = call.Db;
        this.source = source;
        this.parameters = parameters;
        cachedTotals = call.Context.BoardTotals;
        this.cacheKey = cacheKey;
        (PlayerCount, playerTotal) = CountAbove(double.NegativeInfinity);
    }

    /// <summary>How many rows have a higher score, and the sum of these scores.</summary>
    (long Rows, double Score) CountAbove(double score)
    {
        (long, double) Count() => Read<(long, double)>("count(*), coalesce(sum(score), 0.0)", "WHERE score > @score", new { score }).Single();
        return cacheKey == null ? Count() : cachedTotals.GetOrCount($"{cacheKey} {score}", Count);
    }

    long PlayerCount { get; set; }
    public long Count => PlayerCount + pilots.Count;
    public double Total => playerTotal + pilots.Sum(pilot => pilot.Score);

    /// <summary>The ranking of a board, now or at an earlier time. The earlier one lacks players whose entry has changed since.</summary>
    public static Ranking ForBoard(Call call, Board board, DateTimeOffset? time = null)
    {
        var (owners, attribute, among) = SelectRequestedOwners(call);
        var isFiltered = owners != "";
        var now = call.Context.Time.GetUtcNow();
        var filter = (isFiltered ? $" AND owner IN ({owners})" : "") + (time == null ? "" : " AND reached <= @until");
        // The key changes when the league ends, so that the totals on which its prizes depend are counted anew.
        var cacheKey = isFiltered || time != null ? null : $"{board.Id} {board.League.Runs(now)}";
        var ranking = new Ranking(call, "SELECT owner, score, reached FROM entry WHERE board = @Id" + filter,
            new { board.Id, attribute, among, until = time?.ToUnixTimeSeconds() }, cacheKey);
        if (board.RanksClans)
            return ranking;

        var allowedPilots = isFiltered ? call.Db.All<string>($"SELECT id FROM player WHERE is_bot = 1 AND id IN ({owners})", new { attribute, among }).ToHashSet() : null;
        var places = Math.Max(0, MinCompetitors - ranking.PlayerCount);
        ranking.pilots.AddRange(call.Context.BotScores.Standings(board.League, time ?? now)
            .Where(standing => Array.IndexOf(call.Context.Data.Pilots, standing.Pilot) < places && allowedPilots?.Contains(standing.Pilot.Id) != false)
            .Select(standing => new Row(standing.Pilot.Id, standing.Score, standing.ReachedAt)));
        return ranking;
    }

    /// <summary>The ranking of all players by one of their scores.</summary>
    public static Ranking ForScore(Call call, string score) =>
        new(call, "SELECT owner, value AS score, joined AS reached FROM score JOIN profile ON player = owner WHERE name = @name", new { name = score },
            "all by " + score);

    /// <summary>
    /// A query for the only players whom the ranking may show, such as those of a clan, and the values of its parameters '@attribute' and '@among'. Empty
    /// unless a field of the request begins with "user.".
    /// </summary>
    static (string Sql, string Attribute, string Among) SelectRequestedOwners(Call call)
    {
        var (name, value) = call.Fields.All.FirstOrDefault(field => field.Name.StartsWith("user."));
        return name switch
        {
            null => ("", "", ""),
            "user.groups.clan.id" => ("SELECT player FROM member WHERE clan = @among", "", ParseId(value)),
            "user.segment.segment_id" => ("SELECT member FROM segment_member WHERE segment = @among", "", ParseId(value)),
            "user.groups.clan.segment.segment_id" => (
                "SELECT player FROM member JOIN segment_member ON segment_member.member = clan WHERE segment = @among", "", ParseId(value)),
            _ when name.StartsWith(AttributePrefix) => ("SELECT owner FROM attribute WHERE name = @attribute AND value = @among", name[AttributePrefix.Length..], value),
            _ => throw Refusal.BadRequest($"A board can't be filtered by '{name}'."),
        };
    }

    static string ParseId(string text) => Ids.Normalize(text) ?? "";

    static int Compare(Row a, Row b)
    {
        if (a.Score != b.Score)
            return b.Score.CompareTo(a.Score);

        return a.ReachedAt != b.ReachedAt ? a.ReachedAt.CompareTo(b.ReachedAt) : string.CompareOrdinal(a.Owner, b.Owner);
    }

    List<T> Read<T>(string columns, string clauses, object values, string joinedTable = "")
    {
        var all = new DynamicParameters(parameters);
        all.AddDynamicParams(values);
        return db.All<T>($"SELECT {columns} FROM {joinedTable} ({source}) AS entries {clauses}", all);
    }

    public Row? FindRow(string owner) => Read<Row>(RowColumns, "WHERE owner = @owner", new { owner }).FirstOrDefault();

    /// <summary>Begins with the friends: SQLite would otherwise look through the whole board for them.</summary>
    public List<Row> FriendsOf(string player) =>
        Read<Row>(RowColumns, "WHERE owner = friend", new { player }, joinedTable: $"({Friends.Query}) AS friends CROSS JOIN");

    /// <summary>A row's place. <see cref="Count"/> rises if the place shows that more players have come since they were counted.</summary>
    public long Rank(Row row)
    {
        var earlier = Read<long>("count(*)", "WHERE score = @Score AND (reached < @ReachedAt OR reached = @ReachedAt AND owner < @Owner)", row).Single();
        var better = CountAbove(row.Score).Rows + earlier;
        PlayerCount = Math.Max(PlayerCount, better + 1);
        return 1 + pilots.Count(pilot => Compare(pilot, row) < 0) + better;
    }

    /// <summary>Rows with their ranks, without the first <paramref name="skip"/> rows.</summary>
    public List<(long Rank, Row Row)> Rows(long skip, int count)
    {
        var skippedPlayers = Math.Max(0, skip - pilots.Count);   // the rows to skip hold at most all pilots, and players otherwise
        var players = Read<Row>(RowColumns, $"{Order} LIMIT @limit OFFSET @skippedPlayers", new { limit = count + pilots.Count, skippedPlayers });
        var pilotsBefore = skippedPlayers == 0 ? 0 : CountPilotsBefore(players.FirstOrDefault());
        return [.. players.Concat(pilots.Skip(pilotsBefore)).Order(Comparer<Row>.Create(Compare))
            .Select((row, i) => (Rank: skippedPlayers + pilotsBefore + i + 1, Row: row)).Where(ranked => ranked.Rank > skip).Take(count)];
    }

    /// <summary>How many pilots stand before this player: all of them when there is none.</summary>
    int CountPilotsBefore(Row? player) => player == null ? pilots.Count : pilots.Count(pilot => Compare(pilot, player) < 0);
}
