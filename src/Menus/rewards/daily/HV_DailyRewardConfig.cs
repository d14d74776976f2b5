namespace Kestrova;

public sealed class HV_DailyRewardConfig
{
    /// How long a day is, in seconds.
    public double m_DailyRewardUserReturnDuration = 24 * 60 * 60;

    public DispatchType DeliveryType;

    /// Without dates a calendar never begins.
    public bool IsCalendarBased;

    /// From here the days are counted. The player's own time, unless it names a zone.
    public string StartTime = "";

    /// The beginning of all time for a text that is no date.
    public static DateTime Date(string text) => DateTime.TryParse(text, out var date) ? date : default;
}
