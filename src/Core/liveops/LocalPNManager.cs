namespace Kestrova;

/// Leaves notes for the player that come up while the game is closed.
public static class LocalPNManager
{
    /// The notes that every player gets, in place of all that were left before.
    public static void ScheduleLocalPushNotifications() { }

    /// A note of a kind, with a word of its own in the text, so many seconds later than usual.
    public static void ScheduleLocalPushNotifications(RudidLocalPNType type, string? messageParameter, bool clearAll,
        int addTimeInSec = 0) { }

    /// The notes of a kind, so many seconds from now. They take the place of those that were left before.
    public static void ScheduleLocalPushNotificationsWithNewTimer(RudidLocalPNType type, int delaySeconds) { }

    /// Takes back the notes of a kind.
    public static void CancelPushNotification(RudidLocalPNType type) { }
}
