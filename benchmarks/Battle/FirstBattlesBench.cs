using BattleLesson = Kestrova.LessonStep<Kestrova.eINGAME_FTUE_SAVE_STATE, Kestrova.eINGAME_STATE>;

namespace Kestrova.Benchmarks.Battle;

/// <summary>
/// The first battles of a new player: flown as the lessons ask, interrupted after each step, and played by monkey testers, which press
/// at random.
/// </summary>
static class FirstBattlesBench
{
    const int MaxSeconds = 600;
    const int MonkeyTestCount = 50;
    const int MonkeySeconds = 600;
    const int BriefingDuration = 20;

    static readonly string[] missions = ["Challenge_T1_C1", "Challenge_T1_C2", "Challenge_T1_C3"];

    public static IEnumerable<Measure> Run(int seed)
    {
        var players = (from device in new[] { InputDevices.Mouse, InputDevices.Keys }
                       from size in new[] { (1280, 720), (2560, 1080) }
                       select (device, size)).ToArray();
        var won = players.AsParallel().AsOrdered().Select(player => Fly(player.device, player.size, seed)).ToArray();
        foreach (var ((device, (width, height)), count) in players.Zip(won))
            yield return new($"taught and won, {device} at {width}x{height}", count, $"of {missions.Length}", missions.Length, AtLeast: true);

        var steps = GetBattleLessons();
        yield return new("taught again when cut off after a step",
            steps.AsParallel().Count(step => ResumesLesson(step, steps.Find(first => first.screen == step.screen)!, seed)),
            $"of {steps.Count}", steps.Count, AtLeast: true);

        yield return MeasureMonkeyTests(MonkeyTestCount, seed, $"battles that go on after {MonkeySeconds} s of random input", CanFinishAfterMonkeyTest);
    }

    /// <summary>Counts the monkey tests after which the game can go on. Lists the seeds of the others, so that each can be examined alone.</summary>
    internal static Measure MeasureMonkeyTests(int testCount, int seed, string name, Func<int, bool> canGoOn)
    {
        var stuck = Enumerable.Range(seed, testCount).AsParallel().AsOrdered().Where(testSeed => !canGoOn(testSeed)).ToArray();
        return new(name + (stuck is [] ? "" : $", but for {string.Join(", ", stuck)}"), testCount - stuck.Length, $"of {testCount}", testCount, AtLeast: true);
    }

    static List<BattleLesson> GetBattleLessons()
    {
        using var game = new Game();
        return Lessons.Read().battle.FindAll(step => missions.Contains(step.screen));   // in battle, the screen is a mission
    }

    internal static Game CreateGame(int seed, (int Width, int Height) size, GameFolders? folders = null)
    {
        var game = new Game(seed, folders);
        game.Window.Set(size.Width, size.Height);
        game.Scenes.Sources.Add(MissionScene.Find);
        return game;
    }

    /// <summary>Flies all first battles with the same save. Returns how many were won after all their lessons.</summary>
    static int Fly(InputDevices device, (int, int) size, int seed)
    {
        using var game = CreateGame(seed, size);
        var player = AutoPlayer.AddToGame(device: device);
        var count = 0;
        foreach (var mission in missions)
        {
            MissionStart.Play(mission);
            game.RunUntil(() => MissionManagerScript.GetMissionState() == MissionState.InProgress, MaxSeconds);
            var taughtSteps = new HashSet<eINGAME_STATE>();
            game.RunUntil(() =>
            {
                taughtSteps.Add(CurrentStep);
                return player.Report != null;
            }, MaxSeconds);
            var isTaught = Lessons.Read().battle.TrueForAll(step => step.screen != mission || taughtSteps.Contains(step.step));
            if (isTaught && player.Report?.EndState == nameof(MissionState.Completed))
                count++;
        }

        return count;
    }

    static eINGAME_STATE CurrentStep => InGameFtueManager.self?.Step ?? eINGAME_STATE.None;

    /// <summary>
    /// Restarts the game with what had reached the disk when a lesson's step was over, as after a crash. True if the lesson then begins again at
    /// <paramref name="firstStep"/>, or stays away if it is taught only once.
    /// </summary>
    static bool ResumesLesson(BattleLesson step, BattleLesson firstStep, int seed)
    {
        var folder = Directory.CreateTempSubdirectory();
        var crashCopy = Directory.CreateTempSubdirectory();
        try
        {
            using (var game = Start(folder))
            {
                game.RunUntil(() => CurrentStep == step.step, MaxSeconds);
                game.RunUntil(() => CurrentStep != step.step, MaxSeconds);
                foreach (var file in folder.GetFiles("*", SearchOption.AllDirectories))
                {
                    var copy = Path.Combine(crashCopy.FullName, Path.GetRelativePath(folder.FullName, file.FullName));
                    Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
                    file.CopyTo(copy);
                }
            }

            using var next = Start(crashCopy);
            var isRepeated = next.RunUntil(() => CurrentStep == firstStep.step, firstStep.wait + BriefingDuration);
            var shouldRepeat = step.chapter != eINGAME_FTUE_SAVE_STATE.Diamond_Click;   // the third battle's lesson is taught only once
            return isRepeated == shouldRepeat;
        }
        finally
        {
            folder.Delete(recursive: true);
            crashCopy.Delete(recursive: true);
        }

        Game Start(DirectoryInfo directory)
        {
            var game = CreateGame(seed, (1280, 720), GameFolders.In(directory.FullName));
            MissionStart.Play(step.screen);
            AutoPlayer.AddToGame();
            return game;
        }
    }

    /// <summary>Lets a monkey tester play, then the automatic player. True if the battle still comes to an end.</summary>
    static bool CanFinishAfterMonkeyTest(int seed)
    {
        using var game = CreateGame(seed, (1280, 720));
        MissionStart.Play(missions[seed % missions.Length]);
        var isDecided = false;
        MessageManagerScript.MissionEndEventList.Add(_ => isDecided = true);
        new MonkeyTester(seed).Play(game, MonkeySeconds, () => isDecided);
        if (!isDecided)
            AutoPlayer.AddToGame(device: seed % 2 == 0 ? InputDevices.Mouse : InputDevices.Keys);

        return game.RunUntil(() => isDecided, MaxSeconds) && game.Errors.Count == 0;
    }
}
