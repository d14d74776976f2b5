namespace Kestrova.Benchmarks.Battle;

/// The first battles of somebody who knows nothing yet: flown as their lessons ask, cut off after each step, and left to
/// toddlers.
static class FirstBattlesBench
{
    const int LongestSeconds = 600, Toddlers = 50, TheirSeconds = 600;

    static readonly (string Mission, eINGAME_FTUE_SAVE_STATE Lesson)[] battles =
    [
        ("Challenge_T1_C1", eINGAME_FTUE_SAVE_STATE.First_Mission), ("Challenge_T1_C2", eINGAME_FTUE_SAVE_STATE.Second_Mission),
        ("Challenge_T1_C3", eINGAME_FTUE_SAVE_STATE.Diamond_Click),
    ];

    public static IEnumerable<Measure> Run(int seed)
    {
        var players = (from with in new[] { PlaysWith.Mouse, PlaysWith.Keys }
                       from size in new[] { (1280, 720), (2560, 1080) }
                       select (with, size)).ToArray();
        var won = players.AsParallel().AsOrdered().Select(player => Fly(player.with, player.size, seed)).ToArray();
        foreach (var ((with, (width, height)), count) in players.Zip(won))
            yield return new($"won and learnt, {with} at {width}x{height}", count, $"of {battles.Length}", battles.Length, AtLeast: true);

        var left = Enumerable.Range(seed, Toddlers).AsParallel().Count(toddler => GoesOnAfter(toddler));
        yield return new($"battles that go on after {TheirSeconds} s of a toddler", left, $"of {Toddlers}", Toddlers, AtLeast: true);
    }

    static Game New(int seed, (int Width, int Height) size)
    {
        var game = new Game(seed);
        game.Window.Set(size.Width, size.Height);
        game.Scenes.Sources.Add(MissionScene.Find);
        return game;
    }

    /// One after the other, with the same save.
    static int Fly(PlaysWith with, (int, int) size, int seed)
    {
        using var game = New(seed, size);
        var player = AutoPlayer.SitDown(with: with);
        return battles.Count(battle =>
        {
            MissionStart.Play(battle.Mission);
            return Wins(game, player) && PersistentDataManager.IsInGameFTUETutorialStateFinished((int)battle.Lesson);
        });
    }

    static bool Wins(Game game, AutoPlayer player)
    {
        game.RunUntil(() => MissionManagerScript.GetMissionState() == MissionState.InProgress, LongestSeconds);
        game.RunUntil(() => player.Report != null, LongestSeconds);
        return player.Report?.EndState == nameof(MissionState.Completed);
    }

    /// Whoever takes the toddler's place can win what isn't decided yet.
    static bool GoesOnAfter(int seed)
    {
        using var game = New(seed, (1280, 720));
        MissionStart.Play(battles[seed % battles.Length].Mission);
        var isDecided = false;
        MessageManagerScript.MissionEndEventList.Add(_ => isDecided = true);
        new Toddler(seed).Play(game, TheirSeconds, () => isDecided);
        if (isDecided)
            return game.Errors.Count == 0;
        var player = AutoPlayer.SitDown(with: seed % 2 == 0 ? PlaysWith.Mouse : PlaysWith.Keys);
        return game.RunUntil(() => isDecided, LongestSeconds) && game.Errors.Count == 0;
    }
}
