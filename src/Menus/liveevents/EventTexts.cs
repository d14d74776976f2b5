namespace Kestrova;

/// What screens say of events.
static class EventTexts
{
    public static string Say(string key, params string[] values) => LocalizationPlatform.GetTranslatedText(key).Fill(values);

    public static string Amount(double number) => Utility.Amount((int)Math.Clamp(number, int.MinValue, int.MaxValue));

    static string In(double seconds) => Utility.Duration(TimeSpan.FromSeconds(Math.Max(seconds, 0)));

    /// Until what concerns the player next: the beginning, the last moment to enter, or the end of a season.
    public static string When(EventData of) => of switch
    {
        { Status: HV_LeagueStatus.UpComing } => Say("Event_StartsIn", In(of.league!.timeRemaining)),
        { Status: HV_LeagueStatus.Completed } => "Event_Over",
        { mode: eGameMode.SEASON_EVENT } => Say("Label_TimeLeft", In(of.league!.timeRemaining)),
        { IsEntryClosed: true } => "Event_EntryClosed",
        _ => Say("Event_ClosesIn", In(of.league!.timeRemaining - of.modeData.BufferTimeBeforeEventFinish)),
    };

    public static string PlaceOf(EventData of) => of.Place is { } you ? Say("Label_Of", Amount(you.rank), Amount(of.Pilots)) : "Event_NotFlown";

    /// For which standing a prize is, after the one before it.
    public static string For(RwdData prize, RwdData? better)
    {
        var last = better != null && better.IsTopPercent == prize.IsTopPercent ? (int)better.Limit : 0;
        return prize switch
        {
            { IsTopPercent: true, Limit: >= 100 } => "Event_AllWhoFlew",
            { IsTopPercent: true } => Say("Event_BestPercent", $"{prize.Limit}"),
            { IsTopRanking: true } when prize.Limit <= last + 1 => Say("Event_Place", $"{prize.Limit}"),
            { IsTopRanking: true } => Say("Event_Places", $"{last + 1}", $"{prize.Limit}"),
            _ => Say("Event_PointsFrom", Amount(prize.Limit)),
        };
    }
}
