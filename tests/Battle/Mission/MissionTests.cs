/*
 * Plays missions to their end and checks which state results when rules, lessons, cut scenes,
 * pauses and lost units meet. Apart from the first test, which loads a scene into a bare Game, the
 * tests build a Skirmish whose callback sets up the mission, cause something directly, such as a
 * kill or EndMission, and let game time pass with Run before they look at the state. The state is
 * read through the static MissionManagerScript, so it belongs to the mission that is running now,
 * and each test disposes of its game when it ends.
 */
namespace Kestrova.Tests;

public class MissionTests
{
    /// <summary>
    /// Asks anew at each read, so that the conditions given to RunUntil see the state change while
    /// the game runs.
    /// </summary>
    static MissionState State => MissionManagerScript.GetMissionState();

    static SceneObject Point(float x = 0) => new("Point") { Position = new(x, 0, 0) };

    /// <summary>
    /// Tests that must not be won by kills ask for 5 and kill nobody.
    /// </summary>
    static WinRule KillRule(int count) =>
        new() { m_Condition = WinCondition.EnemiesKilled, m_Threshold = count, m_UnitType = UnitType.Any };
    static WinRule EnduranceRule(float seconds) => new() { m_Condition = WinCondition.TimeExpired, m_Threshold = seconds };

    [Fact]
    public void The_mission_info_popup_starts_the_mission_by_itself()
    {
        GameAssemblies.RegisterTemplates();
        using var game = new Game();
        Scene.Load("field", () => new SceneObject("Mission").Add<MissionManagerScript>());
        Assert.True(game.RunUntil(() => State == MissionState.Intro, 1));
        // The popup was seen to begin just above, so it has to last longer than 4.5 seconds and,
        // with the next check, no longer than about 5.5.
        game.Run(4.5f);
        Assert.Equal(MissionState.Intro, State);
        Assert.True(game.RunUntil(() => State == MissionState.InProgress, 1));
    }

    [Fact]
    public void A_mission_of_endurance_is_won_by_its_clock_and_by_nothing_else()
    {
        using var skirmish = new Skirmish(m =>
        {
            m.m_WinRules = [EnduranceRule(60)];
            m.m_LossRules =
            [
                new()
                {
                    m_Condition = LossCondition.EnemyAtPoint, m_Threshold = 3, m_UnitType = UnitType.Any, m_Points = [Point()],
                },
            ];
        });
        skirmish.Game.Run(10);
        skirmish.Kill(Skirmish.Enemy());
        skirmish.Game.Run(49.8f);
        // The runs add up to 59.8 of the 60 seconds, and the kill in between must not have decided
        // anything. The next run brings them to 61.6.
        Assert.Equal(MissionState.InProgress, State);
        skirmish.Game.Run(1.8f);
        Assert.Equal(MissionState.Completed, State);
        // The kill made during the mission and the mission's new status must both have reached the
        // stored preferences by the time it is won.
        Assert.Equal(1, Prefs.GetInt("InfantryKills"));
        Assert.Equal("Completed", Prefs.GetText("Challenge_T1_C1_Name"));
    }

    /// <summary>Only a lesson stops the mission's clock, so that more than 8 of the 10 seconds are left after it.</summary>
    [Theory]
    [InlineData(MissionState.CutScene, 0)]
    [InlineData(MissionState.FTUE, 8)]
    [InlineData(MissionState.MissionPaused, 0)]
    public void Time_that_runs_out_during_an_interruption_counts_when_play_goes_on(MissionState interruption, float left)
    {
        // One second is played before the interruption and 15 pass during it, against a limit of
        // 10. A cut scene or a pause lets the clock reach 16, so the loss is due as soon as play
        // goes on. A lesson leaves about 9 seconds, so the mission survives 8 more and is lost
        // within the 3 after those.
        using var skirmish = new Skirmish(m =>
        {
            m.m_WinRules = [KillRule(5)];
            m.m_LossRules = [new() { m_Condition = LossCondition.TimeExpired, m_Threshold = 10 }];
        });
        skirmish.Game.Run(1);
        skirmish.Mission.OnMissionEnd(interruption);   // only sets the state
        skirmish.Game.Run(15);
        // The limit has passed in two of the three cases, but no loss may replace the interrupting
        // state before play goes on.
        Assert.Equal(interruption, State);
        skirmish.Mission.ResumeMission();
        skirmish.Game.Run(left);
        Assert.Equal(MissionState.InProgress, State);
        Assert.True(skirmish.Game.RunUntil(() => State == MissionState.Failed_TimeExpired, 3));
    }

    [Fact]
    public void A_lesson_that_ends_after_the_decision_changes_nothing()
    {
        using var skirmish = new Skirmish(m =>
        {
            m.m_WinRules = [KillRule(1)];
            m.m_LossRules = [new() { m_Condition = LossCondition.TimeExpired, m_Threshold = 1 }];
        });
        // This kill fulfils the win rule. The 3 seconds that follow exceed the time limit of 1, so
        // a lesson's end that put the mission back into play would let it be lost.
        skirmish.Kill(Skirmish.Enemy());
        skirmish.Mission.SetIngameState();   // the lesson ends
        skirmish.Game.Run(3);
        Assert.Equal(MissionState.Completed, State);
    }

