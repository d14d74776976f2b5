namespace HVPlugins;

/// <summary>
/// Stands in for the platform's classes of reminders and of push notifications. No service sends push notifications, so it registers
/// nobody.
/// </summary>
sealed class NativeNotifications : INativeClass
{
    public object? Call(string method, object?[] arguments)
    {
        switch (method)
        {
            case "scheduleLocalNotification":
                Schedule(HVJsonHelper.Deserialize<Reminder>((string)arguments[0]!), (long)arguments[1]!, (string?)arguments[2]);
                return null;
            case "cancelLocalNotification":
                Reminders.Remove((int)arguments[0]!);
                return null;
            case "setIsGameInBackground":
                if ((bool)arguments[0]!)
                    Reminders.DropDueWhilePlaying();
                else
                    Reminders.KeepDueWhileAway();

                return null;
            case "getSavedPushPayloadData":
                return HVJsonHelper.Serialize(Reminders.TakeUnshown());
            case "clearNotifications":
                Game.Current.Window.Notifications?.Clear();
                return null;
            case "registerForGCM" or "registerForADM" or "setPushNotificationState" or "updateNotificationConfigData" or "getPushNotificationToken":
                return null;
            case "isNotificationEnabled":
                return false;
            default:
                throw new MissingMethodException(nameof(NativeNotifications), method);
        }
    }

    static void Schedule(Reminder? reminder, long delayMs, string? picture)
    {
        if (reminder is null)
            return;

        reminder.due = DateTime.UtcNow.AddMilliseconds(delayMs);
        reminder.delay = delayMs;
        reminder.picture = picture;
        Reminders.Add(reminder);
    }
}
