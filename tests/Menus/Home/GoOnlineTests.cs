/*
 * Checks how a player gets from the menus to live events and matches, which need a login, a
 * display name and a high enough rank. Go performs a step, lets the game run and returns the
 * screen that was reached, while Popup shows what the game asks on the way. The tests take the
 * services down, break single addresses or change the player's account, and then expect the game
 * to recover. StartAsPilot skips the questions about rank and name for tests that are about
 * something else.
 */
namespace Kestrova.Tests;

public sealed class GoOnlineTests : MultiMachineTest
{
    /// <summary>Returns the name of the screen to which the player is led.</summary>
    string Go(Action action)
    {
        action();
        game.Run(5);
        return Q_StateManager.self!.LastScreen!.Name;
    }

    [Fact]
    public void Going_online_asks_for_a_login_and_a_name_only_the_first_time()
    {
        StartGame("desk");
        Go(LiveEventEntry.GOTOMatches);
        Assert.Equal(D_Panel_PVPModeInfoPopup.Name, Popup);   // the player's rank is too low for matches
        game.Press(Key.Enter);

        // Lifts the player far above the rank that matches need, so that the next attempt gets as
        // far as the question for a name.
        PersistentDataManager.AdjustExperiencePoints(1_000_000);
        Go(LiveEventEntry.GOTOMatches);
        Assert.Equal("LoginScreen_UGUI", Popup);
        // Types without a click first, so the name field must already have the keyboard when the
        // popup opens.
        game.Type("Marek");
        Assert.Equal(LiveEventEntry.MatchScreenName, Go(() => game.Press(Key.Enter)));
        Assert.Equal("Marek", HV_Player.Current!.user.name);

        // A new start shows that login and name were stored: neither the events nor the matches
        // may open a popup now.
        StartGame("desk");
        Assert.Equal(LiveEventEntry.EventScreenName, Go(LiveEventEntry.GOTOLiveEvent));
        Assert.Null(Popup);
        Assert.Equal(LiveEventEntry.MatchScreenName, Go(LiveEventEntry.GOTOMatches));
        Assert.Null(Popup);
        Assert.Empty(game.Errors);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Going_online_while_the_services_are_down_ends_in_one_message_and_works_later(bool haveAnsweredBefore)
    {
        StartGame("desk");
        PersistentDataManager.AdjustExperiencePoints(1_000_000);
        PersistentDataManager.playerData!.ISUserDisplayNameCreated = true;
        services.Restart(meanwhile: () =>
        {
            // Without a stored login the game must get one first, so going online fails at an
            // earlier step than for a player who already has one. Both ways must end in a single
            // message.
            if (!haveAnsweredBefore)
                Login.Current = null;

            Go(LiveEventEntry.GOTOLiveEvent);
            game.Run(60);
            // Further attempts during the long run must not pile up more popups. Single fails for
            // none as well as for two.
            Assert.Single(Q_StateManager.self!.popUpHistory);
            Assert.StartsWith("Simple", Popup);   // one of two similar popups, depending on what failed first
        });
        game.Press(Key.Escape);
        Assert.Equal(LiveEventEntry.EventScreenName, Go(LiveEventEntry.GOTOLiveEvent));
        Assert.Null(Popup);
    }

    void StartAsPilot(string machine)
    {
        StartGame(machine);
        PersistentDataManager.AdjustExperiencePoints(1_000_000);
        PersistentDataManager.playerData!.ISUserDisplayNameCreated = true;
    }

    [Fact]
    public void Home_goes_online_as_soon_as_the_services_answer()
    {
        StartAsPilot("desk");
        // The home screen is loaded while nothing answers. Once the services are back, the test
        // presses nothing, so the game has to try again by itself.
        services.Restart(meanwhile: () =>
        {
            Scene.Load("frontend_F");
            game.Run(40);
            Assert.False(HV_AsyncMultiplayer.IsInitialized);
        });
        Assert.True(game.RunUntil(() => EventManager.bIsInitialized, 60));
        Assert.Null(Popup);
    }

    [Fact]
    public void Home_asks_for_the_events_again_when_only_that_answer_got_lost()
    {
        StartAsPilot("desk");
        var settings = HV_ServerLayer.Settings;
        var running = settings.leagueUrlRunning_Live;
        var coming = settings.leagueUrlUpcoming_Live;
        void SetAddresses(string running, string coming)
        {
            // The live and sandbox settings get the same addresses, so the test does not depend on
            // which pair the game uses.
            settings.leagueUrlRunning_Live = running;
            settings.leagueUrlRunning_Sandbox = running;
            settings.leagueUrlUpcoming_Live = coming;
            settings.leagueUrlUpcoming_Sandbox = coming;
        }

        SetAddresses("http://127.0.0.1:9/", "http://127.0.0.1:9/");
        Scene.Load("frontend_F");
        game.Run(20);
        // The multiplayer part has started and just the events are missing. With the addresses put
        // back, the game must ask for the events again without any input.
        Assert.True(HV_AsyncMultiplayer.IsInitialized);
        Assert.False(EventManager.bIsInitialized);
        SetAddresses(running, coming);
        Assert.True(game.RunUntil(() => EventManager.bIsInitialized, 60));
        Assert.Null(Popup);
    }

    /// <summary>The player's name that the services tell others.</summary>
    string FetchNameOnline()
    {
        var name = "";
        // The handler is added before the request and fills the variable that the wait below
        // watches. Multiplayer must have started, as Instance is used without a check, so callers
        // go online first.
        HV_AsyncMultiplayer.OnGetProfileSuccessEvent.Add((player, _) => name = player.name);
        HV_AsyncMultiplayer.Instance!.GetProfile(null, bForced: false, null);
        Assert.True(game.RunUntil(() => name != "", 20));
        return name;
    }

    [Fact]
    public void Others_hear_of_a_new_name()
    {
        StartAsPilot("desk");
        Go(LiveEventEntry.GOTOLiveEvent);
        PlayerName.Change("Marek");
        game.Run(2);
        Assert.Equal("Marek", FetchNameOnline());
        // The second name is changed while the services are down and can't be sent. It must be
        // kept on the machine and reach them after the next start, when the player goes online.
        services.Restart(meanwhile: () =>
        {
            PlayerName.Change("Dvorn");
            game.Run(20);
        });
        StartGame("desk");
        Go(LiveEventEntry.GOTOLiveEvent);
        game.Run(2);
        Assert.Equal("Dvorn", FetchNameOnline());
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_player_who_brings_progress_into_an_account_in_use_gets_its_online_identity(bool restartsGame)
    {
        StartAsPilot("desk");
        SignIn(CreateAccount());
        Go(LiveEventEntry.GOTOLiveEvent);
        // Remembers the online identity that belongs to the account. The laptop first goes online
        // as somebody else, which the check below makes sure of.
        var player = HV_Player.Current!.userName;

        StartAsPilot("laptop");
        Go(LiveEventEntry.GOTOLiveEvent);
        Assert.NotEqual(player, HV_Player.Current!.userName);
        RUDID_PanelManager.GoToState(RUDID_PanelManager.HomeScreenName);
        SignIn(FetchAccount());
        Assert.Equal(ComparisonPopup, Popup);
        // Keeps the laptop's progress but must still replace its identity with the account's. The
        // change needs replies from the services, so the test waits for it.
        game.Press(Key.Left);
        game.Press(Key.Enter);
        Assert.True(game.RunUntil(() => PersistentDataManager.currentPlayerId == player, 10));
        // One row continues in the running game, the other starts it again. This way the new
        // identity must hold both in memory and in what was saved.
        if (restartsGame)
            StartGame("laptop");

        Assert.Equal(LiveEventEntry.EventScreenName, Go(LiveEventEntry.GOTOLiveEvent));
        Assert.Null(Popup);
        Assert.Equal(player, HV_Player.Current!.userName);
        Assert.Equal(player, PersistentDataManager.currentPlayerId);
        Assert.Empty(game.Errors);
    }
}
