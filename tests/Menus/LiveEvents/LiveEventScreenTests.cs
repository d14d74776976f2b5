/*
 * Plays live events from the news at home through entry, flight and ranking to the prize, against
 * simulated services whose clock the tests set. Open starts the game with an experienced player on
 * a chosen day, and OpenEvents goes to the event screen and waits until the events have arrived.
 * Most steps are keys followed by a second of game time, through Press. Tickets show whether an
 * entry was paid, and the game mode shows whether the player is in the event or back in the
 * campaign. Tests end an event by moving the clock, or close its entry early by lengthening its
 * buffer.
 */
namespace Kestrova.Tests;

public sealed class LiveEventScreenTests : MultiMachineTest
{
    const int Tickets = 5;

    /// <summary>
    /// The event is looked up at each use. After the clock has moved or the game has restarted this
    /// can be another object, or null between two events, so tests that need the same event keep it
    /// in a variable.
    /// </summary>
    static EventData RunningEvent => HV_AsyncController.EventManager.GetEvents(eGameMode.RANKBASE_EVENT).Find(liveEvent => liveEvent.Status == HV_LeagueStatus.Started)!;

    /// <summary>Starts the game on a day of January 2027. On the 5th the event Night Freight runs: it costs a ticket, and needs the drone Corvid.</summary>
    void Open(int day = 5)
    {
        // The clock is set before the game starts, because the day decides which event the game
        // finds running.
        services.Clock.Set(new(2027, 1, day, 12, 0, 0, TimeSpan.Zero));
        StartGame("desk");
        game.Scenes.Sources.Add(MissionScene.Find);
        PersistentDataManager.SkipLessons();
        // The experience, the name and the unlock flag remove what would otherwise stand between a
        // new player and the events.
        PersistentDataManager.AdjustExperiencePoints(1_000_000);
        PersistentDataManager.playerData!.ISUserDisplayNameCreated = true;
        PersistentDataManager.playerData.IsLeEventUnlock = true;
        Wallet.Tickets = Tickets;
        PersistentDataManager.gameMode = GameMode.ChallengMode;
    }

    void OpenEvents()
    {
        LiveEventEntry.GOTOLiveEvent();
        // The events arrive from the services some time after the screen was asked for, so both
        // are awaited. Popups that come up on the way are closed, so that the next key reaches the
        // screen.
        Assert.True(game.RunUntil(() => EventManager.bIsInitialized && Q_StateManager.self!.LastScreen!.Name == LiveEventEntry.EventScreenName, 60));
        game.Run(3);
        while (Q_StateManager.self!.IsPopupActive)
            Press(Key.Escape);
    }

    void Press(Key key)
    {
        game.Press(key);
        game.Run(1);
    }

    /// <summary>
    /// What a visit to the events could change in the campaign, as one value that can be compared.
    /// The loadout is joined to a text because two lists would only be equal if they were the same
    /// object.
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

        Assert.Same(RunningEvent, UIFeed.Available[0].Event);
        // The running event may have only one card, whether it is recognised by its summary or by
        // the name of its picture.
        Assert.Single(UIFeed.Available, card => card.Words == RunningEvent.modeData.MissionSummary || card.Name == "News_EventRunning");
        MessageManagerScript.ForceRefreshNewsFeed();
        game.Run(1);
        game.Click(RunningEvent.Name);
        Assert.True(game.RunUntil(() => Q_StateManager.self!.LastScreen!.Name == LiveEventEntry.EventScreenName, 60));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_player_who_only_looks_around_finds_the_campaign_as_it_was()
    {
        Open();
        OpenEvents();
        // Taken on the event screen before anything is opened, and compared after the briefing and
        // the leaderboard have been closed again.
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
        Assert.Equal(before, Campaign);
        Assert.Equal(Tickets, Wallet.Tickets);
        Assert.Empty(game.Errors);
    }

    /// <summary>Each week has three of the twelve events.</summary>
    [Theory, InlineData(5), InlineData(12), InlineData(19), InlineData(26)]
    public void All_words_have_room_in_all_languages(int day)
    {
        Open(day);
        OpenEvents();
        // Words are collected over the languages and cards, so that a failure lists them together
        // instead of stopping at the first.
        var cut = new List<string>();
        foreach (var _ in StaticDataFinder.GetAllLocalisationBibles())
        {
            LocalizationPlatform.NextLanguage();
            game.Run(0.3f);
            cut.AddRange(Unreadable.Words);
            for (var card = 0; card < 3; card++)
            {
                // The buttons are searched again for each card, because the change of language or
                // the popup may have replaced them. Calling Clicked directly works without moving
                // the mouse to the card.
                Scene.GetAll<Button>().Where(button => button.Owner.Name == "Info").ElementAt(card).Clicked!();
                game.Run(0.5f);
                Assert.Equal("StoryPopUp_UGUI", Popup);
                cut.AddRange(Unreadable.Words);
                Press(Key.Escape);
            }
        }

        Assert.Empty(cut.Distinct());
    }

