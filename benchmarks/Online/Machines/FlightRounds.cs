/*
 * Plays random flights against a service in the same process, whose clock it moves itself, so that
 * days pass in moments. Both machines reach the service through one proxy, which causes faults
 * only while Fly plays its flights. Run pays for each event, lets Fly play and check it, and moves
 * the clock on; the prizes are counted after the last event. What doesn't add up goes into Faults
 * as text, for the caller to read after Run.
 */
using Services;

namespace Kestrova.Benchmarks.Online;

/// <summary>
/// A player flies one event after the other on two machines with a bad connection, which are killed or left on at random. Each entry must be paid
/// once, each flight must count once for its event and for the season, and each event must bring its prize.
/// </summary>
sealed class FlightRounds : IDisposable
{
    const int RequestsPerFault = 4;
    const int MaxPoints = 3000;

    static readonly TimeSpan eventInterval = TimeSpan.FromDays(2);

    readonly MovableClock clock = new();
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("flights");
    readonly Service service;
    readonly UnreliableProxy proxy;
    readonly PlayedMachine[] machines;
    readonly Random random;
    int seasonScore;

    public readonly List<string> Faults = [];

    /// <summary>
    /// The laptop gets a copy of the files from the desk's first start, so both play as the same
    /// player. The desk is killed first, so that no game uses the files while they are copied.
    /// </summary>
    public FlightRounds(int seed, DateTimeOffset firstDay)
    {
        clock.Move(firstDay - clock.GetUtcNow());
        service = Service.Start(new() { Address = "127.0.0.1:0", Folder = Path.Combine(folder.FullName, "services"), Time = clock }).Result;
        random = new(seed);
        proxy = new(service.Url + "/", random.Next());
        machines = [.. new[] { "desk", "laptop" }.Select(name => new PlayedMachine(Path.Combine(folder.FullName, name), proxy.Url))];
        Start(machines[0]);
        machines[0].Kill();
        machines[0].CopyTo(Path.Combine(folder.FullName, "laptop"));
    }

    void Start(PlayedMachine machine)
    {
        machine.Kill();
        machine.Start(random);
        machine.LoadEvents();
    }

    public void Run(int events, int flights)
    {
        for (var number = 1; number <= events; number++)
        {
            var payer = machines[random.Next(2)];
            Start(payer);
            payer.PayEntry();
            foreach (var machine in machines.Where(machine => machine.IsOn))
                machine.WakeUp(clock.GetUtcNow());

            // After a restart, the entry can't come from the old game's memory.
            Start(payer);
            if (!payer.HasEntry)
                Faults.Add($"Event {number}: the player has to pay again.");

            Fly(number, flights);
            clock.Move(eventInterval);
        }

        clock.Move(eventInterval);   // the third event of a week lasts a day longer
        foreach (var machine in machines)
            Start(machine);

        // Both machines may hold the prize of the same event, which counts once.
        var prizes = machines.SelectMany(machine => machine.EventIdsOfPrizes).Distinct().Count();
        if (prizes != events)
            Faults.Add($"{events} events have brought {prizes} prizes.");
    }

    void Fly(int number, int flights)
    {
        var flown = new List<int>();
        proxy.RequestsPerFault = RequestsPerFault;
        while (flown.Count < flights)
        {
            var machine = machines[random.Next(2)];
            if (!machine.IsOn)
                Start(machine);

            // From here on the flight is expected to count, even if its request gets lost or the
            // machine is killed.
            flown.Add(random.Next(1, MaxPoints));
            machine.Fly(flown[^1]);
            machine.Run(random.Next(60) * Time.SecondsPerFrame);
            if (random.Next(3) == 0)
                machine.Kill();
        }

        proxy.RequestsPerFault = 0;
        // Delayed flights must have arrived before the scores are read.
        proxy.WaitForLostReplies();
        var shownScores = (Event: 0.0, Season: 0.0);
        foreach (var machine in machines.Concat(machines))   // the second time, each knows what the other has sent
        {
            Start(machine);
            shownScores = machine.Standing;
        }

        // Flights of 1200, 2500 and 800 points should give 2500 where the best counts, and 4500
        // where all do. Only the standing read last, at the laptop's second start, is compared.
        var expectedScore = machines[0].CountsBest ? flown.Max() : flown.Sum();
        seasonScore += expectedScore;
        if (shownScores != (expectedScore, seasonScore))
            Faults.Add($"Event {number}: {shownScores} in place of {(expectedScore, seasonScore)} after {flown.Count} flights.");
    }

    /// <summary>
    /// The folder goes last, since the service and both machines have their files in it.
    /// </summary>
    public void Dispose()
    {
        foreach (var machine in machines)
            machine.Kill();

        proxy.Dispose();
        service.DisposeAsync().AsTask().Wait();
        folder.Delete(recursive: true);
    }
}
