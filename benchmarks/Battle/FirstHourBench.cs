namespace Kestrova.Benchmarks.Battle;

/// The first hour of somebody who knows nothing yet, from the first start to the end of the first mission of the story.
static class FirstHourBench
{
    const float LongestSeconds = 3600, TheirSeconds = 600;
    const int Toddlers = 50;

    /// Where a toddler may find the menu.
    static readonly (eFTUE_SAVE_STATE Chapter, string Screen)[] places =
    [
        (eFTUE_SAVE_STATE.ImminentThreat, "HomeScreen_UGUI"), (eFTUE_SAVE_STATE.ImminentThreat, CanvasMissionScreen.Name),
        (eFTUE_SAVE_STATE.First_Living_Hell, CanvasMenuHanger.Name), (eFTUE_SAVE_STATE.First_Living_Hell, CanvasMissionScreen.Name),
        (eFTUE_SAVE_STATE.Path_Selection, CanvasMissionScreen.Name),
    ];

    public static IEnumerable<Measure> Run(int seed)
    {
        var players = (from with in new[] { PlaysWith.Mouse, PlaysWith.Keys }
                       from size in new[] { (1280, 720), (2560, 1080) }
                       select (with, size)).ToArray();
        var won = players.AsParallel().AsOrdered().Select(player => WinsStory(player.with, player.size, seed)).ToArray();
        foreach (var ((with, (width, height)), hasWon) in players.Zip(won))
            yield return new($"story won after all lessons, {with} at {width}x{height}", hasWon ? 1 : 0, "", 1, AtLeast: true);

        var left = Enumerable.Range(seed, Toddlers).AsParallel().Count(toddler => GoesOnAfter(toddler, TheirSeconds));
        yield return new($"menus that go on after {TheirSeconds} s of a toddler", left, $"of {Toddlers}", Toddlers, AtLeast: true);
    }

    static Game New(int seed, (int Width, int Height) size)
    {
        var game = new Game(seed);
        game.Window.Set(size.Width, size.Height);
        game.Scenes.Sources.Add(MissionScene.Find);
        return game;
    }

    static void Seat(PlaysWith with)
    {
        AutoPlayer.SitDown(with: with);
        Pupil.SitDown(with);
    }

    internal static bool WinsStory(PlaysWith with, (int, int) size, int seed)
    {
        using var game = New(seed, size);
        Scene.Load("Start");
        Seat(with);
        return game.RunUntil(() => PersistentDataManager.playerData != null && HasWon(Mission.Story_T1_M1), LongestSeconds)
            && !PersistentDataManager.AreLessonsSkipped && game.Errors.Count == 0;
    }

    static bool HasWon(Mission mission) => PersistentDataManager.CheckMissionEventCompleted($"{mission}");

    /// Whoever takes the toddler's place gets into a mission.
    internal static bool GoesOnAfter(int seed, float seconds)
    {
        using var game = New(seed, (1280, 720));
        MissionStart.LoadProgress();
        var (chapter, screen) = places[seed % places.Length];
        foreach (var mission in new[] { Mission.Challenge_T1_C1, Mission.Challenge_T1_C2, Mission.Challenge_T1_C3 })
            PersistentDataManager.SetMissionEventCompleted($"{mission}", isInGame: true);
        PersistentDataManager.AdjustCurrency("Standard", 2150);   // what they pay
        PersistentDataManager.playerData!.FtueSaveState = chapter;
        PersistentDataManager.SavePlayerData();
        Prefs.Set(Q_StateManager.GoToScreen, screen);
        Prefs.Set(EulaScreen_UGUI.Accepted, 1);
        Scene.Load("Start");
        game.RunUntil(() => Q_StateManager.activeScreen != null);
        new Toddler(seed).Play(game, seconds);

        if (!game.Quitting)   // which would be a way on, too
            Seat(seed % 2 == 0 ? PlaysWith.Mouse : PlaysWith.Keys);
        return (game.Quitting || game.RunUntil(() => MissionManagerScript.GetMissionState() == MissionState.InProgress, LongestSeconds))
            && game.Errors.Count == 0;
    }
}
