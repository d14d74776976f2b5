namespace Kestrova.Benchmarks.Online;

/// For services under test, and for nobody else: between two starts others would hear what is meant for them.
static class OwnAddress
{
    static string Host => OperatingSystem.IsMacOS()
        ? "127.0.0.1"   // it knows no other
        : $"127.{Random.Shared.Next(1, 255)}.{Random.Shared.Next(256)}.{Random.Shared.Next(1, 255)}";

    /// Below the ports of clients, who could take it during a restart. Somebody may have it all the same.
    public static string Any() => $"{Host}:{Random.Shared.Next(10_000, 32_000)}";
}
