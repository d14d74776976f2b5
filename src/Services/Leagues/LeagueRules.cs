using System.Text.Json.Nodes;

namespace Services;

/// <summary>
/// Leagues keep the rules with which they opened. Changed data apply only to later leagues: otherwise, they could move players on a board whose
/// prizes haven't been claimed yet.
/// </summary>
public static class LeagueRules
{
    /// <summary>The prizes of a season wait for 90 days, and its first event ended a month earlier.</summary>
    const int RetentionDays = 130;

    /// <summary>The number of a board is the last digit of its id.</summary>
    const int MaxBoards = 9;

    sealed record Opened(string League, string Template);

    /// <summary>
    /// Stores the rules of leagues that have opened or open within the next minute, and gives the calendar all stored ones: after a restart the data may be
    /// different.
    /// </summary>
    public static async Task SaveOpenedLeagues(Store store, Calendar calendar, DateTimeOffset now)
    {
        var leagues = calendar.GetLeagues(now.AddDays(-RetentionDays), now.AddMinutes(1)).Where(league => !calendar.HasStoredTemplate(league)).ToList();
        if (leagues.Count == 0)
            return;

        var openedLeagues = await store.Write(db =>
        {
            db.InsertMany("opened (league, template, until)", leagues.Select(league => new object[]
            {
                league.Id, league.Template.ToJsonString(), league.End.AddDays(RetentionDays).ToUnixTimeSeconds(),
            }));
            return db.All<Opened>("SELECT league, template FROM opened");
        });
        foreach (var (league, template) in openedLeagues)   // only now, when all programs can read the same rules
            calendar.SetTemplate(league, JsonNode.Parse(template)!.AsObject());
    }

    /// <summary>
    /// Deletes a league whose prizes nobody can claim any more: its entries and groups in portions, and at last its rules. Returns whether there may be more.
    /// </summary>
    public static bool DeleteExpired(Db db, long now)
    {
        if (db.One<string>("SELECT league FROM opened WHERE until < @now ORDER BY until, league LIMIT 1", new { now }) is not { } league)
            return false;

        var hasMore = false;
        for (var number = 1; number <= MaxBoards; number++)
            hasMore |= db.DeleteBatch("entry", "board, owner", "board = @board", new { board = $"{league}{number}" });

        hasMore |= db.DeleteBatch("segment_member", "segment, member", "segment IN (SELECT id FROM segment WHERE league = @league)", new { league });
        if (hasMore)
            return true;

        db.Execute("DELETE FROM segment WHERE league = @league", new { league });
        db.Execute("DELETE FROM opened WHERE league = @league", new { league });
        return true;
    }
}
