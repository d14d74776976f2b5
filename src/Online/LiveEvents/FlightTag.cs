namespace Kestrova;

/// <summary>
/// The tag of a request that sends a score: parts with ";" between them. The first one is the league's id; the fourth says what is sent, and so
/// what the others mean.
/// </summary>
readonly struct FlightTag(string? text)
{
    readonly string[] parts = text?.Split(';') ?? [];

    /// <summary>For a flight: its running total (<see cref="EventFlightPoints"/>) comes last.</summary>
    public static string OfFlight(EventData liveEvent, double delta, double total, EventFlightPoints points) =>
        $"{Of(liveEvent, delta, total, EventData.ParallelScoreSubmittTag)};{EventNumbers.FormatNumber(points.Points)};{points.PointsTotalId}";

    /// <summary>For points of an event that count for the season, too.</summary>
    public static string OfSeason(EventData season, double delta, double total, EventData sourceEvent) =>
        $"{Of(season, delta, total, EventData.GoobalScoreSubmittTag)};{sourceEvent.league!.id}";

    /// <summary>For the move to a higher bucket, which first takes the score out of the old one.</summary>
    public static string OfUpgrade(EventData liveEvent, ePlayerLeaderboardBucket bucket, double score) =>
        $"{liveEvent.league!.id};{bucket};{EventNumbers.FormatNumber(score)};{EventData.GroupScoreResetTag}";

    static string Of(EventData liveEvent, double delta, double total, string mark) =>
        $"{liveEvent.league!.id};{EventNumbers.FormatNumber(delta)};{EventNumbers.FormatNumber(total)};{mark}";

    public string League => GetPart(0);

    /// <summary>The points that a flight adds, here or to the season.</summary>
    public double Delta => EventNumbers.ParseNumber(GetPart(1), 0);

    public string UpgradeBucket => GetPart(1);
    public double UpgradeScore => EventNumbers.ParseNumber(GetPart(2), 0);

    /// <summary>The league whose points were added to the season.</summary>
    public string SourceLeague => GetPart(4);

    public double SentPoints => EventNumbers.ParseNumber(GetPart(4), 0);
    public string PointsTotalId => GetPart(5);

    string GetPart(int index) => parts.ElementAtOrDefault(index) ?? "";
}
