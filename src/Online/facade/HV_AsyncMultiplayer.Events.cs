namespace Kestrova;

/// What the game hears of all this. Each topic has its events in a file of its own: HV_AsyncMultiplayer.Events.Topic.cs.
/// The last value is the tag of whoever asked. A failure brings a code, its name and the tag.
public sealed partial class HV_AsyncMultiplayer
{
    public static readonly Signal<string?> OnNetworkSuccessEvent = new();
    public static readonly Signal<int, string, string?> OnNetworkFailureEvent = new(), OnServerErrorEvent = new();

    /// With what the server says about it.
    public static readonly Signal<string, string?> OnUserLockedEvent = new(), OnServerUnderMaintenanceEvent = new();

    /// The first of several requests has gone out; the last is answered.
    public static readonly Signal OnStartIndicatorEvent = new(), OnStopIndicatorEvent = new();

    /// Of any request, before its own event: what came back, or the error.
    public static readonly Signal<object?, string?> OnSuccessEvent = new(), OnFailureEvent = new();

    /// The clock has been set for the first time, in seconds since 1970: others can be met now.
    public static readonly Signal<double, string?> OnAsyncSuccessEvent = new();
    public static readonly Signal<DateTime, string?> OnCurrentTimeSuccessEvent = new();
    public static readonly Signal<int, string, string?> OnAsyncFailedEvent = new(), OnCurrentTimeFailureEvent = new();
}
