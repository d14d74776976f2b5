using Brevix;

namespace Kestrova;

public sealed partial class HV_AsyncMultiplayer
{
    int checkInterval;   // seconds; 0 means no checks
    bool hadNetwork = true;
    double checkedAt;

    /// <summary>Reading this may raise events and start a request; see <see cref="UpdateNetworkStatus"/>.</summary>
    bool IsNetworkAvailable => UpdateNetworkStatus();

    /// <summary>Looks for a network, and raises an event when it has come or gone.</summary>
    bool UpdateNetworkStatus()
    {
        var hasNetwork = HVInternetConnection.IsInternetConnected;
        if (checkInterval > 0 && hasNetwork != hadNetwork)
        {
            hadNetwork = hasNetwork;
            OnNetworkEvent(hasNetwork, null);
            if (hasNetwork && HV_ServerLayer.Settings.autoSyncTime)
                SyncTime();
        }

        return hasNetwork;
    }

    public void StartAutoNetworkCheck(int intervalSec)
    {
        if (intervalSec < 1)
            return;

        checkInterval = intervalSec;
        hadNetwork = IsNetworkAvailable;   // may report a change already
        OnNetworkEvent(hadNetwork, null);
        checkedAt = Now;
    }

    public void StopAutoNetworkCheck()
    {
        checkInterval = 0;
        hadNetwork = IsNetworkAvailable;
    }

    void CheckNetwork()
    {
        if (checkInterval == 0 || Now - checkedAt <= checkInterval)
            return;

        checkedAt = Now;
        UpdateNetworkStatus();
    }

    void OnNetworkEvent(bool available, string? tag)
    {
        UpdateChatConnection(available);
        if (available)
            OnNetworkSuccessEvent.Raise(tag);
        else
            OnNetworkFailureEvent.Raise(BXException.NoNetworkCode, "Network Failure!", tag);
    }
}
