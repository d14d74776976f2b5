/*
 * Plays one account on several simulated machines, each with its own folder, and checks which
 * progress survives when they differ. StartGame switches to a machine, AddCashAndSave makes
 * progress there, and signing in or starting again lets the services compare both sides. The
 * comparison popup is answered with Left for this machine's progress or Right for that of the
 * services, and then Enter. Other tests replace the services by broken or silent ones, and Settle
 * then connects to the real ones again and checks that nothing was lost.
 */
using System.Net;
using System.Net.Sockets;

namespace Kestrova.Tests;

public sealed class ProgressTests : MultiMachineTest
{
    void Copy(string source, string destination) => TestFolder.Copy(Path.Combine(folder.FullName, source), Path.Combine(folder.FullName, destination));

    /// <summary>Plays on as if the game had been killed when it had written <paramref name="size"/> bytes.</summary>
    void StartFromCutJournal(string machine, string backup, long size)
    {
        // The running game is ended before its folder is overwritten, so that it can't write to
        // the journal that is about to be cut.
        game.Dispose();
        Copy(backup, machine);
        // OpenWrite keeps the content of the file, and SetLength drops what lies behind the given
        // size. A size above the file's length would append zeros instead, so callers stay at or
        // below it. The block closes the file before the game starts and reads it.
        using (var journal = File.OpenWrite(Journal(machine)))
            journal.SetLength(size);

        StartGame(machine);
    }

    /// <summary>
    /// Journals are named by numbers, and the highest is the current one. They are compared as
    /// numbers because as text "9" would come after "10". A name that isn't a number makes Parse
    /// throw.
    /// </summary>
    string Journal(string machine) =>
        Directory.GetFiles(Path.Combine(folder.FullName, machine, "preferences"), "*.journal").MaxBy(file => int.Parse(Path.GetFileNameWithoutExtension(file)))!;

