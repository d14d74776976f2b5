/*
 * Plays the lessons of the first battles through real key presses, drags and clicks on a Flight
 * with the cannon. Begin loads a mission's lesson steps from the lesson data and starts them, and
 * the tests then let time pass and compare the current step, the mission state and the saved
 * progress. The static properties look up the live managers and the lesson's plate at each read,
 * so they follow changes of step. The first lessons appear about 3 s after the start, and many of
 * the run times are chosen around that moment.
 */
namespace Kestrova.Tests;

/// <summary>The lessons of a new player in the first battles.</summary>
public sealed class BattleLessonTests : IDisposable
{
    readonly Flight flight;

    Game Game => flight.Game;
    static eINGAME_STATE CurrentStep => InGameFtueManager.self!.Step;
    static MissionState State => MissionManagerScript.GetMissionState();
    static Rectangle Plate => Scene.Find(o => o.Name == "Lesson")!.Get<Rectangle>()!;
    static int Shots => (int)Skirmish.Stat("FiredAny");
    static bool Knows(eINGAME_FTUE_SAVE_STATE lesson) => PersistentDataManager.IsInGameFTUETutorialStateFinished(lesson);

    public BattleLessonTests()
    {
        flight = new([WeaponType.Cannon_K4C1], drone =>
        {
            // The flight field is still null while Flight's constructor runs this delegate, so the
            // window is reached through the static Game.Current and not through the Game property.
            Game.Current.Window.Set(1280, 720);
            RUDID_PanelManager.GoToState(CanvasHUDMain.Name);
            new SceneObject("Input").Add<InputManagerScript>();
        });
        flight.Drone.Owner.Add<PlayerKeysScript>();
        Scene.Find(o => o.Name == "Anchor")!.Tag = "RudidAnchor";   // the mission finds the middle of its area by this tag
        flight.Drone.m_AnchorRef!.Add<ObjectRotateScript>();
        // Waits until no part of the canvas lies under the pointer, then puts the mouse in the
        // middle of the 1280 by 720 window.
        Assert.True(Game.RunUntil(() => !Pointer.IsOverCanvas, 10));
        Game.MoveTo(new(640, 360));
    }

    public void Dispose() => flight.Dispose();

    /// <summary>
    /// The mission needs at least one step in the lesson data, because the first one supplies the
    /// chapter, the opening step and the wait. The component is added before the start event is
    /// sent, so that it is there to receive it.
    /// </summary>
    void Begin(string mission)
    {
        var steps = Lessons.Read().battle.FindAll(step => step.screen == mission);
        new SceneObject("Tutorial").Add<IngameFtueTutorial>(lesson =>
        {
            lesson.SaveState = steps[0].chapter;
            lesson.currentState = steps[0].step;
            lesson.WaitingTime = steps[0].wait;
            lesson.listFtueObj = steps;
        });
        MessageManagerScript.OnIngameFtueStartEvent();
    }

    /// <summary>
    /// The extra 0.1 s lets the release take effect before the test goes on. A call therefore takes
    /// 0.1 s longer than the time given.
    /// </summary>
    void Hold(Key key, float seconds)
    {
        Game.Input.Post(InputEvent.Press(key));
        Game.Run(seconds);
        Game.Input.Post(InputEvent.Release(key));
        Game.Run(0.1f);
    }

    /// <summary>
    /// At 60 units from the middle the enemy is out of the narrow picture. The second that passes
    /// here is enough for the lesson about marks to begin.
    /// </summary>
    SceneObject EnemyOutside()
    {
        var enemy = Skirmish.Enemy(position: new(60, 0, 0));
        enemy.Add<UIUnitScript>();
        Game.Run(1);
        return enemy;
    }

