namespace Kestrova;

/// <summary>How long something takes or lasts, in the player's words.</summary>
public static partial class Utility
{
    const int MinDaysWithoutHours = 3;

    /// <summary>The two largest units that matter: "5 h 20 min", "1 d 3 h", "6 d".</summary>
    public static string FormatDuration(TimeSpan time) => time switch
    {
        { TotalDays: >= MinDaysWithoutHours } => FormatText("Label_Days", time.Days),
        { TotalDays: >= 1 } => FormatText("Label_DaysHours", time.Days, time.Hours),
        { TotalHours: >= 1 } => FormatText("Label_HoursMinutes", time.Hours, time.Minutes),
        _ => FormatText("Label_Minutes", Math.Max(1, time.Minutes)),
    };

    static string FormatText(string key, int count, int remainder = 0) =>
        LocalizationPlatform.FormatText(key, $"{count}", $"{remainder}");
}
