/*
 * Holds the signals that report how requests for the mailbox, for push registration and for
 * posting ended. The successes without a type argument have no result to hand over.
 */
namespace Brevix;

public static partial class Events
{
    public static class Notifications
    {
        public static readonly RequestSignal OnDeviceRegistrationSucceeded = new();
        public static readonly RequestSignal OnDeviceUnregistrationSucceeded = new();
        public static readonly RequestSignal OnPostNotificationSuccess = new();
        /// <summary>
        /// Raised once for each mailbox reply, with its whole list. While a loop polls, the same
        /// message can come in several lists.
        /// </summary>
        public static readonly RequestSignal<List<BXNotificationMessage>> OnNotificationMsgsReceived = new();
        public static readonly RequestSignal<BXException> OnDeviceRegistrationFailed = new();
        public static readonly RequestSignal<BXException> OnDeviceUnregistrationFailed = new();
        public static readonly RequestSignal<BXException> OnPostNotificationFailed = new();

        /// <summary>The messages in the user's mailbox couldn't be fetched. Other requests have events of their own.</summary>
        public static readonly RequestSignal<BXException> OnNotificationReqFailed = new();
    }
}
