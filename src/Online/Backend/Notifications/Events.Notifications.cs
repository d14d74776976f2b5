namespace Brevix;

public static partial class Events
{
    public static class Notifications
    {
        public static readonly Outcome OnDeviceRegistrationSucceeded = new();
        public static readonly Outcome OnDeviceUnregistrationSucceeded = new();
        public static readonly Outcome OnPostNotificationSuccess = new();
        public static readonly Outcome<List<BXNotificationMessage>> OnNotificationMsgsReceived = new();
        public static readonly Outcome<BXException> OnDeviceRegistrationFailed = new();
        public static readonly Outcome<BXException> OnDeviceUnregistrationFailed = new();
        public static readonly Outcome<BXException> OnPostNotificationFailed = new();
        public static readonly Outcome<BXException> OnNotificationReqFailed = new();
    }
}
