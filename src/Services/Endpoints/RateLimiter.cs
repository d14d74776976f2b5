using System.Net;
using System.Net.Sockets;

namespace Services;

/// <summary>
/// Limits how much everybody may do or take, by names such as "mail ADA": so much at once, and so much more each minute. Programs that share a store count
/// separately.
/// </summary>
public sealed class RateLimiter(TimeProvider time)
{
    readonly Lock gate = new();
    readonly long begun = time.GetTimestamp();

    /// <summary>When each name's allowance is full again, in minutes since the start.</summary>
    readonly Dictionary<string, double> fullAt = [];
    double cleanedAt;

    /// <summary>Throws a Refusal when there isn't enough left.</summary>
    public void Take(string name, double perMinute, double amount = 1, double? burst = null)
    {
        if (!TryTake(name, perMinute, amount, burst))
            throw Refusal.Limit("Too often. Wait a minute.");
    }

    /// <summary>Takes an amount, and returns whether there was enough. An amount of 0 asks whether one is left, a negative one is given back.</summary>
    public bool TryTake(string name, double perMinute, double amount = 1, double? burst = null)
    {
        lock (gate)
        {
            var now = time.GetElapsedTime(begun).TotalMinutes;
            var used = Math.Round(Math.Max(0, fullAt.GetValueOrDefault(name) - now) * perMinute, 3);   // otherwise, rounding errors would refuse the last one
            if (amount >= 0 && used + Math.Max(1, amount) > (burst ?? perMinute))
                return false;

            fullAt[name] = now + (used + amount) / perMinute;
            if (now < cleanedAt + 1)
                return true;

            cleanedAt = now;
            foreach (var (old, _) in fullAt.Where(entry => entry.Value <= now))
                fullAt.Remove(old);

            return true;
        }
    }

    /// <summary>The address from which a request comes: what its sender can't make up. Of an IPv6 address these are the first 56 bits: a home owns the rest.</summary>
    public static string GetAddressKey(HttpContext http) => GetAddressKey(http.Connection.RemoteIpAddress ?? IPAddress.None);

    public static string GetAddressKey(IPAddress address) => address is { AddressFamily: AddressFamily.InterNetworkV6, IsIPv4MappedToIPv6: false }
        ? Convert.ToHexString(address.GetAddressBytes(), 0, 7)
        : $"{address.MapToIPv4()}";
}
