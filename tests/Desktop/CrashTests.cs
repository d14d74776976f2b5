using System.Diagnostics;
using Kestrova.Benchmarks.Online;

namespace Kestrova.Tests;

public class CrashTests
{
    [Fact]
    public void Nothing_is_lost_or_paid_twice_when_game_and_services_are_killed()
    {
        using var crashes = new CrashRounds(switches =>
            new("dotnet", [Path.Combine(AppContext.BaseDirectory, "Kestrova.dll"), .. switches]) { RedirectStandardOutput = true }, seed: 1);
        crashes.Run(10);
        Assert.Empty(crashes.Faults);
        Assert.True(crashes.Deeds > 10);
    }
}