    /// <summary>
    /// Left keeps the 20 that were earned on the laptop, and Right takes over the 3000 that the
    /// desk has saved.
    /// </summary>
    [Theory, InlineData(Key.Left, 20), InlineData(Key.Right, 3000)]
    public void The_progress_that_the_player_keeps_stays_whenever_the_game_is_killed(Key choice, int kept)
    {
        StartGame("desk");
        var start = Wallet.Cash;
        var account = CreateAccount();
        SignIn(account);
        AddCashAndSave(3000);

        StartGame("laptop");
        AddCashAndSave(20);
        SignIn(account);
        Assert.Equal(ComparisonPopup, Popup);
        foreach (var key in (Key[])[Key.Enter, Key.Tab, Key.Enter, Key.Enter, Key.Enter])   // keys pressed in haste decide nothing
            game.Press(key);

        Assert.Equal(ComparisonPopup, Popup);

        // Language and music are changed on the laptop while the question is open, to check at the
        // end that taking over progress from the other machine leaves these settings alone.
        LocalizationPlatform.SelectLanguage(3);
        var language = LocalizationPlatform.GetCurrentLanguage();
        MyAudioSettings.ToggleMusic();
        game.Press(choice);
        // The journal is measured right before and right after the key that decides. The bytes
        // between the two lengths are what the decision writes, and the loop below cuts within
        // this range.
        var before = new FileInfo(Journal("laptop")).Length;
        game.Press(Key.Enter);
        var after = new FileInfo(Journal("laptop")).Length;
        // The folder is copied before the game runs on, so that each round starts from the state
        // right after the decision.
        Copy("laptop", "chosen");
        game.Run(5);
        Assert.NotEqual(ComparisonPopup, Popup);

        var hasDecided = false;
        // The cuts run from nothing of the decision to the whole of it in thirteen steps. With
        // 1000 bytes before and 1600 after, part 0 cuts at 1000, part 3 at 1150 and part 12 at
        // 1600.
        for (var part = 0; part <= 12; part++)
        {
            StartFromCutJournal("laptop", "chosen", before + (after - before) * part / 12);
            // A cut that loses the decision may leave the laptop with its own 20. Once a shorter
            // cut has been enough for the decision, a longer one must not fall back to them.
            Assert.True(Wallet.Cash == start + kept || (!hasDecided && Wallet.Cash == start + 20), $"{Wallet.Cash} in part {part}");
            // For Left both amounts are the same, so it is the missing popup that tells a decision
            // that was kept from one that is still open.
            hasDecided |= Popup != ComparisonPopup && Wallet.Cash == start + kept;
        }

        // Without this the test would also pass if the decision had been lost in each of the
        // rounds.
        Assert.True(hasDecided);

        StartGame("laptop");
        Assert.Equal(start + kept, Wallet.Cash);
        Assert.Null(Popup);
        Assert.True(MyAudioSettings.muteMusic && LocalizationPlatform.GetCurrentLanguage() == language);   // settings stay on their machine
        AddCashAndSave(1);
        StartGame("desk");   // the services tell this machine of the newer progress
        Assert.Equal(ComparisonPopup, Popup);
        game.Press(Key.Right);
        game.Press(Key.Enter);
        StartGame("desk");
        // The laptop's last cash is the 1 that was added after the decision, and the desk has now
        // taken it over with the rest.
        Assert.Equal(start + kept + 1, Wallet.Cash);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void The_game_begins_with_progress_that_was_taken_over_however_the_note_is_closed()
    {
        StartGame("desk");
        SignIn(CreateAccount());
        PersistentDataManager.AdjustExperiencePoints(100);
        AddCashAndSave(1);
        StartGame("laptop");
        SignIn(FetchAccount());
        game.Press(Key.Right);
        game.Press(Key.Enter);
        game.Press(Key.Escape);
        // Taking over progress makes the game begin again at its first scene, even when the note
        // about it is closed with Escape instead of being confirmed.
        Assert.True(game.RunUntil(() => Scene.Current == "bootstrap", 5));
        StartGame("laptop");
        Assert.Equal(D_Panel_RankUP.Name, Popup);   // the rank was reached on the other machine, and not celebrated there
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_player_who_changes_machines_is_asked_only_about_what_was_played()
    {
        StartGame("desk");
        SignIn(CreateAccount());
        PersistentDataManager.AdjustExperiencePoints(10);
        AddCashAndSave(3000);
        StartGame("laptop");
        SignIn(FetchAccount());
        game.Press(Key.Right);
        game.Press(Key.Enter);
        foreach (var machine in new[] { "laptop", "desk", "laptop", "desk" })
        {
            StartGame(machine);
            // A higher session count and a started mission change the save without being progress
            // to ask about, so the machines can alternate without a popup.
            PersistentDataManager.playerData!.SessionCount++;
            Save();
            Assert.Null(Popup);
            game.Scenes.Sources.Add(MissionScene.Find);
            MissionLaunch.StartWithEnergy();
            Assert.True(game.RunUntil(() => Scene.Current == "loading", 10));
            game.Run(5);   // then the player closes the game
        }

        // The loop ended on the desk, so this cash is earned there. The laptop has nothing new of
        // its own and is told that the other progress is newer.
        AddCashAndSave(100);
        StartGame("laptop");
        Assert.Equal(ComparisonPopup, Popup);
        Assert.Equal("Label_Progression_Newer", CloudSave.Instance!.Difference!.MessageKey);
        // Escape leaves the question undecided. The laptop then earns cash itself, and so the
        // message changes from newer progress to progress on both sides.
        game.Press(Key.Escape);
        game.Run(5);
        Assert.Null(Popup);
        AddCashAndSave(1);
        Prefs.Set(Q_StateManager.NextScreenKey, CanvasMenuHanger.Name);   // opens the hangar first, as after a flight
        Scene.Load("frontend_F");
        game.Run(5);
        Assert.Equal(ComparisonPopup, Popup);
        Assert.Equal("Label_Progression_Both", CloudSave.Instance!.Difference!.MessageKey);
        Assert.Empty(game.Errors);
    }

    /// <summary>The player reaches the rank for live events on the first machine, and the second one announces them.</summary>
    [Fact]
    public void An_unlock_that_another_machine_has_announced_is_no_newer_progress()
    {
        StartGame("desk");
        SignIn(CreateAccount());
        PersistentDataManager.SkipLessons();
        PersistentDataManager.AdjustExperiencePoints(1_000_000);
        PersistentDataManager.playerData!.paidRank = PersistentDataManager.GetPlayerLevel();   // no reward for a rank is left
        AddCashAndSave(1);
        StartGame("laptop");
        SignIn(FetchAccount());
        // The decision is made directly, without the popup, and the laptop starts again with the
        // desk's progress.
        ProgressChoice.KeepRemote(CloudSave.Instance!.Difference!);
        StartGame("laptop");
        // The desk has saved without visiting these screens after the rank was reached. The walk
        // through the menus is what makes the laptop announce live events.
        WalkAround();
        Save();
        Assert.True(PersistentDataManager.playerData!.IsLeEventUnlock);   // live events were announced
        StartGame("desk");
        Save();
        // The laptop has saved a changed unlock flag, yet the desk finds no difference that a
        // player would have to decide about.
        Assert.Null(CloudSave.Instance!.Difference);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_player_who_was_signed_out_plays_on_and_can_sign_in_at_any_time()
    {
        StartGame("desk");
        SignIn(CreateAccount());
        // The session key is replaced by one that the services don't know. The next save is turned
        // down, and the game asks for the account.
        Login.Current = Login.Current! with { Key = "worn out" };
        AddCashAndSave(100);
        Assert.Equal(AccountPopup.Name, Popup);
        game.Press(Key.Escape);
        AddCashAndSave(100);
        // This amount includes what was earned after the sign-out. The laptop has to show it at
        // the end, which proves that it reached the services once the player had logged in again.
        var cash = Wallet.Cash;

        RUDID_PanelManager.GoToState(D_Panel_Options.Name);
        game.Run(1);
        game.Click("Log in again");
        game.Run(1);
        game.Click("Name");
        game.Type("Ada Lind");
        // The first password is wrong and leaves the account popup open. The second is right and
        // closes it, so the expected popup is null.
        foreach (var (password, popup) in new[] { ("over the rainbow", AccountPopup.Name), ("over the hills", null) })
        {
            game.Click("Password");
            game.Type(password);
            game.Press(Key.Enter);
            game.Run(5);
            Assert.Equal(popup, Popup);
        }

        Assert.False(game.HasControl("Log in again"));
        Assert.Empty(game.Errors);

        StartGame("laptop");
        SignIn(FetchAccount());
        Assert.Equal(ComparisonPopup, Popup);
        game.Press(Key.Right);
        game.Press(Key.Enter);
        game.Run(5);
        StartGame("laptop");
        Assert.Equal(cash, Wallet.Cash);
    }

    /// <summary>Goes through the menus and back home, and closes all popups on the way.</summary>
    void WalkAround()
    {
        foreach (var screen in new[] { CanvasMenuHanger.Name, CanvasMissionScreen.Name, D_Panel_Options.Name, RUDID_PanelManager.HomeScreenName })
        {
            // Popups are closed before each change of screen, since one may have opened on the
            // screen before. One that opens on the last screen is left to the caller.
            while (Popup != null)
            {
                game.Press(Key.Escape);
                game.Run(1);
            }

            RUDID_PanelManager.GoToState(screen);
            game.Run(1);
            Assert.Equal(screen, Q_StateManager.activeScreen!.Name);
        }
    }

    /// <summary>Connects to the real services again, keeps this machine's progress if the game asks, and waits until it is saved.</summary>
    void Settle(int cash)
    {
        OnlineServices.Use(services.Url);
        game.Run(5);
        // Saving and asking can alternate, so the question is answered for as long as it comes
        // back.
        while (Popup == ComparisonPopup)
        {
            game.Press(Key.Left);
            game.Press(Key.Enter);
            game.Run(5);
        }

        var isSaved = false;
        // The function passes itself as the callback for failure and so repeats until a save
        // succeeds. RunUntil below limits how long that may take.
        void Save() => GameSync.SaveGameOnServer(() => isSaved = true, Save);   // tries again, as the first call may still go to the old address
        Save();
        Assert.True(game.RunUntil(() => isSaved, 60));
        Assert.Equal(cash, Wallet.Cash);
        Assert.Null(Popup);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Menus_work_and_progress_stays_whatever_the_services_answer()
    {
        StartGame("desk");
        var cash = Wallet.Cash;
        // The server's lambda reads this variable at each request, so assigning a new reply in the
        // loop changes what the running server sends. Only /generate_204, the usual probe for a
        // connection, keeps its proper empty answer with status 204.
        var reply = new LocalServer.Response("");
        using var brokenServer = new LocalServer(game, request => request.Path == "/generate_204" ? new("", 204) : reply);
        foreach (var answer in new LocalServer.Response[]
        {
            new("", 500),
            new("null"),
            new("[]"),
            new("{"),
            new("<html>Log in to this hotel</html>"),
            new(new string('[', 100_000)),
            new("""{"success":true}"""),
            new("""{"success":"no"}"""),
            new("""{"success":true,"user_id":"","skey":""}"""),
            new("""{"success":true,"user_id":{},"skey":[1],"is_matched":{},"version_token":[]}"""),
            new("""{"success":true,"is_matched":false,"game_content":"sv2AAAA","version_token":"x"}"""),
            new("""{"success":false,"reason":"version_token is old"}""", 500),
            new("""{"success":false,"reason":"Session cannot be found"}"""),
            new("""{"success":true,"user_id":"somebody","skey":"else","is_matched":true,"version_token":"y"}"""),
            new("""{"success":false,"reason":"User does not exist"}"""),
        })
        {
            reply = answer;
            // The count is taken before the game is sent to the broken server, so that the check
            // at the end of the round proves that this very answer was asked for.
            var requestCount = brokenServer.Requests.Count;
            OnlineServices.Use(brokenServer.Url);
            CloudSave.Instance!.RestartSync();
            AddCashAndSave(10);
            WalkAround();
            Assert.True(brokenServer.Requests.Count > requestCount);
        }

        // Each of the 15 answers above came with 10 cash, which makes 150. An answer added to the
        // list raises this sum by 10.
        Settle(cash + 150);
    }

    [Fact]
    public void Menus_work_while_nobody_answers_and_catch_up_later()
    {
        StartGame("desk");
        var cash = Wallet.Cash;
        // The listener never replies, so frames that wait for replies would hold up the test.
        game.Web.FramesWaitForReplies = false;
        var hasFailed = false;
        // Port 0 lets the system choose a free port, which LocalEndpoint then names. Connections
        // can be opened, but nothing reads or answers them until the end of the block closes the
        // listener.
        using (var silent = new TcpListener(IPAddress.Loopback, 0))
        {
            silent.Start();
            OnlineServices.Use($"http://{silent.LocalEndpoint}/");
            AddCashAndSave(10);
            WalkAround();
            GameSync.SaveGameOnServer(null, () => hasFailed = true);
        }

        Assert.True(SpinWait.SpinUntil(() =>   // the game notices in real time that the silent services have gone
        {
            // The game only moves on when it is stepped, so the condition itself has to do that
            // before it looks at the flag.
            game.Step();
            return hasFailed;
        }, TestTimeout.Max));
        game.Web.FramesWaitForReplies = true;
        Settle(cash + 10);
    }

    [Fact]
    public void A_reset_deletes_the_progress_on_the_machine_and_in_the_services()
    {
        StartGame("desk");
        var start = Wallet.Cash;
        // The identity is noted before the reset. Afterwards the desk must have the starting cash
        // under a new one, for with the old identity the services could bring the deleted progress
        // back.
        var player = PersistentDataManager.currentPlayerId;
        AddCashAndSave(500);
        ResetAndDestroy.Instance.BeginReset();
        game.Run(0.5f);
        game.Click("Yes");
        Assert.True(game.RunUntil(() => Scene.Current == "bootstrap", 5));
        Assert.Empty(game.Errors);
        StartGame("desk");
        Assert.Equal(start, Wallet.Cash);
        Assert.Null(Popup);
        Assert.NotEqual(player, PersistentDataManager.currentPlayerId);
    }
}