    [Fact]
    public void The_entry_is_taken_once_and_only_when_the_services_know_of_it()
    {
        Open();
        OpenEvents();
        // Enough money for the drone, so that a refused entry can only have to do with the entry
        // itself.
        Wallet.Gold = 100_000;
        Wallet.Cash = 100_000;
        // The player lacks the drone at first, so Enter offers to buy it. The second Enter buys
        // it, and the list of needs is empty from then on.
        Press(Key.Enter);
        Assert.Equal(D_Panel_EventCriteriaPopup.Name, Popup);
        Press(Key.Enter);
        Assert.True(PersistentDataManager.isRudidUnlocked($"{RudidType.DZ2}"));
        Assert.Empty(Scene.Find(o => o.Name == "Needs")!.GetAllBelow<IconAmount>());

        // The entry is tried while the services are down. After 20 seconds the game has given up
        // with a message, and no ticket is gone and nothing is marked as paid.
        services.Restart(meanwhile: () =>
        {
            Press(Key.Enter);
            Assert.Equal(EventEntryPopup.Name, Popup);
            game.Press(Key.Enter);
            game.Run(20);
            Assert.Equal(D_Panel_SimpleOk.Name, Popup);
            Assert.Equal(Tickets, Wallet.Tickets);
            Assert.False(RunningEvent.IsPaidOnce);
            Press(Key.Escape);
        });
        // With the services back, the first key opens the question about the entry and the second
        // pays it. The briefing comes once the services have answered.
        Press(Key.Enter);
        game.Press(Key.Enter);
        Assert.True(game.RunUntil(() => Popup == "StoryPopUp_UGUI", 20));
        Assert.Equal(Tickets - 1, Wallet.Tickets);
        Assert.Equal(GameMode.LEMode, PersistentDataManager.gameMode);
        Assert.Equal(nameof(Mission.Event_NightFreight), PersistentDataManager.playerData!.selectedMission!.pk);
        // Closing the briefing returns to the campaign, although the entry stays paid.
        Press(Key.Escape);
        Assert.Equal(GameMode.ChallengMode, PersistentDataManager.gameMode);
        Press(Key.Enter);   // the entry is paid, so further flights cost nothing
        Assert.Equal(Tickets - 1, Wallet.Tickets);
        Assert.Equal(GameMode.LEMode, PersistentDataManager.gameMode);

        // A fingerprint of the serialized player data, which stays the same as long as no progress
        // that it covers changes.
        static string Progress() => PlayerData.ComputeFingerprint(PersistentDataManager.SerializeToXML(PersistentDataManager.playerData!));
        Scene.Load("frontend_F");
        game.Run(1);
        OpenEvents();
        var before = Progress();
        Press(Key.Enter);
        Assert.Equal(GameMode.LEMode, PersistentDataManager.gameMode);
        Assert.Equal(before, Progress());   // no change that another machine would ask about
        Assert.Empty(game.Errors);
    }

