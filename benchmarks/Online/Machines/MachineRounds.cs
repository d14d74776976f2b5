/*
 * Lets one random player act on two machines, while the services run in a process that is killed
 * and restarted now and then. Each round plays on one machine and then compares the services' save
 * with two sets: the actions confirmed as saved, and those given up by a choice. The machines go
 * through the faulty proxy, but the observer asks the services directly. The loaded progress is
 * static and belongs to the current game, so it must be read while the right machine is current.
 * When the time is up, the faults stop and both machines must reach the same progress.
 */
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
    /// <summary>
    /// Names confirmed as saved, from both machines. Nothing is taken out again; what may be
    /// missing is subtracted through givenUpActions.
    /// </summary>
    readonly HashSet<string> safeActions = [];
    readonly HashSet<string> givenUpActions = [];
    readonly PlayerClient observer;

    public readonly List<string> Faults = [];

    public int ActionCount { get; private set; }
    public int Questions { get; private set; }

    /// <summary>
    /// The proxy has no faults until Run sets them, so both logins have a good connection. The desk
    /// creates the account and the laptop logs in to it, which is why the observer can take its id
    /// and key from whichever login is current afterwards.
    /// </summary>
    public MachineRounds(Func<string[], ProcessStartInfo> createStartInfo, int seed)
    {
        random = new(seed);
        services = new(switches => createStartInfo([global::Services.ServiceProgram.ServeSwitch, .. switches]));
        proxy = new(services.Url, random.Next());
        machines = [.. new[] { "desk", "laptop" }.Select(name => new PlayedMachine(Path.Combine(folder.FullName, name), proxy.Url))];
        foreach (var machine in machines)
            Connect(machine, isNew: machine == machines[0]);

        observer = new(services.Url) { Id = Login.Current!.UserId, SessionKey = Login.Current.Key };
    }

    void Connect(PlayedMachine machine, bool isNew)
    {
        machine.Start(random);
        machine.Run(seconds: 2);
        var isConnecting = false;
        var isDone = false;
        var failure = "no answer";
        var clock = Stopwatch.StartNew();
        while (!isDone)
        {
            if (clock.Elapsed > longestWait)
                throw new TimeoutException($"{Name} can't log in: {failure}. {string.Join('\n', Game.Current.Errors)}");

            // A failed attempt clears isConnecting, so the next pass tries again; its reason is
            // kept for the timeout's message.
            if (!isConnecting)
            {
                isConnecting = true;
                AccountConnection.Connect(Name, Password, isNew, () => isDone = true, reason =>
                {
                    isConnecting = false;
                    failure = reason;
                });
            }

            machine.Run(seconds: 1);
        }

        if (machine.UndecidedDifference is { } difference)
            KeepServerProgress(machine, difference);

        machine.Run(seconds: 2);
    }

    /// <summary>Plays for this time; on a busy machine longer, until there were <paramref name="minActions"/> actions.</summary>
    public void Run(TimeSpan time, int minActions = 0)
    {
        proxy.RequestsPerFault = RequestsPerFault;
        var clock = Stopwatch.StartNew();
        // With a time of 3 minutes and 250 of 300 wanted actions made by then, play goes on until
        // the 300th, but ends after 5 minutes at the latest.
        for (var round = 0; clock.Elapsed < (ActionCount < minActions ? longestWait : time); round++)
        {
            var machine = machines[random.Next(2)];
            if (!machine.IsOn)
                Start(machine, round);

            Play(machine, round);
            if (random.Next(10) == 0)
                services.KillAndRestart();

            // This comes after the possible restart, so it also shows whether confirmed progress
            // outlives a kill of the services.
            CheckServerProgress($"Round {round}");
            // A backup and damage leave the machine off, too. It stays on in about 42 of 100
            // rounds, and then goes on later without a new start.
            if (random.Next(12) == 0)
                machine.BackUp();
            else if (random.Next(12) == 0)
                Damage(machine);
            else if (random.Next(2) == 0)
                machine.Kill();
        }

        proxy.RequestsPerFault = 0;
        // A delayed save must not reach the services in the middle of the last check.
        proxy.WaitForLostReplies();
        CheckSameProgress();
    }

    /// <summary>
    /// Compares the loaded actions with those noted at the last Kill, before the game is run any
    /// further.
    /// </summary>
    void Start(PlayedMachine machine, int round)
    {
        var expected = machine.Actions;
        machine.Start(random);
        var found = PlayedMachine.GetActions(PersistentDataManager.playerData!);
        if (!found.SetEquals(expected))
            Faults.Add($"Round {round}: {Describe(expected.Except(found))} have gone from here, and {Describe(found.Except(expected))} have come.");
    }

    /// <summary>
    /// Turns action12 and action15 into {12 15}. Each name must begin with the prefix, as those
    /// from GetActions do.
    /// </summary>
    static string Describe(IEnumerable<string> actions) => $"{{{string.Join(" ", actions.Select(action => action[PlayedMachine.ActionPrefix.Length..]))}}}";

    void Damage(PlayedMachine machine)
    {
        // The start after this is the machine's own, without the comparison, because a loss is
        // expected here.
        machine.Damage(isTextOnly: random.Next(2) == 0);
        machine.Start(random);
        machine.Kill();   // the progress left after that must stay
    }

    void Play(PlayedMachine machine, int round)
    {
        for (var acts = random.Next(1, 5); acts > 0; acts--)
        {
            if (random.Next(3) > 0)
            {
                ActionCount++;
                // The number is shared by both machines, so no name occurs twice. An action joins
                // safeActions only when the game calls back, together with all others that the
                // machine had when it was made.
                machine.Do($"{PlayedMachine.ActionPrefix}{ActionCount}", safeActions.UnionWith);
            }

            machine.Run(random.Next(60) * Time.SecondsPerFrame);
            if (machine.UndecidedDifference is { } difference)
                Answer(machine, difference, round);
        }
    }

    void Answer(PlayedMachine machine, ProgressDifference difference, int round)
    {
        // A question left open is counted again if it is still there after a later act.
        Questions++;
        var localActions = PlayedMachine.GetActions(PersistentDataManager.playerData!);
        if (difference.RemoteProgress is not { } save)
        {
            Faults.Add($"Round {round}: the services' save can't be read.");
            return;
        }

        var serverActions = PlayedMachine.GetActions(save);
        // If the services have {1 2} and this machine {1 2 3}, it could simply send its progress.
        // A question is justified, though, if 3 was given up on the other machine, or if this one
        // may be outdated.
        if (serverActions.IsSubsetOf(localActions) && !localActions.Overlaps(givenUpActions) && !machine.MayBeOutdated)
            Faults.Add($"Round {round}: asked without need, since nothing is there that isn't here.");

        switch (random.Next(3))   // in one of three cases, the player doesn't answer yet
        {
            case 0:
                // With {1 2 4} on the services and {1 2 3} here, keeping the local progress gives
                // up 4, and keeping the services' gives up 3.
                givenUpActions.UnionWith(serverActions.Except(localActions));
                ProgressChoice.KeepLocal(difference);
                machine.MayBeOutdated = false;
                break;
            case 1:
                KeepServerProgress(machine, difference);
                break;
        }
    }

    void KeepServerProgress(PlayedMachine machine, ProgressDifference difference)
    {
        // The set must be worked out while playerData still holds the local progress.
        // RemoteProgress must not be null here.
        givenUpActions.UnionWith(PlayedMachine.GetActions(PersistentDataManager.playerData!).Except(PlayedMachine.GetActions(difference.RemoteProgress!)));
        ProgressChoice.KeepRemote(difference);
        machine.MayBeOutdated = false;
        machine.Kill();
        machine.Start(random);
    }

    /// <summary>Checks the progress on the services, over a good connection.</summary>
    void CheckServerProgress(string when)
    {
        var reply = observer.CallGameService("game/player/load_game/").Result;
        var save = PersistentDataManager.DeserializeFromXML<PlayerData>(SavePackage.Unpack(observer.Id, reply.GetProperty("game_content").GetString()!)!);
        // If 1, 2 and 3 were safe, 2 was given up and the services have only 1, then 3 is lost.
        var lost = safeActions.Except(givenUpActions).Except(PlayedMachine.GetActions(save)).ToList();
        if (lost.Count > 0)
            Faults.Add($"{when}: {Describe(lost)} were safe, and are gone.");

        // Each action adds one token in the same save, so 12 tokens for 11 actions mean that one
        // was paid twice.
        var tokenDifference = PlayedMachine.GetTokenDifference(save);
        if (tokenDifference != 0)
            Faults.Add($"{when}: paid {tokenDifference} too often.");

        givenUpActions.UnionWith(lost);   // so that it is reported only once
    }

    /// <summary>Checks that both machines end with the same progress once the connection is good.</summary>
    void CheckSameProgress()
    {
        // The machines take turns, twice each, so that the desk can also fetch what the laptop has
        // sent in its first turn.
        for (var turn = 0; turn < 4; turn++)
        {
            var machine = machines[turn % 2];
            machine.Kill();
            machine.Start(random);
            machine.Run(seconds: 5);
            if (machine.UndecidedDifference is { } difference)
                KeepServerProgress(machine, difference);

            machine.Run(seconds: 5);
            CheckServerProgress("In the end");
        }

        // Kill notes the actions that the comparison below reads.
        machines[0].Kill();
        machines[1].Kill();
        if (!machines[0].Actions.SetEquals(machines[1].Actions))
            Faults.Add($"In the end only one machine has {Describe(machines[0].Actions.Except(machines[1].Actions))}, and only the other "
                + $"{Describe(machines[1].Actions.Except(machines[0].Actions))}.");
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
