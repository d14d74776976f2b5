/*
 * Runs the lessons that guide a new player through the menu and checks when they appear, end, wait
 * or stay away. Open builds the starting point: it records three victories, sets cash and chapter,
 * names the first screen and loads the menu scene. The tests then press keys or click, let time
 * pass, and read ShownLesson, the active screen and the save. One test instead walks through all
 * menu steps of the lesson data and checks their controls, facts and translations.
 */
namespace Kestrova.Tests;

public sealed class LessonTests : IDisposable
{
    readonly NewPlayer player = new();

    public LessonTests()
    {
        GameAssemblies.RegisterTemplates();
        PlayerEnergyController.Init();
        // Lets mission names resolve to scenes, for the tests that choose or start a mission.
        player.Game.Scenes.Sources.Add(MissionScene.Find);
    }

    public void Dispose() => player.Dispose();

    Game Game => player.Game;

    /// <summary>
    /// Searches the scene at each use, so the answer is current even after a reload; null means
    /// that no lesson is on show.
    /// </summary>
    static SceneObject? ShownLesson => Scene.Find(o => o.Name == "Lesson");

    /// <summary>Opens a screen in this chapter of the lessons, after the first three missions were won and paid.</summary>
    void Open(eFTUE_SAVE_STATE chapter, string screen, int cash = 2650, float duration = 2)
    {
        foreach (var won in new[] { Mission.Challenge_T1_C1, Mission.Challenge_T1_C2, Mission.Challenge_T1_C3 })
        {
            // The order matters: the first call records the win in flight, the second marks it as
            // seen, so the menu does not celebrate it on arrival.
            PersistentDataManager.SetMissionEventCompleted($"{won}", isInGame: true);
            PersistentDataManager.SetMissionEventCompleted($"{won}", isInGame: false);   // the victory has been seen
        }

        // Set after the victories, so the test starts with exactly this sum whatever they may have
        // paid.
        Wallet.Cash = cash;
        player.Save.FtueSaveState = chapter;
        // The screen's name and the chapter have to be in place before the scene loads, because
        // the menu picks its first screen and lesson as it starts.
        Prefs.Set(Q_StateManager.NextScreenKey, screen);
        Scene.Load("frontend_F");
        Game.Run(duration);
    }

    /// <summary>
    /// Turns the mission screen to its story side and waits for the change, so it needs that screen
    /// to be open.
    /// </summary>
    void TurnToStory()
    {
        Game.Press(Key.Digit2);
        Game.Run(2);
    }

    [Fact]
    public void Every_step_finds_its_controls_and_has_room_for_its_words_in_all_languages()
    {
        foreach (var step in Lessons.Read().menu)
        {
            Open(step.chapter, step.screen);
            // This step points at controls on the story side, which the mission screen does not
            // show when it opens.
            if (step.step == eFTUE_STATE.STORYMODE_UPGRADE_WEAPON)
                TurnToStory();

            var controls = Scene.GetAll<Button>().ToArray();
            // Each path that a step lights up must match a button on the step's own screen; a
            // renamed control therefore fails here.
            Assert.All(step.light, path => Assert.Contains(controls, control => control.Owner.MatchesPath(path)));
            // An empty fact is allowed and means no condition; other names must be known. The fact
            // is passed as the message, so a failure names it.
            Assert.All([step.done, .. step.when], fact => Assert.True(fact == "" || LessonFacts.All.ContainsKey(fact), fact));
            if (step.text == "")
                continue;

            // Only the room for the words matters here, so the first button will do as the target.
            // The skip button is added because it takes up room too.
            Speech.Show(Spotlight.Create(controls[..1]), CrewMember.All[0], step.text, step.plate, step.arrow).AddPlainButton("Label_FtueSkip", Key.Escape, () => { });
            // The loop variable only counts the languages, and NextLanguage does the switching.
            foreach (var _ in StaticDataFinder.GetAllLocalisationBibles())
            {
                LocalizationPlatform.NextLanguage();
                Game.Run(0.1f);
                Assert.Empty(Unreadable.Words);
                // A text whose shown words equal its key has no translation in the current
                // language.
                Assert.DoesNotContain(ShownLesson!.GetAllBelow<Text>(), text => text.ShownText == text.Value);
            }
        }
    }

