using System.Net;
using System.Net.Sockets;
using System.Runtime.InteropServices;

namespace Services;

/// Limits how often something is done within a minute. Programs that share a store count separately.
public sealed class Limits(TimeProvider time)
{
    readonly Lock gate = new();
    readonly Dictionary<string, long> counts = [];
    long minute;

    /// Throws a Refusal when this was done more than 'aMinute' times within the minute.
    public void Count(string what, int aMinute, int times = 1)
    {
        if (!TryCount(what, aMinute, times))
            throw Refusal.Limit("Too often. Wait a minute.");
    }

    public bool TryCount(string what, int aMinute, int times = 1)
    {
        var now = time.GetUtcNow().ToUnixTimeSeconds() / 60;
        lock (gate)
        {
            if (now != minute)
                counts.Clear();
            minute = now;
            return (CollectionsMarshal.GetValueRefOrAddDefault(counts, what, out _) += times) <= aMinute;
        }
    }

    /// The address from which a request comes: what its sender can't make up. Of an IPv6 address these are the first 56 bits: a home owns the rest.
    public static string Address(HttpContext http) => Address(http.Connection.RemoteIpAddress ?? IPAddress.None);

    public static string Address(IPAddress address) => address is { AddressFamily: AddressFamily.InterNetworkV6, IsIPv4MappedToIPv6: false }
        ? Convert.ToHexString(address.GetAddressBytes(), 0, 7)
        : $"{address.MapToIPv4()}";
}
