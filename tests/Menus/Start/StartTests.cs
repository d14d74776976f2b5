/*
 * Checks the start of the game up to the menu or the first mission: the agreement, remote
 * configuration, downloads, damaged files, lost saves and starting over. Every game of a test uses
 * the same temporary folder, so disposing of one game and starting another is how a test closes
 * and reopens the program. Where a remote configuration is needed, a first game fetches and stores
 * it from a local server, and the game under test then finds it on the disk. Waiting runs the game
 * until a condition holds or a limit in seconds is reached.
 */
using System.Net;
using System.Net.Sockets;
using System.Text.Json;

namespace Kestrova.Tests;

public sealed class StartTests : IDisposable
{
    /// <summary>
    /// Holds preferences, saves and downloads of all games in a test. It must outlive each of them
    /// and is deleted at the end.
    /// </summary>
    readonly DirectoryInfo playerFolder = Directory.CreateTempSubdirectory();

    public void Dispose() => playerFolder.Delete(recursive: true);

    /// <summary>Starts the game for a player who has done the first lessons, so that the menu comes first.</summary>
    Game Start(string? data = null)
    {
        GameAssemblies.RegisterTemplates();
        var folders = GameFolders.In(playerFolder.FullName);
        // Only the data folder can be replaced, as by a damaged copy; the player's own files stay
        // in the temporary folder.
        var game = new Game(folders: folders with { Data = data ?? folders.Data });
        Scene.Load("Start");
        game.RunUntil(() => Scene.Get<Loader>() != null);
        Scene.Get<Loader>()!.skipFTUE = true;
        return game;
    }

    /// <summary>Runs the game once, in which the agreement is accepted, this remote configuration is read, and these data files are downloaded.</summary>
    void Configure(string reply, Dictionary<string, string>? files = null)
    {
        using var game = new Game(folders: GameFolders.In(playerFolder.FullName));
        // With this stored, later starts of the same test don't show the agreement.
        Prefs.Set(EulaScreen_UGUI.AcceptedKey, 1);
        HVPluginsManager.Initialize();
        // The reply contains the server's address, which is known only once the server exists. The
        // handler reads this variable at each request, so it may be filled in afterwards.
        var encryptedReply = "";
        // The path without its slash is looked up among the files; any other request gets the
        // configuration.
        using var server = new LocalServer(game, request => new(files?.GetValueOrDefault(request.Path[1..]) ?? encryptedReply));
        encryptedReply = CryptoUtil.EncryptData(reply.Replace("URL/", server.Url))!;
        ProjectManager.Instance.gameVariableApiUrl = server.Url;
        var isRead = false;
        GameBalancingPlugin.Initialize("English", shouldDownloadNewsFeedImages: false, () => isRead = true, isNewsFeedsEnabled: false);
        // Without files of its own the test waits just for the configuration, since files that
        // can't be delivered would keep it here.
        server.RunUntil(() => isRead && (files is null || GameBalancingPlugin.IsAllFilesDownloaded()));
    }

    static float SecondsUntil(Game game, Func<bool> condition)
    {
        // Measures in the game's time. The test fails if the condition isn't met within 10
        // seconds.
        var from = Time.Now;
        Assert.True(game.RunUntil(condition, 10));
        return Time.Now - from;
    }

    /// <summary>Waits for the menu, and accepts the agreement before if that is shown.</summary>
    static bool WaitForMenu(Game game, bool withAgreement, float seconds = 2)
    {
        // The button is pressed only when the caller expects the agreement. An unexpected one
        // therefore stays open and keeps the menu from coming, which the result reports.
        if (withAgreement && game.RunUntil(() => game.HasControl("Continue"), 4))
            game.Click("Continue");

        return game.RunUntil(() => Q_StateManager.activeScreen != null, seconds);
    }

    [Fact]
    public void The_menu_opens_on_the_first_start_and_on_the_next()
    {
        // The first round is the installation. The second finds the files of the first, so it no
        // longer counts as one and is the second login.
        foreach (var (firstInstall, starts) in new[] { (1, 1), (0, 2) })
        {
            using var game = Start();
            Assert.True(WaitForMenu(game, withAgreement: firstInstall == 1));
            Assert.Equal("frontend_F", Scene.Current);
            Assert.Equal(RUDID_PanelManager.HomeScreenName, Q_StateManager.activeScreen!.Name);
            Assert.Equal(firstInstall, Prefs.GetInt("FirstInstall"));
            Assert.Equal(starts, Prefs.GetInt("TimesLoggedIn"));
            Assert.Empty(game.Errors);
        }
    }

