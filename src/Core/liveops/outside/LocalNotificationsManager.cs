namespace Kestrova;

/// <summary>Nothing in the game uses this. Recurring reminders that a scene may hold. The game's reminders come from <see cref="LocalPNManager"/>.</summary>
public sealed class LocalNotificationsManager : Component
{
    /// <summary>In seconds; a month has 30 days, a year twelve of these months.</summary>
    public const long minute = 60, hour = 60 * minute, day = 24 * hour, week = 7 * day, month = 30 * day, year = 12 * month;

    public List<NotificationEvent> Notifications = [];
}
