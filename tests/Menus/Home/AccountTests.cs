/*
 * Plays through the life of a player's account on several simulated machines: creating it, logging
 * in and out, saving, resetting and losing it. Each test starts the game under a machine's name,
 * drives the popups by clicks and keys, and lets the game run after each step so that replies can
 * arrive. The machines share the same services, whose clock, database and availability the tests
 * change. When a machine's progress and the account's differ, the game asks which to keep: Left
 * and Enter keep the machine's, Right and Enter take the account's.
 */
using System.Diagnostics;
using System.Net;
using System.Net.Sockets;

namespace Kestrova.Tests;

public sealed class AccountTests : MultiMachineTest
{
    /// <summary>
    /// Needs the account popup to be open. It does not submit anything, so that the caller can
    /// choose between logging in, making a new account and pressing Enter.
    /// </summary>
    void Fill(string name, string password)
    {
        game.Click("Name");
        game.Type(name);
        game.Click("Password");
        game.Type(password);
    }

    void OpenOptions()
    {
        RUDID_PanelManager.GoToState(D_Panel_Options.Name);
        game.Run(1);
    }

    /// <summary>
    /// The card stands for the offer to connect an account, so it must be there before the first
    /// login and gone after it.
    /// </summary>
    static bool IsInvitation(UIFeed card) => card.Name == "News_Account";

