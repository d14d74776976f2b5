namespace HVPlugins;

/// <summary>The clock that the whole game shares. A pause of the game stops it until a time source answers again.</summary>
public sealed class HVTimer : Internet.Timer
{
    const int MaxAttempts = 3;
    const int Timeout = 5;

    static readonly PerGame<HVTimer> instance = new();

    readonly List<Action<long>> waiting = [];
    RunningTask? refresh;

    public static HVTimer Instance => instance.Value;

    public HVTimer() => PluginsManager.OnApplicationPaused.Add(OnApplicationPaused);

    public void Initialize()
    {
        if (!IsInitialized)
            RefreshCurrentTimeFromServer(null);
    }

    /// <summary>Requests that come while one is under way get the same answer.</summary>
    public void RefreshCurrentTimeFromServer(Action<long>? callback)
    {
        if (callback != null)
            waiting.Add(callback);

        if (refresh is null or { HasEnded: true })
            refresh = HVInternet.Instance.StartTask(Refresh(HandleTime, MaxAttempts, timeoutInSec: Timeout));
    }

    void HandleTime(long time)
    {
        if (time > 0)
            SetServerTimeInMillis(time, shouldForceUpdate: true);

        foreach (var callback in waiting)
            HVMainThreadHelper.ExecuteActionOnMainThread(() => callback(time));

        waiting.Clear();
    }

    void OnApplicationPaused(bool paused)
    {
        if (paused)
            StopStopwatch();
        else
            RefreshCurrentTimeFromServer(null);
    }
}
