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
    const int TroubleLevel = 6;

    static readonly TimeSpan longestWait = TimeSpan.FromMinutes(5);

    readonly Random chance;
    readonly ServiceProcess services;
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("machines");
    readonly BadLine line;
    readonly PlayedMachine[] machines;
    readonly HashSet<string> safe = [];
    readonly HashSet<string> givenUp = [];
    readonly Caller eye;

    public readonly List<string> Faults = [];

    public int Deeds { get; private set; }
    public int Questions { get; private set; }

    public MachineRounds(Func<string[], ProcessStartInfo> program, int seed)
    {
        chance = new(seed);
        services = new(switches => program([global::Services.ServiceProgram.ServeSwitch, .. switches]));
        line = new(services.Url, chance.Next());
        machines = [.. new[] { "desk", "laptop" }.Select(name => new PlayedMachine(Path.Combine(folder.FullName, name), line.Url))];
        foreach (var machine in machines)
            Connect(machine, isNew: machine == machines[0]);

        eye = new(services.Url) { Id = Login.Current!.UserId, Key = Login.Current.Key };
    }

    void Connect(PlayedMachine machine, bool isNew)
    {
        machine.Start(chance);
        machine.Run(2);
        var isConnecting = false;
        var isDone = false;
        var failure = "no answer";
        for (var clock = Stopwatch.StartNew(); !isDone; machine.Run(1))
        {
            if (clock.Elapsed > longestWait)
                throw new TimeoutException($"{Name} can't log in: {failure}. {string.Join('\n', Game.Current.Errors)}");

            if (isConnecting)
                continue;

            isConnecting = true;
            AccountConnection.Connect(Name, Password, isNew, () => isDone = true, reason => { isConnecting = false; failure = reason; });
        }

        if (machine.Question is { } question)
            KeepThere(machine, question);

        machine.Run(2);
    }

    /// <summary>Plays for this time; on a busy machine longer, until there were <paramref name="fewest"/> actions.</summary>
    public void Run(TimeSpan time, int fewest = 0)
    {
        line.Trouble = TroubleLevel;
        var clock = Stopwatch.StartNew();
        for (var round = 0; clock.Elapsed < (Deeds < fewest ? longestWait : time); round++)
        {
            var machine = machines[chance.Next(2)];
            if (!machine.IsOn)
                Start(machine, round);

            Play(machine, round);
            if (chance.Next(10) == 0)
                services.Kill();

            CheckServerProgress(round);
            if (chance.Next(12) == 0)
                machine.BackUp();
            else if (chance.Next(12) == 0)
                Damage(machine);
            else if (chance.Next(2) == 0)
                machine.Kill();
        }

        line.Trouble = 0;
        line.WaitForLostReplies();
        Settle();
    }

    void Start(PlayedMachine machine, int round)
    {
        var left = machine.Deeds;
        machine.Start(chance);
        var found = PlayedMachine.GetDeeds(PersistentDataManager.playerData!);
        if (!found.SetEquals(left))
            Faults.Add($"Round {round}: {Describe(left.Except(found))} have gone from here, and {Describe(found.Except(left))} have come.");
    }

    static string Describe(IEnumerable<string> deeds) => $"{{{string.Join(" ", deeds.Select(deed => deed[4..]))}}}";

    void Damage(PlayedMachine machine)
    {
        machine.Damage(isTextOnly: chance.Next(2) == 0);
        machine.Start(chance);
        machine.Kill();   // the progress left after that must stay
    }

    void Play(PlayedMachine machine, int round)
    {
        for (var acts = chance.Next(1, 5); acts > 0; acts--)
        {
            if (chance.Next(3) > 0)
                machine.Do($"deed{++Deeds}", safe.UnionWith);

            machine.Run(chance.Next(60) * Time.FrameDuration);
            if (machine.Question is { } question)
                Answer(machine, question, round);
        }
    }

    void Answer(PlayedMachine machine, ProgressDifference question, int round)
    {
        Questions++;
        var localDeeds = PlayedMachine.GetDeeds(PersistentDataManager.playerData!);
        if (question.There is not { } save)
        {
            Faults.Add($"Round {round}: the services' save can't be read.");
            return;
        }

        var serverDeeds = PlayedMachine.GetDeeds(save);
        if (serverDeeds.IsSubsetOf(localDeeds) && !localDeeds.Overlaps(givenUp) && !machine.HasFallenBack)
            Faults.Add($"Round {round}: asked without need, since nothing is there that isn't here.");

        switch (chance.Next(3))
        {
            case 0:
                givenUp.UnionWith(serverDeeds.Except(localDeeds));
                ProgressChoice.KeepHere(question);
                machine.HasFallenBack = false;
                break;
            case 1:
                KeepThere(machine, question);
                break;
        }
    }

    void KeepThere(PlayedMachine machine, ProgressDifference question)
    {
        givenUp.UnionWith(PlayedMachine.GetDeeds(PersistentDataManager.playerData!).Except(PlayedMachine.GetDeeds(question.There!)));
        ProgressChoice.KeepThere(question);
        machine.HasFallenBack = false;
        machine.Kill();
        machine.Start(chance);
    }

    /// <summary>Checks the progress on the services, over a good connection.</summary>
    void CheckServerProgress(int round)
    {
        var reply = eye.Game("game/player/load_game/").Result;
        var save = PersistentDataManager.DeserializeFromXML<PlayerData>(SavePackage.Unpack(eye.Id, reply.GetProperty("game_content").GetString()!)!);
        var lost = safe.Except(givenUp).Except(PlayedMachine.GetDeeds(save)).ToList();
        if (lost.Count > 0)
            Faults.Add($"Round {round}: {Describe(lost)} were safe, and are gone.");

        if (PlayedMachine.Mispaid(save) is not 0 and var wrong)
            Faults.Add($"Round {round}: paid {wrong} too often.");

        givenUp.UnionWith(lost);   // so that it is reported only once
    }

    /// <summary>Checks that both machines end with the same progress once the connection is good.</summary>
    void Settle()
    {
        for (var turn = 0; turn < 4; turn++)
        {
            var machine = machines[turn % 2];
            machine.Kill();
            machine.Start(chance);
            machine.Run(5);
            if (machine.Question is { } question)
                KeepThere(machine, question);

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

        eye.Dispose();
        line.Dispose();
        services.Dispose();
        folder.Delete(recursive: true);
    }
}