    [Theory, InlineData(true), InlineData(false)]
    public void New_players_first_aim_then_fire_and_then_see_the_whole_HUD(bool byMouse)
    {
        var enemy = Skirmish.Enemy(position: new(10, 0, 0));
        Begin("Challenge_T1_C1");
        Game.Run(2.9f);
        Assert.Equal(eINGAME_STATE.None, CurrentStep);
        Assert.False(Game.HasControl("thermal"));
        Game.Run(0.2f);
        // A key that the lesson does not ask for makes its plate swell for a moment. The release
        // comes with the Hold that follows.
        Game.Input.Post(InputEvent.Press(Key.Space));
        Assert.True(Game.RunUntil(() => Plate.Owner.LocalScale.X > 1.05f, 0.5f));
        Hold(Key.Space, 0.5f);
        Hold(Key.MouseLeft, 1.5f);
        Hold(Key.T, 0.1f);
        // Firing by key or mouse and switching to thermal view have all been tried by now, and
        // none of them may work or end the aiming lesson.
        Assert.Equal(eINGAME_STATE.First_DragToAim, CurrentStep);
        Assert.Equal(MissionState.FTUE_WITH_GESTURE, State);
        Assert.Equal(0, Shots);
        Assert.False(flight.Drone.m_FlirActive);

        if (byMouse)
            for (var stroke = 0; stroke < 3; stroke++)
                Game.Drag(new(640, 360), new(800, 300), 12);
        else
            Hold(Key.Right, 1.2f);

        Assert.Equal(eINGAME_STATE.First_Fire, CurrentStep);
        Assert.Equal(MissionState.InProgress, State);
        // An ally's kill of some other enemy must not count as the player's success, so the step
        // stays.
        flight.Field.HitFatally(Skirmish.Enemy(), attacker: Skirmish.Ally());
        Assert.Equal(eINGAME_STATE.First_Fire, CurrentStep);
        Assert.True(Game.HasControl("Label_FtueSkip"));

        Hold(byMouse ? Key.MouseLeft : Key.Space, 0.5f);
        Assert.True(Shots > 0);
        Assert.True(Game.HasControl("thermal"));
        Assert.False(Game.HasControl("Label_FtueSkip"));
        // Firing brings back the HUD, but the lesson is saved only when the marked enemy dies.
        Assert.False(Knows(eINGAME_FTUE_SAVE_STATE.First_Mission));
        flight.Field.HitFatally(enemy);
        Assert.Equal(eINGAME_STATE.None, CurrentStep);
        Assert.True(Knows(eINGAME_FTUE_SAVE_STATE.First_Mission));
    }

    /// <summary>
    /// Both cases turn the view for 0.5 s, well short of the 1.2 s used in the full lesson. Only
    /// the enemy's place differs: at -7 the aiming lesson ends, at -20 it goes on.
    /// </summary>
    [Theory, InlineData(-7, eINGAME_STATE.First_Fire), InlineData(-20, eINGAME_STATE.First_DragToAim)]
    public void A_short_drag_is_enough_where_it_ends_on_the_marked_enemy(float x, eINGAME_STATE expectedStep)
    {
        Skirmish.Enemy(position: new(x, 0, 0));
        Begin("Challenge_T1_C1");
        Game.Run(4);
        Hold(Key.Right, 0.5f);
        Game.Run(1);
        Assert.Equal(expectedStep, CurrentStep);
    }

    [Fact]
    public void Turning_the_camera_ends_its_lesson_or_skips_it_if_done_before_it_appears()
    {
        Begin("Challenge_T1_C2");
        Game.Run(3.1f);
        // Neither W nor firing ends the lesson; a short turn with A does.
        Hold(Key.W, 0.5f);
        Hold(Key.Space, 0.5f);
        Assert.Equal(eINGAME_STATE.Camera_Controller, CurrentStep);
        Assert.Equal(MissionState.FTUE_WITH_GESTURE, State);
        Assert.Equal(0, Shots);
        Hold(Key.A, 0.2f);
        Assert.Equal(eINGAME_STATE.None, CurrentStep);
        Assert.Equal(MissionState.InProgress, State);
        Assert.True(Knows(eINGAME_FTUE_SAVE_STATE.Second_Mission));

        // The saved flag is cleared by hand so that the lesson can start once more. This time D is
        // pressed after 1 s, before the lesson is due. It then never appears but still counts as
        // learned.
        PersistentDataManager.playerData!.InGameFTUETutorialStateBool[(int)eINGAME_FTUE_SAVE_STATE.Second_Mission] = false;
        MessageManagerScript.OnIngameFtueStartEvent();
        Game.Run(1);
        Hold(Key.D, 0.2f);
        Game.Run(3);
        Assert.Equal(eINGAME_STATE.None, CurrentStep);
        Assert.True(Knows(eINGAME_FTUE_SAVE_STATE.Second_Mission));
    }