    [Fact]
    public void A_press_that_only_opens_a_question_leaves_the_lesson_where_it_was()
    {
        // Without energy the mission cannot start, so pressing Enter on the mission screen opens a
        // question instead.
        MenuSteps.UseUpEnergy();
        Open(eFTUE_SAVE_STATE.ImminentThreat, RUDID_PanelManager.HomeScreenName);
        Game.Press(Key.Enter);   // the lesson has darkened the other controls, so Enter and F2 do nothing
        Game.Press(Key.F2);
        Assert.Equal(RUDID_PanelManager.HomeScreenName, Q_StateManager.activeScreen?.Name);
        Game.Press(Key.F1);
        Game.Run(2);
        Game.Press(Key.Enter);
        Game.Run(0.5f);
        Assert.Equal("EnergyExaustNoPopup_UGUI", Q_StateManager.self!.CurrentActivePopup?.Name);
        Game.Press(Key.Escape);
        Game.Run(0.5f);
        // After the question is closed the same lesson must be back, with its chapter still
        // unfinished.
        Assert.NotNull(ShownLesson);
        Assert.False(Q_StateManager.self.IsPopupActive);
        Assert.Equal(eFTUE_SAVE_STATE.ImminentThreat, player.Save.FtueSaveState);
    }

    [Fact]
    public void A_player_who_has_chosen_a_way_is_asked_for_a_name_at_home()
    {
        PersistentDataManager.SetMissionEventCompleted(nameof(Mission.Story_T1_M1), isInGame: false);
        // Marks the chapter about the cannon as done, so it cannot take the place of the lesson
        // that is tested here.
        player.Save.FTUETutorialStateBool[(int)eFTUE_SAVE_STATE.First_Living_Hell] = true;
        Open(eFTUE_SAVE_STATE.NONE, "CanvasMissionScreen");
        Assert.Null(ShownLesson);   // only one path is open, so there is nothing to choose
        // The victory in this challenge opens a second path, so the same screen that stayed silent
        // above now has a choice to explain.
        PersistentDataManager.SetMissionEventCompleted(nameof(Mission.Challenge_T1_C5), isInGame: true);
        PersistentDataManager.SetMissionEventCompleted(nameof(Mission.Challenge_T1_C5), isInGame: false);
        Open(eFTUE_SAVE_STATE.NONE, "CanvasMissionScreen");
        Game.PressOrClick("Enter");
        RUDID_PanelManager.GoToState(RUDID_PanelManager.HomeScreenName);
        Game.Run(2);
        Game.PressOrClick("Enter");
        Game.Run(2);
        Game.PressOrClick("N, Escape");   // Escape doesn't close the question for the name
        Game.Type("Vesna7");
        Game.PressOrClick("Enter, Escape");
        Game.Run(2);
        Assert.Equal(RUDID_PanelManager.HomeScreenName, Q_StateManager.activeScreen?.Name);
        Assert.Null(ShownLesson);
        Assert.Equal("Vesna7", player.Save.userDisplayName);
        Assert.True(PersistentDataManager.IsFTUETutorialStateFinished(eFTUE_SAVE_STATE.Player_Profile));
    }

    /// <summary>
    /// With 0.1 seconds the lesson starts first and the achievement must wait behind it. With 1.2
    /// seconds the achievement starts first, and the lesson must wait.
    /// </summary>
    [Theory]
    [InlineData(0.1f, true)]
    [InlineData(1.2f, false)]   // the achievement is on its way already
    public void A_lesson_never_darkens_an_achievement(float lessonDelay, bool lessonComesFirst)
    {
        PersistentDataManager.achievementsToDisplay.Add(StaticAchievementManager.BuildAnalyst(StaticDataFinder.GetAchievementFromPK("TinOpener_10")!, loadProgress: false));
        Open(eFTUE_SAVE_STATE.NONE, RUDID_PanelManager.HomeScreenName, duration: lessonDelay);
        // The menu was opened without a chapter, so the lesson starts at this moment and not at
        // loading; that is how lessonDelay decides who comes first.
        player.Save.FtueSaveState = eFTUE_SAVE_STATE.ImminentThreat;
        FtueManager.self!.OnInitializedState();   // goes to the chapter's first step
        MessageManagerScript.OnFTUEProgression.Raise();
        // The run has to use up its 8 seconds without a moment in which both are on show.
        Assert.False(Game.RunUntil(() => ShownLesson != null && IsAchievementShown(), 8));
        Assert.True(ShownLesson != null);
        Game.Press(Key.Escape);
        // Closing the lesson brings the achievement only if it had been waiting. In the other case
        // it was shown before the lesson and must not come twice.
        Assert.Equal(lessonComesFirst, Game.RunUntil(IsAchievementShown, 3));

        static bool IsAchievementShown() => Scene.Find(o => o.Name == "Achievement") is { ActiveInScene: true };
    }

