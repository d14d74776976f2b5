namespace HVPlugins;

/// <summary>
/// Polls the time sources, to know whether the internet can be reached and what time it is. While they answer, the interval grows.
/// </summary>
public sealed class HVInternet : Component
{
    const int MinWaitMs = 1000;
    const int WaitStepMs = 1000;

    static readonly CurrentInstance<HVInternet> instance = new();

    HVInternetConfigData config = HVInternetConfigData.GetDefaultData();
    RunningTask? monitor;
    bool isPaused;

    /// <summary>Made at its first use, and anew after a reset of the game.</summary>
    public static HVInternet Instance => instance.Value ??= Make();

    /// <summary>Monitoring is wanted. It still rests while the game is paused.</summary>
    public bool IsInitialized { get; private set; }
    public bool IsInternetMonitoringInProgress => monitor is { HasEnded: false };

    /// <summary>True until the first round has ended.</summary>
    public bool IsInternetConnected { get; private set; } = true;

    /// <summary>The time that the last round read; 0 when it got none, and -1 after a stop.</summary>
    public long CurrentRealTimeMillis { get; private set; }
    public long CurrentTimeMillis => HVTimer.Instance.CurrentMilliSeconds;

    static HVInternet Make()
    {
        var o = new SceneObject("HVInternetPlugin");
        o.KeepAcrossScenes();
        return o.Add<HVInternet>();
    }

    protected override void OnCreated()
    {
        Listen(GameBalancingPlugin.OnGameBalancingInitializeComplete, UpdateConfigData);
        Listen(GameBalancingPlugin.OnFileDownloadComplete, name =>
        {
            if (name.Contains(HVInternetConfigData.fileName))
                UpdateConfigData();
        });
        Listen(OnlineServices.NewAddressFound, () => monitor?.Stop());   // the next round begins at once, and asks these services first
    }

    protected override void OnProgramPaused(bool paused)
    {
        isPaused = paused;
        if (paused)
            PauseInternetMonitoring();
    }

    /// <summary>Restarts the monitor, whatever has ended it, for as long as it is wanted.</summary>
    protected override void OnFrame()
    {
        if (IsInitialized && !isPaused)
            InitializeInternetMonitoring();
    }

    public void InitializeInternetMonitoring()
    {
        IsInitialized = true;
        if (!IsInternetMonitoringInProgress)
            monitor = StartTask(Monitor());
    }

    /// <summary>Ends the running round. Unless the game is paused, the next frame begins another.</summary>
    public void PauseInternetMonitoring()
    {
        monitor?.Stop();
        CurrentRealTimeMillis = -1;
    }

    public void TerminateInternetMonitoring()
    {
        IsInitialized = false;
        PauseInternetMonitoring();
    }

    /// <summary>Asks the time sources once. The callback gets 0 when none of them answers.</summary>
    public void GetCurrentTimeMillisFromServer(Action<long> callback) => StartTask(AskOnce(callback));

    Steps AskOnce(Action<long> callback)
    {
        var query = new TimeQuery(config);
        yield return Until(StartTask(query.Ask()));
        callback(query.Millis);
    }

    Steps Monitor()
    {
        var waitMs = config.updateIntervalInMillisIfNotReachable;
        var stepMs = 0;
        while (true)
        {
            var query = new TimeQuery(config);
            yield return Until(StartTask(query.Ask()));
            IsInternetConnected = config.IsHttpCodeValid(query.StatusCode);
            CurrentRealTimeMillis = query.Millis;
            HVTimer.Instance.SetServerTimeInMillis(query.Millis, shouldForceUpdate: false);

            waitMs = query.Millis > 0 ? waitMs + stepMs : config.updateIntervalInMillisIfNotReachable;
            stepMs = query.Millis > 0 && waitMs <= config.maxUpdateIntervalInMillis ? WaitStepMs : 0;
            HVPluginsLogs.Log($"HVInternet.Monitor()->>UpdateIntervalMillis: {waitMs}, IsInternetAvail: {IsInternetConnected}, "
                + $"CurrentTimeMillis: {query.Millis}, StatusCode: {query.StatusCode}");
            yield return RealSeconds(Math.Max(waitMs, MinWaitMs) / 1000f);
        }
    }

    void UpdateConfigData()
    {
        if (GameBalancingPlugin.GetFileData(HVInternetConfigData.fileName, false) is { Length: > 0 } json)
            config = HVInternetConfigData.Parse(json);
    }
}
