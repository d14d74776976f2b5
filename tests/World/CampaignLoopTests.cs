namespace World.Tests;

/// <summary>
/// Plays from the first start through the lessons to the first mission of the story. After each step, the data on the disk is copied: a
/// game that starts from such a copy finds what a power cut would leave.
/// </summary>
public sealed class CampaignLoopTests : IDisposable
{
    sealed record Owned(int Cash, int Gold, int Tickets, int Experience, int Energy, int Won, bool HasUnpaidRankReward)
    {
        public static Owned Now => new(Purse("Standard"), Purse("Premium"), Purse("Tickets"),
            (int)PersistentDataManager.GetPlayerExperiencePoints(),
            PlayerEnergyController.Instance.GetEnergyData(GameMode.ChallengMode)!.m_energyInfo!.m_CurrentEnergylevel,
            StaticDataFinder.GetAllMissions().Count(mission => PersistentDataManager.CheckMissionEventCompleted(mission.pk)), D_Panel_RankUP.HasUnpaidRewards);

        static int Purse(string currency) => PersistentDataManager.GetCurrencyOwned(currency);
    }

    const string Home = "HomeScreen_UGUI";
    const string BattleLesson = "the first mission";

    /// <summary>The player's steps, each with the lesson that the next start shows.</summary>
    static readonly (string Step, Action<Game> Do, string Lesson)[] campaignSteps =
    [
        ("agreement accepted", AcceptAgreement, BattleLesson),
        ("first flight", Fly, BattleLesson),
        ("first victory", Win, "Label_Ftue1"),
        ("back with a new rank", game => Press(game, Key.Enter, "Label_Take"), "Label_Ftue1"),
        ("reward taken", game => Press(game, Key.Enter, "Label_Ftue1"), "Label_Ftue1"),
        ("map opened", game => Press(game, Key.F1, "Label_Ftue4"), "Label_Ftue1"),
        ("second flight", PressStart, ""),
        ("second and third victory", WinTwo, "Label_Ftue5"),
        ("called", game => CloseAll(game, Key.Enter, "Label_Ftue5"), "Label_Ftue5"),
        ("at the map again", game => CloseAll(game, Key.M, "Label_FtueStory"), "Label_Ftue5"),
        ("story found", game => Press(game, Key.Digit2, "Label_Ftue6"), "Label_Ftue5"),
        ("cannon paid", game => game.Press(Key.Enter), ""),
        ("last bus", PressStart, ""),
        ("last bus won", Win, "Label_Ftue7"),
        ("free to choose", OpenNextStoryMission, ""),
    ];

    readonly DiskSnapshots snapshots = new();

    [Fact]
    public void Nothing_is_lost_or_given_twice_and_the_running_chapter_begins_again_when_the_game_is_killed()
    {
        List<(string Step, Owned Owned, string Lesson)> steps = [];
        using (var game = Start(snapshots.LiveFolders))
            foreach (var (step, act, lesson) in campaignSteps)
            {
                act(game);
                steps.Add((step, Owned.Now, lesson));
                snapshots.Capture(step);
            }

        Assert.Equal(steps, campaignSteps.AsParallel().AsOrdered().Select(step => InspectStep(step.Step)).ToArray());
        Assert.InRange(steps.DistinctBy(step => step.Owned).Count(), 7, campaignSteps.Length);   // the steps earn and spend
    }

    (string Step, Owned Owned, string Lesson) InspectStep(string step)
    {
        using var game = Start(snapshots[step]);
        WaitFor(game, () => MissionManagerScript.Instance != null || Q_StateManager.activeScreen?.Name == Home);
        var owned = Owned.Now;
        var lesson = BattleLesson;
        if (MissionManagerScript.Instance is null)
        {
            game.Run(2);
            if (owned.HasUnpaidRankReward)
                game.Press(Key.Enter);

            game.Run(2);
            lesson = Scene.Find(o => o.Name == "Speech")?.GetAllBelow<Text>()[1].Value ?? "";
        }

        Assert.Empty(game.Errors);
        return (step, owned, lesson);
    }

    static void WaitFor(Game game, Func<bool> condition) => Assert.True(game.RunUntil(condition, 20));

    static bool Sees(Game game, string label) =>
        game.HasControl(label) || Scene.GetAll<Text>().Any(text => text.Owner.ActiveInScene && text.Value == label);

    static void Press(Game game, Key key, string expectedLabel)
    {
        game.Press(key);
        WaitFor(game, () => Sees(game, expectedLabel));
        game.Run(1);
    }

    static void AcceptAgreement(Game game)
    {
        WaitFor(game, () => game.HasControl("Continue"));
        game.Press(Key.Enter);
        game.Run(1);
    }

    static void Fly(Game game)
    {
        WaitFor(game, () => MissionManagerScript.Instance != null);
        game.Run(0.5f);
        MissionManagerScript.Instance!.startMission();
        game.Run(0.5f);
    }

    static void PressStart(Game game)
    {
        game.Press(Key.Enter);
        Fly(game);
    }

    /// <summary>Wins the running mission by counting all that it asks for.</summary>
    static void Win(Game game)
    {
        var condition = PersistentDataManager.GetCurrentMissionStaticData()!.objective!.primaryEventCondition!;
        MessageManagerScript.IncStatEvent($"{condition.statKey}", condition.target, UniqueUnitType.None);
        MissionManagerScript.Instance!.EndMission(MissionState.Completed);
        WaitFor(game, () => game.HasControl("Label_Continue") && game.FindControl("Label_Continue").Usable);
    }

    /// <summary>Wins the running mission, opens the next one through hangar and map, and wins that, too.</summary>
    static void WinTwo(Game game)
    {
        Win(game);
        game.Press(Key.Enter);
        WaitFor(game, () => game.HasControl("Label_ToMissions"));
        CloseAll(game, Key.M, "Label_Start");
        PressStart(game);
        Win(game);
    }

    /// <summary>Wins two more missions of the front line, which open the next one of the story.</summary>
    static void OpenNextStoryMission(Game game)
    {
        for (var flights = 0; flights < 2; flights++)
        {
            GoToMap(game, "Label_Start");
            PressStart(game);
            Win(game);
        }

        GoToMap(game, "Label_Ftue9");
    }

    static void GoToMap(Game game, string expectedLabel)
    {
        CloseAll(game, Key.Enter, "Label_ToMissions");
        CloseAll(game, Key.M, expectedLabel);
    }

    /// <summary>Presses the key, and closes all popups until <paramref name="expectedLabel"/> can be pressed.</summary>
    static void CloseAll(Game game, Key key, string expectedLabel)
    {
        game.Press(key);
        var secondsSeen = 0;
        for (var seconds = 0; secondsSeen < 3; seconds++)
        {
            Assert.True(seconds < 30, expectedLabel);
            game.Run(1);
            if (Q_StateManager.self?.IsPopupActive == true)
                game.Press(Key.Enter);

            secondsSeen = Sees(game, expectedLabel) ? secondsSeen + 1 : 0;
        }
    }

    static Game Start(GameFolders folders)
    {
        var game = new Game(folders: folders);
        GameAssemblies.RegisterTemplates();
        game.Scenes.Sources.Add(MissionScene.Find);
        Scene.Load("Start");
        return game;
    }

    public void Dispose() => snapshots.Dispose();
}
