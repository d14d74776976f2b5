namespace Brevix;

/// What the game can hear of the backend: a group for each module, an event for each way in which a request can end.
public static partial class Events
{
    /// Faults that concern no single module. The module's own failure event may follow.
    public static class BXManager
    {
        public static readonly Outcome<BXException> OnNetworkError = new(), OnServerError = new(),
            OnProfileLockedError = new(), OnServerMaintenanceError = new();
    }
}
