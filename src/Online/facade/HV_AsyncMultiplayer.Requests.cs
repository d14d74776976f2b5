using Brevix;

namespace Kestrova;

/// Every call asks InitialCheck before it sends anything; every answer goes through OnSuccess or OnFaliure.
public sealed partial class HV_AsyncMultiplayer
{
    /// Calls since the start.
    public long APICount { get; private set; }

    /// The next call isn't counted.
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

    /// Something that was asked for is still under way.
    public bool IsBusy => RequestCount > 0;

    public void IncrementAPICount() => APICount++;

    /// Whether a request may go out. Without a network the game hears of that instead.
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

    void OnSuccess(object? response, string? tag, bool bIgnoreRequestCount = false)
    {
        if (!bIgnoreRequestCount)
            RequestCount--;
        OnSuccessEvent.Raise(response, tag);
    }

    void OnFaliure(BXException error, string? tag, bool bIgnoreRequestCount = false)
    {
        if (!bIgnoreRequestCount)
            RequestCount--;
        OnFailureEvent.Raise(error, tag);
    }

    /// An answer that only has to be handed on as a failure.
    void Relay(Outcome<BXException> failed, Signal<int, string, string?> told) =>
        Hear(failed, (error, tag) => Fail(told, error, tag));

    void Fail(Signal<int, string, string?> told, BXException error, string? tag)
    {
        OnFaliure(error, tag);
        told.Raise(error.err_code, NameOf(error), tag);
    }

    /// The server's name for an error. The client's own are told in words.
    static string NameOf(BXException error) => (error.err_code is -10 or -20 ? error.err_msg : error.err_str) ?? "";
}
