namespace Kestrova.Tests;

public sealed class MissionPopupTests : IDisposable
{
    readonly NewPlayer player = new();
    int answers;

    public MissionPopupTests() => GameAssemblies.RegisterTemplates();

    public void Dispose()
    {
        Assert.Empty(player.Game.Errors);
        player.Dispose();
    }

    Game Game => player.Game;

    void Open(string popup)
    {
        RUDID_PanelManager.ActivatePopUp(popup);
        Game.Run(0.5f);
    }

    static bool IsOpen => Q_StateManager.self!.IsPopupActive;

    [Fact]
    public void The_briefing_waits_for_the_player_and_the_information_goes_by_itself()
    {
        D_Panel_IngameMissionBrefing.SetPopUpInformation("Story_T1_M1_Ingame_Info", () => answers++);
        Open("CanvasIngameMissionBrefingPopUp_UGUI");
        Game.Press(Key.Escape);
        Assert.True(IsOpen);
        Assert.Equal(0, answers);
        Game.Press(Key.Enter);
        Assert.False(IsOpen);
        Assert.Equal(1, answers);

        D_Panel_IngameMissionInfo.SetPopupInformation(StaticDataFinder.GetMission(Mission.Story_T1_M1), 5, () => answers++);
        Open("CanvasIngameMissionInfoPopup_UGUI");
        Assert.Contains(Scene.GetAll<Text>(), text => text.ShownText == "Escort, quarantine 1/6");
        Game.Run(4);
        Assert.True(IsOpen);
        Assert.Equal(1, answers);
        Game.Run(1);
        Assert.False(IsOpen);
        Assert.Equal(2, answers);
    }

    [Theory]
    [InlineData("Challenge_T1_C3_Ingame_Info", "Sergeant Tann", "Lexi")]
    [InlineData("Challenge_T1_C3_Win", "Colonel Goeldner")]
    public void Only_crew_members_with_a_line_speak_in_a_briefing(string textKey, params string[] speakers)
    {
        D_Panel_IngameMissionBrefing.SetPopUpInformation(textKey, () => { });
        Open("CanvasIngameMissionBrefingPopUp_UGUI");
        Assert.Equal(speakers, Scene.GetAll<PlayerEmblem>().Select(emblem => emblem.Owner.Parent!.GetBelow<Text>()!.ShownText));
    }

    [Fact]
    public void Nobody_reads_out_what_stands_among_the_goals()
    {
        const string Goal = "Event_HammerOnly_Goal";
        new SceneObject("Mission").Add<MissionManagerScript>(m =>
            m.m_WinRules = [new() { m_DisplayString = Goal, m_statsDisplayOrder = StatsDisplayOrder.First }]);
        D_Panel_IngameMissionBrefing.SetPopUpInformation(Goal, () => { });
        Open("CanvasIngameMissionBrefingPopUp_UGUI");
        Assert.Single(Scene.GetAll<Text>(), text => text.Value == Goal);
    }

    [Fact]
    public void A_time_limit_is_told_before_it_runs()
    {
        PersistentDataManager.SetCurrentMission("Challenge_T1_C9");
        D_Panel_IngameMissionBrefing.SetPopUpInformation("Challenge_T1_C9_Ingame_Info", () => { });
        Open("CanvasIngameMissionBrefingPopUp_UGUI");
        Assert.Contains(Scene.GetAll<Text>(), text => text.ShownText == "Lost if it takes more than 5:00");
    }

    [Theory]
    [InlineData("Skip", true)]
    [InlineData("Not now", false)]
    public void The_answer_about_skipping_a_challenge_is_reported(string answer, bool skips)
    {
        var challenge = new AchievementStaticData { skipCostPk = "Skip" };
        challenge.challengeSkipCost.price.ReplaceValue(CurrencyType.Premium, 15);
        var events = new List<(string, AchievementStaticData?)>();
        MessageManagerScript.ConfirmChallengeSkip.Add(skipped => events.Add(("skipped", skipped)));
        MessageManagerScript.CancelChallengeSkip.Add(skipped => events.Add(("kept", skipped)));
        D_Panel_ChallengeSkipPopUp.SetChallengeData(challenge);
        Open("ChallengeSkipPopup_UGUI");
        Game.Click(answer);
        Assert.False(IsOpen);
        Assert.Equal([(skips ? "skipped" : "kept", challenge)], events);
    }

    [Theory]
    [InlineData(4, false, "4 / 10")]
    [InlineData(10, false, "10 / 10 Done")]
    [InlineData(4, true, "Failed")]   // it was met once, but isn't any more
    public void A_line_of_the_pause_shows_how_far_a_goal_is(int tanks, bool wasMet, string expected)
    {
        var goal = new AnalystScript();
        var line = new SceneObject("screen").Screen().Box("Line").Add<CanvasPopupPauseChallengeObject>();
        goal.Init(StaticDataFinder.GetAchievementFromPK("TinOpener_10"), loadProgress: false);
        goal.m_Conditions[0].m_count = tanks;
        line.EnableChallenge(wasMet, [], goal);
        Game.Step();
        var shown = line.Owner.GetAllBelow<Text>().Select(text => text.ShownText).Where(text => text != "").Skip(1);
        Assert.Equal(expected, string.Join(" ", shown));
    }
}