    [Fact]
    public void The_first_connection_pays_once_and_a_logout_never_costs_progress()
    {
        StartGame("desk");
        // The amounts are read before connecting, as the reward is checked as a difference: 500
        // cash and 5 gold.
        var cash = Wallet.Cash;
        var gold = Wallet.Gold;
        Assert.Single(UIFeed.Available, IsInvitation).ProcessNewsFeed();   // presses the card
        game.Run(1);
        Fill("Ada Lind", "over the hills");
        game.Click("Log in");   // there is no such account yet
        game.Run(1);
        // The fields still hold the name and password of the refused login. Enter now creates the
        // account, as the reward popup shows.
        game.Click("Password");
        game.Press(Key.Enter);
        game.Run(5);
        Assert.Equal(AccountReward.Name, Popup);
        Assert.Equal(cash + 500, Wallet.Cash);
        Assert.Equal(gold + 5, Wallet.Gold);
        game.Press(Key.Enter);
        Assert.Contains(Scene.Get<CanvasMenuHeader>()!.Owner.GetAllBelow<Text>(), text => text.ShownText.EndsWith("Ada Lind"));
        Assert.True(FacebookManager.LoggedIn && PersistentDataManager.PlayerConnectedToFacebook());
        Assert.DoesNotContain(UIFeed.Available, IsInvitation);

        // The first logout is tried while the services are down. It must end in a message and
        // leave the player logged in with all the money, because the progress could not be saved
        // first.
        services.Restart(meanwhile: () =>
        {
            LogOut();
            Assert.Equal(D_Panel_SimpleOk.Name, Popup);
            game.Press(Key.Enter);
        });
        Assert.Equal(cash + 500, Wallet.Cash);
        Assert.True(FacebookManager.LoggedIn);
        game.Run(40);
        // Makes a change just before the second logout. The music must still be muted afterwards,
        // although the account has been left.
        MyAudioSettings.ToggleMusic();
        LogOut();
        Assert.False(FacebookManager.LoggedIn);
        Assert.True(MyAudioSettings.muteMusic);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_player_who_brings_progress_to_an_account_goes_by_its_name_at_once()
    {
        StartGame("desk");
        SignIn(CreateAccount());
        // Gives the account progress that differs from the laptop's, which gets some experience of
        // its own below. Without a difference there would be no question to answer.
        AddCashAndSave(100);
        StartGame("laptop");
        PersistentDataManager.AdjustExperiencePoints(10);
        AccountPopup.Connect();
        game.Run(1);
        Fill("Ada Lind", "over the hills");
        game.Click("Log in");
        game.Run(5);
        Assert.Equal(ComparisonPopup, Popup);
        game.Press(Key.Left);
        game.Press(Key.Enter);
        game.Run(5);
        Assert.Contains(Scene.Get<CanvasMenuHeader>()!.Owner.GetAllBelow<Text>(), text => text.ShownText.EndsWith("Ada Lind"));
    }

    [Fact]
    public void A_player_can_stop_waiting_for_silent_services_and_later_reads_that_saving_failed()
    {
        StartGame("desk");
        SignIn(CreateAccount());
        // Frames must not wait for replies here, since the listener below accepts connections but
        // never answers. The wait has to be ended by the player's Escape instead.
        game.Web.FramesWaitForReplies = false;
        var hasFailed = false;
        using (var silent = new TcpListener(IPAddress.Loopback, 0))
        {
            // Port 0 lets the system pick a free port, which LocalEndpoint shows once the listener
            // has started. So the start must come before the address is used.
            silent.Start();
            OnlineServices.Use($"http://{silent.LocalEndpoint}/");
            game.Run(1);
            Sync();
            Assert.Equal("PVPLoadingPleaseWait_UGUI", Popup);
            game.Press(Key.Escape);
            game.Run(1);
            Assert.Null(Popup);
            // This save begins while the listener is still open. Leaving the block closes it,
            // which makes the pending call fail and sets the flag that the test waits for.
            GameSync.SaveGameOnServer(null, () => hasFailed = true);
        }

        RunUntil(() => hasFailed);   // the game notices in real time that the silent services have gone
        game.Web.FramesWaitForReplies = true;
        // Nothing is expected to listen at this address, so the next attempt fails instead of
        // staying silent.
        OnlineServices.Use("http://127.0.0.1:9/");
        game.Run(100);   // long enough for the pause between two tries
        Sync();
        game.Run(1);
        Assert.Equal(D_Panel_SimpleOk.Name, Popup);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Sync_and_logout_first_ask_which_progress_to_keep()
    {
        // The desk connects first. The laptop then takes the account's progress and saves 100 more
        // cash to it, which leaves the desk out of date. When the desk returns, both saving and
        // logging out would have to overwrite one side, so each must lead to the question.
        StartGame("desk");
        SignIn(CreateAccount());
        AddCashAndSave(100);
        StartGame("laptop");
        SignIn(FetchAccount());
        game.Press(Key.Right);
        game.Press(Key.Enter);
        StartGame("laptop");
        AddCashAndSave(100);
        StartGame("desk");
        game.Press(Key.Escape);
        Sync();
        Assert.Equal(ComparisonPopup, Popup);
        // Escape leaves the question unanswered, so the logout below must ask it again.
        game.Press(Key.Escape);
        game.Run(1);
        LogOut();
        Assert.Equal(ComparisonPopup, Popup);
        Assert.True(FacebookManager.LoggedIn || PersistentDataManager.PlayerConnectedToFacebook());
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_player_who_has_not_chosen_yet_sees_in_the_settings_that_nothing_is_saved_and_can_choose_there()
    {
        StartGame("desk");
        SignIn(CreateAccount());
        AddCashAndSave(100);
        StartGame("laptop");
        SignIn(FetchAccount());
        // Puts off the choice. The settings must then show the label for a failed sync until the
        // question is answered there.
        game.Press(Key.Escape);
        game.Run(1);
        OpenOptions();
        // Compares the label's key in Value, not the words in ShownText, so the check does not
        // depend on the wording.
        static bool IsUnsaved() => Scene.GetAll<Text>().Any(text => text.Value == "Label_FailedSyncTitle");
        Assert.True(IsUnsaved());
        game.Click("Zuvez account");
        game.Run(1);
        Assert.Equal(ComparisonPopup, Popup);
        game.Press(Key.Left);
        game.Press(Key.Enter);
        game.Run(5);
        Assert.False(IsUnsaved());
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_reset_also_deletes_the_accounts_progress_even_if_the_player_must_log_in_first()
    {
        StartGame("desk");
        SignIn(CreateAccount());
        var player = PersistentDataManager.currentPlayerId;
        // The copy differs from the real login just in its key, which the services don't accept.
        // That forces the reset to ask for the account before it can delete the progress there.
        Login.Current = Login.Current! with { Key = "worn out" };
        AddCashAndSave(100);
        game.Press(Key.Escape);
        ResetAndDestroy.Instance.BeginReset();
        game.Run(0.5f);
        game.Click("Yes");
        game.Run(1);
        Assert.Equal(AccountPopup.Name, Popup);
        Fill("Ada Lind", "over the hills");
        game.Press(Key.Enter);
        // The game returns to its first scene when the reset is done, so this waits for the
        // deletion before the desk is started again.
        Assert.True(game.RunUntil(() => Scene.Current == "bootstrap", 10));
        StartGame("desk");
        SignIn(FetchAccount());
        Assert.Null(Popup);   // no question, since the account's progress was deleted
        Assert.NotEqual(player, PersistentDataManager.currentPlayerId);
    }

    /// <summary>The services may have lost the account, as after a return to an earlier backup.</summary>
    [Fact]
    public void A_player_who_cannot_log_in_to_their_account_any_more_can_leave_it_and_keeps_their_progress()
    {
        StartTwoMachines();
        var cash = Wallet.Cash;
        // The database loses the account in two steps. Without the account and its tokens, the
        // laptop starts but finds its connection expired. Once the game keys are gone as well, it
        // opens the account popup at the start.
        services.UseDatabase(db => db.Execute("DELETE FROM account"));
        services.UseDatabase(db => db.Execute("DELETE FROM account_token"));
        StartGame("laptop");
        Assert.True(AccountConnection.HasExpired);
        services.UseDatabase(db => db.Execute("DELETE FROM game_key"));
        StartGame("laptop");
        Assert.Equal(AccountPopup.Name, Popup);
        // Leaving the account is not on offer at first. The button is there after the login below
        // has failed.
        Assert.False(game.HasControl("Play without account"));
        Fill("Ada Lind", "over the hills");
        game.Press(Key.Enter);
        game.Run(1);
        game.Click("Play without account");
        game.Run(1);
        game.Click("Yes");
        game.Run(5);
        KeepLocalProgress();
        // The same name can be used again, because the old account's row is gone.
        CreateAccountInSettings();
        Assert.Equal("Ada Lind", FacebookManager.Account!.Name);
        Assert.Equal(cash, Wallet.Cash);
        AddCashAndSave(1);
        StartGame("phone");
        SignIn(FetchAccount());
        // The phone has progress of its own, so signing in compares it with the account's. The
        // remote side must hold the cash kept above plus the 1 added since, which shows that the
        // new account really received the progress.
        Assert.Equal(cash + 1, CloudSave.Instance!.Difference!.RemoteProgress!.currency.Find(money => money.pk == "Standard")!.currencyAmount);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Progress_that_was_deleted_on_one_machine_is_reported_on_the_other_which_can_connect_again()
    {
        StartTwoMachines();
        var cash = Wallet.Cash;
        StartGame("desk");
        // Deletes the progress with the desk's login directly at the services, so that the laptop
        // learns of it at its next start and not through anything done there.
        Assert.True(WaitFor(GameService.DeletePlayer(Login.Current!)).Succeeded);
        StartGame("laptop");
        Assert.Contains(Scene.GetAll<Text>(), IsAboutDeletion);
        game.Click("Yes");
        game.Run(1);
        Fill("Ada Lind", "over the hills");
        game.Click("Log in");
        game.Run(5);
        game.Press(Key.Enter);
        game.Run(5);
        KeepLocalProgress();
        // The laptop's copy is now the one that counts: it was kept on the machine and goes to the
        // account again. After one more start the message about the deletion must not return.
        Assert.Equal(cash, Wallet.Cash);
        Assert.True(PersistentDataManager.PlayerConnectedToFacebook());
        StartGame("laptop");
        Assert.DoesNotContain(Scene.GetAll<Text>(), IsAboutDeletion);
        Assert.Empty(game.Errors);

        static bool IsAboutDeletion(Text text) => text.ShownText.StartsWith("The progress in your account was deleted.");
    }

    /// <summary>Starts the game on a desk, and then on a laptop with the same account.</summary>
    void StartTwoMachines()
    {
        StartGame("desk");
        CreateAccountInSettings();
        AddCashAndSave(100);
        StartGame("laptop");
        SignIn(FetchAccount());
        // Takes the account's progress, the opposite choice to KeepLocalProgress. The laptop
        // starts once more, so callers get a game that has begun with that progress and is
        // connected.
        game.Press(Key.Right);
        game.Press(Key.Enter);
        StartGame("laptop");
        Assert.True(PersistentDataManager.PlayerConnectedToFacebook());
    }

    /// <summary>
    /// Answers the question which progress to keep with this machine's. The game asks because the services also know the laptop's first player,
    /// who was never connected.
    /// </summary>
    void KeepLocalProgress()
    {
        Assert.Equal(ComparisonPopup, Popup);
        game.Press(Key.Left);
        game.Press(Key.Enter);
        game.Run(5);
    }

    [Fact]
    public void Progress_of_one_account_is_refused_to_another_with_the_reason()
    {
        StartGame("desk");
        var account = CreateAccount();
        game.Run(1);
        Assert.True(WaitFor(GameService.ConnectAccount(Login.Current!, account.Id, account.Token)).Succeeded);   // connected, but the game doesn't know it
        OpenOptions();
        game.Click("Zuvez account");
        game.Run(1);
        // The progress already belongs to the first account at the services. A second account must
        // therefore be refused, and the label must give that reason instead of a general failure.
        Fill("Bora Lind", "over the hills");
        game.Click("New account");
        game.Run(5);
        Assert.Contains(Scene.GetAll<Text>(), text => text.Value == "Label_SignIn_Taken");
    }

    [Fact]
    public void An_account_whose_reply_was_lost_can_be_made_again_and_too_many_tries_are_refused()
    {
        StartGame("desk");
        // The account now exists at the services while the game knows nothing of it, as if the
        // reply had been lost. Making it again with the same name and password must connect the
        // player.
        CreateAccount();
        CreateAccountInSettings();
        Assert.Equal("Ada Lind", FacebookManager.Account!.Name);

        StartGame("laptop");
        OpenOptions();
        game.Click("Zuvez account");
        game.Run(1);
        Fill("Ada Lind", "");
        // The name stays as it is and the wrong password is typed anew for each try. Ten tries are
        // enough to get the label for too many.
        for (var tries = 0; tries < 10; tries++)
        {
            game.Click("Password");
            game.Type("under the hills");
            game.Press(Key.Enter);
            game.Run(1);
        }

        Assert.Contains(Scene.GetAll<Text>(), text => text.Value == "Label_SignIn_TooOften");
        Assert.Empty(game.Errors);
    }

    /// <summary>
    /// Fails the test if the call has not ended within 5. An ended call may still have failed, so
    /// callers who need success check Succeeded themselves.
    /// </summary>
    ServiceCall WaitFor(ServiceCall call)
    {
        Assert.True(game.RunUntil(() => call.HasEnded, 5));
        return call;
    }

    /// <summary>
    /// Leaves whatever popup follows open, as callers check it: a wait, a failure or the question
    /// which progress to keep.
    /// </summary>
    void Sync()
    {
        OpenOptions();
        game.Click("Zuvez account");
        game.Run(1);
        game.Click("Save now");
        game.Run(1);
    }

    /// <summary>
    /// Needs a player who is not connected, as the account popup must offer a new account. The last
    /// Enter closes the popup that follows, so callers continue without it.
    /// </summary>
    void CreateAccountInSettings()
    {
        OpenOptions();
        game.Click("Zuvez account");
        game.Run(1);
        Fill("Ada Lind", "over the hills");
        game.Click("New account");
        game.Run(5);
        game.Press(Key.Enter);
    }

    [Fact]
    public void A_login_lasts_as_long_as_it_is_used_and_can_be_renewed_after_that()
    {
        StartGame("desk");
        CreateAccountInSettings();
        // After 50 and another 50 days the player is still logged in, although 100 days have
        // passed since the login, so each start must have extended it. After 70 days without use
        // it has ended.
        foreach (var (days, lasts) in new[] { (50, true), (50, true), (70, false) })
        {
            services.Clock.Move(TimeSpan.FromDays(days));
            StartGame("desk");
            game.Run(2);
            Assert.Equal(lasts, FacebookManager.LoggedIn);
        }

        OpenOptions();
        game.Click("Log in again");
        game.Run(1);
        Fill("Ada Lind", "over the hills");
        game.Press(Key.Enter);
        game.Run(5);
        Assert.Equal("Ada Lind", FacebookManager.Account!.Name);
        Assert.False(game.HasControl("Log in again"));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_game_that_is_never_closed_stays_logged_in()
    {
        StartGame("desk");
        CreateAccountInSettings();
        HV_AsyncController.Init();
        HV_AsyncMultiplayer.Init();
        // Four times 25 days make 100, more than the 70 unused days that end a login in the test
        // above. The game is not restarted in between, so it has to renew the login while it runs.
        for (var month = 0; month < 4; month++)
        {
            services.Clock.Move(TimeSpan.FromDays(25));
            game.SetProgramPaused(true);
            game.SetProgramPaused(false);   // a game that goes on asks the services for the time
            game.Run(130);
            AddCashAndSave(1);
        }

        Assert.True(FacebookManager.LoggedIn);
        var areLeaguesSaved = false;
        // The handler is added before the request, so that the reply can't be missed. The request
        // shows that the multiplayer services accept the login after all that time too.
        HV_AsyncMultiplayer.OnUpdateExistingLeaguesSuccessEvent.Add((_, _) => areLeaguesSaved = true);
        HV_AsyncMultiplayer.Instance!.UpdateExistingLeagues(bUpdateExistingEventData: true, null);
        Assert.True(game.RunUntil(() => areLeaguesSaved, 20));
        Assert.Empty(game.Errors);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_player_with_an_account_need_not_win_the_first_mission_again(bool isInMission)
    {
        StartGame("desk");
        CreateAccountInSettings();
        PersistentDataManager.SetMissionEventCompleted(nameof(Mission.Challenge_T1_C1), isInGame: false);
        PersistentDataManager.AdjustExperiencePoints(1000);
        AddCashAndSave(3000);
        var cash = Wallet.Cash;

        game.Dispose();
        game = new(folders: GameFolders.In(Path.Combine(folder.FullName, "laptop")));
        game.Web.FramesWaitForReplies = true;
        game.Scenes.Sources.Add(MissionScene.Find);
        GameAssemblies.RegisterTemplates();
        OnlineServices.Use(services.Url);
        Scene.Load("Start");
        RunUntil(() => game.HasControl("I have an account"));
        // The same button is also offered in the pause popup of the first mission, and this row
        // takes that way. The login must then lead out of the mission to the home screen.
        if (isInMission)
        {
            game.Click("Continue");
            RunUntil(() => MissionManagerScript.Instance != null);
            RUDID_PanelManager.ActivatePopUp(CanvasPopupPause.Name);
            game.Run(1);
        }

        game.Click("I have an account");
        RunUntil(() => game.HasControl("Password"));
        Fill("Ada Lind", "over the hills");
        game.Press(Key.Enter);
        RunUntil(() => Popup == D_Panel_SimpleOk.Name);
        game.Press(Key.Enter);
        RunUntil(() => Q_StateManager.activeScreen?.Name == RUDID_PanelManager.HomeScreenName);
        Assert.Equal(cash, Wallet.Cash);
        Assert.True(FacebookManager.LoggedIn);
        Assert.Empty(game.Errors);
    }

    /// <summary>Runs the game until <paramref name="condition"/> holds. The limit is real time: the game's own clock runs ahead of what is loaded in the background.</summary>
    void RunUntil(Func<bool> condition)
    {
        var clock = Stopwatch.StartNew();
        // Each round gives the game a limit of 1 on its own clock, and real time is checked
        // between rounds. A condition that never comes true thus fails the test instead of running
        // forever.
        while (!game.RunUntil(condition, 1))
            Assert.True(clock.Elapsed < TestTimeout.Max);
    }

    /// <summary>
    /// The second click confirms what the first one asks. The long run gives the game time to save
    /// the progress before it leaves the account, or to report that it could not.
    /// </summary>
    void LogOut()
    {
        OpenOptions();
        game.Click("Zuvez account");
        game.Run(1);
        game.Click("Log out");
        game.Run(1);
        game.Click("Log out");
        game.Run(60);
    }
}
