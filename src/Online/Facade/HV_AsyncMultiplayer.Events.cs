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

    /// <summary>Raised with the server's message.</summary>
    public static readonly Signal<string, string?> OnUserLockedEvent = new();

    /// <summary>Raised with the server's message.</summary>
    public static readonly Signal<string, string?> OnServerUnderMaintenanceEvent = new();

    /// <summary>A request is under way. May be raised again before <see cref="OnStopIndicatorEvent"/>.</summary>
    public static readonly Signal OnStartIndicatorEvent = new();

    /// <summary>All requests have ended.</summary>
    public static readonly Signal OnStopIndicatorEvent = new();

    /// <summary>Raised for each successful request before its own event, with the reply.</summary>
    public static readonly Signal<object?, string?> OnSuccessEvent = new();

    /// <summary>Raised for each failed request before its own event, with the error.</summary>
    public static readonly Signal<object?, string?> OnFailureEvent = new();

    /// <summary>The backend's clock is known, in seconds since 1970, so the player can log in. Raised again by each later <see cref="Init"/>.</summary>
    public static readonly Signal<double, string?> OnAsyncSuccessEvent = new();
    public static readonly Signal<DateTime, string?> OnCurrentTimeSuccessEvent = new();
    public static readonly Signal<int, string, string?> OnAsyncFailedEvent = new();
    public static readonly Signal<int, string, string?> OnCurrentTimeFailureEvent = new();
}