    [Fact]
    public void A_lesson_and_its_enemy_s_brackets_are_first_seen_where_they_stay()
    {
        Skirmish.Enemy(position: new(10, 0, 0));
        Begin("Challenge_T1_C1");
        CheckFirstPlaces(eINGAME_STATE.First_DragToAim);
        // The key is not released, so the view keeps moving, completes the aiming lesson and is
        // still in motion when the next step appears.
        Game.Input.Post(InputEvent.Press(Key.Left));   // away from the enemy
        CheckFirstPlaces(eINGAME_STATE.First_Fire);

        // Stops at the first moment the step is current, notes both places and compares them one
        // step later. The plate may not move at all; the brackets follow the view and may shift by
        // up to 50.
        void CheckFirstPlaces(eINGAME_STATE step)
        {
            Assert.True(Game.RunUntil(() => CurrentStep == step, 5));
            var brackets = Scene.Find(o => o.Name == "Target")!.Get<Rectangle>()!;
            var platePlace = Plate.ToWindow(default);
            var bracketsPlace = brackets.ToWindow(brackets.Size / 2);
            Game.Step();
            Assert.Equal(platePlace, Plate.ToWindow(default));
            Assert.InRange(Vector2.Distance(bracketsPlace, brackets.ToWindow(brackets.Size / 2)), 0, 50);   // the view still moves
        }
    }

    [Fact]
    public void A_lesson_s_plate_keeps_off_enemies()
    {
        Begin("Challenge_T1_C2");
        Game.Run(4);
        var centre = Plate.ToWindow(Plate.Size / 2);
        // The enemy is put on the ground exactly behind the middle of the plate. The plate must
        // then move up or down until that point is outside its vertical span.
        Skirmish.Enemy(position: flight.GetGroundPosition(centre));
        Game.Run(0.2f);
        Assert.False(centre.Y > Plate.ToWindow(default).Y && centre.Y < Plate.ToWindow(Plate.Size).Y);
    }

    [Fact]
    public void The_lesson_about_flares_covers_neither_the_alarm_nor_an_alert()
    {
        Scene.Find(o => o.Name == "Objectives")!.Get<Rectangle>()!.Height = 200;   // several goals push the alert down
        // An object with a missile's tag and layer, placed at the drone, is enough to set off the
        // flare lesson.
        _ = new SceneObject("Proj_SAM_Prefab") { Tag = "Missile", Layer = Layers.IndexOf("SAMProj"), Position = flight.Drone.Position };
        MessageManagerScript.ShowMissonAlerrtEvent("An alert");
        Game.Run(1);
        Assert.True(Game.HasControl("Label_FtueSkip"));
        foreach (var name in new[] { "Alarm", "Alert" })
        {
            var other = Scene.Find(o => o.Name == name)!.Get<Rectangle>()!;
            Assert.True(other.Owner.ActiveInScene);
            // Window heights grow downwards, so the other part must begin below the plate's lower
            // edge or end above its upper one. The name tells which part failed.
            Assert.True(other.ToWindow(default).Y > Plate.ToWindow(Plate.Size).Y || other.ToWindow(other.Size).Y < Plate.ToWindow(default).Y, name);
        }
    }

    [Theory, InlineData("the key"), InlineData("the mark"), InlineData("nothing")]
    public void A_mark_leads_to_the_enemy_outside_the_picture_or_the_battle_goes_on_by_itself(string reaction)
    {
        Begin("Challenge_T1_C3");
        Game.Run(35);
        Assert.Equal(eINGAME_STATE.None, CurrentStep);   // no enemy is there to look at
        var enemy = EnemyOutside();
        Assert.Equal(eINGAME_STATE.Diamond_Navigation, CurrentStep);
        Assert.Equal(MissionState.FTUE, State);
        // Tab and a click on the mark both take the camera to the enemy. Without either, the
        // lesson ends by itself after about 4 s and the camera stays where it was. The lesson is
        // saved as known in all three cases.
        if (reaction == "the key")
            Game.Press(Key.Tab);
        else if (reaction == "the mark")
            Game.Click("Go there");
        else
            Game.Run(4.2f);

        Game.Run(0.6f);
        Assert.Equal(eINGAME_STATE.None, CurrentStep);
        Assert.Equal(MissionState.InProgress, State);
        Assert.True(Knows(eINGAME_FTUE_SAVE_STATE.Diamond_Click));
        Assert.Equal(reaction != "nothing", Vector3.Distance(flight.Drone.m_DesiredCameraTargetPos, enemy.Position) < 5);
    }

