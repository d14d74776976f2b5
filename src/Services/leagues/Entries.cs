namespace Services;

/// Fills the boards of leagues. No flight lowers an entry, and each counts once: a game says how much it has brought in the event
/// altogether, so that a repeat changes nothing, and two games of one player both count.
static class Entries
{
    /// What all events of a player have brought. It decides the season, so the services count it themselves.
    public const string OfSeason = "x11";

    /// Flights that had to wait arrive in one piece.
    const int MostWaiting = 10, LongestName = 100;

    /// Of one player in one event. A game goes on under another name once all its flights have arrived, so nobody flies as many.
    public const int MostGames = 1000;

    static Calendar Calendar(Call call) => call.Realm.World.Calendar;

    /// The league that a field names, while it runs.
    static League? Running(Call call)
    {
        var now = call.Realm.Time.GetUtcNow();
        return call.Fields["league_id"] is { Length: > 0 } id && Calendar(call).Find(id, now) is { } league && league.Runs(now) ? league : null;
    }

    /// A flight has ended with this score, or the game takes the player's entry back to it.
    public static void Fly(Call call, double score)
    {
        var boards = Running(call)?.Boards.Where(board => board.TakesFlights).ToList() ?? [];
        if (call.Fields.Flag("custom:takesBack"))
            boards.ForEach(board => TakeBack(call, board, score));
        else if (boards.ConvertAll(board => Raise(call, board, score)) is { Count: > 0 } grown && grown.Max() is > 0 and var brought)
        {
            Scores.Add(call, OfSeason, brought);
            Count(call, call.Player, OfSeason, brought, Calendar(call).Running(call.Realm.Time.GetUtcNow()));
        }
    }

    static void TakeBack(Call call, Board board, double score)
    {
        var value = board.Adds ? "score + @score" : "@score";
        call.Db.Do($"UPDATE entry SET score = {value}, reached = @Now WHERE board = @Id AND owner = @Player AND score > {value}",
            new { board.Id, call.Player, score, call.Now });
    }

    /// Gives by how much.
    static double Raise(Call call, Board board, double total)
    {
        var league = board.League;
        var with = new { board.Id, call.Player };
        var entry = Math.Max(0, call.Db.One<double>("SELECT score FROM entry WHERE board = @Id AND owner = @Player", with));
        var game = call.Fields["custom:game"] ?? "";
        var (games, sum, best, here) = call.Db.One<(long, double, double, double?)>("""
            SELECT count(*), coalesce(sum(points), 0.0), coalesce(max(points), 0.0), max(CASE WHEN game = @game THEN points END)
            FROM flown WHERE board = @Id AND owner = @Player
            """, new { board.Id, call.Player, game });
        if (game.Length > LongestName || games >= MostGames && here is null)
            throw Refusal.BadRequest("No game is called that.");
        var brought = call.Fields["custom:brought"] is { } said ? Fields.Amount("brought", said) : total;
        var addsUp = league.Adds && game != "";   // who tells no game tells a total
        var known = addsUp ? here ?? 0 : Math.Max(entry, league.Adds ? sum : best);
        var grown = Math.Max(0, brought - known);
        if (league.MostInOneFlight is > 0 and var most && grown > MostWaiting * most)
            throw Refusal.BadRequest("Nobody flies that well.");
        Write(call, board, call.Player, addsUp ? entry + grown : Math.Max(entry, brought));
        if (grown > 0)
            call.Db.Do("""
                INSERT INTO flown (board, owner, game, points, until) VALUES (@Id, @Player, @game, @brought, @until)
                ON CONFLICT (board, owner, game) DO UPDATE SET points = @brought
                """, new { board.Id, call.Player, game, brought, until = league.End.ToUnixTimeSeconds() });
        return grown;
    }

    /// A score of a player or a group has changed by so much.
    public static void Count(Call call, string owner, string score, double change)
    {
        if (Running(call) is { } league)
            Count(call, owner, score, change, [league]);
    }

    static void Count(Call call, string owner, string score, double change, IEnumerable<League> leagues)
    {
        foreach (var board in leagues.SelectMany(league => league.Boards).Where(board => board.Counts(score) && board.IsOfGroups == (owner != call.Player)))
            Write(call, board, owner, change + call.Db.One<double>("SELECT score FROM entry WHERE board = @Id AND owner = @owner", new { board.Id, owner }));
    }

    /// Of two with the same score the one is better who has had it longer.
    static void Write(Call call, Board board, string owner, double score) => call.Db.Do("""
        INSERT INTO entry (board, owner, score, reached) VALUES (@Id, @owner, @score, @Now)
        ON CONFLICT (board, owner) DO UPDATE SET score = @score, reached = CASE WHEN entry.score = @score THEN entry.reached ELSE @Now END
        """, new { board.Id, owner, score, call.Now });
}
