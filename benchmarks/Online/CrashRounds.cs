using System.Diagnostics;

namespace Kestrova.Benchmarks.Online;

/// <summary>
/// Kills the game, its services or both at random moments. After each time, checks that everything that was safe is still there, and nothing
/// twice.
/// </summary>
public sealed class CrashRounds(Func<string[], ProcessStartInfo> createStartInfo, int seed) : IDisposable
{
    const int MaxDelayMs = 400;

    static readonly TimeSpan longestWait = TimeSpan.FromMinutes(5);

    readonly ServiceProcess services = new(switches => createStartInfo([global::Services.ServiceProgram.ServeSwitch, .. switches]));
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("crashes");
    readonly Random random = new(seed);

    public readonly List<string> Faults = [];

    /// <summary>How often the player has earned or bought something.</summary>
    public int ActionCount { get; private set; }

    string PlayerFolder => Path.Combine(folder.FullName, "player");

    /// <summary>Kills the programs this many times; on a busy machine more often, until the player has acted <paramref name="minActions"/> times.</summary>
    public void Run(int rounds, int minActions = 0)
    {
        EarningPlayer.State? lastSafeState = null;
        var clock = Stopwatch.StartNew();
        for (var round = 0; round < rounds || (lastSafeState?.ActionCount < minActions && clock.Elapsed < longestWait); round++)
        {
            var startInfo = createStartInfo([EarningPlayer.CommandOption, PlayerFolder, services.Url]);
            startInfo.RedirectStandardInput = true;
            using var game = Process.Start(startInfo)!;
            var found = EarningPlayer.State.Parse(game.StandardOutput.ReadLine() ?? "");
            if (lastSafeState is { } expectedState && found != expectedState && found != expectedState.Next)
                Faults.Add($"Round {round}: {expectedState} was safe, and now it is {found}.");

            Thread.Sleep(random.Next(MaxDelayMs));
            if (random.Next(4) == 0)   // the game goes on without the services
            {
                services.KillAndRestart();
                Thread.Sleep(random.Next(MaxDelayMs));
            }

            game.Kill();
            if (random.Next(4) > 0)
                services.KillAndRestart();

            lastSafeState = found;
            while (game.StandardOutput.ReadLine() is { } line)
                if (line == EarningPlayer.QuestionLine)
                    Faults.Add($"Round {round}: the game takes its own progress for somebody else's.");
                else
                    lastSafeState = EarningPlayer.State.Parse(line);

            game.WaitForExit();
        }

        Compare(lastSafeState!.Value);
    }

    /// <summary>Checks that the services have the same progress, as another machine of the player would load it.</summary>
    void Compare(EarningPlayer.State safe)
    {
        EarningPlayer.State localState;
        using (var game = EarningPlayer.CreateGame(PlayerFolder, services.Url))
        {
            localState = EarningPlayer.State.Current;
            var isSaved = false;
            void Save() => GameSync.SaveGameOnServer(() => isSaved = true, Save);
            Save();
            Wait(game, () => isSaved, "the last save");
        }

        if (localState != safe && localState != safe.Next)
            Faults.Add($"In the end {safe} was safe, and now it is {localState}.");

        ActionCount = localState.ActionCount;

        var other = folder.CreateSubdirectory("other").FullName;
        File.Copy(Path.Combine(PlayerFolder, "installation-id"), Path.Combine(other, "installation-id"));
        using (var game = EarningPlayer.CreateGame(other, services.Url))
        {
            Wait(game, () => CloudSave.Instance!.Difference != null, "the question what to keep");
            if (CloudSave.Instance!.Difference?.RemoteProgress is not { } save || EarningPlayer.State.FromPlayer(save) != localState)
                Faults.Add($"The services don't have {localState}.");
        }
    }

    static void Wait(Game game, Func<bool> condition, string description)
    {
        var clock = Stopwatch.StartNew();
        while (!condition())
        {
            if (clock.Elapsed > longestWait)
                throw new TimeoutException($"Waited in vain for {description}. {string.Join('\n', game.Errors)}");

            game.Step();
            Thread.Sleep(1);
        }
    }

    public void Dispose()
    {
        services.Dispose();
        folder.Delete(recursive: true);
    }
}
