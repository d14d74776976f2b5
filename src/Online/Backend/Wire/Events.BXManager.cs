namespace Brevix;

/// <summary>The backend's events: a group for each topic, and an event for each way in which a request can end.</summary>
public static partial class Events
{
    /// <summary>Errors that can happen with any request. The request's own failure event may follow.</summary>
    public static class BXManager
    {
        public static readonly RequestSignal<BXException> OnNetworkError = new();
        public static readonly RequestSignal<BXException> OnServerError = new();
        public static readonly RequestSignal<BXException> OnProfileLockedError = new();
        public static readonly RequestSignal<BXException> OnServerMaintenanceError = new();
    }
}
