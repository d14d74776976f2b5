namespace Brevix;

public sealed partial class BXManager
{
    /// <summary>The user whose mailbox is fetched.</summary>
    BXUser? receiver;

    /// <summary>How often the loops were stopped. A loop ends when this changes.</summary>
    int stopCount;

    /// <summary>
    /// Fetches the mailbox now, and again every <see cref="notification_poll_interval"/> seconds of game time. Each call starts another loop; all
    /// of them fetch the last user's mailbox.
    /// </summary>
    public static void StartNotificationLoop(BXUser user, bool onetime = false, string? TAG = null)
    {
        var manager = RequiredInstance;
        manager.receiver = user;
        manager.StartTask(manager.PollMailbox(onetime, TAG));
    }

    /// <summary>Stops all loops. A request under way is still answered.</summary>
    public static void StopNotificationLoop()
    {
        if (instance is { } manager)
            manager.stopCount++;
    }

    Steps PollMailbox(bool onetime, string? tag)
    {
        var initialStopCount = stopCount;
        while (stopCount == initialStopCount)
        {
            Note(() => "firing notification request..");
            FetchNotifications(receiver!, notification_msg_limit, tag);
            if (onetime)
                yield break;

            Note(() => $"notification loop: sleeping for {notification_poll_interval} seconds");
            yield return Wait.Seconds(notification_poll_interval);
        }
    }

    static void FetchNotifications(BXUser user, int limit, string? tag) =>
        BXRequest.Get($"notifications/{user}", tag).Add("limit", limit).Send(Events.Notifications.OnNotificationReqFailed, reply =>
        {
            var messages = reply.Get<JsonMap>("notifications").GetListOrEmpty("msgs").ConvertAll(raw => MessageReader.Read(raw, user));
            return () => Events.Notifications.OnNotificationMsgsReceived.Raise(messages, tag);
        });

    public static void RegisterDeviceForPushNotifications(BXUser user, string device_token, string? TAG = null) =>
        BXRequest.Post($"notifications/push/{user}/register", TAG)
            .Add("os", platformToString(RequiredInstance.runtimePlatform))
            .Add("device_id", device_token)
            .Send(Events.Notifications.OnDeviceRegistrationFailed, Events.Notifications.OnDeviceRegistrationSucceeded);

    public static void UnregisterDeviceFromPushNotifications(BXUser user, string? TAG = null) =>
        BXRequest.Post($"notifications/push/{user}/unregister", TAG)
            .Add("os", platformToString(RequiredInstance.runtimePlatform))
            .Send(Events.Notifications.OnDeviceUnregistrationFailed, Events.Notifications.OnDeviceUnregistrationSucceeded);

    /// <summary>Puts a message into a user's mailbox; <paramref name="push"/> also sends it to their device.</summary>
    public static void PostNotification(BXUser user, string msg, IReadOnlyDictionary<string, string>? custom_data = null,
        string? badge = null, string? sound = null, int push = 0, bool push_only = false, string? TAG = null) =>
        BXRequest.Post($"notifications/{user}/post", TAG)
            .Add("msg", msg)
            .Add("badge", badge)
            .Add("sound", sound)
            .Add("push", push)
            .Add("push_only", push_only ? true : null)
            .AddEach("custom:", custom_data)
            .Send(Events.Notifications.OnPostNotificationFailed, Events.Notifications.OnPostNotificationSuccess);

    public static void PostNotification(string mode, string uid, string msg, IReadOnlyDictionary<string, string>? custom_data = null,
        string? badge = null, string? sound = null, int push = 0, bool push_only = false, string? TAG = null) =>
        PostNotification(new BXUser(mode, uid), msg, custom_data, badge, sound, push, push_only, TAG);
}
