using System.Diagnostics;
using Kestrova.Benchmarks.Online;

namespace Desktop.Tests;

public class CrashTests
{
    static ProcessStartInfo Program(string[] switches) =>
        new("dotnet", [Path.Combine(AppContext.BaseDirectory, "Benchmarks.dll"), .. switches]) { RedirectStandardOutput = true };

    const int MinActions = 10;

    [Theory, InlineData(1)]
    public void Nothing_is_lost_or_paid_twice_when_game_and_services_are_killed(int seed)
    {
        using var crashes = new CrashRounds(Program, seed);
        crashes.Run(10, MinActions);
        Assert.Empty(crashes.Faults);
        Assert.True(crashes.ActionCount >= MinActions);
    }

    [Theory, InlineData(1)]
    public void Progress_that_was_safe_stays_on_two_machines_with_a_bad_connection_until_the_player_gives_it_up(int seed)
    {
        using var machines = new MachineRounds(Program, seed);
        machines.Run(TimeSpan.FromSeconds(10), MinActions);
        Assert.Empty(machines.Faults);
        Assert.True(machines.ActionCount >= MinActions);
    }
}
