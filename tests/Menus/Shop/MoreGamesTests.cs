/*
 * Checks the list of other games, from its JSON to the page that the settings open. A local server
 * answers each request with the same small picture, and the menu is loaded only after the pictures
 * have arrived.
 */
using SkiaSharp;

namespace Kestrova.Tests;

public sealed class MoreGamesTests : IDisposable
{
    readonly NewPlayer player = new();

    public void Dispose() => player.Dispose();

    /// <summary>The game ships without a list of other games, so the test brings its own.</summary>
    [Fact]
    public void Games_whose_pictures_are_there_have_a_page_each_and_none_has_no_button()
    {
        GameAssemblies.RegisterTemplates();
        PlayerEnergyController.Init();
        RudidRepairController.Init();
        MoreGameController.Instance.Initilize();
        Assert.Empty(MoreGameController.Instance.Shown);
        using var server = new LocalServer(player.Game, _ => new(new SKBitmap(8, 4).Encode(SKEncodedImageFormat.Png, 90).ToArray()));
        // An empty entry in the list must be passed over without an exception.
        MoreGameController.Instance.Read("""{ "GameInfoList": [null] }""");
        MoreGameController.Instance.Read($$"""
            { "GameInfoList": [{ "m_GameName": "One", "m_ImageURL": "{{server.Url}}1.png", "m_GooglePlayStoreLink": "https://one.example/" },
                { "m_GameName": "Bare" }, { "m_GameName": "Two", "m_ImageURL": "{{server.Url}}2.png" }] }
            """);
        // Three games are read but two are awaited: "Bare" has no picture, so it isn't shown.
        // "Two" counts even without a store link.
        server.RunUntil(() => MoreGameController.Instance.Shown.Count == 2);
        Scene.Load("frontend_F");
        player.Game.Run(1);
        player.Game.PressOrClick("settings, Label_MoreGames, One");
        Assert.Equal(MoreGameScreen.Name, Q_StateManager.activeScreen!.Name);
        Assert.Empty(player.Game.Errors);
    }
}
