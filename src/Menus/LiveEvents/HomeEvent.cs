namespace Kestrova;

/// <summary>Logs the player in to live events in the background. Then the news shows the running event, and the price of a missed one is paid back.</summary>
sealed class HomeEvent : Component
{
    const float CheckInterval = 1;

    /// <summary>Seconds between two attempts to log in.</summary>
    const float RetryDelay = 30;

    float pauseLeft;

    /// <summary>The event that runs now. Null until the services have answered, and for a mission that this version of the game doesn't have.</summary>
    public static EventData? RunningEvent => !EventManager.bIsInitialized ? null
        : HV_AsyncController.EventManager.GetEvents(eGameMode.RANKBASE_EVENT).Find(liveEvent => liveEvent.Status == HV_LeagueStatus.Started && EventMission.IsKnown(liveEvent));

    protected override void OnCreated()
    {
        Listen(EventManager.OnEventManagerInitialized, MessageManagerScript.ForceRefreshNewsFeed);
        Listen(EventManager.OnEventManagerInitialized, EntryDeposit.PayBackWhenClosed);
        Listen(EventManager.OnEventsAdded, MessageManagerScript.ForceRefreshNewsFeed);
        Every(CheckInterval, LogIn);
    }

    /// <summary>Logs the player in. A failure isn't shown; the next attempt follows. Does nothing while the progress is about to be replaced.</summary>
    void LogIn()
    {
        pauseLeft -= CheckInterval;
        if (pauseLeft > 0 || EventManager.bIsInitialized || Login.Current is null || !PersistentDataManager.IsSavingEnabled
            || !Utility.CheckInternetConnectionWithOutHittingURL())
            return;

        pauseLeft = RetryDelay;
        if (HV_AsyncMultiplayer.IsInitialized)
        {
            HV_AsyncMultiplayer.Instance!.GetRunningLeagues_HV(null);   // the player is logged in: only the answer about events got lost
            return;
        }

        HV_AsyncController.Init();
        HV_AsyncMultiplayer.Init();
    }
}
