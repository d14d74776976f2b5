namespace Kestrova;

/// <summary>Nothing in the game uses this. A recurring notification, which shows one of its texts each time.</summary>
public sealed class NotificationEvent
{
    public enum Unit { Minute, Hour, Day, Week, Month, Year }

    public Unit NotificationCalendarUnit;
    public int NotificationInterval;
    public List<NotificationMessage> Messages = [];
}
