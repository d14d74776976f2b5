/*
 * Checks how pictures at addresses chosen by other players are fetched: without cookies, from
 * public addresses, up to a size limit and with shared downloads. A local server answers with
 * whatever the field "reply" holds at that moment, so a test sets it before it asks. Downloads
 * finish while RunUntil runs the game, so results are checked after its condition holds. The
 * number of requests the server saw proves what was shared, refused or never asked for.
 */
using System.Net;
using SkiaSharp;

namespace Kestrova.Tests;

public sealed class PlayerPictureTests : IDisposable
{
    readonly Game game = new();
    readonly LocalServer server;
    readonly Func<IPAddress, bool> isPublic;
    byte[] reply = [];

    public PlayerPictureTests()
    {
        isPublic = game.Web.IsPublicAddress;   // the server below replaces it, so that its own address counts as public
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

    /// <summary>
    /// The picture is 4 wide and 3 high, so a width of 4 tells the tests that this one arrived and
    /// not some placeholder.
    /// </summary>
    static byte[] Png()
    {
        using var surface = SKSurface.Create(new SKImageInfo(4, 3));
        return surface.Snapshot().Encode().ToArray();
    }

    /// <summary>Other players choose the address: it may be one that does something with the player's login.</summary>
    [Fact]
    public void Pictures_of_others_are_fetched_without_the_players_login()
    {
        using var services = new LocalServer(game, _ => new(Png(), Headers: ("Set-Cookie", "visit=secret; path=/")));
        // The first login receives the cookie and the second sends it back. This proves that
        // cookies work here, without which the check below would show nothing.
        for (var i = 0; i < 2; i++)
        {
            var login = Web.Send(new(HttpMethod.Get, services.Url + "login") { HasCookies = true });
            services.RunUntil(() => login.HasEnded);
        }

        Picture? playerPicture = null;
        // The same address goes through three different loaders, because each of them must leave
        // the login out.
        var loadedPicture = BXPictures.Load(services.Url + "logout");
        PlayerPictures.Load(services.Url + "logout", null, picture => playerPicture = picture);
        HVImageUtil.DownloadImagesOfOthers([services.Url + "logout"], null);
        // Two logins and three pictures make five requests.
        services.RunUntil(() => playerPicture != null && loadedPicture.Width == 4 && services.Requests.Count == 5);
        Assert.Equal(["login visit=secret"],
            services.Requests.Where(request => request.Headers.ContainsKey("Cookie")).Select(request => $"{request.Path[1..]} {request.Headers["Cookie"]}"));
    }

    /// <summary>Other players choose the address: it may be that of the player's router.</summary>
    [Fact]
    public void Pictures_of_others_come_from_the_internet_only()
    {
        Assert.All(["8.8.8.8", "172.32.0.1", "2a00:1450::1", "::ffff:8.8.8.8", "64:ff9b::808:808"], address => Assert.True(isPublic(IPAddress.Parse(address)), address));
        Assert.All(
            ["127.0.0.1", "0.0.0.0", "10.1.2.3", "172.31.0.1", "192.168.1.1", "169.254.169.254", "100.64.0.1", "255.255.255.255",
                "::1", "::", "fe80::1", "fc00::1", "fd12::1", "::ffff:192.168.1.1", "64:ff9b::c0a8:101", "2002:c0a8:101::1"],
            address => Assert.False(isPublic(IPAddress.Parse(address)), address));

        using var router = new LocalServer(game, _ => new(Png()));
        using var website = new LocalServer(game, _ => new("", 302, ("Location", router.Url)));
        // The website passes as public until its first request arrives. From then on the real
        // check applies, so the redirect to the router is judged by it.
        game.Web.IsPublicAddress = address => website.Requests.IsEmpty || isPublic(address);
        var failures = 0;
        PlayerPictures.Load(website.Url, null, _ => { }, _ => failures++);
        website.RunUntil(() => failures == 1);
        Assert.Single(website.Requests);

        // Starts at -1, so that a reported count of 0 can be told from no report.
        var images = -1;
        var port = new Uri(router.Url).Port;
        PlayerPictures.Load(router.Url, null, _ => { }, _ => failures++);
        // A host name must be refused too when it leads to a local address.
        PlayerPictures.Load($"http://localhost:{port}/", null, _ => { }, _ => failures++);
        HVImageUtil.DownloadImagesOfOthers([router.Url], count => images = count);
        var loadedPicture = BXPictures.Load(router.Url);
        // One failure from the redirect and two from the direct loads make 3.
        website.RunUntil(() => failures == 3 && images == 0);
        Assert.NotEqual(4, loadedPicture.Width);
        Assert.Empty(router.Requests);

        var ownServices = Web.Get(router.Url);   // the game's own services may be in the local network
        website.RunUntil(() => ownServices.HasEnded);
        Assert.Single(router.Requests);
    }

    /// <summary>Strangers can send requests to thousands of players, and choose the address of their picture.</summary>
    [Fact]
    public void Strangers_make_no_game_load_pictures_that_nobody_sees()
    {
        reply = Png();
        BXUser CreateUser(string name) => BXUser.Read(WireJson.Read($$"""{"attribs":{"username":"{{name}}","picture_url":"{{server.Url}}{{name}}"} }""")!);
        // Four kinds of request from strangers come first, so a download started by any of them
        // would have reached the server's list along with the opponent's.
        new HV_FriendRequests().AddFriendRequest(new("41", CreateUser("friend"), null));
        new HV_ClanJoinRequests().AddRequest(new(Guid.NewGuid(), CreateUser("member"), null), out _);
        new HV_GiftRequests().AddGiftRequest(new("42") { sender = CreateUser("beggar") });
        new HV_Gifts().AddGift(new("43") { sender = CreateUser("giver") });
        // Creating the user for an opponent does load the picture, because an opponent is shown.
        var opponent = HV_User.Create(CreateUser("opponent"))!;
        server.RunUntil(() => opponent.pic != null);
        Assert.Equal("/opponent", Assert.Single(server.Requests).Path);
    }

    /// <summary>
    /// The limit is 100 × 1024 = 102,400 bytes and includes that size: one byte more is refused.
    /// </summary>
    [Theory, InlineData(100 << 10, true), InlineData((100 << 10) + 1, false)]
    public void Large_pictures_of_others_are_left_out(int bytes, bool isShown)
    {
        // Zeros after the end of the PNG make up the size and do not disturb its decoding.
        reply = [.. Png(), .. new byte[bytes - Png().Length]];
        bool? isLoaded = null;
        PlayerPictures.Load(server.Url, null, _ => isLoaded = true, _ => isLoaded = false);
        server.RunUntil(() => isLoaded != null);
        Assert.Equal(isShown, isLoaded);
    }

    [Fact]
    public void Rows_that_show_one_picture_share_one_download()
    {
        var answers = new List<string>();
        void Ask(string caller) => PlayerPictures.Load(server.Url + "ada", "ada", picture => answers.Add($"{caller} {picture.Width}"), _ => answers.Add($"{caller} none"));
        // Neither a text nor an empty answer is a picture. A failure is not remembered, so the
        // second round asks the server again.
        foreach (var text in new[] { "no picture", "" })
        {
            reply = System.Text.Encoding.ASCII.GetBytes(text);
            Ask("list");
            Ask("board");
            // Answers pile up over both rounds, so the wait is for two more than there were.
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
        // The user has the same address and joins the download already under way.
        ada.LoadPicture();
        server.RunUntil(() => ada.pic != null);
        // Callers who share a download are answered in reverse order, the last one first.
        Assert.Equal(["board 4", "list 4"], answers);
        for (var i = 0; i < 5; i++)
            ada.LoadPicture();

        Assert.Equal(4, ada.pic!.Width);
        // Two failed downloads and one shared one. The five calls above found the picture loaded
        // and asked for nothing.
        Assert.Equal(3, server.Requests.Count);

        // Forcing drops the picture at once and downloads it anew, so it is null until the answer
        // comes.
        ada.LoadPicture(bForced: true);
        Assert.Null(ada.pic);
        server.RunUntil(() => ada.pic != null);
        Assert.Equal(4, server.Requests.Count);
    }

    /// <summary>
    /// An empty address and one that is not on the web are reported through the failure callback,
    /// without an exception or a request.
    /// </summary>
    [Theory, InlineData(""), InlineData("file:///etc/passwd")]
    public void An_address_that_leads_nowhere_is_told(string url)
    {
        var isTold = false;
        PlayerPictures.Load(url, "ada", _ => { }, _ => isTold = true);
        server.RunUntil(() => isTold);
        Assert.Empty(server.Requests);
    }
}
