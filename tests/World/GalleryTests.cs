namespace World.Tests;

public class GalleryTests
{
    [Theory]
    [InlineData("controls", "en"), InlineData("controls", "ar")]
    [InlineData("home", "en"), InlineData("home", "he"), InlineData("sounds", "en")]
    [InlineData("popup", "en"), InlineData("languages", "en"), InlineData("hud-thermal", "ar"), InlineData("icons", "en")]
    [InlineData("dialogs/question", "de"), InlineData("dialogs/agreement", "ru"), InlineData("dialogs/note", "ar")]
    [InlineData("tech-currency", "en"), InlineData("news-pictures", "en"), InlineData("push", "en")]
    [InlineData("lesson-menu", "ar"), InlineData("lesson-battle", "fr")]
    public void Pages_open_without_errors_and_show_all_their_words(string page, string language)
    {
        GameAssemblies.RegisterTemplates();
        using var game = new Game();
        game.Canvases.Language = language;
        game.SystemLanguage = language;
        Scene.Load($"Gallery/{page}");
        game.Run(1);
        Assert.Empty(game.Errors);
        Assert.Empty(Unreadable.Words);
    }

    [Fact]
    public void A_pack_of_a_currency_without_a_tab_is_asked_about_before_gold_is_spent()
    {
        GameAssemblies.RegisterTemplates();
        using var game = new Game();
        var requestedBundles = new List<string>();
        MessageManagerScript.IAPTransactionEventList.Add(requestedBundles.Add);
        Scene.Load("Gallery/tech-currency");
        game.Run(1);
        game.Click("Buy_Spare recorders");
        game.Run(1);
        Assert.Empty(requestedBundles);
        game.Press(Key.Enter);
        game.Run(1);
        Assert.Equal(["Spare recorders"], requestedBundles);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void The_battlefield_never_runs_out_of_soldiers()
    {
        GameAssemblies.RegisterTemplates();
        using var game = new Game();
        var fallen = 0;
        MessageManagerScript.GameObjectDiedEventList.Add((_, _) => fallen++);
        Scene.Load("Gallery/battlefield");
        game.Run(1);
        var initial = CountAlive();
        Assert.InRange(initial, 100, 1000);
        game.Run(40);
        Assert.True(fallen > 20);
        Assert.InRange(CountAlive(), initial - 50, initial);
        Assert.Empty(game.Errors);

        static int CountAlive() => Scene.GetAll<HealthScript>().Count(unit => !unit.m_Dead);
    }
}
