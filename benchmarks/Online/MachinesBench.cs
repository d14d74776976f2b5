using Engine.Desktop;

namespace Kestrova.Benchmarks.Online;

/// <summary>One account on two machines, for a few minutes.</summary>
static class MachinesBench
{
    const int EventCount = 6;
    const int FlightsPerEvent = 60;

    static readonly TimeSpan duration = TimeSpan.FromMinutes(3);

    /// <summary>The first day. Every two days from then on, another event runs. One of them adds all flights, the others count the best.</summary>
    static readonly DateTimeOffset firstDay = new(2027, 1, 5, 12, 0, 0, TimeSpan.Zero);

    public static IEnumerable<Measure> Run(int seed)
    {
        using var machines = new MachineRounds(SecondProcess.CreateStartInfo, seed);
        machines.Run(duration);
        foreach (var fault in machines.Faults)
            Console.Error.WriteLine($"--seed {seed}: {fault}");

        yield return new("actions of a player on two machines", machines.ActionCount, "", 300, AtLeast: true);
        yield return new("  times that the player was asked what to keep", machines.Questions, "");
        yield return new("  lost, doubled or asked without need", machines.Faults.Count, "", 0);

        using var flights = new FlightRounds(seed, firstDay);
        flights.Run(EventCount, FlightsPerEvent);
        foreach (var fault in flights.Faults)
            Console.Error.WriteLine($"--seed {seed}: {fault}");

        yield return new("entries, flights and prizes of events that are lost or count twice", flights.Faults.Count, "", 0);
    }
}
