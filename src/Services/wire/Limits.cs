using System.Net;
using System.Net.Sockets;
using System.Runtime.InteropServices;

namespace Services;

/// How often somebody may do something. Each of these programs counts for itself.
public sealed class Limits(TimeProvider time)
{
    readonly Lock gate = new();
    readonly Dictionary<string, long> counts = [];   // of bytes that are refused, too
    long minute;

    /// Throws when it is too often within a minute.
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

    /// Where a request comes from: all that its sender can't make up. A home owns the first 56 bits of a long address.
    public static string Address(HttpContext http) => Address(http.Connection.RemoteIpAddress ?? IPAddress.None);

    public static string Address(IPAddress address) => address is { AddressFamily: AddressFamily.InterNetworkV6, IsIPv4MappedToIPv6: false }
        ? Convert.ToHexString(address.GetAddressBytes(), 0, 7)
        : $"{address.MapToIPv4()}";
}
