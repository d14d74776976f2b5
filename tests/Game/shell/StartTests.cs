/*
 * Starts the whole game from its first scene and checks how it reaches the menu: on first and
 * later starts, with a file that can't be fetched, with broken saves and after a reset. Start
 * makes a game on the test's temporary folder, and OpensMenu runs it until a screen is active.
 * Tests that need an earlier session dispose the first game before they start the next one on the
 * same folder, which is how saved data passes between them.
 */
namespace Kestrova.Tests;

public sealed class StartTests : IDisposable
{
    readonly DirectoryInfo player = Directory.CreateTempSubdirectory();

    public void Dispose() => player.Delete(recursive: true);

    Game Start()
    {
        Template.Take(typeof(Loader).Assembly);
        var game = new Game(folders: GameFolders.In(player.FullName));
        Scene.Load("Start");
        return game;
    }

    /// Accepts the agreement where it stands in the way.
    static bool OpensMenu(Game game, bool withAgreement)
    {
        // Without withAgreement the wait is skipped entirely. If the button doesn't come up in
        // time, the code goes on and leaves it to the wait for the menu to fail.
        if (withAgreement && game.RunUntil(() => game.HasControl("Continue"), 4))
            game.Click("Continue");
        return game.RunUntil(() => Q_StateManager.activeScreen != null, 2);
    }

    [Fact]
    public void The_menu_opens_on_the_first_start_and_on_the_next()
    {
        // The game is disposed at the end of each round, so the second one finds what the first
        // has saved: FirstInstall is 0 and the count of logins is 2.
        foreach (var (firstInstall, starts) in new[] { (1, 1), (0, 2) })
        {
            using var game = Start();
            Assert.True(OpensMenu(game, withAgreement: firstInstall == 1));
            Assert.Equal("frontend_F", Scene.Current);
            Assert.Equal("HomeScreen_UGUI", Q_StateManager.activeScreen!.Name);
            Assert.Equal(firstInstall, Prefs.GetInt("FirstInstall"));
            Assert.Equal(starts, Prefs.GetInt("TimesLoggedIn"));
            Assert.Empty(game.Errors);
        }
    }

    [Fact]
    public void A_file_that_never_comes_holds_the_start_up_for_five_seconds()
    {
        using (var game = new Game(folders: GameFolders.In(player.FullName)))
        {
            // Accepted in advance, because the second start below waits for the menu without
            // clicking anything away.
            Prefs.Set(EulaScreen_UGUI.Accepted, 1);
            HVPluginsManager.Initialize();
            var announced = CryptoUtil.EncryptData("""
                { "files": [{ "name": "GameData/New.json", "cdnUrl": "http://127.0.0.1/", "md5": "1", "isRequiredOnLaunch": 1 }] }
                """)!;
            using var server = new LocalServer(game, _ => new(announced));
            ProjectManager.Instance.gameVariableApiUrl = server.Url;
            var isRead = false;
            // Fetches the list that announces a file required on launch. The list has to be read
            // before this game ends, since the next start is to find it.
            GameBalancingPlugin.Initialize("English", false, () => isRead = true, false);
            server.RunUntil(() => isRead);
        }
        using var start = Start();
        Assert.False(start.RunUntil(() => Q_StateManager.activeScreen != null, 5));
        // The menu is not there after 5 seconds but has to come within 3 more, so a missing file
        // delays the start without blocking it.
        Assert.True(start.RunUntil(() => Q_StateManager.activeScreen != null, 3));
    }

    [Fact]
    public void Whoever_has_lost_his_save_reads_of_it_in_the_menu()
    {
        using (var first = Start())
        {
            Assert.True(OpensMenu(first, withAgreement: true));
            // Replaces each save by a text that breaks off in its first tag. The keys are copied
            // to an array first, because the loop writes to the store that they come from.
            foreach (var save in Prefs.AllKeys.Where(key => key.StartsWith("player_data_")).ToArray())
                Prefs.Set(save, "<PlayerData");
        }
        using var game = Start();
        Assert.True(OpensMenu(game, withAgreement: false));
        game.Run(1);
        game.Click("Got it");
        Assert.False(game.HasControl("Got it"));
    }

    [Fact]
    public void A_reset_forgets_the_player_and_starts_again()
    {
        using var game = Start();
        Assert.True(OpensMenu(game, withAgreement: true));
        Prefs.Set("GoToScreen", "CanvasMenuHanger");
        Prefs.Set("HasEverLoggedIntoFB", "yes");
        Prefs.Set("current_logged_in_skey", "secret");
        // Sorted by name, so that only the set of root objects counts. After the reset it must be
        // the same, with nothing left over or doubled.
        var before = game.Roots.Select(root => root.Name).Order().ToArray();

        ResetAndDestroy.Instance.ClearPersonalAndReset();
        game.Step();
        Assert.Equal("bootstrap", Scene.Current);
        Assert.True(game.RunUntil(() => Q_StateManager.activeScreen != null, 2));
        Assert.Equal(before, game.Roots.Select(root => root.Name).Order());
        // The screen to go to and the session key are forgotten, while the note that the player
        // has once logged in survives the reset.
        Assert.Equal(["", "yes", ""], new[] { "GoToScreen", "HasEverLoggedIntoFB", "current_logged_in_skey" }
            .Select(key => Prefs.GetText(key)));
        Assert.Equal((1, 1), (Prefs.GetInt("FirstInstall"), Prefs.GetInt("TimesLoggedIn")));
        Assert.Empty(game.Errors);
    }
}
