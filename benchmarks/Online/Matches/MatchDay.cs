using Services;

namespace Kestrova.Benchmarks.Online;

/// <summary>Pilots on one service, whose games run side by side on the same clock as the service.</summary>
sealed class MatchDay : IDisposable
{
    /// <summary>Frames between two marks that show whether everything has arrived.</summary>
    const int SignInterval = 10;

    /// <summary>The longest time without a connection, in frames. It is so long that some pilots return too late for their match.</summary>
    const int MaxCutFrames = 90 * 30;

    /// <summary>A pilot who stays on one screen for this many seconds is stuck.</summary>
    const float MaxScreenTime = 420;

    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("matches");
    readonly MovedClock clock = new();
    readonly Service service;
    readonly Random chance;
    readonly List<Pilot> pilots = [];
    readonly Dictionary<Pilot, long> sleeping = [];
    readonly Dictionary<Pilot, long> cut = [];
    readonly Dictionary<string, List<Payday>> paid = [];
    readonly Dictionary<string, int> stakes = [];
    readonly Dictionary<string, int> paidLater = [];
    long frames;
    int names;

    public MatchDay(int seed)
    {
        chance = new(seed);
        service = Service.Start(new() { Address = "127.0.0.1:0", Folder = folder.FullName, Time = clock }).Result;
    }

    /// <summary>The number of matches whose end at least one pilot has seen, and the number of all pilots who have seen one.</summary>
    public int Matches => paid.Count;
    public int Paydays => paid.Values.Sum(match => match.Count);

    public List<string> Faults { get; } = [];
    public int Lost { get; private set; }
    public int Slow { get; private set; }
    public int Left { get; private set; }
    public int Killed { get; private set; }

    /// <summary>The number of connections that died silently.</summary>
    public int Cut { get; private set; }

    /// <summary>The number of matches among friends.</summary>
    public int Friendly { get; private set; }

    public Pilot Come(Friends? friends = null)
    {
        var pilot = new Pilot($"Pilot {++names}", service.Url + "/", clock, chance.Next()) { Friends = friends };
        pilot.Staked += room => stakes[room] = stakes.GetValueOrDefault(room) + 1;
        pilot.Paid += Note;
        pilot.Forgotten += () => Faults.Add($"flew to the end and wasn't paid: {pilot}");
        pilot.PaidLater += (room, cash) => paidLater[room] = paidLater.GetValueOrDefault(room) + cash;
        pilots.Add(pilot);
        return pilot;
    }

    void Note(Payday day)
    {
        if (!paid.TryGetValue(day.Room, out var others))
        {
            others = [];
            paid[day.Room] = others;
            Friendly += day.Room.All(char.IsAsciiDigit) ? 1 : 0;
        }

        if (others is [var first, ..] && (first.Standings, first.Challenges) != (day.Standings, day.Challenges))
            Faults.Add($"{day.Room}: one sees {first.Standings} after {first.Challenges}, another {day.Standings} after {day.Challenges}");

        if (!day.IsRight(PVP_ChallengesManager.Self.m_PVPCurrentFightData!.WagerWinPercentageList))
            Faults.Add($"{day.Room}: {day.Cash} for place {day.Rank} of {day.Stakes} stakes, {day.Pot}");

        if (day.StakesOfPeople != stakes.GetValueOrDefault(day.Room))
            Faults.Add($"{day.Room}: {day.StakesOfPeople} stakes in the pot in place of {stakes.GetValueOrDefault(day.Room)}");

        others.Add(day);
        if (others.Sum(payday => payday.Cash) + paidLater.GetValueOrDefault(day.Room) > day.Pot)
            Faults.Add($"{day.Room}: pays more than {day.Pot}");
    }

    public void Tick() => clock.Move(TimeSpan.FromSeconds(Time.FrameDuration));

    public void Frame()
    {
        Tick();
        foreach (var pilot in cut.Where(entry => entry.Value <= frames).Select(entry => entry.Key).ToList())
        {
            cut.Remove(pilot);
            pilot.Mend();
        }

        var awake = pilots.FindAll(pilot => sleeping.GetValueOrDefault(pilot) <= frames);
        Pilot.Step(awake, signs: ++frames % SignInterval == 0);
    }

    /// <summary>Lets something happen to a random pilot: a lost, slow or dead connection, leaving, or the end of the master's game.</summary>
    public void Trouble()
    {
        var pilot = pilots[chance.Next(pilots.Count)];
        if (!pilot.IsOnTheWay)
            return;

        switch (chance.Next(10))
        {
            case 0 or 1:
                Lost++;
                pilot.Lose();
                break;
            case 2 or 3:
                Slow++;
                sleeping[pilot] = frames + chance.Next(30, 600);
                break;
            case 4 when pilot.CanLeave:
                Left++;
                pilot.Leave();
                break;
            case 5 when pilot.Leads:
                Killed++;
                pilot.Lose();   // without leaving the room
                Remove(pilot);
                Come(pilot.Friends);
                break;
            case 6 or 7:
                Cut++;
                cut[pilot] = frames + chance.Next(30, MaxCutFrames);
                pilot.Cut();
                break;
        }
    }

    void Remove(Pilot pilot)
    {
        Audit(pilot);
        pilots.Remove(pilot);
        cut.Remove(pilot);
        pilot.Dispose();
    }

    void Audit(Pilot pilot)
    {
        if (pilot.Audit() is { } fault)
            Faults.Add($"{pilot}: {fault}");
    }

    /// <summary>Reports pilots who are stuck, and replaces them.</summary>
    public void LookForStuck()
    {
        pilots.FindAll(pilot => pilot.IsHome).ForEach(Audit);
        foreach (var pilot in pilots.FindAll(pilot => pilot.Stays > MaxScreenTime || pilot.Game.Errors.Any()))
        {
            Faults.Add($"left behind: {pilot}");
            Remove(pilot);
            Come(pilot.Friends);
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