    /// <summary>
    /// A lost drone counts as a victory in Survival and expired time counts as one in Score, while
    /// the other ends given here stay defeats. The final state can therefore differ from the one
    /// passed to EndMission.
    /// </summary>
    [Theory]
    [InlineData(missionType.Strike, MissionState.Failed_RudidKilled, MissionState.Failed_RudidKilled)]
    [InlineData(missionType.Survival, MissionState.Failed_RudidKilled, MissionState.Completed_Survival)]
    [InlineData(missionType.Survival, MissionState.Failed_TimeExpired, MissionState.Failed_TimeExpired)]
    [InlineData(missionType.Score, MissionState.Failed_TimeExpired, MissionState.Completed)]
    [InlineData(missionType.Score, MissionState.Failed_EnemyAtPoint, MissionState.Failed_EnemyAtPoint)]
    public void What_counts_as_a_victory_depends_on_the_mission(missionType type, MissionState end, MissionState final)
    {
        using var skirmish = new Skirmish(m => m.m_WinRules = [KillRule(5)]);
        skirmish.Mission.Currentmissiondata = new() { type = type };
        skirmish.Mission.EndMission(MissionState.Failed_AlliesKilled);   // the next end replaces this one
        skirmish.Mission.EndMission(end);
        // The end is settled only after some time, which is why a second call can still replace
        // the first.
        skirmish.Game.Run(2);
        Assert.Equal(final, State);
        Assert.Equal(PlayerMissionData.IsVictory(final) ? 1 : 0, Skirmish.Stat("MissionCompleted"));
    }

    /// <summary>
    /// The scene lasts 3 seconds and the run 3.1, so its end falls within the run. If EndMission
    /// was called meanwhile, that end must not be overwritten by the return to play.
    /// </summary>
    [Theory, InlineData(false, MissionState.InProgress), InlineData(true, MissionState.Completed)]
    public void Play_goes_on_after_a_cut_scene_unless_the_mission_has_ended(bool ends, MissionState after)
    {
        using var skirmish = Skirmish.Endless(m => m.m_CutSceneDataList =
            [new() { cutSceneID = CutSceneID.FrenzyMode_Intro, targetTransform = new("Crate"), duration = 3 }]);
        skirmish.Mission.ActiateCutScene(CutSceneID.FrenzyMode_Intro);
        Assert.Equal(MissionState.CutScene, MissionManagerScript.GetMissionState());
        if (ends)
            skirmish.Mission.EndMission(MissionState.Completed);

        skirmish.Game.Run(3.1f);
        Assert.Equal(after, MissionManagerScript.GetMissionState());
    }

    [Fact]
    public void A_lost_drone_ends_the_mission_even_when_its_killer_is_gone()
    {
        using var skirmish = new Skirmish(m => m.m_WinRules = [KillRule(5)]);
        // The drone is passed for both arguments, so the event names no enemy unit that could have
        // destroyed it.
        MessageManagerScript.GameObjectDiedEvent(skirmish.Drone, skirmish.Drone);
        skirmish.Game.Run(2);
        Assert.Equal(MissionState.Failed_RudidKilled, State);
    }

    [Fact]
    public void A_lesson_that_is_still_to_be_learnt_can_not_be_lost()
    {
        using var skirmish = new Skirmish(m =>
        {
            // The limit of 3 seconds is passed twice over in the run of 6, so only the lesson's
            // state keeps the mission from being lost.
            m.SaveState = eINGAME_FTUE_SAVE_STATE.OverHeat;
            m.m_WinRules = [KillRule(5)];
            m.m_LossRules = [new() { m_Condition = LossCondition.TimeExpired, m_Threshold = 3 }];
        });
        skirmish.Game.Run(6);
        Assert.Equal(MissionState.InProgress, State);
    }

    [Fact]
    public void A_scene_that_missions_share_belongs_to_the_one_that_was_chosen()
    {
        using var skirmish = new Skirmish(m => m.m_WinRules = [KillRule(5)], GameMode.StoryMode, "Story_T1_M2");
        Assert.Equal("Story_T1_M2", skirmish.Mission.Currentmissiondata!.pk);

        StaticDataFinder.GetMission("Story_T1_M3")!.sceneName = "shared";
        StaticDataFinder.GetMission("Story_T1_M4")!.sceneName = "shared";
        // Two missions now share a scene. The chosen one is played if it uses that scene, as M4
        // does. M2 wasn't given it, so the scene falls to M3 instead.
        foreach (var (chosen, played) in new[] { ("Story_T1_M4", "Story_T1_M4"), ("Story_T1_M2", "Story_T1_M3") })
        {
            PersistentDataManager.SetCurrentMission(chosen);
            // The scene name is set in the callback of Add, so that the manager has it when it
            // looks for its mission.
            Scene.Load("again", () => new SceneObject("Mission").Add<MissionManagerScript>(m => m.sceneName = "shared"));
            skirmish.Game.Run(0.1f);
            Assert.Equal(played, MissionManagerScript.Instance!.Currentmissiondata!.pk);
        }
    }

    [Fact]
    public void After_a_victory_soldiers_go_home_before_the_results_come_and_nobody_waits_for_ever()
    {
        using var skirmish = new Skirmish(m =>
        {
            m.m_WinRules = [KillRule(1)];
            m.m_CameraOnMissionWin = CameraPostionOnMissionEnd.AlliesBackToHome;
            m.destinationModifier = new() { potentialDestinations = [Point(50)] };
        });
        // Two soldiers have to get home, but only one arrival is raised below. The results must
        // first wait for the second and then come without him.
        Skirmish.Ally();
        Skirmish.Ally();
        skirmish.Kill(Skirmish.Enemy());
        skirmish.Game.Run(3);
        MissionManagerScript.OnReachDestinationAfterWin.Raise();
        skirmish.Game.Run(10);
        // 13 seconds after the kill the call to GoToResultScreen is still waiting. After 23 it
        // must be gone, although the second arrival was never reported.
        Assert.True(skirmish.Mission.IsPending(skirmish.Mission.GoToResultScreen));
        skirmish.Game.Run(10);
        Assert.False(skirmish.Mission.IsPending(skirmish.Mission.GoToResultScreen));
    }
}