    [Fact]
    public void A_player_who_closes_the_game_at_the_table_of_a_match_has_the_stake_back_with_the_next_start()
    {
        const int Stake = 300;
        var cash = 0;
        using (var game = Start())
        {
            Assert.True(WaitForMenu(game, withAgreement: true));
            // Read before the stake is paid, so the next start has to restore exactly this amount.
            cash = Wallet.Cash;
            // The game is disposed of right after the payment, with no match begun or finished.
            Assert.True(MatchDeposit.Pay(CurrencyType.Standard, Stake));
        }

        using var next = Start();
        Assert.True(WaitForMenu(next, withAgreement: false));
        Assert.Equal(cash, Wallet.Cash);
    }

    [Fact]
    public void The_first_page_leads_to_the_players_account()
    {
        using var game = Start();
        Assert.True(game.RunUntil(() => game.HasControl("I have an account"), 4));
        game.Click("I have an account");
        Assert.True(game.RunUntil(() => game.HasControl("Password"), 4));
        // The menu must not have opened behind the page for the account.
        Assert.Null(Q_StateManager.activeScreen);
        game.Press(Key.Escape);
        // Leaving the account page leads on to the menu without pressing Continue.
        Assert.True(WaitForMenu(game, withAgreement: false));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_session_reads_as_a_list_of_events()
    {
        using var game = Start();
        // Has to be on before the menu is reached, as the first events belong to the start itself.
        EventLog.IsOn = true;
        Assert.True(WaitForMenu(game, withAgreement: true));
        DailyRewardBonusPopUp.Open();
        game.Run(0.5f);
        game.Click("Claim");
        Wallet.Gold += 100;
        IAPStoreManagerScript.Get!.InternalPurchaseRequest("cash_s");
        // The order and the repetitions count: an event that is added, lost or moved makes the
        // test fail.
        string[] events =
        [
            "FTUE_TOS", "FTUE_TOS_Continue", "Game_Launch", "Session_Start", "Player_Info", "Login", "Rudid_profile", "Cannon_profile",
            "Enhancement_profile", "FTUE_Steps", "Daily_Reward", "Wallet_Update", "FTUE_Steps", "Claim_Daily_Reward_Currency",
            "Wallet_Update", "Wallet_Update", "Wallet_Update", "Purchase_IGO_Content", "Purchase_IGO", "Store",
            "user_click_action",
        ];
        // The name of the event stands after the first two spaces of a line; lines without two
        // spaces in a row are skipped.
        Assert.Equal(events, from line in File.ReadAllLines(EventLog.FilePath) where line.Contains("  ") select line.Split("  ")[1]);
    }

    /// <summary>The reminder is shown at the next start, and not again after that.</summary>
    [Fact]
    public void A_reminder_that_fell_due_while_the_game_was_closed_is_read_at_home()
    {
        // The game is closed at once, so the reminder that is already due can be shown only by a
        // later start.
        using (Start())
            Reminders.Add(new() { pnid = 1, message = "Your drone is whole.", due = DateTime.UtcNow });

        // The first game was closed before its agreement was accepted, so the round that shows the
        // reminder is also the one that has to accept it.
        foreach (var isTold in new[] { true, false })
        {
            using var game = Start();
            Assert.True(WaitForMenu(game, withAgreement: isTold));
            Assert.Equal(isTold, game.RunUntil(() => Scene.GetAll<Text>().Any(text => text.ShownText == "Your drone is whole."), 3));
            LocalPNManager.ScheduleLocalPushNotifications(RudidLocalPNType.DAILY_REWARD_PN);
            Assert.DoesNotContain(Reminders.Waiting, note => $"{note.title} {note.message}".Contains(']'));   // a key without a text
        }
    }

    [Fact]
    public void A_file_that_never_comes_holds_the_start_up_for_five_seconds()
    {
        // The required file is announced but not served by the test, and Configure doesn't wait
        // for it. The next start knows of it from the stored configuration.
        Configure("""
            { "files": [{ "name": "GameData/New.json", "cdnUrl": "http://127.0.0.1/", "md5": "1", "isRequiredOnLaunch": 1 }] }
            """);
        // Turns on the log of the plugins, in which the waiting time is checked below.
        File.WriteAllText(Path.Combine(playerFolder.CreateSubdirectory("shared").FullName, "HVPluginsConfig.txt"),
            """{ "debugFlags": ["hvpluginslogs"] }""");
        using var start = Start();
        var log = new List<string>();
        start.Log.Written += (_, line) => log.Add(line);
        // After 5 seconds the menu is still held back; within 3 more it must be there without the
        // file.
        Assert.False(start.RunUntil(() => Q_StateManager.activeScreen != null, 5));
        Assert.True(start.RunUntil(() => Q_StateManager.activeScreen != null, 3));
        Assert.Contains(log, line => line.Contains("wait for required files in Sec: 5."));
    }

    [Theory]
    [InlineData(true, "loading")]
    [InlineData(false, "frontend_F")]
    public void A_new_player_accepts_the_agreement_and_goes_to_the_first_mission_where_there_is_one(bool hasMission, string next)
    {
        using var game = Start();
        game.Scenes.Sources.Add(MissionScene.Find);
        // An old value must be replaced in both cases, by the mission's scene or by an empty text.
        Prefs.Set(LoadingScene.NextSceneKey, "left over");
        var loader = Scene.Get<Loader>()!;
        var isUp = false;
        // Start has set this for the other tests; here the way of a new player is wanted.
        loader.skipFTUE = false;
        loader.OnInitCompleteEvent += () => isUp = true;

        game.RunUntil(() => loader._SplashImageObj!.Active);
        // The agreement follows the splash picture after 2 seconds, with 0.2 seconds of tolerance.
        Assert.InRange(SecondsUntil(game, () => Scene.Get<EulaScreen_UGUI>() != null), 2, 2.2);
        game.Run(0.5f);
        // Escape isn't consent: even 5 seconds later the start must not have gone on.
        game.Press(Key.Escape);
        game.Run(5);
        Assert.False(isUp);
        game.Press(Key.Enter);
        game.RunUntil(() => isUp);
        var mission = StaticDataFinder.GetMission("Challenge_T1_C1")!;
        if (!hasMission)
            mission.sceneName = "nowhere";

        // Once the start has completed, 5 seconds pass before the first scene is left.
        Assert.InRange(SecondsUntil(game, () => Scene.Current != "bootstrap"), 5, 5.1);
        Assert.Equal(next, Scene.Current);
        Assert.Equal(hasMission ? mission.sceneName : "", Prefs.GetText(LoadingScene.NextSceneKey));
    }

    [Theory]
    [InlineData(false, "Skip")]
    [InlineData(true, "Quit")]
    public void Another_build_stays_on_offer_after_a_look_at_the_store(bool isForced, string refusal)
    {
        var offer = new
        {
            IsSDKEnable = true, IsForceUpdate = isForced, NewVersion = "9.0.0", AppStoreUrlAndroid = "https://store.example/",
        };
        // The offer is serialized twice, because the configuration holds it as a text which is
        // JSON itself.
        Configure(JsonSerializer.Serialize(new { gameVariables = new { forceUpdateConfig = JsonSerializer.Serialize(offer) } }));
        using var game = Start();
        var openedPages = new List<Uri>();
        // Notes the page that the game wants to open, so no browser is needed.
        game.Window.PageWanted += openedPages.Add;
        game.Run(3);
        game.Press(Key.Enter);
        game.Run(3);
        // Looking at the store settles nothing: the game still waits in its first scene for an
        // answer.
        Assert.Equal("bootstrap", Scene.Current);
        Assert.Equal(offer.AppStoreUrlAndroid, Assert.Single(openedPages).AbsoluteUri);
        Assert.Equal($"{Build.Version}|9.0.0", ForceUpdatePopUp_UGUI.buildVersion);
        game.Click(refusal);
        // An optional update can be skipped and leads to the menu; refusing a forced one ends the
        // game.
        Assert.True(isForced ? game.IsQuitting : WaitForMenu(game, withAgreement: false));
    }

    string InstallWithDamagedFile(string file)
    {
        // The copy lies in the player's folder and is deleted with it, so the real data stay
        // unharmed.
        var data = playerFolder.CreateSubdirectory("installed").FullName;
        using (var game = new Game())
            Util.CopyDirectory(game.Folders.Data, data, copySubDirs: true);

        // Single makes the test fail unless exactly one file has this name. The new content breaks
        // off in the middle.
        File.WriteAllText(Directory.GetFiles(data, file, SearchOption.AllDirectories).Single(), "[ {");
        return data;
    }

    [Fact]
    public void Nobody_pays_for_a_mission_whose_file_is_damaged()
    {
        using var game = Start(InstallWithDamagedFile("Challenge_T1_C1.json"));
        game.Scenes.Sources.Add(MissionScene.Find);
        Assert.True(WaitForMenu(game, withAgreement: true));
        game.Run(1);
        game.Press(Key.Enter);
        game.Run(1);
        game.Click("Ok");
        Assert.Equal("frontend_F", Scene.Current);
        // The energy for the mission must not be taken, as the player is back in the menu without
        // having flown.
        Assert.Equal(10, PersistentDataManager.playerData!.m_PlayerEnergyData[0].m_CurrentEnergylevel);
    }

    [Theory]
    [InlineData("gameData.json")]
    [InlineData("rudid.json")]
    [InlineData("LocalizationCSV.csv")]
    public void A_damaged_installation_says_so_and_leaves_the_progress_alone(string file)
    {
        using var start = Start(InstallWithDamagedFile(file));
        Prefs.Set(EulaScreen_UGUI.AcceptedKey, 1);
        start.Run(5);
        // The player isn't loaded with damaged data, so there is no progress in memory that could
        // be saved over the real one.
        Assert.Null(PersistentDataManager.playerData);
        start.Click("Quit");
        Assert.True(start.IsQuitting);
    }

    [Fact]
    public void Downloaded_rows_that_are_missing_or_make_no_sense_give_way_to_those_of_the_game()
    {
        // Each file is unusable in another way, such as an empty list, an object instead of a
        // list, an unknown category or plain text. Only some values in them make sense.
        var downloads = new Dictionary<string, string>
        {
            ["gameData.json"] = """{ "languages": [{ "model": 1, "pk": "\\ud800" }], "constants": [] }""",
            ["mission.json"] = "{}",
            ["weapons.json"] = "[]",
            ["achievement.json"] = """[{ "pk": {} }]""",
            ["rudid.json"] = """
                [{ "pk": "DZ3", "attributes": [], "minTier": 7.0 }, { "pk": "DZ2", "attributes": [], "category": "none such" }]
                """,
            ["EnergyData.json"] = """{ "m_ModeWiseEnergyList": [{ "EnergyMode": 0 }] }""",
            ["LocalizationCSV.csv"] = "Log in first",
            ["LocalizationLite.csv"] = "key#English\nHome#Base",
        };
        // Configure replaces "URL/" with the address of its server.
        Configure(JsonSerializer.Serialize(new
        {
            files = downloads.Keys.Select(name => new { name = "GameData/" + name, cdnUrl = "URL/" + name, md5 = "1" }),
        }), downloads);
        using var game = Start();
        Assert.True(WaitForMenu(game, withAgreement: false));
        // DZ1 isn't in the download and comes from the game's own data, so a short list removes no
        // drone.
        Assert.Equal(["DZ1", "DZ3", "DZ2"], StaticDataFinder.GetAllDrones().Select(drone => drone.pk));
        // A sensible value of a downloaded row is kept, even though the row's attributes are
        // empty.
        Assert.Equal(7, StaticDataFinder.GetRudid("DZ3")!.minTier);
        game.Scenes.Sources.Add(MissionScene.Find);
        game.Run(1);
        game.Press(Key.F1);
        game.Run(1);
        game.Click("Label_Start");
        // Reaching the loading scene shows that the repaired data suffice to begin a mission, not
        // just to open the menu.
        Assert.True(game.RunUntil(() => Scene.Current == "loading", 2));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void The_menu_opens_even_if_the_plugins_cannot_save()
    {
        // A file with the folder's name keeps the folder from being created, so saving there has
        // to fail.
        File.WriteAllText(Path.Combine(playerFolder.FullName, "dunmoregames"), "where their folder should be");
        using var game = Start();
        Assert.True(WaitForMenu(game, withAgreement: true));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_player_whose_save_is_lost_reads_of_it_in_the_menu()
    {
        using (var first = Start())
        {
            Assert.True(WaitForMenu(first, withAgreement: true));
            // Cuts off every save, so no intact one is left to fall back on. The keys are copied
            // to an array first, because the loop writes to the preferences it reads from.
            foreach (var save in Prefs.AllKeys.Where(key => key.StartsWith("player_data_")).ToArray())
                Prefs.Set(save, "<PlayerData");
        }

        using var game = Start();
        Assert.True(WaitForMenu(game, withAgreement: false));
        game.Run(1);
        game.Click("Got it");
        // The message goes away once it is confirmed.
        Assert.False(game.HasControl("Got it"));
    }

    [Fact]
    public void A_service_that_never_answers_costs_three_seconds()
    {
        // Port 0 lets the system pick a free port. The listener takes connections but sends no
        // reply, so only a time limit in the game can end the request.
        using var silent = new TcpListener(IPAddress.Loopback, 0);
        silent.Start();
        Configure("{}");
        using var game = Start();
        // The game must believe that it is online, or it might not ask the service at all.
        game.Web.HasNetwork = () => true;
        ProjectManager.Instance.gameVariableApiUrl = $"http://{silent.LocalEndpoint}/";
        Assert.True(game.RunUntil(() => Q_StateManager.activeScreen != null, 6));
        Assert.Equal(100, HVGameVariable.Instance.GetCashForGold(1));   // the shipped value
    }

    [Fact]
    public void A_paused_game_can_start_over_twice_without_its_progress()
    {
        using var game = Start();
        Assert.True(WaitForMenu(game, withAgreement: true));
        Wallet.Cash += 1000;
        LocalPNManager.ScheduleLocalPushNotifications(RudidLocalPNType.DAILY_REWARD_PN);
        // With the time stopped, starting over must not depend on waits in scaled time.
        Time.Scale = 0;
        ResetAndDestroy.Instance.ClearDeviceData(bWithFBLogout: true);
        ResetAndDestroy.Instance.LoadAndDestroy();   // starts the game over
        // The second call comes before the first restart has run, and must not leave two sets of
        // objects behind.
        ResetAndDestroy.Instance.LoadAndDestroy();
        Assert.True(WaitForMenu(game, withAgreement: false, seconds: 7));   // for a new player the first mission would begin, but this test has none
        // A new player's cash, without the 1000 added above.
        Assert.Equal(500, Wallet.Cash);
        Assert.Equal([10], Reminders.Waiting.Select(note => note.pnid));   // the only one: each start sets it
        // An object that survives the change of scenes would be here twice if a restart created it
        // again.
        Assert.Single(game.Roots, root => root.Name == "StaticUtils");
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_reset_forgets_the_player_and_starts_again()
    {
        using var game = Start();
        Assert.True(WaitForMenu(game, withAgreement: true));
        // These four stand for what a reset does to preferences: the first and the last are
        // cleared, the second is kept, and the third changes from "Asked" to "Done".
        Prefs.Set(Q_StateManager.NextScreenKey, "CanvasMenuHanger");
        Prefs.Set("HasEverLoggedIntoFB", "yes");
        Prefs.Set("FirstTimeGooglePlayPopUp", "Asked");
        Prefs.Set("current_logged_in_skey", "secret");
        // Compared with the names after the reset, this shows objects that were left over or are
        // missing.
        var before = game.Roots.Select(root => root.Name).Order().ToArray();
        var gold = Wallet.Gold;
        Wallet.Gold += 1000;

        RUDID_PanelManager.GoToState(D_Panel_Options.Name);
        game.Run(1);
        // The question is opened while online and confirmed while offline, so deleting has to work
        // without a network.
        game.Web.HasNetwork = () => true;
        game.Click("Delete all progress");
        game.Web.HasNetwork = () => false;
        game.Run(1);
        PersistentDataManager.achievementsToDisplay.Add(
            StaticAchievementManager.BuildAnalyst(StaticDataFinder.GetAchievementFromPK("TinOpener_10")!, loadProgress: false));
        game.Click("Delete");
        Assert.Equal("bootstrap", Scene.Current);
        Assert.Empty(PersistentDataManager.achievementsToDisplay);   // the achievement belonged to the deleted player
        Assert.True(WaitForMenu(game, withAgreement: false, seconds: 7));
        // Neither the 1000 gold added above nor a second starting sum may remain.
        Assert.Equal(gold, Wallet.Gold);
        Assert.Equal(before, game.Roots.Select(root => root.Name).Order());
        Assert.Equal(["", "yes", "Done", ""],
            new[] { Q_StateManager.NextScreenKey, "HasEverLoggedIntoFB", "FirstTimeGooglePlayPopUp", "current_logged_in_skey" }
                .Select(key => Prefs.GetText(key)));
        // Both counters are those of a first start, as if the game had just been installed.
        Assert.Equal(1, Prefs.GetInt("FirstInstall"));
        Assert.Equal(1, Prefs.GetInt("TimesLoggedIn"));
        Assert.Empty(game.Errors);
    }
}
