using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;

namespace Engine;

/// <summary>Tells addresses of the internet from those of this machine and the networks around it.</summary>
static class PublicInternet
{
    const int Ipv6NetworkBytes = 8;

    static readonly IPNetwork[] otherNetworks = Array.ConvertAll<string, IPNetwork>(
    [
        "0.0.0.0/8", "10.0.0.0/8", "100.64.0.0/10", "127.0.0.0/8", "169.254.0.0/16", "172.16.0.0/12", "192.0.0.0/24", "192.168.0.0/16", "198.18.0.0/15",
        "224.0.0.0/3",
        "::/3", "4000::/2", "8000::/1",   // all but 2000::/3
        "2001::/32", "2002::/16",         // tunnels, which lead to the IPv4 address inside
    ], IPNetwork.Parse);

    /// <summary>Networks without IPv4 reach its addresses through these.</summary>
    static readonly IPNetwork translatedIpv4 = IPNetwork.Parse("64:ff9b::/96");

    public static bool Contains(IPAddress address)
    {
        if (address.IsIPv4MappedToIPv6)
            address = address.MapToIPv4();
        else if (translatedIpv4.Contains(address))
            address = new(address.GetAddressBytes().AsSpan(12));

        return !Array.Exists(otherNetworks, network => network.Contains(address)) && !IsInOwnNetwork(address);
    }

    /// <summary>This machine and its neighbours may have public addresses, too. With IPv6 they usually do.</summary>
    static bool IsInOwnNetwork(IPAddress address) =>
        IPGlobalProperties.GetIPGlobalProperties().GetUnicastAddresses().Any(own => GetNetwork(own.Address).SequenceEqual(GetNetwork(address)));

    static byte[] GetNetwork(IPAddress address)
    {
        var bytes = address.GetAddressBytes();
        return address.AddressFamily == AddressFamily.InterNetworkV6 ? bytes[..Ipv6NetworkBytes] : bytes;
    }
}
