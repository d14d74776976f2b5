namespace Kestrova;

public sealed class HV_DailyRewardConfig
{
    /// <summary>How long a day is, in seconds.</summary>
    public double m_DailyRewardUserReturnDuration = 24 * 60 * 60;

    public DispatchType DeliveryType;

    /// <summary>Without dates a calendar never begins.</summary>
    public bool IsCalendarBased;

    /// <summary>From here the days are counted. The player's own time, unless it names a zone.</summary>
    public string StartTime = "";

    /// <summary>The beginning of all time for a text that is no date.</summary>
    public static DateTime Date(string text) => DateTime.TryParse(text, out var date) ? date : default;
}
