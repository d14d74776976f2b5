using System.Diagnostics;
using Kestrova.Benchmarks.Online;

namespace Kestrova.Tests;

public class CrashTests
{
    static ProcessStartInfo Program(string[] switches) =>
        new("dotnet", [Path.Combine(AppContext.BaseDirectory, "Kestrova.dll"), .. switches]) { RedirectStandardOutput = true };

    [Fact]
    public void Nothing_is_lost_or_paid_twice_when_game_and_services_are_killed()
    {
        using var crashes = new CrashRounds(Program, seed: 1);
        crashes.Run(10);
        Assert.Empty(crashes.Faults);
        Assert.True(crashes.Deeds > 10);
    }

    const int MinDeeds = 10;

    [Fact]
    public void Progress_that_was_safe_stays_on_two_machines_with_a_bad_line_until_the_player_gives_it_up()
    {
        using var machines = new MachineRounds(Program, seed: 1);
        machines.Run(TimeSpan.FromSeconds(10), MinDeeds);
        Assert.Empty(machines.Faults);
        Assert.True(machines.Deeds >= MinDeeds);
    }
}
