/*
 * Watches the connection and tells the game when it comes or goes. OnFrame calls CheckNetwork,
 * which looks again once more than checkEvery seconds have passed. Reading IsNetworkAvailable
 * looks too, so a request may notice a change before the timer does. Both compare with hadNetwork.
 */
namespace Kestrova;

public sealed partial class HV_AsyncMultiplayer
{
    int checkEvery;   // seconds; 0 means no checks
    bool hadNetwork = true;
    double checkedAt;

    bool IsNetworkAvailable => LookAtNetwork();

    /// <summary>Looks for a network, and raises an event when it has come or gone.</summary>
    bool LookAtNetwork()
    {
        var now = HVInternetConnection.IsInternetConnected;
        if (checkEvery > 0 && now != hadNetwork)
        {
            // Stored before the event, so a listener that asks for the network again doesn't raise
            // it a second time.
            hadNetwork = now;
            OnNetworkEvent(now, null);
            if (now && HV_ServerLayer.Settings.autoSyncTime)
                SyncTime();
        }

        return now;
    }

    public void StartAutoNetworkCheck(int intervalSec)
    {
        if (intervalSec < 1)
            return;

        checkEvery = intervalSec;
        hadNetwork = IsNetworkAvailable;
        OnNetworkEvent(hadNetwork, null);
        checkedAt = Now;
    }

    public void StopAutoNetworkCheck()
    {
        // Zero goes first, so the look below raises no event.
        checkEvery = 0;
        hadNetwork = IsNetworkAvailable;
    }

    void CheckNetwork()
    {
        if (checkEvery == 0 || Now - checkedAt <= checkEvery)
            return;

        checkedAt = Now;
        LookAtNetwork();
    }

    void OnNetworkEvent(bool available, string? tag)
    {
        KeepChat(available);
        if (available)
            OnNetworkSuccessEvent.Raise(tag);
        else
            OnNetworkFailureEvent.Raise(-10, "Network Failure!", tag);
    }
}
