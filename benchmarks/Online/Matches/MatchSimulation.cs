using Services;

namespace Kestrova.Benchmarks.Online;

/// <summary>Pilots on one service, whose games run side by side on the same clock as the service.</summary>
sealed class MatchSimulation : IDisposable
{
    internal const int FramesPerSecond = 30;

    /// <summary>Frames between two marks that show whether everything has arrived.</summary>
    const int MarkInterval = 10;

    /// <summary>The longest time without a connection, in frames. It is so long that some pilots return too late for their match.</summary>
    const int MaxCutFrames = 90 * FramesPerSecond;

    /// <summary>A pilot who stays on one screen for this many seconds is stuck.</summary>
    const float MaxScreenTime = 420;

    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("matches");
    readonly MovableClock clock = new();
    readonly Service service;
    readonly Random random;
    readonly List<Pilot> pilots = [];
    readonly Dictionary<Pilot, long> wakeFrames = [];
    readonly Dictionary<Pilot, long> mendFrames = [];
    readonly Dictionary<string, List<PilotResult>> resultsByRoom = [];
    readonly Dictionary<string, int> stakes = [];
    readonly Dictionary<string, int> latePrizes = [];
    long frames;
    int pilotCount;

    public MatchSimulation(int seed)
    {
        random = new(seed);
        service = Service.Start(new() { Address = "127.0.0.1:0", Folder = folder.FullName, Time = clock }).Result;
    }

    /// <summary>The number of matches whose end at least one pilot has seen.</summary>
    public int Matches => resultsByRoom.Count;

    /// <summary>The number of times that a pilot has seen the end of a match.</summary>
    public int PilotResults => resultsByRoom.Values.Sum(match => match.Count);

    public List<string> Faults { get; } = [];
    public int LostConnections { get; private set; }
    public int SlowPilots { get; private set; }
    public int LeavingPilots { get; private set; }
    public int KilledMasters { get; private set; }

    /// <summary>The number of connections that died silently.</summary>
    public int CutConnections { get; private set; }

    /// <summary>The number of matches among friends.</summary>
    public int FriendlyMatches { get; private set; }

    public Pilot AddPilot(SharedRoom? friendsRoom = null)
    {
        pilotCount++;
        var pilot = new Pilot($"Pilot {pilotCount}", service.Url + "/", clock, random.Next()) { FriendsRoom = friendsRoom };
        pilot.Staked += room => stakes[room] = stakes.GetValueOrDefault(room) + 1;
        pilot.Paid += CheckPrize;
        pilot.CameHomeUnpaid += () => Faults.Add($"flew to the end and wasn't paid: {pilot}");
        pilot.PaidLater += (room, cash) => latePrizes[room] = latePrizes.GetValueOrDefault(room) + cash;
        pilots.Add(pilot);
        return pilot;
    }

    void CheckPrize(PilotResult result)
    {
        if (!resultsByRoom.TryGetValue(result.Room, out var others))
        {
            others = [];
            resultsByRoom[result.Room] = others;
            if (result.Room.All(char.IsAsciiDigit))   // friends share a code of digits
                FriendlyMatches++;
        }

        if (others is [var first, ..] && (first.Standings, first.Challenges) != (result.Standings, result.Challenges))
            Faults.Add($"{result.Room}: one sees {first.Standings} after {first.Challenges}, another {result.Standings} after {result.Challenges}");

        if (!result.IsRight(PVP_ChallengesManager.Self.m_PVPCurrentFightData!.WagerWinPercentageList))
            Faults.Add($"{result.Room}: {result.Cash} for place {result.Rank} of {result.StakeCount} stakes, {result.Pot}");

        if (result.HumanStakeCount != stakes.GetValueOrDefault(result.Room))
            Faults.Add($"{result.Room}: {result.HumanStakeCount} stakes in the pot in place of {stakes.GetValueOrDefault(result.Room)}");

        others.Add(result);
        if (others.Sum(other => other.Cash) + latePrizes.GetValueOrDefault(result.Room) > result.Pot)
            Faults.Add($"{result.Room}: pays more than {result.Pot}");
    }

    public void Tick() => clock.Move(TimeSpan.FromSeconds(Time.SecondsPerFrame));

    public void RunFrame()
    {
        Tick();
        foreach (var pilot in mendFrames.Where(entry => entry.Value <= frames).Select(entry => entry.Key).ToList())
        {
            mendFrames.Remove(pilot);
            pilot.Mend();
        }

        var awake = pilots.FindAll(pilot => wakeFrames.GetValueOrDefault(pilot) <= frames);
        frames++;
        Pilot.Step(awake, writesMarks: frames % MarkInterval == 0);
    }

    /// <summary>Lets something happen to a random pilot: a lost, slow or dead connection, leaving, or the end of the master's game.</summary>
    public void CauseTrouble()
    {
        var pilot = pilots[random.Next(pilots.Count)];
        if (!pilot.IsPlayingOnline)
            return;

        switch (random.Next(10))
        {
            case 0 or 1:
                LostConnections++;
                pilot.LoseConnection();
                break;
            case 2 or 3:
                SlowPilots++;
                wakeFrames[pilot] = frames + random.Next(FramesPerSecond, 20 * FramesPerSecond);
                break;
            case 4 when pilot.CanLeave:
                LeavingPilots++;
                pilot.Leave();
                break;
            case 5 when pilot.IsMaster:
                KilledMasters++;
                pilot.LoseConnection();   // without leaving the room
                Remove(pilot);
                AddPilot(pilot.FriendsRoom);
                break;
            case 6 or 7:
                CutConnections++;
                mendFrames[pilot] = frames + random.Next(FramesPerSecond, MaxCutFrames);
                pilot.Cut();
                break;
        }
    }

    void Remove(Pilot pilot)
    {
        Audit(pilot);
        pilots.Remove(pilot);
        wakeFrames.Remove(pilot);
        mendFrames.Remove(pilot);
        pilot.Dispose();
    }

    void Audit(Pilot pilot)
    {
        if (pilot.Audit() is { } fault)
            Faults.Add($"{pilot}: {fault}");
    }

    /// <summary>Reports pilots who are stuck, and replaces them.</summary>
    public void ReplaceStuckPilots()
    {
        pilots.FindAll(pilot => pilot.IsHome).ForEach(Audit);
        foreach (var pilot in pilots.FindAll(pilot => pilot.SecondsOnScreen > MaxScreenTime || pilot.Game.Errors.Any()))
        {
            Faults.Add($"left behind: {pilot}");
            Remove(pilot);
            AddPilot(pilot.FriendsRoom);
        }
    }

    /// <summary>Removes all pilots, and checks what they own.</summary>
    public void End()
    {
        while (pilots is [var first, ..])
            Remove(first);
    }

    public void Dispose()
    {
        pilots.ForEach(pilot => pilot.Dispose());
        service.DisposeAsync().AsTask().Wait();
        folder.Delete(recursive: true);
    }
}
