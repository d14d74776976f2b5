using System.Globalization;

namespace Services;

/// <summary>The best score of each player in each mission.</summary>
static class MissionScores
{
    const int MaxShown = 100;
    const int MaxBoardLength = 100;
    const int MaxMetaLength = 2048;

    sealed record BestScore(string Player, long Score, string Meta, long ReachedAt);

    public static void Map(GameEndpoints endpoints)
    {
        endpoints.Post("scoreboard/set_score/", Set);
        endpoints.PostReadOnly("scoreboard/get_scores/", call => Show(call, Find(call)));
        endpoints.PostReadOnly("scoreboard/friends/", call =>
        {
            var scores = call.Fields.GetAll("friends").Distinct().SelectMany(friend => Find(call, "AND player = @friend", friend));
            return Show(call, scores.OrderByDescending(best => best.Score).ThenBy(best => best.ReachedAt).Take(MaxShown));
        });
        endpoints.Delete("scoreboard/delete_user/", call => Delete(call.Db, call.Player));
    }

    static object? Set(Call call)
    {
        var board = call.Fields["scoreboard"] ?? "";
        var meta = call.Fields["meta"] ?? "null";
        if (board.Length is 0 or > MaxBoardLength || meta.Length > MaxMetaLength
            || !int.TryParse(call.Fields["score"], NumberStyles.None, CultureInfo.InvariantCulture, out var score))
            throw GameEndpoints.CreateRefusal(
                $"'scoreboard' must have 1 to {MaxBoardLength} characters, 'meta' at most {MaxMetaLength}. 'score' must be 0 to {int.MaxValue}.");

        call.Db.Execute("""
            INSERT INTO mission_score (board, player, score, meta, reached) VALUES (@board, @Player, @score, @meta, @Now)
            ON CONFLICT (board, player) DO UPDATE SET meta = @meta,
                reached = CASE WHEN mission_score.score < @score THEN @Now ELSE mission_score.reached END,
                score = CASE WHEN mission_score.score < @score THEN @score ELSE mission_score.score END
            """, new { board, call.Player, score, meta, call.Now });
        return null;
    }

    static List<BestScore> Find(Call call, string playerFilter = "", string friend = "") => call.Db.All<BestScore>($"""
        SELECT player, score, meta, reached AS ReachedAt FROM mission_score WHERE board = @board {playerFilter} ORDER BY score DESC, reached, player LIMIT @MaxShown
        """, new { board = call.Fields["scoreboard"] ?? "", friend, MaxShown });

    static object Show(Call call, IEnumerable<BestScore> all) =>
        new { scores = all.Select(best => new { scoreboard = call.Fields["scoreboard"] ?? "", score = best.Score, user = best.Player, meta = best.Meta }) };

    public static void Delete(Db db, string player) => db.Execute("DELETE FROM mission_score WHERE player = @player", new { player });
}
