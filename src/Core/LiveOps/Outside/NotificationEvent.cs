namespace Kestrova;

/// <summary>Nothing in the game uses this. A note that comes again and again, each time with one of its texts.</summary>
public sealed class NotificationEvent
{
    public enum Unit { Minute, Hour, Day, Week, Month, Year }

    public Unit NotificationCalendarUnit;
    public int NotificationInterval;
    public List<NotificationMessage> Messages = [];
}
