using System.Net.NetworkInformation;

namespace Engine.Desktop;

/// <summary>Knows whether the machine has a network. The first look takes a while, so another thread does it.</summary>
sealed class NetworkWatch
{
    readonly Task looking;
    volatile bool isAvailable;

    public NetworkWatch()
    {
        NetworkChange.NetworkAvailabilityChanged += (_, change) => isAvailable = change.IsAvailable;
        looking = Task.Run(() => isAvailable = NetworkInterface.GetIsNetworkAvailable());
    }

    public bool HasNetwork()
    {
        looking.Wait();
        return isAvailable;
    }
}
