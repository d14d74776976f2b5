namespace Kestrova;

/// <summary>
/// The events that the game can listen to. Each topic has a file of its own, HV_AsyncMultiplayer.Events.Topic.cs.
/// The last value is the caller's tag. A failure has a code, its name and the tag.
/// </summary>
public sealed partial class HV_AsyncMultiplayer
{
    public static readonly Signal<string?> OnNetworkSuccessEvent = new();
    public static readonly Signal<int, string, string?> OnNetworkFailureEvent = new();
    public static readonly Signal<int, string, string?> OnServerErrorEvent = new();

    /// <summary>With the server's message.</summary>
    public static readonly Signal<string, string?> OnUserLockedEvent = new(), OnServerUnderMaintenanceEvent = new();

    /// <summary>Start: a request is under way; this may be raised again. Stop: all requests have ended.</summary>
    public static readonly Signal OnStartIndicatorEvent = new(), OnStopIndicatorEvent = new();

    /// <summary>Raised for each request before its own event, with the reply or the error.</summary>
    public static readonly Signal<object?, string?> OnSuccessEvent = new(), OnFailureEvent = new();

    /// <summary>The clock has been set for the first time, in seconds since 1970. Now the player can log in.</summary>
    public static readonly Signal<double, string?> OnAsyncSuccessEvent = new();
    public static readonly Signal<DateTime, string?> OnCurrentTimeSuccessEvent = new();
    public static readonly Signal<int, string, string?> OnAsyncFailedEvent = new();
    public static readonly Signal<int, string, string?> OnCurrentTimeFailureEvent = new();
}
