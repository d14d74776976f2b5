using Engine.Desktop;

namespace Kestrova.Benchmarks.Online;

/// One account on two machines, for some minutes.
static class MachinesBench
{
    static readonly TimeSpan time = TimeSpan.FromMinutes(3);

    public static IEnumerable<Measure> Run(int seed)
    {
        using var machines = new MachineRounds(OwnProgram.With, seed);
        machines.Run(time);
        foreach (var fault in machines.Faults)
            Console.Error.WriteLine(fault);
        yield return new("deeds of a player on two machines", machines.Deeds, "", 300, AtLeast: true);
        yield return new("  times that he was asked what to keep", machines.Questions, "");
        yield return new("  lost, doubled or asked without need", machines.Faults.Count, "", 0);
    }
}
