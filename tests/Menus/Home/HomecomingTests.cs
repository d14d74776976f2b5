/*
 * Checks which popups meet a player who comes back to the menu, and in what order. The constructor
 * prepares the managers and the save, and the tests then raise a mission's end, give experience or
 * queue an achievement before they load the menu scene. CollectPopups turns one visit into a
 * string of popup names, so a test can compare a whole visit at once. The managers and
 * PersistentDataManager are reached through static members, while the player belongs to one test:
 * xUnit builds the class anew for each test and disposes it afterwards.
 */
namespace Kestrova.Tests;

public sealed class HomecomingTests : IDisposable
{
    const string RewardPopup = "DailyBonusRewardPopup_UGUI";
    const string DailyMissionPopup = "DailyMissionAvailable_UGUI";

    readonly NewPlayer player = new();

    public HomecomingTests()
    {
        GameAssemblies.RegisterTemplates();
        // Gives this one mission an empty scene and answers null for other names, so a test can
        // start the mission without its real content.
        player.Game.Scenes.Sources.Add(name => name == nameof(Mission.Story_T1_M1) ? () => { } : null);
        PlayerEnergyController.Init();
        RudidRepairController.Init();
        HV_DailyReward.Instance.Initilize();
        DailyMissionManager.Instance.LoadDailyMissionData();
        // Marks the tutorial states as done, so that no lesson gets in the way of the popups under
        // test.
        Array.Fill(player.Save.FTUETutorialStateBool, true);
    }

    public void Dispose() => player.Dispose();

    /// <summary>Goes to a screen, closes each popup that opens there, and returns their names.</summary>
    string CollectPopups(Action go)
    {
        go();
        var met = new List<string>();
        // A visit is over when 3 seconds pass without a popup. Escape has to close whatever opens,
        // or this loop would not end.
        while (player.Game.RunUntil(() => Q_StateManager.self?.IsPopupActive == true, 3))
        {
            met.Add(Q_StateManager.self!.CurrentActivePopup!.Name);
            player.Game.Press(Key.Escape);
        }

        // Two popups in one visit would give "A, B", so comparing with a single name also proves
        // that no second one followed.
        return string.Join(", ", met);
    }

    string CollectPopupsAfterLoading() => CollectPopups(() => Scene.Load("frontend_F"));

    /// <summary>
    /// F2 leaves for the hangar and Escape returns, which counts as another homecoming without
    /// loading the scene again.
    /// </summary>
    string CollectPopupsAfterHangar() => CollectPopups(() => player.Game.PressOrClick("F2, Escape"));

    [Fact]
    public void A_player_who_comes_home_meets_one_popup_and_the_others_wait_for_the_next_time()
    {
        Assert.Equal("", CollectPopupsAfterLoading());   // no popup before the first flight
        Assert.True(player.Game.HasControl("Label_DailyReward"));

        MessageManagerScript.MissionEndEvent(MissionState.Completed);
        PersistentDataManager.SetMissionEventCompleted(nameof(Mission.Story_T1_M1), isInGame: false);
        PersistentDataManager.AdjustExperiencePoints(1000);
        // The points alone are not enough here: the tests set this key beside them to make the
        // rank popup due.
        Prefs.Set(PersistentDataManager.PendingRankUpKey, 1);
        PersistentDataManager.IsShowNotification = true;   // as if an achievement had still been on show when the mission's scene ended
        Assert.Equal(D_Panel_RankUP.Name, CollectPopupsAfterLoading());
        // Three popups are due at once. The rank took the loading above, so the reward and the
        // daily mission take one visit each, and the last, empty visit shows that nothing is left.
        foreach (var popup in (string[])[RewardPopup, DailyMissionPopup, ""])
            Assert.Equal(popup, CollectPopupsAfterHangar());

        MessageManagerScript.MissionEndEvent(MissionState.Completed);
        Assert.Equal("", CollectPopupsAfterLoading());   // the reward's popup opens only once a day
    }

