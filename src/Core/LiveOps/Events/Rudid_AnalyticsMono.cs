namespace Kestrova;

/// <summary>
/// Reports changes of money. Also shows reminders on the home screen that the system couldn't show, and keeps those that wait in the player's
/// language.
/// </summary>
public sealed class Rudid_AnalyticsMono : LastingManager<Rudid_AnalyticsMono>
{
    const float CheckInterval = 0.5f;

    /// <summary>Reminders that are shown in a row; the rest are dropped.</summary>
    const int MaxReminders = 3;

    static bool IsAtHome => Q_StateManager.activeScreen?.Name == RUDID_PanelManager.HomeScreenName && Q_StateManager.self is { IsPopupActive: false }
        && FtueManager.self?.ISFtueActive != true;

    protected override void OnCreated()
    {
        base.OnCreated();
        Rudid4HVA.Init();
        Listen(HVPushNotification.onNotificationOpened, onPushNotificationOpened);
        Listen(MessageManagerScript.RefreshLocalizationList, LocalPNManager.TranslateWaiting);
    }

    void onPushNotificationOpened(PushNotificationData[] notes)
    {
        HVPushNotification.ClearAllNotifications();
        if (notes.Length == 0)
            return;

        LocalPNManager.ScheduleLocalPushNotifications(RudidLocalPNType.GENERIC_PN, clearAll: true);
        StartTask(ShowNotes(notes.OrderBy(note => note.pnid).Take(MaxReminders)));
    }

    Steps ShowNotes(IEnumerable<PushNotificationData> notes)
    {
        foreach (var note in notes)
        {
            while (!IsAtHome)
                yield return RealSeconds(CheckInterval);

            if (!LocalPNManager.IsStillTrue(note))
                continue;

            NativeOverlays.Instance.ShowToast(note.message ?? "", Look.ToastTime, isGood: true);
            yield return RealSeconds(Look.ToastTime);
        }
    }
}
