using Engine.Desktop;

namespace Kestrova.Benchmarks.Online;

/// One account on two machines, for some minutes.
static class MachinesBench
{
    const int Flights = 200;

    static readonly TimeSpan time = TimeSpan.FromMinutes(3);

    /// Of an event whose best flight counts, and of one where all do.
    static readonly DateTimeOffset[] days = [new(2027, 1, 5, 12, 0, 0, TimeSpan.Zero), new(2027, 1, 12, 12, 0, 0, TimeSpan.Zero)];

    public static IEnumerable<Measure> Run(int seed)
    {
        using var machines = new MachineRounds(OwnProgram.With, seed);
        machines.Run(time);
        foreach (var fault in machines.Faults)
            Console.Error.WriteLine(fault);
        yield return new("deeds of a player on two machines", machines.Deeds, "", 300, AtLeast: true);
        yield return new("  times that he was asked what to keep", machines.Questions, "");
        yield return new("  lost, doubled or asked without need", machines.Faults.Count, "", 0);

        var wrong = 0;
        foreach (var day in days)
        {
            using var flights = new FlightRounds(seed, day);
            if (flights.Run(Flights) is not { } fault)
                continue;
            Console.Error.WriteLine(fault);
            wrong++;
        }
        yield return new("events in which flights are lost or count twice", wrong, "", 0);
    }
}