    [Fact]
    public void A_player_who_skips_plays_on_at_once_and_hears_no_lesson_again()
    {
        Begin("Challenge_T1_C1");
        Game.Run(3.5f);
        Game.Press(Key.Backspace);
        Assert.Equal(eINGAME_STATE.None, CurrentStep);
        Assert.Equal(MissionState.InProgress, State);
        Assert.True(Game.HasControl("thermal"));
        // Asks for the lesson again and waits 4 s, longer than its 3 s delay, to show that
        // skipping was saved.
        MessageManagerScript.OnIngameFtueStartEvent();
        Game.Run(4);
        Assert.Equal(eINGAME_STATE.None, CurrentStep);
    }

    [Fact]
    public void A_pause_gives_time_to_look_round_again_before_the_first_lesson()
    {
        Begin("Challenge_T1_C1");
        Game.Run(2);
        MessageManagerScript.PauseGameEvent();
        MessageManagerScript.UnPauseGameEvent();
        // Since the start 4.5 s have passed, but only 2.5 s since the pause, which starts the wait
        // over. One more second takes it past the 3 s mark.
        Game.Run(2.5f);
        Assert.Equal(eINGAME_STATE.None, CurrentStep);
        Game.Run(1);
        Assert.Equal(eINGAME_STATE.First_DragToAim, CurrentStep);
    }

    /// <summary>
    /// Begin is not called: this lesson is set off by the heat of 4 s of fire. The later 6 s let
    /// the cannon cool, so the second burst heats it again and shows that the lesson is not
    /// repeated.
    /// </summary>
    [Fact]
    public void A_hot_cannon_is_explained_once_while_the_battle_goes_on()
    {
        Hold(Key.Space, 4);
        Assert.Equal(eINGAME_STATE.First_OverHeat, CurrentStep);
        Assert.Equal(MissionState.InProgress, State);
        Game.Run(4);
        Assert.Equal(eINGAME_STATE.None, CurrentStep);
        Assert.True(Knows(eINGAME_FTUE_SAVE_STATE.OverHeat));
        Game.Run(6);
        Hold(Key.Space, 4);
        Assert.Equal(eINGAME_STATE.None, CurrentStep);
    }

    [Fact]
    public void The_lesson_about_flares_comes_during_a_fight_and_waits_in_a_pause()
    {
        new SceneObject("Time").Add<TimeManagerScript>();
        _ = new SceneObject("Proj_SAM_Prefab") { Tag = "Missile", Layer = Layers.IndexOf("SAMProj"), Position = flight.Drone.Position };
        // PauseMission changes the mission's state but leaves the time scale at 1, so the missile
        // could still set off the lesson here.
        MissionManagerScript.Instance!.PauseMission();   // game time runs on
        Game.Run(0.1f);
        Assert.Equal(eINGAME_STATE.None, CurrentStep);
        Assert.Equal(1, Time.Scale);
        MissionManagerScript.Instance.SetIngameState();   // ends the pause
        Game.Run(6);
        Assert.True(InGameFtueManager.self!.IsInGameFtueRunning);
        Assert.True(Time.Scale < 0.1f);

        MessageManagerScript.PauseGameEvent();
        // The lesson slows time to under a tenth, and the pause stops it. The 20 s must not use up
        // the lesson's own time: afterwards it is still slow for a second, and normal speed
        // returns only when the lesson ends.
        Game.Run(20);
        Assert.Equal(0, Time.Scale);
        MessageManagerScript.UnPauseGameEvent();
        Game.Run(1);
        Assert.InRange(Time.Scale, 0.01f, 0.1f);
        Game.Run(2);
        Assert.False(InGameFtueManager.self.IsInGameFtueRunning);
        Assert.Equal(1, Time.Scale);
    }

    [Fact]
    public void Every_lesson_step_refers_to_parts_texts_and_steps_that_exist()
    {
        LocalizationPlatform.LoadLocalization();
        var steps = Lessons.Read().battle;
        // An empty fallback text makes a missing translation visible. A step must lead to Max,
        // which ends the chapter, or to another step of the same chapter.
        Assert.All(steps, step =>
        {
            Assert.All(step.light, highlightedPart => Assert.NotNull(CanvasHUDMain.Instance!.FindPart(highlightedPart)));
            Assert.NotEqual("", LocalizationPlatform.GetTranslatedText(step.text, ""));
            Assert.True(step.next == eINGAME_STATE.Max || steps.Exists(next => next.chapter == step.chapter && next.step == step.next));
        });
    }
}
