namespace Kestrova.Benchmarks.Online;

/// <summary>Addresses that only the services under test use. Otherwise, other programs could receive their requests between two starts.</summary>
static class LoopbackAddress
{
    static string Host => OperatingSystem.IsMacOS()
        ? "127.0.0.1"   // macOS has no other loopback address
        : $"127.{Random.Shared.Next(1, 255)}.{Random.Shared.Next(256)}.{Random.Shared.Next(1, 255)}";

    /// <summary>The port is below those that clients get, which could take it during a restart. Another program may still have it.</summary>
    public static string CreateRandom() => $"{Host}:{Random.Shared.Next(10_000, 32_000)}";
}
