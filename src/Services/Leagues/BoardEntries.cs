namespace Services;

/// <summary>
/// Fills the boards of leagues. No flight lowers an entry, and each counts once: a copy of the game sends the total that it has brought
/// to the event, so that a repeated request changes nothing. The copies on a player's machines all count.
/// </summary>
static class BoardEntries
{
    /// <summary>The score that adds up what events have brought a player. It decides the season, so the services count it themselves.</summary>
    public const string SeasonScoreName = "x11";

    /// <summary>Flights whose points one request may bring: games add up those that had to wait.</summary>
    const int MaxWaitingFlights = 10;

    const int MaxNameLength = 100;

    /// <summary>
    /// Days for which the totals of the game's copies are kept after their event. If the clock were ahead for a minute, a running event would otherwise lose them, and
    /// the next flight of each copy would count all earlier ones again.
    /// </summary>
    const int RetentionDays = 21;

    /// <summary>
    /// Ids under which one player's copies of the game may report flights to one event. A copy takes a new id once all its flights have arrived,
    /// so this limits flights, too; nobody flies as many.
    /// </summary>
    public const int MaxClientIdsPerEvent = 1000;

    public static bool DeleteExpired(Db db, long now) => db.Expire("flown", "board, owner, game", "until", now - RetentionDays * 86400);

    static Calendar Calendar(Call call) => call.Context.Data.Calendar;

    /// <summary>The league in the field 'league_id'; null unless it runs.</summary>
    static League? FindRunningLeague(Call call)
    {
        var now = call.Context.Time.GetUtcNow();
        return call.Fields["league_id"] is { Length: > 0 } id && Calendar(call).Find(id, now) is { } league && league.Runs(now) ? league : null;
    }

    /// <summary>Counts a flight that has ended with this score. With 'custom:takesBack' the score lowers the player's entry instead.</summary>
    public static void CountFlight(Call call, double score)
    {
        var boards = FindRunningLeague(call)?.Boards.Where(board => board.TakesFlights).ToList() ?? [];
        if (call.Fields.GetFlag("custom:takesBack"))
        {
            boards.ForEach(board => TakeBack(call, board, score));
            return;
        }

        var newPoints = 0.0;
        foreach (var board in boards)
            newPoints = Math.Max(newPoints, AddPoints(call, board, score));

        if (newPoints == 0)
            return;

        Scores.Add(call, SeasonScoreName, newPoints);
        AddToBoards(call, call.Player, SeasonScoreName, newPoints, Calendar(call).GetRunning(call.Context.Time.GetUtcNow()));
    }

    /// <summary>Lowers the player's entry: by a negative <paramref name="score"/> on boards that add scores up, to <paramref name="score"/> on others.</summary>
    static void TakeBack(Call call, Board board, double score)
    {
        var value = board.AddsScoresToEntry ? "score + @score" : "@score";
        call.Db.Execute($"UPDATE entry SET score = {value}, reached = @Now WHERE board = @Id AND owner = @Player AND score > {value}",
            new { board.Id, call.Player, score, call.Now });
    }

    /// <summary>Counts what a copy of the game has brought to an event, and returns how much of it is new. The table 'flown' has what each copy has brought before.</summary>
    static double AddPoints(Call call, Board board, double reportedScore)
    {
        var league = board.League;
        var values = new { board.Id, call.Player };
        var currentScore = Math.Max(0, call.Db.One<double>("SELECT score FROM entry WHERE board = @Id AND owner = @Player", values));
        var clientId = call.Fields["custom:game"] ?? "";
        var (clientIdCount, sum, best, clientPoints) = call.Db.One<(long, double, double, double?)>("""
            SELECT count(*), coalesce(sum(points), 0.0), coalesce(max(points), 0.0), max(CASE WHEN game = @clientId THEN points END)
            FROM flown WHERE board = @Id AND owner = @Player
            """, new { board.Id, call.Player, clientId });
        if (clientId.Length > MaxNameLength || (clientIdCount >= MaxClientIdsPerEvent && clientPoints is null))
            throw Refusal.BadRequest($"'custom:game' must have at most {MaxNameLength} characters, and at most {MaxClientIdsPerEvent} values in one event.");

        var brought = call.Fields["custom:brought"] is { } text ? Fields.ParseAmount("custom:brought", text) : reportedScore;
        var addsUp = league.SumsFlights && clientId != "";   // a request without an id brings the player's total
        var pointsBefore = Math.Max(currentScore, league.SumsFlights ? sum : best);
        if (addsUp)
            pointsBefore = clientPoints ?? 0;

        var newPoints = Math.Max(0, brought - pointsBefore);
        var maxNewPoints = MaxWaitingFlights * league.MaxScorePerFlight;
        if (maxNewPoints > 0 && newPoints > maxNewPoints)
            throw Refusal.BadRequest($"'my_score' or 'custom:brought' must bring at most {maxNewPoints} new points.");

        Write(call, board, call.Player, addsUp ? currentScore + newPoints : Math.Max(currentScore, brought));
        if (newPoints > 0)
            call.Db.Execute("""
                INSERT INTO flown (board, owner, game, points, until) VALUES (@Id, @Player, @clientId, @brought, @until)
                ON CONFLICT (board, owner, game) DO UPDATE SET points = @brought
                """, new { board.Id, call.Player, clientId, brought, until = league.End.ToUnixTimeSeconds() });

        return newPoints;
    }

    /// <summary>Adds the change of a player's or group's score to the boards that count this score.</summary>
    public static void AddToBoards(Call call, string owner, string score, double change)
    {
        if (FindRunningLeague(call) is { } league)
            AddToBoards(call, owner, score, change, [league]);
    }

    static void AddToBoards(Call call, string owner, string score, double change, IEnumerable<League> leagues)
    {
        var isGroup = owner != call.Player;
        foreach (var board in leagues.SelectMany(league => league.Boards).Where(board => board.CountsGrowthOf(score) && board.RanksClans == isGroup))
        {
            var before = call.Db.One<double>("SELECT score FROM entry WHERE board = @Id AND owner = @owner", new { board.Id, owner });
            Write(call, board, owner, before + change);
        }
    }

    /// <summary>Writes an entry. Its time changes only with the score, since of equal scores the older one is better.</summary>
    static void Write(Call call, Board board, string owner, double score) => call.Db.Execute("""
        INSERT INTO entry (board, owner, score, reached) VALUES (@Id, @owner, @score, @Now)
        ON CONFLICT (board, owner) DO UPDATE SET score = @score, reached = CASE WHEN entry.score = @score THEN entry.reached ELSE @Now END
        """, new { board.Id, owner, score, call.Now });
}
