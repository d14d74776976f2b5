using Services;

namespace Kestrova.Benchmarks.Online;

/// Somebody flies an event on two machines whose line is bad, and which are killed at any moment. In the end each flight counts once, for the
/// event and for the season.
sealed class FlightRounds : IDisposable
{
    const int Trouble = 4, MostPoints = 3000;

    readonly MovedClock clock = new();
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("flights");
    readonly Service service;
    readonly BadLine line;
    readonly PlayedMachine[] machines;
    readonly Random chance;
    readonly List<int> flown = [];

    public FlightRounds(int seed, DateTimeOffset day)
    {
        clock.Move(day - clock.GetUtcNow());
        service = Service.Start(new() { Address = "127.0.0.1:0", Folder = Path.Combine(folder.FullName, "services"), Time = clock }).Result;
        (chance, line) = (new(seed), new(service.Url + "/"));
        machines = [.. new[] { "desk", "laptop" }.Select(name => new PlayedMachine(Path.Combine(folder.FullName, name), line.Url))];
        Enter(machines[0]);
        machines[0].Kill();
        machines[0].CopyTo(Path.Combine(folder.FullName, "laptop"));
    }

    void Enter(PlayedMachine machine)
    {
        machine.Start(chance);
        machine.EnterEvents();
    }

    /// What is wrong in the end, if anything.
    public string? Run(int flights)
    {
        line.Trouble = Trouble;
        while (flown.Count < flights)
        {
            var machine = machines[chance.Next(2)];
            if (!machine.IsOn)
                Enter(machine);
            flown.Add(chance.Next(1, MostPoints));
            machine.Fly(flown[^1]);
            machine.Run(chance.Next(60) * Time.Frame);
            if (chance.Next(3) == 0)
                machine.Kill();
        }
        line.Trouble = 0;
        Thread.Sleep(BadLine.LatestMillis);   // until all that was under way has arrived
        var seen = (Event: 0.0, Season: 0.0);
        foreach (var machine in machines.Concat(machines))
        {
            machine.Kill();
            Enter(machine);
            seen = machine.Standing;
        }
        var right = machines[0].CountsBest ? flown.Max() : flown.Sum();
        return seen == (right, right) ? null : $"{seen} in place of {right} after {flown.Count} flights.";
    }

    public void Dispose()
    {
        foreach (var machine in machines)
            machine.Kill();
        line.Dispose();
        service.DisposeAsync().AsTask().Wait();
        folder.Delete(recursive: true);
    }
}
