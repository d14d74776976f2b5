namespace HVPlugins;

sealed class NativeNotifications : INativeClass
{
    public object? Call(string method, object?[] arguments)
    {
        switch (method)
        {
            case "scheduleLocalNotification":
                if (HVJsonHelper.Deserialize<Reminder>((string)arguments[0]!) is not { } reminder)
                    return null;
                reminder.due = DateTime.UtcNow.AddMilliseconds((long)arguments[1]!);
                Reminders.Add(reminder);
                return null;
            case "cancelLocalNotification":
                Reminders.Remove((int)arguments[0]!);
                return null;
            default:
                throw new MissingMethodException(nameof(NativeNotifications), method);
        }
    }
}
