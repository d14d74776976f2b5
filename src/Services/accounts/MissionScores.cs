using System.Globalization;

namespace Services;

/// The best score of each player in each mission.
static class MissionScores
{
    const int MostShown = 100, LongestMeta = 2048;

    public static void Map(GameWire to)
    {
        to.Change("scoreboard/set_score/", Set);
        to.Read("scoreboard/get_scores/", call => new { scores = Show(call, _ => true) });
        to.Read("scoreboard/friends/", call =>
        {
            var friends = call.Fields.All.Where(field => field.Name == "friends").Select(field => field.Value).ToHashSet();
            return new { scores = Show(call, friends.Contains) };
        });
        to.Delete("scoreboard/delete_user/", call => Delete(call.Db, call.Player));
    }

    static object? Set(Call call)
    {
        var (board, meta) = (call.Fields["scoreboard"] ?? "", call.Fields["meta"] ?? "null");
        if (board.Length is 0 or > 100 || meta.Length > LongestMeta
            || !int.TryParse(call.Fields["score"], NumberStyles.None, CultureInfo.InvariantCulture, out var score))
            throw GameWire.Because("This is no score");
        call.Db.Do("""
            INSERT INTO mission_score (board, player, score, meta, reached) VALUES (@board, @Player, @score, @meta, @Now)
            ON CONFLICT (board, player) DO UPDATE SET meta = @meta,
                reached = CASE WHEN mission_score.score < @score THEN @Now ELSE mission_score.reached END,
                score = CASE WHEN mission_score.score < @score THEN @score ELSE mission_score.score END
            """, new { board, call.Player, score, meta, call.Now });
        return null;
    }

    static IEnumerable<object> Show(Call call, Func<string, bool> isWanted)
    {
        var board = call.Fields["scoreboard"] ?? "";
        return call.Db.All<(string Player, long Score, string Meta)>(
                "SELECT player, score, meta FROM mission_score WHERE board = @board ORDER BY score DESC, reached, player", new { board })
            .Where(score => isWanted(score.Player)).Take(MostShown)
            .Select(score => new { scoreboard = board, score = score.Score, user = score.Player, meta = score.Meta });
    }

    public static void Delete(Db db, string player) => db.Do("DELETE FROM mission_score WHERE player = @player", new { player });
}
