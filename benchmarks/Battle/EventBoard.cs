using Services;

namespace Kestrova.Benchmarks.Battle;

/// <summary>The final board of a live event with the services' computer pilots alone, to see where a flight would place a player.</summary>
sealed class EventBoard
{
    /// <summary>The number of flights that a player makes in an event where the best one counts.</summary>
    const int Flights = 3;

    /// <summary>The number of flights that a player makes in an event that adds up their scores.</summary>
    const int SummedFlights = 6;

    readonly League liveEvent;
    readonly double[] pilotScores;

    EventBoard(League liveEvent, BotScores scores)
    {
        this.liveEvent = liveEvent;
        pilotScores = [.. scores.Standings(liveEvent, liveEvent.End).Select(standing => standing.Score)];
    }

    public bool SumsFlights => liveEvent.SumsFlights;

    /// <summary>Finds the board of the live event that flies this mission. Null for a mission of the campaign.</summary>
    public static EventBoard? FindByMission(string mission)
    {
        var serviceData = new global::Services.ServiceData(Path.Combine(AppContext.BaseDirectory, "data"));
        var anyDay = new DateTimeOffset(2027, 1, 3, 0, 0, 0, TimeSpan.Zero);   // each event comes again after four weeks, and the calendar shows more than that
        return serviceData.Calendar.GetUpcoming(anyDay)
            .Where(league => !league.IsSeason && GetMission(league) == mission)
            .Select(league => new EventBoard(league, new(serviceData))).FirstOrDefault();
    }

    static string? GetMission(League liveEvent)
    {
        var custom = liveEvent.Template["config"]!.AsArray().First(block => (string?)block!["config_type"] == "custom");
        return (string?)custom!["config_data"]![0]!["modeData"]!["location"];
    }

    /// <summary>
    /// The place of a median player, in percent from the top. <paramref name="points"/> has the score of each flight; every run of consecutive flights, as
    /// many as a player makes in the event, stands for one player.
    /// </summary>
    public double GetRankPercent(int[] points)
    {
        var count = SumsFlights ? SummedFlights : Flights;
        var totals = points.Select((_, first) => Enumerable.Range(first, count).Select(i => points[i % points.Length]))
            .Select(flown => SumsFlights ? flown.Sum() : flown.Max()).Order().ToArray();
        return 100.0 * (1 + pilotScores.Count(score => score > totals[totals.Length / 2])) / (1 + pilotScores.Length);
    }
}
