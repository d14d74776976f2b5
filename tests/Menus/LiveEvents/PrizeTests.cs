/*
 * Plays out how an event's prize and a player's progress move between two machines, a desk and a
 * laptop, that share one account, one set of services and one clock. A typical test flies and
 * sends a score, moves the clock past the event's end, waits until the prize is owed, claims it
 * and compares the gold with an amount noted earlier. The machine in use is in game, while a
 * second one that stays on is parked in otherGame. Game state is read through static classes, so
 * the right machine must be made current first. GoOnline has to follow a StartGame before events
 * can be used.
 */
namespace Kestrova.Tests;

/// <summary>One player on two machines, who wins an event. Its prizes are 80 gold and 900 tokens.</summary>
public sealed class PrizeTests : MultiMachineTest
{
    /// <summary>
    /// The gold part alone. Balance checks expect the gold noted earlier plus 80, so a double
    /// payment would show as plus 160. The tokens are covered by counting owed prizes.
    /// </summary>
    const int Prize = 80;

    /// <summary>The game on the other machine, which stands still.</summary>
    Game? otherGame;

    /// <summary>
    /// The base class can't reach the private otherGame, so it is closed here. It is null when a
    /// test uses one machine or has already closed the second.
    /// </summary>
    public override void Dispose()
    {
        otherGame?.Dispose();
        base.Dispose();
    }

    /// <summary>
    /// Starts the controllers for the current game and waits until the events are loaded.
    /// RunningEvent depends on that, so tests call this again after a restart when they need
    /// events.
    /// </summary>
    void GoOnline()
    {
        HV_AsyncController.Init();
        HV_AsyncMultiplayer.Init();
        Assert.True(game.RunUntil(() => EventManager.bIsInitialized, 60));
        game.Run(2);
    }

    /// <summary>
    /// Looked up anew at each read, so it follows the current machine and the clock. Once the clock
    /// passes an event's end, the same expression gives the next started event; a test that must
    /// recognise an event keeps its league id instead. With no started event, Find returns null,
    /// which the exclamation mark hides from the compiler.
    /// </summary>
    static EventData RunningEvent => HV_AsyncController.EventManager.GetEvents(eGameMode.RANKBASE_EVENT).Find(liveEvent => liveEvent.Status == HV_LeagueStatus.Started)!;

    /// <summary>Flies for the first place of the running event. The services don't know the score yet.</summary>
    void Fly(string machine = "desk", double points = 199_999, bool asGuest = false)
    {
        // A fixed moment, so that flights on two machines in one test fall into the same event. It
        // also sets back a clock that was moved before.
        services.Clock.Set(new(2027, 1, 5, 12, 0, 0, TimeSpan.Zero));
        StartGame(machine);
        // A guest has no account yet. A later SignIn to an account in use then raises the question
        // which progress to keep.
        if (!asGuest)
            SignIn(CreateAccount());

        AddCashAndSave(1);
        GoOnline();
        HV_AsyncController.EventManager.SelectEvent(RunningEvent);
        game.Run(2);
        // Stores the points on the machine. The place comes later, through SendFlight or when the
        // game goes online again.
        EventManager.SavePoints(RunningEvent, points);
    }

    void Win()
    {
        Fly();
        SendFlight();
    }

    /// <summary>
    /// A ranking that is no longer null shows that the services have answered. Tests wait for it
    /// before they move the clock, so that the score is in before the event ends.
    /// </summary>
    void SendFlight()
    {
        HV_AsyncController.EventManager.Send(RunningEvent);
        Assert.True(game.RunUntil(() => RunningEvent.PlayerRanking != null, 20));
    }

    /// <summary>
    /// Parks the running game and empties the field before StartGame, so that the desk stays on
    /// while the laptop starts. The laptop then takes over the account's progress. Call it when
    /// otherGame is free, as a game parked there would be lost from Dispose.
    /// </summary>
    void PlayOnLaptop()
    {
        otherGame = game;
        game = null!;
        StartGame("laptop");
        SignIn(FetchAccount());
        ChooseProgress(isOwn: false);
        GoOnline();
    }

    /// <summary>
    /// Both machines stay on. MakeCurrent must follow the swap, because tests read Wallet,
    /// RunningEvent and others statically and not through game.
    /// </summary>
    void SwitchMachine()
    {
        (game, otherGame) = (otherGame!, game);
        game.MakeCurrent();
    }