    /// <summary>The player has entered the event on the services, but not paid: their answer got lost, or the game was closed before.</summary>
    [Fact]
    public void Nobody_enters_without_paying_because_an_answer_got_lost()
    {
        Open();
        PersistentDataManager.UnlockRudid($"{RudidType.DZ2}");
        OpenEvents();
        // This enters the event on the services without taking a ticket. The restart then leaves
        // the game with an entry that is known there but was not paid here.
        HV_AsyncController.EventManager.SelectEvent(RunningEvent);
        game.Run(2);
        StartGame("desk");
        game.Scenes.Sources.Add(MissionScene.Find);
        OpenEvents();
        // The event counts as selected, yet Enter must still lead to the question about the price
        // and not straight to the briefing.
        Assert.True(RunningEvent.bIsSelected);
        Press(Key.Enter);
        Assert.Equal(EventEntryPopup.Name, Popup);
        game.Press(Key.Enter);
        Assert.True(game.RunUntil(() => Popup == "StoryPopUp_UGUI", 20));
        Assert.Equal(Tickets - 1, Wallet.Tickets);
        StartGame("desk");
        OpenEvents();
        // The payment has to outlast another restart, or the player would be charged again.
        Assert.True(RunningEvent.IsPaidOnce);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_player_who_reads_the_briefing_until_the_entry_has_closed_does_not_fly_for_nothing()
    {
        Open();
        OpenEvents();
        var liveEvent = RunningEvent;
        // The entry is marked as paid without taking a ticket, so that Enter leads directly to the
        // briefing.
        liveEvent.IsPaidOnce = true;
        PersistentDataManager.UnlockRudid($"{RudidType.DZ2}");
        Press(Key.Enter);
        Assert.Equal("StoryPopUp_UGUI", Popup);
        Assert.True(liveEvent.IsOpen);
        // The entry closes when the time left is shorter than the buffer. With 3600 seconds left
        // the buffer becomes 3601, so the entry is closed while the event itself still runs.
        liveEvent.modeData.BufferTimeBeforeEventFinish = liveEvent.league!.timeRemaining + 1;
        Press(Key.Enter);
        Assert.Equal(D_Panel_SimpleOk.Name, Popup);
        Assert.Equal(GameMode.ChallengMode, PersistentDataManager.gameMode);
        Assert.Equal(LiveEventEntry.EventScreenName, Q_StateManager.activeScreen!.Name);
        Press(Key.Escape);
        Assert.False(Q_StateManager.self!.IsPopupActive);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Nobody_is_sold_a_drone_for_an_event_that_they_cannot_enter_any_more()
    {
        Open();
        OpenEvents();
        // The player has no fitting drone, and with an open entry Enter would offer one. The
        // closed entry must be noticed first, so only a message appears.
        RunningEvent.modeData.BufferTimeBeforeEventFinish = RunningEvent.league!.timeRemaining + 1;
        Press(Key.Enter);
        Assert.Equal(D_Panel_SimpleOk.Name, Popup);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void An_entry_that_closes_before_the_player_takes_off_costs_nothing(bool hasPaid)
    {
        Open();
        OpenEvents();
        var liveEvent = RunningEvent;
        PersistentDataManager.UnlockRudid($"{RudidType.DZ2}");
        Press(Key.Enter);
        Assert.Equal(EventEntryPopup.Name, Popup);
        // Without payment the entry closes while the game asks for the ticket, and with payment
        // while the briefing is open. Both have to end with the full number of tickets, the second
        // by a refund.
        if (hasPaid)
        {
            game.Press(Key.Enter);
            Assert.True(game.RunUntil(() => Popup == "StoryPopUp_UGUI", 20));
            Assert.Equal(Tickets - 1, Wallet.Tickets);
        }

        liveEvent.modeData.BufferTimeBeforeEventFinish = liveEvent.league!.timeRemaining + 1;
        Press(Key.Enter);
        game.Run(3);
        Assert.Equal(D_Panel_SimpleOk.Name, Popup);
        Assert.Equal(Tickets, Wallet.Tickets);
        Assert.Equal(GameMode.ChallengMode, PersistentDataManager.gameMode);
        Press(Key.Escape);
        Press(Key.Enter);   // the same message again, but no second refund
        Assert.Equal(D_Panel_SimpleOk.Name, Popup);
        Assert.Equal(Tickets, Wallet.Tickets);
        Assert.Empty(game.Errors);
    }

    /// <summary>The event Twelve Lances is flown only with missiles, for which the player's drone has no slot at first.</summary>
    [Fact]
    public void A_player_without_a_slot_for_the_weapon_is_sold_neither_it_nor_the_entry()
    {
        Open(day: 19);
        OpenEvents();
        Wallet.Cash = 100_000;
        Press(Key.Enter);
        Assert.Equal(D_Panel_SimpleOk.Name, Popup);
        Press(Key.Escape);
        // The first upgrade gives the drone a slot for the weapon. Only then does the game offer
        // to sell the missing weapon.
        PersistentDataManager.playerData!.unlockedDrones[0].loadoutUpgradeLevel = 1;
        Press(Key.Enter);
        Assert.Equal(D_Panel_EventCriteriaPopup.Name, Popup);
        Press(Key.Escape);
        // The weapon is unlocked without buying it, which leaves the entry as the only thing still
        // to pay.
        PersistentDataManager.UnlockWeapon($"{RunningEvent.eligibilityData.Weaponname![0]}");
        Press(Key.Enter);
        Assert.Equal(EventEntryPopup.Name, Popup);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void The_leaderboard_shows_how_many_points_the_next_prize_needs()
    {
        Open();
        OpenEvents();
        var flown = RunningEvent;
        HV_AsyncController.EventManager.SelectEvent(flown);
        // Stores a new total, sends it and waits until the ranking from the services shows it, so
        // that the prize read afterwards belongs to this total.
        void Fly(double total)
        {
            EventManager.SavePoints(flown, total);
            HV_AsyncController.EventManager.Send(flown);
            Assert.True(game.RunUntil(() => flown.PlayerRanking?.score == total, 20));
        }
        Fly(2000);
        var before = flown.Prize;
        D_Panel_LeaderBoard.Open(flown);
        // Gives null until the leaderboard has loaded and shows a next prize, so it can be used to
        // wait for it.
        Text? FindPrizeText() => Scene.Find(o => o.Name == "NextPrize")?.GetBelow<Text>();
        Assert.True(game.RunUntil(() => FindPrizeText() != null, 20));
        // Takes the number between the colon and the next space and drops its separators: a text
        // that ends in ": 1,250 points" gives 1250.
        var points = int.Parse(FindPrizeText()!.ShownText.Split(": ")[1].Split(' ')[0].Replace(",", ""));
        // With 1250 points needed, 3250 is the total that wins the next prize and the holder of
        // the place has 3249. A total of 3248 therefore has to leave the prize as it was.
        Fly(2000 + points - 2);   // one point less than the holder of the place
        Assert.Same(before, flown.Prize);
        Fly(2000 + points);
        Assert.NotSame(before, flown.Prize);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void An_event_that_ends_before_the_player_says_who_won_and_leads_to_the_prize()
    {
        const string Me = "<size=99>{1}";   // a name must not work as markup or as a placeholder
        Open();
        OpenEvents();
        PlayerName.Change(Me);
        var flown = RunningEvent;
        HV_AsyncController.EventManager.SelectEvent(flown);
        EventManager.SavePoints(flown, 199_999);
        HV_AsyncController.EventManager.Send(flown);
        Assert.True(game.RunUntil(() => flown.PlayerRanking != null, 20));
        // Two days later the event is over. Asking the services for the time makes the running
        // game notice the jump.
        services.Clock.Move(TimeSpan.FromDays(2));
        HV_AsyncMultiplayer.Instance!.GetCurrentTime(null);
        // The news and the prizes arrive separately, so both are awaited. The two rewards are
        // recognised by the event's name and picture.
        Assert.True(game.RunUntil(() => Scene.Find(o => o.Name == "Event_InInbox") != null
            && HVPlugins.InboxSystem.Inbox.GetAllRewardList()?.Count(reward => (reward.RewardName, reward.RewardImgName) == (flown.Name, flown.modeData.bgName)) == 2, 60));
        // The name is expected in its escaped form, so its size tag and its placeholder show as
        // plain characters.
        Assert.NotNull(Scene.Find(o => o.Name == $"Won by {Utility.EscapeName(Me)} with 199,999 points"));
        Assert.NotSame(flown, RunningEvent);
        game.Click("Event_InInbox");
        Assert.Equal(D_Panel_InboxScreen.Name, Q_StateManager.activeScreen!.Name);
        game.Click("ClaimAll");
        Press(Key.Escape);
        // After the claim the news no longer leads to the inbox but shows the prize.
        Assert.NotNull(Scene.Find(o => o.Name == "Event_YourPrize"));
        Assert.Null(Scene.Find(o => o.Name == "Event_InInbox"));   // the prize has been claimed
        Assert.Empty(game.Errors);
    }

    /// <summary>In this event all flights add up. If none has landed when the event closes, the price of the entry is paid back.</summary>
    [Theory]
    [InlineData(0.5f, 0)]    // still flying
    [InlineData(2, 5000)]    // during the last view of the battlefield
    [InlineData(20, 5000)]   // while the results are shown
    public void A_flight_counts_once_whenever_the_program_ends(float seconds, int points)
    {
        Open(day: 12);
        OpenEvents();
        HV_AsyncController.EventManager.SelectEvent(RunningEvent);
        game.Run(2);
        // Pays the price as a deposit, which is given back later if no flight has counted.
        Assert.True(EntryDeposit.Pay(RunningEvent));
        EventMission.Select(RunningEvent);
        SocialManagerScript.Init();
        StatManagerScript.Init();
        Scene.Load("field", () =>
        {
            new SceneObject("Managers").Add<XPManagerScript>();
            // The time limit of 600 seconds is far beyond the length of the test, so only the call
            // below ends the mission.
            new SceneObject("Mission").Add<MissionManagerScript>(m => m.m_WinRules = [new() { m_Condition = WinCondition.TimeExpired, m_Threshold = 600 }]);
        });
        game.Run(0.1f);
        MissionManagerScript.Instance!.startMission();
        MessageManagerScript.IncStatEvent("MissionScore", 5000, UniqueUnitType.None);
        // The flight is lost on purpose, since its points have to count in a live event all the
        // same.
        MissionManagerScript.Instance.EndMission(MissionState.Failed_RudidKilled);
        game.Run(seconds);
        StartGame("desk");
        OpenEvents();
        game.Run(5);
        // No ranking means that nothing was landed, which counts as zero.
        Assert.Equal(points, RunningEvent.PlayerRanking?.score ?? 0);
        var left = Wallet.Tickets;
        services.Clock.Move(TimeSpan.FromDays(2));
        StartGame("desk");
        Assert.True(game.RunUntil(() => EventManager.bIsInitialized, 60));
        // The tickets were counted before the event closed. A flight that has landed keeps the
        // price, and without one the ticket comes back at the next start.
        Assert.Equal(points > 0 ? left : left + 1, Wallet.Tickets);
    }

    [Fact]
    public void Entering_the_next_event_pays_back_the_one_that_was_never_flown()
    {
        Open();
        OpenEvents();
        Assert.True(EntryDeposit.Pay(RunningEvent));
        var missedEvent = RunningEvent;
        services.Clock.Move(TimeSpan.FromDays(2));
        HV_AsyncMultiplayer.Instance!.GetCurrentTime(null);
        // There may be a moment without a running event, so the wait is for one that exists and is
        // another than the missed one.
        Assert.True(game.RunUntil(() => RunningEvent != null && RunningEvent != missedEvent, 60));
        var price = RunningEvent.modeData.CurrencyType == CurrencyType.Tickets ? RunningEvent.modeData.Cost : 0;
        Assert.True(EntryDeposit.Pay(RunningEvent));
        // The first price has been paid back, so only the second is missing. If both cost one
        // ticket, the count goes from 5 to 4, back to 5 and to 4 again. A price in another
        // currency counts as zero here.
        Assert.Equal(Tickets - price, Wallet.Tickets);
    }

    [Fact]
    public void Prizes_say_for_which_standing_they_are()
    {
        Open();
        OpenEvents();
        var rules = RunningEvent.rankRewards;
        rules.Clear();
        // Each text is a measure, a comparison and a number, with "|" between the two ends of a
        // range and "!" between two conditions. A limit is shown by the places that are left for
        // it: "top;<=;3" follows "top;<=;1" and so becomes places 2 to 3. "top;>;50" begins at 51,
        // and "per;<;11" ends at 10%.
        rules.AddRange(new[] { "top;<=;1", "top;<=;3", "top;<>;4|9", "per;<;11", "per;<>;20|30", "per;<=;100", "top;>;50", "score;>=;1000!top;==;7", "score;<>;5|2000" }
            .Select(text => new RwdData(new() { ["cond"] = text })));
        D_Panel_RewardScreen.Open(RunningEvent);
        game.Run(1);
        Assert.Equal(["Place 1", "Places 2 to 3", "Places 4 to 9", "Best 10%", "Best 20–30%", "All who flew", "Place 51+", "1,000 points or more, Place 7", "Score 5–2,000"],
            Scene.Get<D_Panel_RewardScreen>()!.Owner.GetBelow<ScrollView>()!.Owner.GetAllBelow<Button>().Select(row => row.Owner.Name));
    }

    [Fact]
    public void Maintenance_brings_the_player_back_to_the_campaign()
    {
        Open();
        OpenEvents();
        // The event is raised by hand, as if the services had reported maintenance. Enter then
        // closes the message, and the player must be on the mission screen.
        HV_AsyncMultiplayer.OnServerUnderMaintenanceEvent.Raise("", null);
        game.Run(1);
        Press(Key.Enter);
        Assert.Equal(CanvasMissionScreen.Name, Q_StateManager.activeScreen!.Name);
    }
}
