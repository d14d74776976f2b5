using Services;

namespace Kestrova.Benchmarks.Online;

/// <summary>Two or three honest players who look for a match, by chance or among friends, and some liars who come as well.</summary>
sealed class MatchWithLiars : IDisposable
{
    const int Seats = 5;
    const int MaxLiars = 4;
    const int MaxArrivalDelay = 25;
    const int FramesPerSecond = 30;

    /// <summary>Frames between two marks that show whether everything has arrived.</summary>
    const int MarkInterval = 10;

    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("liars");
    readonly MovableClock clock = new();
    readonly Service service;
    readonly List<HonestPilot> pilots;
    readonly List<Liar> liars;
    readonly int seed;

    public MatchWithLiars(int seed)
    {
        this.seed = seed;
        var random = new Random(seed);
        service = Service.Start(new() { Address = "127.0.0.1:0", Folder = folder.FullName, Time = clock, Proxy = "127.0.0.1" }).Result;
        var friendsRoom = random.Next(3) == 0 ? new SharedRoom() : null;
        pilots = [.. Enumerable.Range(1, random.Next(2, 4)).Select(i => new HonestPilot($"Pilot {i}", service.Url + "/", clock, random.Next())
        {
            Game = { Web = { FramesWaitForReplies = true } }, FriendsRoom = friendsRoom, OpensRoom = i == 1, PauseBeforeMatch = random.Next(MaxArrivalDelay),
        })];
        liars = [.. Enumerable.Range(1, random.Next(1, Math.Min(MaxLiars, Seats - pilots.Count) + 1))
            .Select(i => new Liar(service.Url, $"203.0.113.{random.Next(i)}", friendsRoom, random.Next()))];   // some come from one address
    }

    /// <summary>What was wrong for the honest players, or nothing.</summary>
    public string Fault { get; private set; } = "";

    /// <summary>The number of honest players who came home without a flight.</summary>
    public int SentHome => pilots.Count(pilot => !pilot.HasFlown);

    public void Fly()
    {
        for (var frame = 1; pilots.Exists(pilot => pilot.FaultReport == null); frame++)
        {
            clock.Move(TimeSpan.FromSeconds(Time.SecondsPerFrame));
            Pilot.Step([.. pilots], writesMarks: frame % MarkInterval == 0);
            if (frame % FramesPerSecond == 0)
                liars.ForEach(liar => liar.Act());
        }

        if (pilots.FindAll(pilot => pilot.FaultReport != "") is { Count: > 0 } failedPilots)
            Fault = $"--seed {seed}: " + string.Join("; ", failedPilots.Select(pilot => $"{pilot.FaultReport}, {pilot}"));
    }

    public void Dispose()
    {
        liars.ForEach(liar => liar.Dispose());
        pilots.ForEach(pilot => pilot.Dispose());
        service.DisposeAsync().AsTask().Wait();
        folder.Delete(recursive: true);
    }
}
