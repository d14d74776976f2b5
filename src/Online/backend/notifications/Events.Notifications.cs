/*
 * Lets listeners follow device registration, posting and mailbox messages, each with a separate
 * failure outcome.
 */
namespace Brevix;

public static partial class Events
{
    public static class Notifications
    {
        public static readonly Outcome OnDeviceRegistrationSucceeded = new(), OnDeviceUnregistrationSucceeded = new(),
            OnPostNotificationSuccess = new();
        /// <summary>
        /// Listeners get the same message objects, so what one adds to custom_attrs reaches later
        /// ones.
        /// </summary>
        public static readonly Outcome<List<BXNotificationMessage>> OnNotificationMsgsReceived = new();
        public static readonly Outcome<BXException> OnDeviceRegistrationFailed = new(), OnDeviceUnregistrationFailed = new(),
            OnPostNotificationFailed = new(), OnNotificationReqFailed = new();
    }
}
