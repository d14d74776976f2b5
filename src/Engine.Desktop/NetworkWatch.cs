using System.Net.NetworkInformation;

namespace Engine.Desktop;

/// <summary>Whether the machine has a network. The first look takes a while, so it is had aside.</summary>
sealed class NetworkWatch
{
    readonly Task looking;
    volatile bool isAvailable;

    public NetworkWatch()
    {
        NetworkChange.NetworkAvailabilityChanged += (_, now) => isAvailable = now.IsAvailable;
        looking = Task.Run(() => isAvailable = NetworkInterface.GetIsNetworkAvailable());
    }

    public bool HasNetwork()
    {
        looking.Wait();
        return isAvailable;
    }
}
