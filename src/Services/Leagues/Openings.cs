using System.Text.Json.Nodes;

namespace Services;

/// <summary>
/// Leagues keep the rules with which they opened. Changed data hold from the next league, so they move nobody on a board whose prizes
/// still wait.
/// </summary>
public static class Openings
{
    /// <summary>The prizes of a season wait for 90 days, and its first event ended a month earlier.</summary>
    const int RetentionDays = 130;

    sealed record Opened(string League, string Template);

    /// <summary>Stores the rules of leagues that have opened or open within the next minute: after a restart the data may be different.</summary>
    public static async Task StoreRules(Store store, Calendar calendar, DateTimeOffset now)
    {
        var leagues = calendar.GetLeagues(now.AddDays(-RetentionDays), now.AddMinutes(1)).Where(league => !calendar.HasOpened(league)).ToList();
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
}
