namespace Kestrova;

/// <summary>What screens say of events.</summary>
static class EventTexts
{
    public static string FormatAmount(double number) => Utility.FormatAmount((int)Math.Clamp(number, int.MinValue, int.MaxValue));

    static string FormatDuration(double seconds) => Utility.FormatDuration(TimeSpan.FromSeconds(Math.Max(seconds, 0)));

    /// <summary>Time until what concerns the player next: the beginning, the last moment to enter, or the end of a season.</summary>
    public static string FormatCountdown(EventData liveEvent) => liveEvent switch
    {
        { Status: HV_LeagueStatus.UpComing } => LocalizationPlatform.FormatText("Event_StartsIn", FormatDuration(liveEvent.league!.timeRemaining)),
        { Status: HV_LeagueStatus.Completed } => "Event_Over",
        { mode: eGameMode.SEASON_EVENT } => LocalizationPlatform.FormatText("Label_TimeLeft", FormatDuration(liveEvent.league!.timeRemaining)),
        { IsEntryClosed: true } => "Event_EntryClosed",
        _ => LocalizationPlatform.FormatText("Event_ClosesIn", FormatDuration(liveEvent.league!.timeRemaining - liveEvent.modeData.BufferTimeBeforeEventFinish)),
    };

    public static string FormatPlace(EventData liveEvent) => liveEvent.PlayerRanking is { } you
        ? LocalizationPlatform.FormatText("Label_Of", FormatAmount(you.rank), FormatAmount(liveEvent.PlayerCount))
        : "Event_NotFlown";

    public static string FormatRequiredRank(EventData liveEvent) => LocalizationPlatform.FormatText("Event_Needs",
        LocalizationPlatform.FormatText("Label_RankNumber", $"{liveEvent.eligibilityData.playerRank}"));

    /// <summary>Says which places, shares or points win a prize. Places begin after those that win the better prize.</summary>
    public static string FormatCondition(RwdData prize, RwdData? better)
    {
        var lastBetterPlace = better?.conditions.FirstOrDefault() is { IsTopRanking: true } places ? places.ValueRange.Last : 0;
        return string.Join(", ", prize.conditions.Select(condition => FormatCondition(condition, lastBetterPlace)).Where(text => text != ""));
    }

    static string FormatCondition(RwdCondition condition, double lastBetterPlace)
    {
        var (first, last) = condition.ValueRange;
        if (condition.IsTopRanking)
            return FormatPlaces(Math.Max(first, lastBetterPlace + 1), last);

        if (condition.IsTopPercent)
            return FormatPercent(first, last);

        return condition.IsScoreRanking ? FormatPoints(first, last) : "";
    }

    static string FormatPlaces(double first, double last)
    {
        if (first >= last)
            return LocalizationPlatform.FormatText("Event_Place", FormatAmount(last));

        return double.IsInfinity(last)
            ? LocalizationPlatform.FormatText("Event_Place", FormatAmount(first) + "+")
            : LocalizationPlatform.FormatText("Event_Places", FormatAmount(first), FormatAmount(last));
    }

    static string FormatPercent(double first, double last)
    {
        if (first > 0)
            return LocalizationPlatform.FormatText("Event_BestPercent", $"{first}–{Math.Min(last, 100)}");

        return last >= 100 ? LocalizationPlatform.GetTranslatedText("Event_AllWhoFlew") : LocalizationPlatform.FormatText("Event_BestPercent", $"{last}");
    }

    static string FormatPoints(double first, double last) => double.IsInfinity(last)
        ? LocalizationPlatform.FormatText("Event_PointsFrom", FormatAmount(first))
        : $"{LocalizationPlatform.GetTranslatedText("Label_Score")} {FormatAmount(first)}–{FormatAmount(last)}";
}
