namespace Kestrova.Tests;

public class PauseTests
{
    static int PausePopupCount => Q_StateManager.self!.popUpHistory.Count(popup => popup.Name == CanvasPopupPause.Name);

    [Fact]
    public void Escape_pauses_and_flies_on_and_a_game_that_was_put_aside_is_found_paused()
    {
        using var skirmish = HudSkirmish.New();
        for (var i = 0; i < 2; i++)
        {
            skirmish.Game.Press(Key.Escape);
            Assert.Equal(1, PausePopupCount);
            Assert.Equal(0, Time.Scale);
            skirmish.Game.Press(Key.Escape);
            Assert.Equal(0, PausePopupCount);
            Assert.Equal(1, Time.Scale);
        }

        skirmish.Game.SetFocus(false);   // the window loses the focus, and then is minimised
        skirmish.Game.SetProgramPaused(true);
        Assert.Equal(0, Time.Scale);
        skirmish.Game.SetProgramPaused(false);
        skirmish.Game.SetFocus(true);
        Assert.Equal(1, PausePopupCount);
        Assert.Equal(0, Time.Scale);
    }

    [Fact]
    public void A_fallen_drone_asks_its_own_question_when_the_player_comes_back()
    {
        using var skirmish = HudSkirmish.New();
        skirmish.Drone.Send("OnSuicide");
        Assert.True(HealthScript.rudidDead);
        skirmish.Game.SetProgramPaused(true);
        skirmish.Game.SetProgramPaused(false);
        Assert.Equal(0, PausePopupCount);
        Assert.Equal("PaymentPopup_UGUI", Q_StateManager.self!.CurrentActivePopup?.Name);
    }

    [Fact]
    public void A_player_who_breaks_off_has_lost_and_sees_the_results()
    {
        using var skirmish = HudSkirmish.New();
        var ends = new List<MissionState>();
        MessageManagerScript.MissionEndEventList.Add(ends.Add);
        var cash = PersistentDataManager.GetCurrencyOwned("Standard");
        Prefs.Set("MissionScore", 900);   // left over from the previous mission
        skirmish.Game.Press(Key.Escape);
        skirmish.Game.Click("Label_QuitMission");
        skirmish.Game.Run(0.1f);
        Assert.Equal([MissionState.Invalid], ends);
        Assert.Equal(CanvasHUDResultsMain.Name, Q_StateManager.activeScreen!.Name);
        Assert.Equal("InProgress", Prefs.GetText("Challenge_T1_C3_Name"));   // the outcome is saved under the key of the mission's name
        Assert.Equal(1f, Time.Scale);
        Assert.Equal(cash, PersistentDataManager.GetCurrencyOwned("Standard"));
        skirmish.Game.Run(7);
        Assert.Equal("0", Scene.Find(o => o.Name == "Label_Score")!.FindDeep("Value")!.Get<Text>()!.ShownText);
    }

    [Fact]
    public void A_mission_that_is_decided_can_not_be_broken_off_any_more()
    {
        using var skirmish = HudSkirmish.New();
        MissionManagerScript.Instance!.EndMission(MissionState.Completed);
        skirmish.Game.Press(Key.Escape);
        Assert.Equal(1, PausePopupCount);
        Assert.False(skirmish.Game.HasControl("Label_QuitMission"));
        skirmish.Game.Press(Key.Escape);
        Assert.True(skirmish.Game.RunUntil(() => MissionManagerScript.GetMissionState() == MissionState.Completed, 2));
        skirmish.Game.Press(Key.Escape);
        Assert.Equal(0, PausePopupCount);
    }

    [Theory]
    [InlineData("Challenge_T1_C1", true, false)]
    [InlineData("Challenge_T1_C1", false, true)]
    [InlineData("Challenge_T1_C3", true, true)]
    public void A_first_mission_that_teaches_can_not_be_left_before_it_was_won(string mission, bool teaches, bool canLeave)
    {
        using var skirmish = HudSkirmish.New(mission);
        if (!teaches)
            PersistentDataManager.SkipLessons();

        skirmish.Game.Press(Key.Escape);
        Assert.Equal(canLeave, skirmish.Game.HasControl("Label_QuitMission"));
        PersistentDataManager.SetMissionEventCompleted(mission, isInGame: true);
        skirmish.Game.Press(Key.Escape);
        skirmish.Game.Press(Key.Escape);
        Assert.True(skirmish.Game.HasControl("Label_QuitMission"));
    }

    [Theory, InlineData(false, 0), InlineData(true, 1)]
    public void What_loses_the_mission_is_listed_once_the_player_can_lose_it(bool hasWon, int lineCount)
    {
        using var skirmish = HudSkirmish.New("Challenge_T1_C2", prepareMission: m =>
        {
            PersistentDataManager.SkipLessons();
            if (hasWon)
                PersistentDataManager.SetMissionEventCompleted("Challenge_T1_C2", isInGame: true);

            m.SaveState = eINGAME_FTUE_SAVE_STATE.Second_Mission;
            m.m_LossRules = [new() { m_Condition = LossCondition.AlliesKilled, m_Threshold = 5, m_DisplayString = "Rule_MarinesLost",
                m_statsDisplayOrder = StatsDisplayOrder.First }];
        });
        skirmish.Game.Press(Key.Escape);
        var all = Count(Scene.GetAll<Text>());
        var hud = Count(CanvasHUDMain.Instance!.Owner.GetAllBelow<Text>());
        Assert.Equal(lineCount, hud);
        Assert.Equal(lineCount, all - hud);

        static int Count(IEnumerable<Text> texts) => texts.Count(text => text.Value == "Rule_MarinesLost");
    }
}
