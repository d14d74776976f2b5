namespace Kestrova;

/// <summary>What screens say of events.</summary>
static class EventTexts
{
    public static string Say(string key, params string[] values) => LocalizationPlatform.GetTranslatedText(key).Fill(values);

    public static string Amount(double number) => Utility.Amount((int)Math.Clamp(number, int.MinValue, int.MaxValue));

    static string In(double seconds) => Utility.Duration(TimeSpan.FromSeconds(Math.Max(seconds, 0)));

    /// <summary>Time until what concerns the player next: the beginning, the last moment to enter, or the end of a season.</summary>
    public static string When(EventData of) => of switch
    {
        { Status: HV_LeagueStatus.UpComing } => Say("Event_StartsIn", In(of.league!.timeRemaining)),
        { Status: HV_LeagueStatus.Completed } => "Event_Over",
        { mode: eGameMode.SEASON_EVENT } => Say("Label_TimeLeft", In(of.league!.timeRemaining)),
        { IsEntryClosed: true } => "Event_EntryClosed",
        _ => Say("Event_ClosesIn", In(of.league!.timeRemaining - of.modeData.BufferTimeBeforeEventFinish)),
    };

    public static string PlaceOf(EventData of) => of.Place is { } you ? Say("Label_Of", Amount(you.rank), Amount(of.Pilots)) : "Event_NotFlown";

    public static string NeedsRank(EventData of) => Say("Event_Needs", Say("Label_RankNumber", $"{of.eligibilityData.playerRank}"));

    /// <summary>Which places, shares or points win a prize, after those of the better prize.</summary>
    public static string For(RwdData prize, RwdData? better)
    {
        var before = better?.conditions.FirstOrDefault() is { IsTopRanking: true } last ? last.Span.Last : 0;
        return string.Join(", ", prize.conditions.Select(condition => For(condition, before)).Where(text => text != ""));
    }

    static string For(RwdCondition condition, double before)
    {
        var (first, last) = condition.Span;
        var isOpen = double.IsInfinity(last);
        if (condition.IsTopRanking)
            return (first = Math.Max(first, before + 1)) >= last ? Say("Event_Place", Amount(last))
                : isOpen ? Say("Event_Place", Amount(first) + "+")
                : Say("Event_Places", Amount(first), Amount(last));

        if (condition.IsTopPercent)
            return first > 0 ? Say("Event_BestPercent", $"{first}–{Math.Min(last, 100)}")
                : last >= 100 ? Say("Event_AllWhoFlew")
                : Say("Event_BestPercent", $"{last}");

        return !condition.IsScoreRanking ? ""
            : isOpen ? Say("Event_PointsFrom", Amount(first))
            : $"{Say("Label_Score")} {Amount(first)}–{Amount(last)}";
    }
}
