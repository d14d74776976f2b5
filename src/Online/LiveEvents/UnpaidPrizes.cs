namespace Kestrova;

/// <summary>
/// Pays the prizes that events still owe, before the player changes to another login: afterwards nobody could claim them. This game ends events
/// half a minute after the services do, so it asks the services about each event that the player has joined.
/// </summary>
public static class UnpaidPrizes
{
    /// <summary>Pays the prizes. After <paramref name="failed"/>, some may be missing.</summary>
    public static void Collect(Action done, Action failed)
    {
        if (PersistentDataManager.playerData!.HV_AM_userName == "")
            done();   // never logged in to the backend
        else
            CloudSave.Instance!.StartTask(Ask(done, failed));
    }

    static Steps Ask(Action done, Action failed)
    {
        var hasFailed = false;
        var isLoginRefused = false;
        HV_AsyncMultiplayer.OnServerErrorEvent.Add(HandleFailure);
        HV_AsyncMultiplayer.OnNetworkFailureEvent.Add(HandleFailure);
        HV_AsyncMultiplayer.OnAsyncFailedEvent.Add(HandleFailure);   // without the backend's time no login begins
        HV_AsyncMultiplayer.OnLoginFailureEvent.Add(HandleLoginFailure);
        HV_AsyncMultiplayer.OnCreateLoginFailureEvent.Add(HandleLoginFailure);
        HV_AsyncController.OnLoginGivenUp.Add(HandleRefusal);
        try
        {
            if (!HV_AsyncMultiplayer.IsInitialized)
            {
                HV_AsyncController.Init();
                HV_AsyncMultiplayer.Init();
            }

            while (!HV_AsyncMultiplayer.IsInitialized && !hasFailed && !isLoginRefused)
                yield return Wait.NextFrame;

            if (HV_AsyncMultiplayer.IsInitialized)
                HV_AsyncMultiplayer.Instance!.AskForAllRewards();

            while (HV_AsyncMultiplayer.Instance?.IsAskingForRewards == true && !hasFailed)
                yield return Wait.NextFrame;
        }
        finally
        {
            HV_AsyncMultiplayer.OnServerErrorEvent.Remove(HandleFailure);
            HV_AsyncMultiplayer.OnNetworkFailureEvent.Remove(HandleFailure);
            HV_AsyncMultiplayer.OnAsyncFailedEvent.Remove(HandleFailure);
            HV_AsyncMultiplayer.OnLoginFailureEvent.Remove(HandleLoginFailure);
            HV_AsyncMultiplayer.OnCreateLoginFailureEvent.Remove(HandleLoginFailure);
            HV_AsyncController.OnLoginGivenUp.Remove(HandleRefusal);
        }

        (hasFailed ? failed : done)();   // a login that is refused for good could never claim the prizes

        void HandleFailure(int code, string text, string? tag) => hasFailed = true;
        void HandleLoginFailure(int code, string text, string? tag) => hasFailed |= code == ServiceCall.RateLimitedCode;
        void HandleRefusal() => isLoginRefused = true;
    }
}
