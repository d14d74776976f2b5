namespace Kestrova;

/// Notes by the calendar, as a scene may hold them. Nobody leaves them: those of LocalPNManager are the game's.
public sealed class LocalNotificationsManager : Component
{
    /// In seconds; a month has 30 days, a year twelve of these months.
    public const long minute = 60, hour = 60 * minute, day = 24 * hour, week = 7 * day, month = 30 * day, year = 12 * month;

    public List<NotificationEvent> Notifications = [];
}
