/*
 * Checks that a new player can get through the menus and lessons to a won mission. Run first lets
 * automatic players play the story from the start screen, once for each pair of input device and
 * window size, and then runs monkey tests from prepared saves. A monkey test writes a save into a
 * temporary folder with one game, lets random input loose on a second game that reads it, and
 * finally asks the automatic players to win. Games of one test hand over progress only through
 * that folder, so each must be disposed before the next opens it.
 */
namespace Kestrova.Benchmarks.Battle;

/// <summary>The first hour of a new player, from the first start to the end of the story's first mission.</summary>
static class FirstHourBench
{
    const float MaxSeconds = 3600;
    const float MonkeySeconds = 600;
    /// <summary>
    /// The seeds are consecutive and pick the place by remainder, so 50 tests begin ten times in
    /// each of the five places.
    /// </summary>
    const int MonkeyTestCount = 50;

    /// <summary>The screens in which a monkey test may begin.</summary>
    static readonly (eFTUE_SAVE_STATE Chapter, string Screen)[] places =
    [
        (eFTUE_SAVE_STATE.ImminentThreat, "HomeScreen_UGUI"), (eFTUE_SAVE_STATE.ImminentThreat, CanvasMissionScreen.Name),
        (eFTUE_SAVE_STATE.First_Living_Hell, CanvasMenuHanger.Name), (eFTUE_SAVE_STATE.First_Living_Hell, CanvasMissionScreen.Name),
        (eFTUE_SAVE_STATE.Path_Selection, CanvasMissionScreen.Name),
    ];

    public static IEnumerable<Measure> Run(int seed)
    {
        var players = (from device in new[] { InputDevices.Mouse, InputDevices.Keys }
                       from size in new[] { (1280, 720), (2560, 1080) }
                       select (device, size)).ToArray();
        // The games run in parallel, but AsOrdered keeps the results in the order of the players,
        // which the Zip below relies on.
        var won = players.AsParallel().AsOrdered().Select(player => WinsStory(player.device, player.size, seed)).ToArray();
        foreach (var ((device, (width, height)), hasWon) in players.Zip(won))
            yield return new($"story won after all lessons, {device} at {width}x{height}", hasWon ? 1 : 0, "", 1, AtLeast: true);

        yield return FirstBattlesBench.MeasureMonkeyTests(MonkeyTestCount, seed, $"menus that go on after {MonkeySeconds} s of random input",
            testSeed => CanWinAfterMonkeyTest(testSeed, MonkeySeconds));
    }

    /// <summary>Adds the automatic players of the missions and of the menus. Returns the one of the missions.</summary>
    static AutoPlayer AddAutoPlayers(InputDevices device)
    {
        var player = AutoPlayer.AddToGame(device: device);
        MenuAutoPlayer.AddToGame(device);
        return player;
    }

    internal static bool WinsStory(InputDevices device, (int, int) size, int seed)
    {
        using var game = FirstBattlesBench.CreateGame(seed, size);
        Scene.Load("Start");
        AddAutoPlayers(device);
        // The condition is checked from the first frame on, when the player data may not be loaded
        // yet, hence the null check. A win counts only if the lessons weren't skipped and the game
        // logged no error.
        return game.RunUntil(() => PersistentDataManager.playerData != null && HasWon(Mission.Story_T1_M1), MaxSeconds)
            && !PersistentDataManager.AreLessonsSkipped && game.Errors.Count == 0;
    }

    static bool HasWon(Mission mission) => PersistentDataManager.CheckMissionEventCompleted($"{mission}");

    /// <summary>Lets a monkey tester play, then the automatic player. True if the automatic player can still win a mission.</summary>
    internal static bool CanWinAfterMonkeyTest(int seed, float seconds)
    {
        // Tests run in parallel, so each has its own folder, deleted even when the test throws.
        var folder = Directory.CreateTempSubdirectory();
        try
        {
            var folders = GameFolders.In(folder.FullName);
            // The seed must not be negative, as the remainder is an index.
            SaveProgressAt(places[seed % places.Length], seed, folders);
            return CanWinAfter(new(seed), seconds, seed, folders);
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    /// <summary>
    /// Writes a save as if the first three battles were won. The chapter has to be set before
    /// SavePlayerData to get into it; the screen to open goes into the preferences instead.
    /// </summary>
    static void SaveProgressAt((eFTUE_SAVE_STATE Chapter, string Screen) destination, int seed, GameFolders folders)
    {
        using var game = FirstBattlesBench.CreateGame(seed, (1280, 720), folders);
        MissionStart.LoadProgress();
        foreach (var mission in new[] { Mission.Challenge_T1_C1, Mission.Challenge_T1_C2, Mission.Challenge_T1_C3 })
            PersistentDataManager.SetMissionEventCompleted($"{mission}", isInGame: true);

        PersistentDataManager.AdjustCurrency("Standard", 2150);   // the reward for these missions
        PersistentDataManager.playerData!.FtueSaveState = destination.Chapter;
        PersistentDataManager.SavePlayerData();
        Prefs.Set(Q_StateManager.NextScreenKey, destination.Screen);
        Prefs.Set(EulaScreen_UGUI.AcceptedKey, 1);
    }

    /// <summary>Lets the monkey tester play, and starts the game again each time that the tester closes it.</summary>
    static bool CanWinAfter(MonkeyTester tester, float seconds, int seed, GameFolders folders)
    {
        // A block rather than a using declaration, so that this game is closed before the call at
        // the end opens another on the same folders.
        using (var game = FirstBattlesBench.CreateGame(seed, (1280, 720), folders))
        {
            Scene.Load("Start");
            // Waits for the first screen, so that starting up doesn't use any of the tester's
            // time.
            game.RunUntil(() => Q_StateManager.activeScreen != null);
            var startFrame = game.FrameCount;
            tester.Play(game, seconds, () => game.IsQuitting);
            if (!game.IsQuitting)
            {
                // The tester's time is up and the game still runs, so the automatic players take
                // over right where it left things. Even seeds use the mouse, odd ones the keys.
                var player = AddAutoPlayers(seed % 2 == 0 ? InputDevices.Mouse : InputDevices.Keys);
                return game.RunUntil(() => player.Report?.EndState == $"{MissionState.Completed}", MaxSeconds) && game.Errors.Count == 0;
            }

            // Only the time left carries over: a tester that quits after 200 of 600 s gets 400 s
            // in the next game.
            seconds -= (game.FrameCount - startFrame) * Time.SecondsPerFrame;
        }

        return CanWinAfter(tester, seconds, seed, folders);
    }
}