    /// <summary>
    /// Needs a parked game. The field is cleared afterwards, or Dispose would close the same game a
    /// second time.
    /// </summary>
    void CloseAndSwitchMachine()
    {
        game.Dispose();
        game = otherGame!;
        otherGame = null;
        game.MakeCurrent();
    }

    /// <summary>Keeps this machine's own progress or the account's, if the game asks which.</summary>
    void ChooseProgress(bool isOwn)
    {
        // Gives the game time to compare its progress with the account's. If they don't differ
        // there is no question, and the method returns without a failure.
        game.Run(5);
        if (CloudSave.Instance!.Difference is not { } difference)
            return;

        if (isOwn)
            ProgressChoice.KeepLocal(difference);
        else
        {
            // Taking the account's progress is followed by a restart, whereas keeping the own
            // progress goes on in the same game. The restart names the laptop, so call this with
            // isOwn false on the laptop.
            ProgressChoice.KeepRemote(difference);
            StartGame("laptop");
        }

        game.Run(5);
    }

    /// <summary>
    /// Claims the local rewards that the inbox knows now and then saves. With none left it pays
    /// nothing, so tests call it again to show that a prize isn't paid twice.
    /// </summary>
    void Claim()
    {
        var inbox = InboxSystemController.Instance;
        inbox.Claim(inbox.ReadKnown().FindAll(item => item.m_RewardInfo.IsLocal));
        AddCashAndSave(10);
    }

    /// <summary>
    /// Move the clock past the event's end first. The two entries are the gold and the tokens; if
    /// the count stays at 1 or goes straight to 4, the wait fails.
    /// </summary>
    void WaitForPrize()
    {
        HV_AsyncMultiplayer.Instance!.GetCurrentTime(null);   // the reply sets the game's clock
        Assert.True(game.RunUntil(() => PersistentDataManager.OwedPrizes.Count == 2, 60));
    }

    /// <summary>
    /// Both machines learn of the prize and both claim it before either progress gives way to the
    /// other. Whichever is kept, the gold must end at 80 above the start and not 160, and the last
    /// Claim must find nothing more to pay.
    /// </summary>
    [Theory, InlineData(true), InlineData(false)]
    public void Two_machines_that_are_on_when_an_event_ends_pay_once(bool isOwn)
    {
        Win();
        var before = Wallet.Gold;
        PlayOnLaptop();
        services.Clock.Move(TimeSpan.FromDays(3));
        WaitForPrize();
        SwitchMachine();
        WaitForPrize();
        Claim();
        SwitchMachine();
        Claim();
        ChooseProgress(isOwn);
        Claim();
        Assert.Equal(before + Prize, Wallet.Gold);
        Assert.Empty(PersistentDataManager.OwedPrizes);
        Assert.Empty(game.Errors);
    }

