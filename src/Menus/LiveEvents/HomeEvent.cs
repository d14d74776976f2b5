namespace Kestrova;

/// <summary>Has the news at home tell of the running event, as soon as the services have, and brings what the player is owed for others.</summary>
sealed class HomeEvent : Component
{
    const float CheckInterval = 1;

    /// <summary>Seconds for which the services are left alone after each try.</summary>
    const float RetryDelay = 30;

    float pauseLeft;

    /// <summary>The event that runs now. Null until the services have told, and if this version of the game can't fly it.</summary>
    public static EventData? RunningEvent => !EventManager.bIsInitialized ? null
        : HV_AsyncController.EventManager.GetEvents(eGameMode.RANKBASE_EVENT).Find(liveEvent => liveEvent.Status == HV_LeagueStatus.Started && EventMission.IsKnown(liveEvent));

    protected override void OnCreated()
    {
        Listen(EventManager.OnEventManagerInitialized, MessageManagerScript.ForceRefreshNewsFeed);
        Listen(EventManager.OnEventManagerInitialized, EntryDeposit.PayBackWhenClosed);
        Listen(EventManager.OnEventsAdded, MessageManagerScript.ForceRefreshNewsFeed);
        Every(CheckInterval, LogIn);
    }

    /// <summary>Logs the player in unseen: a failure isn't shown, but tried again. Never for progress that is about to give way to another one.</summary>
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
