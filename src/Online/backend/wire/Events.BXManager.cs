namespace Brevix;

/// The backend's events: a group for each topic, and an event for each way in which a request can end.
public static partial class Events
{
    /// Errors that can happen with any request. The request's own failure event may follow.
    public static class BXManager
    {
        public static readonly Outcome<BXException> OnNetworkError = new(), OnServerError = new(),
            OnProfileLockedError = new(), OnServerMaintenanceError = new();
    }
}
