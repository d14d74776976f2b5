using System.Text.Json.Nodes;

namespace Services;

/// Leagues stay as they were when they opened. Whoever tunes one changes the next, and moves nobody on a board whose prizes still wait.
public static class Openings
{
    /// The prizes of a season wait for 90 days, and its first event ended a month earlier.
    const int DaysKept = 130;

    sealed record Opened(string League, string Template);

    /// Those that open within the next minute, too: the calendar may be another one after a restart.
    public static async Task Note(Store store, Calendar calendar, DateTimeOffset now)
    {
        var leagues = calendar.Between(now.AddDays(-DaysKept), now.AddMinutes(1)).Where(league => !calendar.HasOpened(league)).ToList();
        if (leagues.Count == 0)
            return;
        var opened = await store.Write(db =>
        {
            db.Fill("opened (league, template, until)", leagues.Select(league => new object[]
            {
                league.Id, league.Template.ToJsonString(), league.End.AddDays(DaysKept).ToUnixTimeSeconds(),
            }));
            return db.All<Opened>("SELECT league, template FROM opened");
        });
        foreach (var (league, template) in opened)   // not before all programs can read it
            calendar.Open(league, JsonNode.Parse(template)!.AsObject());
    }
}
