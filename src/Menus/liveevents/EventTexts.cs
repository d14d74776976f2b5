/*
 * Turns an event's times, ranks and prize conditions into short lines for screens. FormatText
 * fills translated patterns with numbers and times that Amount and FormatDuration have made
 * readable first; a few results are bare keys instead. For takes a prize's conditions one by one
 * and needs the better prize to know where its own places begin. Nothing is stored here, so calls
 * may come in any order.
 */
namespace Kestrova;

/// <summary>What screens say of events.</summary>
static class EventTexts
{
    public static string FormatText(string key, params string[] values) => LocalizationPlatform.GetTranslatedText(key).Fill(values);

    /// <summary>
    /// A double beyond the range of int has no dependable cast, so it is clamped first; fractions
    /// are cut off.
    /// </summary>
    public static string Amount(double number) => Utility.Amount((int)Math.Clamp(number, int.MinValue, int.MaxValue));

    /// <summary>
    /// A moment already past counts as zero, not as negative time.
    /// </summary>
    static string FormatDuration(double seconds) => Utility.Duration(TimeSpan.FromSeconds(Math.Max(seconds, 0)));

    /// <summary>Time until what concerns the player next: the beginning, the last moment to enter, or the end of a season.</summary>
    public static string FormatNextTime(EventData liveEvent) => liveEvent switch
    {
        { Status: HV_LeagueStatus.UpComing } => FormatText("Event_StartsIn", FormatDuration(liveEvent.league!.timeRemaining)),
        { Status: HV_LeagueStatus.Completed } => "Event_Over",
        { mode: eGameMode.SEASON_EVENT } => FormatText("Label_TimeLeft", FormatDuration(liveEvent.league!.timeRemaining)),
        { IsEntryClosed: true } => "Event_EntryClosed",
        _ => FormatText("Event_ClosesIn", FormatDuration(liveEvent.league!.timeRemaining - liveEvent.modeData.BufferTimeBeforeEventFinish)),
    };

    public static string PlaceOf(EventData liveEvent) => liveEvent.PlayerEntry is { } you ? FormatText("Label_Of", Amount(you.rank), Amount(liveEvent.Pilots)) : "Event_NotFlown";

    public static string NeedsRank(EventData liveEvent) => FormatText("Event_Needs", FormatText("Label_RankNumber", $"{liveEvent.eligibilityData.playerRank}"));

    /// <summary>Which places, shares or points win a prize, after those of the better prize.</summary>
    public static string For(RwdData prize, RwdData? better)
    {
        // Only a better prize whose first condition goes by places moves the start; otherwise 0
        // leaves it alone.
        var before = better?.conditions.FirstOrDefault() is { IsTopRanking: true } last ? last.Span.Last : 0;
        return string.Join(", ", prize.conditions.Select(condition => For(condition, before)).Where(text => text != ""));
    }

    static string For(RwdCondition condition, double before)
    {
        // Spans of places may overlap: when the better prize ends at 10, a span of 1 to 50 is told
        // as 11–50.
        var (first, last) = condition.Span;
        if (condition.IsTopRanking)
            return FormatPlaces(Math.Max(first, before + 1), last);

        if (condition.IsTopPercent)
            return FormatPercent(first, last);

        return condition.IsScoreRanking ? FormatPoints(first, last) : "";
    }

    static string FormatPlaces(double first, double last)
    {
        // A single place, or a start pushed past the end, is told by the last place alone.
        if (first >= last)
            return FormatText("Event_Place", Amount(last));

        return double.IsInfinity(last)
            ? FormatText("Event_Place", Amount(first) + "+")
            : FormatText("Event_Places", Amount(first), Amount(last));
    }

    static string FormatPercent(double first, double last)
    {
        // A range is capped at 100; one that begins at 0 is told by its end alone, below.
        if (first > 0)
            return FormatText("Event_BestPercent", $"{first}–{Math.Min(last, 100)}");

        return last >= 100 ? FormatText("Event_AllWhoFlew") : FormatText("Event_BestPercent", $"{last}");
    }

    static string FormatPoints(double first, double last) => double.IsInfinity(last)
        ? FormatText("Event_PointsFrom", Amount(first))
        : $"{FormatText("Label_Score")} {Amount(first)}–{Amount(last)}";
}
