namespace Kestrova;

/// <summary>
/// The tag of a request that sends a score: parts with ";" between them. The first one is the league's id; the fourth says what is sent, and so
/// what the others mean.
/// </summary>
readonly struct FlightTag(string? text)
{
    readonly string[] parts = text?.Split(';') ?? [];

    /// <summary>For a flight. The last parts are the running total of all flights and its id, from <see cref="EventFlightPoints"/>.</summary>
    public static string OfFlight(EventData liveEvent, double delta, double newScore, EventFlightPoints points) =>
        $"{Of(liveEvent, delta, newScore, EventData.ParallelScoreSubmittTag)};{EventNumbers.FormatNumber(points.Points)};{points.PointsTotalId}";

    /// <summary>For points of an event that count for the season, too.</summary>
    public static string OfSeason(EventData season, double delta, double newScore, EventData sourceEvent) =>
        $"{Of(season, delta, newScore, EventData.GoobalScoreSubmittTag)};{sourceEvent.league!.id}";

    /// <summary>For the move to a higher group, which first takes the score out of the old one.</summary>
    public static string OfUpgrade(EventData liveEvent, ePlayerLeaderboardBucket targetGroup, double score) =>
        $"{liveEvent.league!.id};{targetGroup};{EventNumbers.FormatNumber(score)};{EventData.GroupScoreResetTag}";

    static string Of(EventData liveEvent, double delta, double newScore, string mark) =>
        $"{liveEvent.league!.id};{EventNumbers.FormatNumber(delta)};{EventNumbers.FormatNumber(newScore)};{mark}";

    public string League => GetPart(0);

    /// <summary>The points that a flight adds, here or to the season.</summary>
    public double Delta => EventNumbers.ParseNumber(GetPart(1), 0);

    /// <summary>The group that the player moves up to.</summary>
    public string TargetGroup => GetPart(1);

    /// <summary>The score that the player takes along to the higher group.</summary>
    public double UpgradeScore => EventNumbers.ParseNumber(GetPart(2), 0);

    /// <summary>The league whose points were added to the season.</summary>
    public string SourceLeague => GetPart(4);

    /// <summary>The running total of all flights when this one was sent. It belongs to <see cref="PointsTotalId"/>.</summary>
    public double PointsTotal => EventNumbers.ParseNumber(GetPart(4), 0);
    public string PointsTotalId => GetPart(5);

    string GetPart(int index) => parts.ElementAtOrDefault(index) ?? "";
}
