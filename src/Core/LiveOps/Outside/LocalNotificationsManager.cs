namespace Kestrova;

/// <summary>Nothing in the game uses this. Recurring reminders that a scene may hold. The game's reminders come from <see cref="LocalPNManager"/>.</summary>
public sealed class LocalNotificationsManager : Component
{
    // In seconds.
    public const long minute = 60;
    public const long hour = 60 * minute;
    public const long day = 24 * hour;
    public const long week = 7 * day;
    public const long month = 30 * day;
    public const long year = 12 * month;

    public List<NotificationEvent> Notifications = [];
}
