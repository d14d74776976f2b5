using System.Diagnostics;

namespace Kestrova.Benchmarks.Online;

/// <summary>
/// One account on two machines with a bad connection and wrong clocks, which are killed, damaged and restored at random. Progress that was safe
/// must stay on the services until the player gives it up, and the player must be asked only when there is a choice.
/// </summary>
public sealed class MachineRounds : IDisposable
{
    const string Name = "Ada Lind";
    const string Password = "over the hills";
    const int RequestsPerFault = 6;

    static readonly TimeSpan longestWait = TimeSpan.FromMinutes(5);

    readonly Random random;
    readonly ServiceProcess services;
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("machines");
    readonly UnreliableProxy proxy;
    readonly PlayedMachine[] machines;
    readonly HashSet<string> safeDeeds = [];
    readonly HashSet<string> givenUpDeeds = [];
    readonly Caller observer;

    public readonly List<string> Faults = [];

    public int Deeds { get; private set; }
    public int Questions { get; private set; }

    public MachineRounds(Func<string[], ProcessStartInfo> program, int seed)
    {
        random = new(seed);
        services = new(switches => program([global::Services.ServiceProgram.ServeSwitch, .. switches]));
        proxy = new(services.Url, random.Next());
        machines = [.. new[] { "desk", "laptop" }.Select(name => new PlayedMachine(Path.Combine(folder.FullName, name), proxy.Url))];
        foreach (var machine in machines)
            Connect(machine, isNew: machine == machines[0]);

        observer = new(services.Url) { Id = Login.Current!.UserId, Key = Login.Current.Key };
    }

    void Connect(PlayedMachine machine, bool isNew)
    {
        machine.Start(random);
        machine.Run(2);
        var isConnecting = false;
        var isDone = false;
        var failure = "no answer";
        var clock = Stopwatch.StartNew();
        while (!isDone)
        {
            if (clock.Elapsed > longestWait)
                throw new TimeoutException($"{Name} can't log in: {failure}. {string.Join('\n', Game.Current.Errors)}");

            if (!isConnecting)
            {
                isConnecting = true;
                AccountConnection.Connect(Name, Password, isNew, () => isDone = true, reason =>
                {
                    isConnecting = false;
                    failure = reason;
                });
            }

            machine.Run(1);
        }

        if (machine.Question is { } difference)
            KeepThere(machine, difference);

        machine.Run(2);
    }

    /// <summary>Plays for this time; on a busy machine longer, until there were <paramref name="fewest"/> actions.</summary>
    public void Run(TimeSpan time, int fewest = 0)
    {
        proxy.RequestsPerFault = RequestsPerFault;
        var clock = Stopwatch.StartNew();
        for (var round = 0; clock.Elapsed < (Deeds < fewest ? longestWait : time); round++)
        {
            var machine = machines[random.Next(2)];
            if (!machine.IsOn)
                Start(machine, round);

            Play(machine, round);
            if (random.Next(10) == 0)
                services.KillAndRestart();

            CheckServerProgress(round);
            if (random.Next(12) == 0)
                machine.BackUp();
            else if (random.Next(12) == 0)
                Damage(machine);
            else if (random.Next(2) == 0)
                machine.Kill();
        }

        proxy.RequestsPerFault = 0;
        proxy.WaitForLostReplies();
        CheckSameProgress();
    }

    void Start(PlayedMachine machine, int round)
    {
        var left = machine.Deeds;
        machine.Start(random);
        var found = PlayedMachine.GetDeeds(PersistentDataManager.playerData!);
        if (!found.SetEquals(left))
            Faults.Add($"Round {round}: {Describe(left.Except(found))} have gone from here, and {Describe(found.Except(left))} have come.");
    }

    static string Describe(IEnumerable<string> deeds) => $"{{{string.Join(" ", deeds.Select(deed => deed[4..]))}}}";

    void Damage(PlayedMachine machine)
    {
        machine.Damage(isTextOnly: random.Next(2) == 0);
        machine.Start(random);
        machine.Kill();   // the progress left after that must stay
    }

    void Play(PlayedMachine machine, int round)
    {
        for (var acts = random.Next(1, 5); acts > 0; acts--)
        {
            if (random.Next(3) > 0)
                machine.Do($"deed{++Deeds}", safeDeeds.UnionWith);

            machine.Run(random.Next(60) * Time.FrameDuration);
            if (machine.Question is { } difference)
                Answer(machine, difference, round);
        }
    }

    void Answer(PlayedMachine machine, ProgressDifference difference, int round)
    {
        Questions++;
        var localDeeds = PlayedMachine.GetDeeds(PersistentDataManager.playerData!);
        if (difference.RemoteProgress is not { } save)
        {
            Faults.Add($"Round {round}: the services' save can't be read.");
            return;
        }

        var serverDeeds = PlayedMachine.GetDeeds(save);
        if (serverDeeds.IsSubsetOf(localDeeds) && !localDeeds.Overlaps(givenUpDeeds) && !machine.HasFallenBack)
            Faults.Add($"Round {round}: asked without need, since nothing is there that isn't here.");

        switch (random.Next(3))
        {
            case 0:
                givenUpDeeds.UnionWith(serverDeeds.Except(localDeeds));
                ProgressChoice.KeepLocal(difference);
                machine.HasFallenBack = false;
                break;
            case 1:
                KeepThere(machine, difference);
                break;
        }
    }

    void KeepThere(PlayedMachine machine, ProgressDifference difference)
    {
        givenUpDeeds.UnionWith(PlayedMachine.GetDeeds(PersistentDataManager.playerData!).Except(PlayedMachine.GetDeeds(difference.RemoteProgress!)));
        ProgressChoice.KeepRemote(difference);
        machine.HasFallenBack = false;
        machine.Kill();
        machine.Start(random);
    }

    /// <summary>Checks the progress on the services, over a good connection.</summary>
    void CheckServerProgress(int round)
    {
        var reply = observer.Game("game/player/load_game/").Result;
        var save = PersistentDataManager.DeserializeFromXML<PlayerData>(SavePackage.Unpack(observer.Id, reply.GetProperty("game_content").GetString()!)!);
        var lost = safeDeeds.Except(givenUpDeeds).Except(PlayedMachine.GetDeeds(save)).ToList();
        if (lost.Count > 0)
            Faults.Add($"Round {round}: {Describe(lost)} were safe, and are gone.");

        if (PlayedMachine.GetTokenDifference(save) is not 0 and var wrong)
            Faults.Add($"Round {round}: paid {wrong} too often.");

        givenUpDeeds.UnionWith(lost);   // so that it is reported only once
    }

    /// <summary>Checks that both machines end with the same progress once the connection is good.</summary>
    void CheckSameProgress()
    {
        for (var turn = 0; turn < 4; turn++)
        {
            var machine = machines[turn % 2];
            machine.Kill();
            machine.Start(random);
            machine.Run(5);
            if (machine.Question is { } difference)
                KeepThere(machine, difference);

            machine.Run(5);
            CheckServerProgress(-1);
        }

        machines[0].Kill();
        machines[1].Kill();
        if (!machines[0].Deeds.SetEquals(machines[1].Deeds))
            Faults.Add($"In the end only one machine has {Describe(machines[0].Deeds.Except(machines[1].Deeds))}, and only the other "
                + $"{Describe(machines[1].Deeds.Except(machines[0].Deeds))}.");
    }

    public void Dispose()
    {
        foreach (var machine in machines)
            machine.Kill();

        observer.Dispose();
        proxy.Dispose();
        services.Dispose();
        folder.Delete(recursive: true);
    }
}
