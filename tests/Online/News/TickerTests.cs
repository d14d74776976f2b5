namespace Kestrova.Tests;

public sealed class TickerTests : IDisposable
{
    readonly PluginGame reader = new();

    public void Dispose() => reader.Dispose();

    static string Line(string text, double hoursAgo) => HVJsonHelper.Serialize(new
    {
        md5 = text, data = TickerUserData.FromText(text).ToJsonString(), timestamp = $"{Util.GetMilliSeconds(DateTime.UtcNow.AddHours(-hoursAgo)) / 1000}",
    })!;

    string Next()
    {
        var text = reader.Receive<string>(callback => HVTickerSystem.GetTickerMessage(callback));
        reader.Run(20);
        return text!;
    }

    [Fact]
    public void Each_fresh_line_is_shown_once_the_oldest_first()
    {
        var lines = Util.CompressToString($"[{Line("new", 1)},{Line("old", 23)},{Line("stale", 25)},{Line("middle", 2)},{{\"md5\":\"empty\"}},null]")!;
        reader.Answer = _ => new(lines);
        Assert.Equal("", Next());
        reader.Start();
        Assert.Equal(["old", "middle", "new", ""], new[] { Next(), Next(), Next(), Next() });
        Assert.Contains("latest=20", reader.GetLastRequest("ticker").Path);
        reader.Answer = _ => new("Log in first");
        Assert.Equal("", Next());
    }

    [Fact]
    public void What_could_not_be_posted_goes_out_with_the_next_line_and_only_once()
    {
        void Post(string text)
        {
            HVTickerSystem.PostUserDataToServer(text);
            reader.Run(20);
        }
        Post("first");
        reader.Start();
        var ok = Util.CompressToString("""{"status":"ok"}""")!;
        reader.Answer = _ => new(ok);
        Post("second");
        Post("third");
        Assert.Equal(["first second", "third"], reader.GetRequests("ticker").Select(request => string.Join(' ',
            new[] { "first", "second", "third" }.Where(Util.DecompressToString(request.Body)!.Contains))));
    }

    [Fact]
    public void Our_service_hands_lines_round()
    {
        using var services = new LocalServices();
        services.Clock.Set(DateTimeOffset.UtcNow);
        ProjectManager.Instance.tickerSystemUrl = services.Url + "ticker/";
        HVTickerSystem.RefreshTickerMessagesFromServer();
        reader.RunUntil(() => HVTickerSystem.ReadAllTickerMessage().Count > 0);
    }
}