    [Fact]
    public void Later_popups_wait_until_the_player_is_idle()
    {
        // The end of a mission has to come first, since a player who has not flown yet gets no
        // popup.
        MessageManagerScript.MissionEndEvent(MissionState.Completed);
        Scene.Load("frontend_F");
        player.Game.Run(0.1f);
        Assert.Equal(RewardPopup, Q_StateManager.self!.CurrentActivePopup?.Name);

        player.Game.Press(Key.Escape);
        // The condition does the work: it comes home again and again until a visit brings no
        // popup, so that only the new rank below can open one.
        while (CollectPopupsAfterHangar() != "")
            continue;

        PersistentDataManager.AdjustExperiencePoints(1000);
        Prefs.Set(PersistentDataManager.PendingRankUpKey, 1);
        // Four presses with 2 seconds between them keep the player busy for 8 seconds. A popup
        // that opened meanwhile and stayed would fail the check after the drag.
        for (var i = 0; i < 4; i++)
        {
            player.Game.Press(Key.Down);
            player.Game.Run(2);
        }

        player.Game.Input.Post(InputEvent.Press(Key.MouseRight));   // a player who drags something isn't idle
        player.Game.Run(8);
        Assert.False(Q_StateManager.self.IsPopupActive);
        player.Game.Input.Post(InputEvent.Release(Key.MouseRight));
        // With the button released the idle time can run out, and the popup has 10 seconds to
        // appear.
        player.Game.RunUntil(() => Q_StateManager.self.IsPopupActive, 10);
        Assert.Equal(D_Panel_RankUP.Name, Q_StateManager.self.CurrentActivePopup?.Name);
    }

    [Fact]
    public void A_new_rank_comes_before_the_achievements_that_brought_it()
    {
        // Queues the achievement before the scene loads, so that it and the rank are both due when
        // the menu opens.
        PersistentDataManager.achievementsToDisplay.Add(
            StaticAchievementManager.BuildAnalyst(StaticDataFinder.GetAchievementFromPK("TinOpener_10")!, loadProgress: false));
        PersistentDataManager.AdjustExperiencePoints(1000);
        Prefs.Set(PersistentDataManager.PendingRankUpKey, 1);
        Scene.Load("frontend_F");
        player.Game.Run(0.1f);
        Assert.Equal(D_Panel_RankUP.Name, Q_StateManager.self!.CurrentActivePopup?.Name);

        static bool IsTold() => Scene.Find(o => o.Name == "Achievement") is { ActiveInScene: true };
        // RunUntil must fail first, because the rank popup is still open for these 4 seconds, and
        // succeed once Escape has closed it.
        Assert.False(player.Game.RunUntil(IsTold, 4));
        player.Game.Press(Key.Escape);
        Assert.True(player.Game.RunUntil(IsTold, 4));
    }

    [Fact]
    public void The_daily_reward_and_the_daily_mission_work_with_the_keyboard()
    {
        PersistentDataManager.SetMissionEventCompleted(nameof(Mission.Story_T1_M1), isInGame: false);
        PersistentDataManager.AdjustExperiencePoints(1000);
        player.Save.IsExclainationDone = true;   // no popup explains the daily mission
        CollectPopupsAfterLoading();
        player.Game.PressOrClick("C, Enter");
        // Compares the whole purse and not the gain, so a change to a new player's starting cash
        // breaks this line as well.
        Assert.Equal(800, Wallet.Cash);
        player.Game.PressOrClick("Enter, M");
        Assert.Equal("StoryPopUp_UGUI", Q_StateManager.self!.CurrentActivePopup!.Name);
        player.Game.PressOrClick("Enter");
        // The mission's name resolves to the empty scene from the constructor, and the change of
        // scene may take up to 10 seconds.
        Assert.True(player.Game.RunUntil(() => Scene.Current == nameof(Mission.Story_T1_M1), 10));
        Assert.Empty(player.Game.Errors);
    }
}
