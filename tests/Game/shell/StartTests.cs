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

    [Fact]
    public void The_menu_opens_on_the_first_start_and_on_the_next()
    {
        foreach (var (firstInstall, starts) in new[] { (1, 1), (0, 2) })
        {
            using var game = Start();
            Assert.True(game.RunUntil(() => Q_StateManager.activeScreen != null, 2));
            Assert.Equal("frontend_F", Scene.Current);
            Assert.Equal("HomeScreen_UGUI", Q_StateManager.activeScreen!.Name);
            Assert.Equal(firstInstall, Prefs.GetInt("FirstInstall"));
            Assert.Equal(starts, Prefs.GetInt("TimesLoggedIn"));
            Assert.Empty(game.Errors);
        }
    }

    [Fact]
    public void A_reset_forgets_the_player_and_starts_again()
    {
        using var game = Start();
        Assert.True(game.RunUntil(() => Q_StateManager.activeScreen != null, 2));
        Prefs.Set("GoToScreen", "CanvasMenuHanger");
        Prefs.Set("HasEverLoggedIntoFB", "yes");
        Prefs.Set("current_logged_in_skey", "secret");
        var before = game.Roots.Select(root => root.Name).Order().ToArray();

        ResetAndDestroy.Instance.ClearPersonalAndReset();
        game.Step();
        Assert.Equal("bootstrap", Scene.Current);
        Assert.True(game.RunUntil(() => Q_StateManager.activeScreen != null, 2));
        Assert.Equal(before, game.Roots.Select(root => root.Name).Order());
        Assert.Equal(["", "yes", ""], new[] { "GoToScreen", "HasEverLoggedIntoFB", "current_logged_in_skey" }
            .Select(key => Prefs.GetText(key)));
        Assert.Equal((1, 1), (Prefs.GetInt("FirstInstall"), Prefs.GetInt("TimesLoggedIn")));
        Assert.Empty(game.Errors);
    }
}
