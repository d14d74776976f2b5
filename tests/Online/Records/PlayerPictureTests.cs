using SkiaSharp;

namespace Kestrova.Tests;

public sealed class PlayerPictureTests : IDisposable
{
    readonly Game game = new();
    readonly LocalServer server;
    byte[] reply = [];

    public PlayerPictureTests()
    {
        server = new(game, _ => new(reply));
        new SceneObject("BXManager").Add<BXManager>(manager =>
        {
            manager.app_id = "game";
            manager.secret_key = "word";
        });
    }

    public void Dispose()
    {
        server.Dispose();
        game.Dispose();
    }

    static byte[] Png()
    {
        using var face = SKSurface.Create(new SKImageInfo(4, 3));
        return face.Snapshot().Encode().ToArray();
    }

    /// <summary>Other players choose the address: it may be one that does something with the player's login.</summary>
    [Fact]
    public void Faces_of_others_are_fetched_without_the_players_login()
    {
        using var services = new LocalServer(game, _ => new(Png(), Headers: ("Set-Cookie", "visit=secret; path=/")));
        for (var i = 0; i < 2; i++)
        {
            var login = Web.Send(new(HttpMethod.Get, services.Url + "login") { HasCookies = true });
            services.RunUntil(() => login.HasEnded);
        }

        Picture? face = null;
        var loadedPicture = BXPictures.Load(services.Url + "logout");
        PlayerPictures.Load(services.Url + "logout", null, picture => face = picture);
        HVImageUtil.DownloadImagesOfOthers([services.Url + "logout"], null);
        services.RunUntil(() => face != null && loadedPicture.Width == 4 && services.Requests.Count == 5);
        Assert.Equal(["login visit=secret"], services.Requests.Where(request => request.Headers.ContainsKey("Cookie")).Select(request => $"{request.Path[1..]} {request.Headers["Cookie"]}"));
    }

    [Fact]
    public void Rows_that_show_one_face_share_one_download()
    {
        var answers = new List<string>();
        void Ask(string caller) => PlayerPictures.Load(server.Url + "ada", "ada", face => answers.Add($"{caller} {face.Width}"), _ => answers.Add($"{caller} none"));
        foreach (var text in new[] { "no picture", "" })
        {
            reply = System.Text.Encoding.ASCII.GetBytes(text);
            Ask("list");
            Ask("board");
            var expectedCount = answers.Count + 2;
            server.RunUntil(() => answers.Count == expectedCount);
        }

        Assert.Equal(["board none", "list none", "board none", "list none"], answers);   // each request is answered, even without a picture
        Assert.Equal(2, server.Requests.Count);

        reply = Png();
        var ada = new HV_User { userName = "ada", picUrl = server.Url + "ada" };
        answers.Clear();
        Ask("list");
        Ask("board");
        ada.LoadPicture();
        server.RunUntil(() => ada.pic != null);
        Assert.Equal(["board 4", "list 4"], answers);
        for (var i = 0; i < 5; i++)
            ada.LoadPicture();

        Assert.Equal(4, ada.pic!.Width);
        Assert.Equal(3, server.Requests.Count);

        ada.LoadPicture(bForced: true);
        Assert.Null(ada.pic);
        server.RunUntil(() => ada.pic != null);
        Assert.Equal(4, server.Requests.Count);
    }

    [Theory, InlineData(""), InlineData("file:///etc/passwd")]
    public void An_address_that_leads_nowhere_is_told(string url)
    {
        var isTold = false;
        PlayerPictures.Load(url, "ada", _ => { }, _ => isTold = true);
        server.RunUntil(() => isTold);
        Assert.Empty(server.Requests);
    }
}
