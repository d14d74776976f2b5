using Brevix;

namespace Kestrova;

/// <summary>Every call uses InitialCheck before it sends anything; every reply goes through OnSuccess or OnFaliure.</summary>
public sealed partial class HV_AsyncMultiplayer
{
    /// <summary>The number of calls since the start.</summary>
    public long APICount { get; private set; }

    /// <summary>The next call isn't counted as under way, so it shows no indicator.</summary>
    public bool IgnoreIndicator { get; set; }
    public bool DisableIndicatorEvent { get; set; }

    int RequestCount
    {
        get;
        set
        {
            field = Math.Max(value, 0);
            if (!DisableIndicatorEvent && field < 2)
                (field == 0 ? OnStopIndicatorEvent : OnStartIndicatorEvent).Raise();
        }
    }

    /// <summary>True while a counted request is under way.</summary>
    public bool IsBusy => RequestCount > 0;

    public void IncrementAPICount() => APICount++;

    /// <summary>
    /// Begins a request: counts it, and returns true. Without a network, raises the event for that and returns false.
    /// With <paramref name="bIgnoreRequestCount"/>, the request isn't counted as under way, so it shows no indicator.
    /// </summary>
    bool InitialCheck(string? tag, bool bIgnoreRequestCount = false)
    {
        var isCounted = !bIgnoreRequestCount && !IgnoreIndicator;
        IgnoreIndicator = false;
        if (!IsNetworkAvailable)
        {
            OnNetworkEvent(false, tag);
            return false;
        }

        if (isCounted)
            RequestCount++;

        APICount++;
        return true;
    }

    static string TextOrDefault(string? text, string defaultText) => string.IsNullOrEmpty(text) ? defaultText : text;

    /// <summary>
    /// Ends a successful request: no longer counts it as under way, and raises the event for any success.
    /// <paramref name="bIgnoreRequestCount"/> is for requests that were never counted as under way.
    /// </summary>
    void OnSuccess(object? response, string? tag, bool bIgnoreRequestCount = false)
    {
        if (!bIgnoreRequestCount)
            RequestCount--;

        OnSuccessEvent.Raise(response, tag);
    }

    /// <summary>
    /// Ends a failed request: no longer counts it as under way, and raises the event for any failure.
    /// <paramref name="bIgnoreRequestCount"/> is for requests that were never counted as under way.
    /// </summary>
    void OnFaliure(BXException error, string? tag, bool bIgnoreRequestCount = false)
    {
        if (!bIgnoreRequestCount)
            RequestCount--;

        OnFailureEvent.Raise(error, tag);
    }

    /// <summary>Passes a failure of the backend on to the game.</summary>
    void Relay(RequestSignal<BXException> failed, Signal<int, string, string?> signal) =>
        Subscribe(failed, (error, tag) => Fail(signal, error, tag));

    /// <summary>Ends a failed request, and also raises <paramref name="signal"/>, the event for this kind of request.</summary>
    void Fail(Signal<int, string, string?> signal, BXException error, string? tag)
    {
        OnFaliure(error, tag);
        signal.Raise(error.err_code, NameOf(error), tag);
    }

    /// <summary>The server's name for an error. The client's own errors have a message instead.</summary>
    static string NameOf(BXException error) =>
        (error.err_code is BXException.NoNetworkCode or BXException.ServerErrorCode ? error.err_msg : error.err_str) ?? "";
}
