/*
 * Tests the ticker in both directions: lines fetched from the service and shown one by one, and
 * the player's own lines posted to it. GetTickerMessage hands out what is stored and fetches more
 * in the background, so Next runs the game for a while after each call. Stored lines and unsent
 * posts have to survive a restart.
 */
namespace Kestrova.Tests;

public sealed class TickerTests : IDisposable
{
    readonly PluginGame game = new();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The timestamp is text in whole seconds, hence the division by 1000, and data is JSON inside
    /// a JSON string.
    /// </summary>
    static string Line(string text, double hoursAgo) => HVJsonHelper.Serialize(new
    {
        md5 = text, data = TickerUserData.FromText(text).ToJsonString(), timestamp = $"{Util.GetMilliSeconds(DateTime.UtcNow.AddHours(-hoursAgo)) / 1000}",
    })!;

    string Next()
    {
        var text = game.Receive<string>(callback => HVTickerSystem.GetTickerMessage(callback));
        game.Run(20);
        return text!;
    }

    [Fact]
    public void Each_fresh_line_is_shown_once_the_oldest_first()
    {
        // The line of 23 hours ago is still shown and the one of 25 hours ago isn't. An entry
        // without data and a null are skipped without losing the others.
        var lines = Util.CompressToString($"[{Line("new", 1)},{Line("old", 23)},{Line("stale", 25)},{Line("middle", 2)},{{\"md5\":\"empty\"}},null]")!;
        game.Answer = _ => new(lines);
        // Nothing is stored yet, so the first call gives an empty text while the lines are being
        // fetched.
        Assert.Equal("", Next());
        game.Restart();
        Assert.Equal(["old", "middle", "new", ""], new[] { Next(), Next(), Next(), Next() });
        Assert.Contains("latest=20", game.GetLastRequestByPath("ticker").Path);
        game.Answer = _ => new("Log in first");
        Assert.Equal("", Next());
    }

    [Fact]
    public void What_could_not_be_posted_goes_out_with_the_next_line_and_only_once()
    {
        void Post(string text)
        {
            HVTickerSystem.PostUserDataToServer(text);
            game.Run(20);
        }
        // The default answer is 503, so this post fails and has to be kept.
        Post("first");
        game.Restart();
        var ok = Util.CompressToString("""{"status":"ok"}""")!;
        game.Answer = _ => new(ok);
        Post("second");
        Post("third");
        // Requests are counted from the restart on, which leaves out the failed one. The next post
        // carries both texts, and the one after it only its own.
        Assert.Equal(["first second", "third"], game.GetRequestsByPath("ticker").Select(request => string.Join(' ',
            new[] { "first", "second", "third" }.Where(Util.DecompressToString(request.Body)!.Contains))));
    }

    [Fact]
    public void Our_service_hands_lines_round()
    {
        using var services = new LocalServices();
        // A line's age decides whether it is shown, so the service's clock is brought to the real
        // time.
        services.Clock.Set(DateTimeOffset.UtcNow);
        ProjectManager.Instance.tickerSystemUrl = services.Url + "ticker/";
        HVTickerSystem.RefreshTickerMessagesFromServer();
        game.RunUntil(() => HVTickerSystem.ReadAllTickerMessage().Count > 0);
    }
}
