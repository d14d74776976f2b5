/*
 * Plays a live event from the news at home to a paid entry. Open prepares the date, a player with
 * five tickets and the campaign mode; Enter goes to the event screen and clears whatever covers
 * it. The tests then press keys and compare tickets, game mode and selected mission, because the
 * event borrows the mode and mission that the campaign uses.
 */
namespace Kestrova.Tests;

public sealed class LiveEventScreenTests : Machines
{
    const int Tickets = 5;

    /// <summary>
    /// Looked up anew on each use, so it shows the current state of the event. It needs the clock
    /// set by Open, or no event may have started.
    /// </summary>
    static EventData Running => HV_AsyncController.EventManager.GetEvents(eGameMode.RANKBASE_EVENT).Find(one => one.Status == HV_LeagueStatus.Started)!;
    static int Owned => PersistentDataManager.GetCurrencyOwned($"{CurrencyType.Tickets}");

    /// On a Tuesday: Night Freight runs, takes a ticket and asks for the Corvid.
    void Open()
    {
        // The clock comes before Play, so the game starts on a day when the event runs.
        services.Clock.Set(new(2027, 1, 5, 12, 0, 0, TimeSpan.Zero));
        Play("desk");
        game.Scenes.Sources.Add(MissionScene.Find);
        PersistentDataManager.SkipLessons();
        PersistentDataManager.AdjustExperiencePoints(1_000_000);
        PersistentDataManager.playerData!.ISUserDisplayNameCreated = PersistentDataManager.playerData.IsLeEventUnlock = true;
        // Sets the balance to exactly five, the number later checks count from.
        PersistentDataManager.ClearCurrency($"{CurrencyType.Tickets}", Tickets);
        PersistentDataManager.gameMode = GameMode.ChallengMode;
    }

    void Enter()
    {
        LiveEventEntry.GOTOLiveEvent();
        Assert.True(game.RunUntil(() => EventManager.bIsInitialized && Q_StateManager.self!.LastScreen!.Name == LiveEventEntry.Events, 60));
        game.Run(3);
        // Popups would take the keys meant for the event screen. The loop relies on Escape closing
        // each of them.
        while (Q_StateManager.self!.IsPopupActive)
            Press(Key.Escape);
    }

    void Press(Key key)
    {
        game.Press(key);
        game.Run(1);
    }

    /// <summary>
    /// The loadout is joined into text, so the snapshot is compared by content and later changes
    /// cannot reach into it.
    /// </summary>
    static (string?, GameMode, string, string) Campaign => (PersistentDataManager.playerData!.selectedMission?.pk, PersistentDataManager.gameMode,
        PersistentDataManager.GetCurrentRudidPK(), string.Join(',', PersistentDataManager.playerData.unlockedDrones[0].GetLoadOut(GameMode.ChallengMode)));

    [Fact]
    public void The_news_at_home_begin_with_the_running_event_and_lead_to_it()
    {
        Open();
        Scene.Load("frontend_F");
        Assert.True(game.RunUntil(() => EventManager.bIsInitialized, 60));
        game.Run(1);
        while (Q_StateManager.self!.IsPopupActive)
            Press(Key.Escape);
        Assert.Same(Running, UIFeed.Now[0].Event);
        // The running event must not appear twice, neither by its summary nor as the general news
        // card.
        Assert.Single(UIFeed.Now, card => card.Words == Running.modeData.MissionSummary || card.Name == "News_EventRunning");
        // The cards are rebuilt before the click, so a refreshed card must still lead to the
        // event.
        MessageManagerScript.ForceRefreshNewsFeed();
        game.Run(1);
        game.Click(Running.Name);
        Assert.True(game.RunUntil(() => Q_StateManager.self!.LastScreen!.Name == LiveEventEntry.Events, 60));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Who_only_looks_around_finds_his_campaign_as_it_was()
    {
        Open();
        Enter();
        // Taken on the event screen, so it covers what reading the story and the leaderboard might
        // change.
        var before = Campaign;
        game.Click("Info");
        game.Run(1);
        Assert.Equal("StoryPopUp_UGUI", Popup);
        Press(Key.Escape);
        game.Press(Key.B);
        game.Run(2);
        Assert.Equal(D_Panel_LeaderBoard.Name, Q_StateManager.activeScreen!.Name);
        Assert.NotNull(Scene.Find(o => o.Name == "Place3"));
        Press(Key.Escape);
        Assert.Equal((before, Tickets), (Campaign, Owned));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void The_entry_is_taken_once_and_only_when_the_services_know_of_it()
    {
        Open();
        Enter();
        // Enough money for the drone the event demands. The first Enter brings up the criteria,
        // the second buys DZ2.
        PersistentDataManager.ClearCurrency($"{CurrencyType.Premium}", 100_000);
        PersistentDataManager.ClearCurrency($"{CurrencyType.Standard}", 100_000);
        Press(Key.Enter);
        Assert.Equal(D_Panel_EventCriteriaPopup.Name, Popup);
        Press(Key.Enter);
        Assert.True(PersistentDataManager.isRudidUnlocked($"{RudidType.DZ2}"));

        // Paying while the services restart must fail with a message: all five tickets remain and
        // the event is not marked as paid.
        services.Restart(() =>
        {
            Press(Key.Enter);
            Assert.Equal(EventEntryPopup.Name, Popup);
            game.Press(Key.Enter);
            game.Run(20);
            Assert.Equal(("SimpleOkPopup_UGUI", Tickets, false), (Popup, Owned, Running.IsPaidOnce));
            Press(Key.Escape);
        });
        // The first Enter asks for the entry again, the second pays. One ticket goes, leaving
        // four, and the mode and mission switch to the event.
        Press(Key.Enter);
        game.Press(Key.Enter);
        Assert.True(game.RunUntil(() => Popup == "StoryPopUp_UGUI", 20));
        Assert.Equal((Tickets - 1, GameMode.LEMode, nameof(Mission.Event_NightFreight)),
            (Owned, PersistentDataManager.gameMode, PersistentDataManager.playerData!.selectedMission!.pk));
        // Leaving the story restores the campaign mode, though the entry stays paid.
        Press(Key.Escape);
        Assert.Equal(GameMode.ChallengMode, PersistentDataManager.gameMode);
        Press(Key.Enter);   // from now on he flies without paying
        Assert.Equal((Tickets - 1, GameMode.LEMode), (Owned, PersistentDataManager.gameMode));
        Assert.Empty(game.Errors);
    }
}