    [Fact]
    public void A_lesson_ends_when_the_control_that_it_shows_is_missing()
    {
        Open(eFTUE_SAVE_STATE.ImminentThreat, RUDID_PanelManager.HomeScreenName);
        // Removes the control while its lesson points at it. The lesson has to give up within 4
        // seconds, or the player would be left with a darkened menu.
        Scene.Find(o => o.MatchesPath("Dock/Label_Missions"))!.Destroy();
        Game.Run(4);
        Assert.Null(ShownLesson);
        // F2 does nothing while a lesson darkens the menu, so reaching the hangar proves that the
        // controls are free again.
        Game.Press(Key.F2);
        Assert.Equal("CanvasMenuHanger", Q_StateManager.activeScreen?.Name);
    }

    [Fact]
    public void A_player_who_skips_the_lessons_hears_none_again()
    {
        Open(eFTUE_SAVE_STATE.First_Living_Hell, "CanvasMenuHanger");
        Game.Press(Key.Escape);
        Game.Run(1);
        Assert.Equal("CanvasMenuHanger", Q_StateManager.activeScreen?.Name);
        Assert.Null(ShownLesson);
        // Skipping must outlast the session: after the restart the same chapter and screen are
        // asked for again, and no lesson may come.
        player.Restart();
        Open(eFTUE_SAVE_STATE.First_Living_Hell, "CanvasMenuHanger");
        Assert.Null(ShownLesson);
    }

    /// <summary>
    /// The first case pays 2650 - 2350 = 300 for the upgrade. The second cannot pay and stays
    /// unlearnt, so the lesson can return. The third starts at level 1, keeps its cash and still
    /// counts as learnt.
    /// </summary>
    [Theory]
    [InlineData(2650, 2350, true, true)]
    [InlineData(100, 100, false, false)]   // too little cash: the lesson comes another time
    [InlineData(2650, 2650, false, true, 1)]   // the cannon was upgraded before, so the lesson is left out
    public void The_cannon_is_taught_to_whoever_can_pay_and_paid_once(int cash, int left, bool isTaught, bool isLearnt, int level = 0)
    {
        // The level has to be set before the screen opens, because the lesson is chosen from it.
        StaticDataFinder.GetWeapon("Cannon_K4C1")!.SetWeponToLevel(level);
        Open(eFTUE_SAVE_STATE.First_Living_Hell, "CanvasMissionScreen", cash);
        TurnToStory();
        Assert.Equal(isTaught, ShownLesson != null);
        if (isTaught)
            Game.Press(Key.Enter);   // presses the lesson's upgrade button, which has no key of its own, instead of Start

        Game.Run(1);
        Assert.Equal(left, Wallet.Cash);
        Assert.Equal(isLearnt, PersistentDataManager.IsFTUETutorialStateFinished(eFTUE_SAVE_STATE.First_Living_Hell));
        // Enter must have reached the upgrade and not Start, so no mission may have been loaded.
        Assert.Equal("frontend_F", Scene.Current);
    }

    [Fact]
    public void A_player_whose_cannon_is_ready_for_Karvel_is_led_there_until_the_flight()
    {
        Open(eFTUE_SAVE_STATE.First_Living_Hell, "CanvasMissionScreen");
        TurnToStory();
        Game.Click("Label_Upgrade");
        // Posts the raw events without moving the mouse, so the second click lands where the
        // upgrade button was.
        Game.Input.Post(InputEvent.Press(Key.MouseLeft));   // a double click must not also hit the line to the hangar that appears there
        Game.Input.Post(InputEvent.Release(Key.MouseLeft));
        Game.Run(2);
        Assert.Equal("CanvasMissionScreen", Q_StateManager.activeScreen?.Name);

        // Leaves the story side and goes home, to show that the next mission is still offered
        // there.
        Game.PressOrClick("Digit1, Escape");
        Game.Run(1);
        Assert.Contains(Scene.GetAll<Text>(), text => text.Value == StaticDataFinder.GetMission(Mission.Story_T1_M1)!.nameKey);
        Game.PressOrClick("F2, M");
        Game.Run(2);
        Assert.Equal(Mission.Story_T1_M1, PersistentDataManager.GetCurrentMission());

        // Choosing the other path lasts only while the player stays: leaving and coming back leads
        // to the story mission again, whereas the click below, with no departure after it, keeps
        // the challenge.
        Game.Click("Label_FrontLine");
        Game.PressOrClick("Escape, M");
        Game.Run(2);
        Assert.Equal(Mission.Story_T1_M1, PersistentDataManager.GetCurrentMission());
        Game.Click("Label_FrontLine");
        Assert.Equal(Mission.Challenge_T1_C1, PersistentDataManager.GetCurrentMission());
    }
}
