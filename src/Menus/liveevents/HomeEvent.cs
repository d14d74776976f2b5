namespace Kestrova;

/// Has the news at home tell of the running event, as soon as the services have.
sealed class HomeEvent : Component
{
    const float LookAgain = 1;

    /// None until then, and none that this version of the game can't fly.
    public static EventData? Running => !EventManager.bIsInitialized ? null
        : HV_AsyncController.EventManager.GetEvents(eGameMode.RANKBASE_EVENT).Find(one => one.Status == HV_LeagueStatus.Started && EventMission.IsKnown(one));

    protected override void OnCreated()
    {
        Listen(EventManager.OnEventManagerInitialized, MessageManagerScript.ForceRefreshNewsFeed);
        Listen(EventManager.OnEventsAdded, MessageManagerScript.ForceRefreshNewsFeed);
        Every(LookAgain, nameof(LogIn));
    }

    /// Nobody waits for it, so nobody hears when it fails.
    void LogIn()
    {
        if (Login.Current is null || HV_AsyncMultiplayer.Instance != null || !Utility.CheckInternetConnectionWithOutHittingURL())
            return;
        HV_AsyncController.Init();
        HV_AsyncMultiplayer.Init();
    }
}
