namespace Kestrova;

/// <summary>One reminder of the table that designers write: why, when and in which words.</summary>
public sealed class NotificationData
{
    const int MinFieldCount = 6;
    const int FirstTextIndex = 5;
    const int WordingCount = 3;
    const int DefaultHours = 24;

    public int pnId { get; private init; }
    public RudidLocalPNType pnType { get; private init; }

    /// <summary>Which of its wordings the reminder has while the game runs.</summary>
    public int pnMessageIndex { get; private init; }

    string? TitleKey { get; init; }
    string? BodyKey { get; init; }

    /// <summary>In the language that the player has now.</summary>
    public string? pnMessageTitle => Translate(TitleKey);

    /// <summary>In the language that the player has now. "{0}" stands for the parameter of <see cref="LocalPNManager"/>.</summary>
    public string? pnMessageBody => Translate(BodyKey);

    /// <summary>Hours from the scheduling of the reminder until it is due. The code that schedules it can add time, or set another time.</summary>
    public int iTimeInHours { get; private init; }

    /// <summary>Whether <see cref="LocalPNManager.ScheduleLocalPushNotifications"/> cancels this reminder when called with "clearAll".</summary>
    public bool isCancelable { get; private init; }

    /// <summary>Lines that can't be read, or are switched off, are passed over.</summary>
    public static List<NotificationData> ReadAll(string? table) =>
        [.. (table ?? "").Split('\n').Select(Read).OfType<NotificationData>()];

    /// <summary>Id, kind, hours, whether it is on, whether it is cancelable, and up to three pairs of title and text.</summary>
    static NotificationData? Read(string line)
    {
        var fields = line.Split('~', StringSplitOptions.TrimEntries);
        if (fields.Length < MinFieldCount)
            return null;

        var id = Number(fields[0], 0);
        var isOn = Number(fields[3], 0) == 1;
        if (id <= 0 || !isOn)
            return null;

        var wording = Game.Current.Random.Next(WordingCount);
        if (FirstTextIndex + 2 * wording >= fields.Length)
            wording = 0;

        var titleIndex = FirstTextIndex + 2 * wording;
        return new()
        {
            pnId = id,
            pnType = Utility.ParseEnum(RudidLocalPNType.GENERIC_PN, fields[1]),
            iTimeInHours = Number(fields[2], DefaultHours),
            isCancelable = Number(fields[4], 0) == 1,
            pnMessageIndex = wording,
            TitleKey = fields[titleIndex],
            BodyKey = fields.ElementAtOrDefault(titleIndex + 1),
        };
    }

    static int Number(string text, int defaultValue) => Utility.ParseStrToInt(text, defaultValue);

    static string? Translate(string? key) => key is null or "" or "null" ? null : LocalizationPlatform.GetTranslatedText(key);
}