    /// <summary>A machine runs while the event ends. Its progress can't be saved, as another machine's is newer, and may be given up.</summary>
    [Fact]
    public void A_machine_with_older_progress_keeps_no_prize_for_itself()
    {
        Win();
        PlayOnLaptop();
        // This save makes the account's progress newer than the desk's, which is what the
        // Difference check further down relies on.
        AddCashAndSave(10);
        CloseAndSwitchMachine();
        services.Clock.Move(TimeSpan.FromDays(3));
        WaitForPrize();
        game.Run(5);
        Assert.NotNull(CloudSave.Instance!.Difference);
        services.Clock.Move(TimeSpan.FromHours(3));
        StartGame("laptop");
        GoOnline();
        // The desk has already received the prize but couldn't save it to the account. The laptop
        // must still get both entries, so the desk's receipt mustn't use them up.
        WaitForPrize();
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_machine_that_was_off_for_months_pays_no_old_prize_again()
    {
        Win();
        services.Clock.Move(TimeSpan.FromDays(3));
        WaitForPrize();
        // Saves the prize while it is still unclaimed, so the laptop takes it over and can claim
        // it, while the desk's own copy goes on listing it as owed.
        AddCashAndSave(1);
        PlayOnLaptop();
        var before = Wallet.Gold;
        Claim();
        Assert.Equal(before + Prize, Wallet.Gold);
        services.Clock.Move(TimeSpan.FromDays(100));
        StartGame("laptop");
        PersistentDataManager.AddOwedPrizes([new() { pk = "EventPaid_of_today" }]);   // a new prize moves old ones to the archive
        AddCashAndSave(1);

        // The desk comes back with progress in which the prize is unclaimed, while the account has
        // it paid and archived. After the account's progress is taken, Claim must add nothing: the
        // gold stays at plus 80.
        StartGame("desk");
        ProgressChoice.KeepRemote(CloudSave.Instance!.Difference!);
        StartGame("desk");
        Claim();
        Assert.Equal(before + Prize, Wallet.Gold);
        Assert.Empty(game.Errors);
    }

    /// <summary>The services report a place only once. A player who then keeps the other machine's progress gives up the gold, and can claim it again.</summary>
    [Fact]
    public void A_player_who_goes_on_from_the_machine_that_was_off_still_gets_the_prize()
    {
        Win();
        var before = Wallet.Gold;
        PlayOnLaptop();
        CloseAndSwitchMachine();
        services.Clock.Move(TimeSpan.FromDays(3));
        WaitForPrize();
        Claim();
        ChooseProgress(isOwn: true);
        Assert.Equal(before + Prize, Wallet.Gold);

        StartGame("laptop");
        // Sets the laptop's progress apart without touching the gold, so the drop back to the
        // earlier amount comes from the choice alone.
        Wallet.Cash += 100;
        ChooseProgress(isOwn: true);
        Assert.Equal(before, Wallet.Gold);
        // No WaitForPrize comes before this, so the inbox must already know the prize after the
        // choice.
        Claim();
        Assert.Equal(before + Prize, Wallet.Gold);
        Assert.Empty(game.Errors);
    }

    /// <summary>One machine sleeps while an event ends. Meanwhile the player enters the next event on the other machine.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void A_machine_that_wakes_up_leaves_the_player_in_their_new_event(bool hasFlown)
    {
        Win();
        PlayOnLaptop();
        // Two days end the first event and start the next one. From here RunningEvent on the
        // laptop means the new event, whose league id is kept for comparison.
        services.Clock.Move(TimeSpan.FromDays(2));
        StartGame("laptop");
        GoOnline();
        var leagueId = RunningEvent.league!.id;
        HV_AsyncController.EventManager.SelectEvent(RunningEvent);
        RunningEvent.IsPaidOnce = true;
        RunningEvent.SaveProgress();
        game.Run(2);
        if (hasFlown)
        {
            EventManager.SavePoints(RunningEvent, 199_999);
            HV_AsyncController.EventManager.Send(RunningEvent);
            Assert.True(game.RunUntil(() => RunningEvent.PlayerRanking != null, 20));
        }

        // The desk wakes with the old event selected and collects its prize. That mustn't replace
        // the selection and the paid entry that the laptop saved for the new event.
        SwitchMachine();
        WaitForPrize();
        game.Run(5);
        Assert.Equal(leagueId, RunningEvent.league!.id);
        RUDID_PanelManager.GoToState(LiveEventEntry.EventScreenName);
        Assert.True(game.RunUntil(() => RunningEvent is { bIsSelected: true, IsPaidOnce: true }, 20));

        StartGame("laptop");
        GoOnline();
        Assert.Equal(leagueId, RunningEvent.league!.id);
        Assert.True(RunningEvent.bIsSelected);
        Assert.True(RunningEvent.IsPaidOnce);
        // Without a flight the new event owes no prize, so there is nothing left to wait for.
        if (!hasFlown)
            return;

        services.Clock.Move(TimeSpan.FromDays(2));
        HV_AsyncMultiplayer.Instance!.GetCurrentTime(null);
        // Prizes of the first event may be in the list as well, so only those whose key contains
        // the new league's id are counted.
        Assert.True(game.RunUntil(() => PersistentDataManager.OwedPrizes.Count(prize => prize.pk.Contains(leagueId)) == 2, 60));
        Assert.Empty(game.Errors);
    }

    /// <summary>On the other machine the event's card still shows the price.</summary>
    [Fact]
    public void An_entry_that_was_paid_on_one_machine_costs_nothing_on_the_other()
    {
        services.Clock.Set(new(2027, 1, 5, 12, 0, 0, TimeSpan.Zero));
        StartGame("desk");
        SignIn(CreateAccount());
        PersistentDataManager.SkipLessons();
        PersistentDataManager.UnlockRudid($"{RudidType.DZ2}");
        Wallet.Tickets = 5;
        AddCashAndSave(1);
        GoOnline();
        RUDID_PanelManager.GoToState(LiveEventEntry.EventScreenName);
        game.Run(3);
        PlayOnLaptop();
        HV_AsyncController.EventManager.SelectEvent(RunningEvent);
        // The entry is marked as paid without taking a ticket, so the count of 5 at the end shows
        // that the desk charged nothing.
        RunningEvent.IsPaidOnce = true;
        RunningEvent.SaveProgress();
        game.Run(3);

        SwitchMachine();
        // Makes sure that the desk still holds the outdated state before its card is pressed;
        // otherwise the test would prove nothing.
        Assert.False(RunningEvent.IsPaidOnce);
        Scene.Get<EventEntryProcess>()!.Press(RunningEvent);
        Assert.Equal(EventEntryPopup.Name, Popup);
        game.Press(Key.Enter);
        Assert.True(game.RunUntil(() => PersistentDataManager.gameMode == GameMode.LEMode, 20));
        Assert.Equal(5, Wallet.Tickets);
        Assert.Empty(game.Errors);
    }

    /// <summary>Starts the game of a player who can fly events and matches, and has five tickets.</summary>
    void StartAsAdvancedPlayer()
    {
        services.Clock.Set(new(2027, 1, 5, 12, 0, 0, TimeSpan.Zero));
        StartGame("desk");
        SignIn(CreateAccount());
        PersistentDataManager.SkipLessons();
        PersistentDataManager.AdjustExperiencePoints(1_000_000);
        var player = PersistentDataManager.playerData!;
        player.paidRank = PersistentDataManager.GetPlayerLevel();   // no reward for a rank is left
        player.ISUserDisplayNameCreated = true;
        player.IsLeEventUnlock = true;   // live events were announced
        PersistentDataManager.UnlockRudid($"{RudidType.DZ2}");
        PersistentDataManager.SetDefaultLoadout(StaticDataFinder.GetRudid($"{RudidType.DZ2}")!);
        PersistentDataManager.SetCurrentRudid($"{RudidType.DZ2}");
        Wallet.Tickets = 5;
        // Saved last, so that the account holds all of the above when another machine fetches it.
        AddCashAndSave(1);
    }

    /// <summary>Each machine pays the price back by itself, which mustn't count as a difference.</summary>
    [Fact]
    public void Nobody_is_asked_about_the_price_of_an_event_that_they_never_flew()
    {
        StartAsAdvancedPlayer();
        GoOnline();
        Assert.True(EntryDeposit.Pay(RunningEvent));
        AddCashAndSave(1);
        // Fetched before the event ends, so both machines hold the paid price and both have to pay
        // it back.
        PlayOnLaptop();
        services.Clock.Move(TimeSpan.FromDays(2));
        // The laptop comes twice: its second start shows that the desk's save, with its own
        // refund, raised no question either. The tickets must be back at 5 each time, not at 6
        // after a second refund.
        foreach (var machine in new[] { "laptop", "desk", "laptop" })
        {
            StartGame(machine);
            GoOnline();
            Save();
            Assert.Equal(5, Wallet.Tickets);
            Assert.Null(CloudSave.Instance!.Difference);
        }

        Assert.Empty(game.Errors);
    }

    /// <summary>Both machines have the same progress until the player pays on one.</summary>
    [Fact]
    public void An_event_that_is_paid_on_one_machine_and_flown_on_the_other_has_its_price()
    {
        StartAsAdvancedPlayer();
        PlayOnLaptop();
        StartGame("desk");
        GoOnline();
        HV_AsyncController.EventManager.SelectEvent(RunningEvent);
        Assert.True(EntryDeposit.Pay(RunningEvent));
        Save();
        StartGame("laptop");
        GoOnline();
        // Uses up the price that was paid on the desk. After the event the tickets must be 5 - 1 =
        // 4: 5 would mean that the price was paid back, 3 that it was taken twice.
        EntryDeposit.Spend(RunningEvent);
        Save();
        services.Clock.Move(TimeSpan.FromDays(2));
        StartGame("laptop");
        GoOnline();
        Assert.Equal(4, Wallet.Tickets);
        Assert.Empty(game.Errors);
    }

    /// <summary>
    /// A paid price and a chosen mission are saved on the laptop, then a match is begun on the
    /// desk. Neither may count as a difference when the other machine starts.
    /// </summary>
    [Fact]
    public void Nobody_is_asked_about_an_event_or_a_match_that_they_have_only_begun()
    {
        StartAsAdvancedPlayer();
        PlayOnLaptop();
        PersistentDataManager.SetCurrentRudid($"{RudidType.DZ2}");
        HV_AsyncController.EventManager.SelectEvent(RunningEvent);
        Assert.True(EntryDeposit.Pay(RunningEvent));
        EventMission.Select(RunningEvent, isNewEntry: true);
        Save();   // then the player closes the game
        StartGame("desk");
        Assert.Null(CloudSave.Instance!.Difference);
        Assert.True(MatchDeposit.Pay(CurrencyType.Tickets, 1));
        PersistentDataManager.ReplaceGameModeData(new() { GMode = GameMode.PVPMode }, GameMode.PVPMode);
        Save();
        StartGame("laptop");
        Assert.Null(CloudSave.Instance!.Difference);
    }

    [Fact]
    public void A_flight_counts_also_when_the_player_goes_on_with_the_progress_of_another_machine()
    {
        Fly();
        game.Dispose();
        StartGame("laptop");
        SignIn(FetchAccount());
        ChooseProgress(isOwn: false);
        // Makes the account's progress move on from the desk's, so the desk has a difference to
        // answer.
        AddCashAndSave(100);
        StartGame("desk");
        ProgressChoice.KeepRemote(CloudSave.Instance!.Difference!);
        StartGame("desk");
        GoOnline();
        // Nothing in this test calls Send. The points must outlast the change of progress, and the
        // game must send them by itself once it is online.
        Assert.True(game.RunUntil(() => RunningEvent.PlayerRanking != null, 20));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_flight_that_waits_for_the_services_counts_also_after_a_logout()
    {
        Fly();
        // The flight is still unsent here. It has to survive both leaving the account and taking
        // the account's progress after the new sign-in.
        ResetAndDestroy.Instance.LeaveAccount();
        StartGame("desk");
        SignIn(FetchAccount());
        ProgressChoice.KeepRemote(CloudSave.Instance!.Difference!);
        StartGame("desk");
        GoOnline();
        Assert.True(game.RunUntil(() => RunningEvent.PlayerRanking != null, 20));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Progress_that_moves_into_an_account_in_use_brings_its_place_in_the_event_as_well()
    {
        Fly("laptop", 150_000);
        SendFlight();
        Fly("desk", 180_000, asGuest: true);
        SendFlight();
        var guest = HV_Player.Current!.userName;
        PersistentDataManager.AdjustExperiencePoints(1000);
        SignIn(FetchAccount());
        // The choice is made while the services are away. It must fail without harm: a message
        // appears, the player is still the guest, and Enter leads back to the comparison.
        services.Restart(meanwhile: () =>
        {
            ChooseProgress(isOwn: true);
            Assert.Equal(D_Panel_SimpleOk.Name, Popup);
            Assert.Equal(guest, PersistentDataManager.currentPlayerId);
            game.Press(Key.Enter);
            Assert.Equal(ComparisonPopup, Popup);
        });
        EventManager.SavePoints(RunningEvent, 199_999);   // a flight that the services don't know yet
        game.Press(Key.Left);
        game.Press(Key.Enter);
        game.Run(5);
        GoOnline();
        Assert.NotEqual(guest, HV_Player.Current!.userName);
        // Three scores meet here: 150,000 from the account, 180,000 sent by the guest and 199,999
        // not sent yet. The account must end up with the highest, at rank 1.
        Assert.True(game.RunUntil(() => RunningEvent.PlayerRanking is { score: 199_999, rank: 1 }, 20));
        Assert.True(RunningEvent.IsPaidOnce);
        Assert.Empty(game.Errors);
    }

    /// <summary>
    /// The player chooses which progress to keep, <paramref name="seconds"/> after the event's end: this machine's (<paramref name="isOwn"/>) or the account's. The game
    /// learns of the end half a minute late. With <paramref name="frames"/>, so many frames after the choice the game is killed, or the services restart.
    /// </summary>
    [Theory]
    [InlineData(-1, true), InlineData(0, true), InlineData(0, false), InlineData(31, false)]
    [InlineData(-1, true, 3, true), InlineData(-1, true, 5, false), InlineData(0, true, 5, true), InlineData(0, false, 3, false)]
    public void A_player_who_moves_into_an_account_as_an_event_ends_gets_the_prize_once(int seconds, bool isOwn, int frames = 0, bool isKilled = false)
    {
        services.Clock.Set(new(2027, 1, 5, 12, 0, 0, TimeSpan.Zero));
        StartGame("laptop");
        SignIn(CreateAccount());
        AddCashAndSave(1);
        Fly("desk", asGuest: true);
        SendFlight();
        var guest = PersistentDataManager.currentPlayerId;
        // Read before the clock moves, because RunningEvent stops giving this event once it is
        // over.
        var end = DateTimeOffset.FromUnixTimeSeconds(RunningEvent.league!.endTimeStamp);
        SignIn(FetchAccount());
        services.Clock.Set(end.AddSeconds(seconds));
        KeepChosenProgress();
        if (frames > 0)
        {
            game.Run(frames * Time.SecondsPerFrame);
            // Puts the event's end in the past in all interrupted cases, also in those that chose
            // one second before it.
            services.Clock.Set(end.AddSeconds(10));
            if (isKilled)
                StartGame("desk");
            else
                services.Restart(meanwhile: () => game.Run(60));

            // The interruption may come before or after the move into the account took hold. If
            // the player is still the guest, the question has to be answered again.
            if (PersistentDataManager.currentPlayerId == guest)
            {
                SignIn(FetchAccount());
                KeepChosenProgress();
            }
        }

        game.Run(5);
        // Nothing is claimed here, so the entries stay countable. Two starts, each with 40 more
        // seconds after the prize is there, give a second payment time to appear as a count above
        // 2.
        for (var start = 0; start < 2; start++)
        {
            services.Clock.Move(TimeSpan.FromMinutes(1));
            StartGame("desk");
            GoOnline();
            WaitForPrize();
            game.Run(40);
            Assert.Equal(2, PersistentDataManager.OwedPrizes.Count);
        }

        Assert.Empty(game.Errors);

        // Unlike ChooseProgress, this neither waits nor restarts the game, so the frames counted
        // after it begin right at the choice.
        void KeepChosenProgress()
        {
            if (isOwn)
                ProgressChoice.KeepLocal(CloudSave.Instance!.Difference!);
            else
                ProgressChoice.KeepRemote(CloudSave.Instance!.Difference!);
        }
    }

    /// <summary>The question which progress to keep can come on any screen. This answer gives the player another identity online.</summary>
    [Fact]
    public void A_player_who_keeps_this_progress_while_looking_at_events_still_finds_them_there()
    {
        services.Clock.Set(new(2027, 1, 5, 12, 0, 0, TimeSpan.Zero));
        StartGame("laptop");
        SignIn(CreateAccount());
        AddCashAndSave(1);
        StartGame("desk");
        GoOnline();
        RUDID_PanelManager.GoToState(LiveEventEntry.EventScreenName);
        game.Run(3);
        SignIn(FetchAccount());
        ChooseProgress(isOwn: true);
        // The new identity means that the events are loaded again. Pressing the card before that
        // would find no running event.
        Assert.True(game.RunUntil(() => EventManager.bIsInitialized, 60));
        Scene.Get<EventEntryProcess>()!.Press(RunningEvent);
        game.Run(1);
        Assert.NotNull(Popup);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void The_next_player_on_a_machine_finds_no_prize_of_the_former_one()
    {
        Win();
        services.Clock.Move(TimeSpan.FromDays(3));
        WaitForPrize();
        // Puts the unclaimed prizes into the account before the machine is cleared. The last
        // check, with both entries back after the sign-in, depends on it.
        AddCashAndSave(1);
        ResetAndDestroy.Instance.ClearPersonalAndReset();
        StartGame("desk");
        Assert.DoesNotContain(InboxSystemController.Instance.ReadKnown(), item => item.m_RewardInfo.IsLocal);
        SignIn(FetchAccount());
        ProgressChoice.KeepRemote(CloudSave.Instance!.Difference!);
        StartGame("desk");
        Assert.Equal(2, InboxSystemController.Instance.ReadKnown().Count(item => item.m_RewardInfo.IsLocal));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void What_an_earlier_version_of_the_game_left_in_the_inbox_stays_its_players()
    {
        StartGame("desk");
        GoOnline();
        var me = PersistentDataManager.playerData!.HV_AM_userName;
        var before = Wallet.Gold;
        // Two entries that differ in their player, one for the current player and one for somebody
        // else. The inbox may show the first alone.
        foreach (var player in new[] { me, "somebody" })
            HVPlugins.InboxSystem.Inbox.PushLocalRewardToInbox(
                new() { RewardName = player, RewardData = "2;2|0|5", UniqueIdForDev = $"EventPaid_{player}_7_0" }, 0);

        Assert.Equal([me], InboxSystemController.Instance.ReadKnown().Where(item => item.m_RewardInfo.IsLocal).Select(item => item.m_RewardInfo.RewardName));
        Claim();
        Claim();
        // Plus 10 would mean that the second Claim paid again or that the other player's entry was
        // paid too.
        Assert.Equal(before + 5, Wallet.Gold);
        Assert.Empty(game.Errors);
    }
}
