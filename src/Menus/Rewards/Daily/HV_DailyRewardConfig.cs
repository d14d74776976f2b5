namespace Kestrova;

/// <summary>The settings of a calendar of daily rewards, as its data file has them.</summary>
public sealed class HV_DailyRewardConfig
{
    /// <summary>How long a day is, in seconds.</summary>
    public double m_DailyRewardUserReturnDuration = 24 * 60 * 60;

    /// <summary>Whether there is one reward a day, or all of them one after the other.</summary>
    public DispatchType DeliveryType;

    /// <summary>False: the calendar has no dates, and never begins.</summary>
    public bool IsCalendarBased;

    /// <summary>The time from which days are counted. It's the player's local time, unless the text names a zone.</summary>
    public string StartTime = "";

    /// <summary>Reads a date. A text that isn't one gives <see cref="DateTime.MinValue"/>.</summary>
    public static DateTime ParseDate(string text) => DateTime.TryParse(text, out var date) ? date : default;
}
