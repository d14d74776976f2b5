/*
 * Tests how news feeds are merged, ordered, hidden and given pictures, with PluginGame in the role
 * of the service. CreateFeed and Reply build the answer, and Refresh asks for an update and
 * returns the ids that can be shown. An update holds changes only: the game reports the versions
 * it has, then adds or replaces the feeds it gets and drops those named as deleted.
 */
using System.Text.Json;
using HVPlugins.NewsFeedPlugin;
using NewsFeed = HVPlugins.NewsFeedPlugin.NewsFeed;

namespace Kestrova.Tests;

public sealed class NewsFeedTests : IDisposable
{
    readonly PluginGame game = new();

    public void Dispose() => game.Dispose();

    static string CreateFeed(int id, int position, string extraFields = "") => $$"""{"feedId":{{id}},"position":{{position}},"feedVersion":"{{id}}a"{{extraFields}}}""";

    /// <summary>
    /// The text is compressed first, then encrypted, then written as Base64, so a reader has to
    /// undo these steps in the reverse order.
    /// </summary>
    static string Reply(string feeds, string deletedIds = "") => Convert.ToBase64String(
        CryptoUtil.EncryptBytes(Util.CompressToBytes($$"""{"status":"ok","newsFeeds":[{{feeds}}],"deletedNewsFeed":[{{deletedIds}}]}"""))!);

    /// <summary>Asks the service for news, and returns those that can be shown, in order.</summary>
    string Refresh(string? reply = null)
    {
        // Without a reply, the answer set earlier stays in force.
        if (reply != null)
            game.Answer = _ => new(reply);

        return string.Join(' ', game.Receive<List<NewsFeed>>(NewsFeedManager.GetUpdatedNewsFeedList)!.Select(feed => feed.feedId));
    }

    [Fact]
    public void The_service_only_sends_what_has_changed()
    {
        // Feed 1 comes twice, at 20 and at 5. It ends up behind feed 2 at 10, so the first entry
        // counts. Feeds 1 and 3 tie at 20 and keep their order.
        Assert.Equal("2 1 3", Refresh(Reply($"{CreateFeed(1, 20)},{CreateFeed(2, 10)},{CreateFeed(3, 20)},{CreateFeed(1, 5)}")));
        // Feed 1 is both sent and named as deleted, and stays. Only feed 2 goes.
        Assert.Equal("1 3", Refresh(Reply(CreateFeed(1, 0), "2,1")));
        var knownFeeds = JsonElement.Parse(game.GetLastRequestByPath("news").Body).GetProperty("newsFeedsOnDevice");
        // The request went out before its reply was handled, so it still names feed 2.
        Assert.Equal("""{"2":"2a","1":"1a","3":"3a"}""", knownFeeds.ToString());

        // Index 1 is feed 3. It stays hidden after a restart, until the service sends it again.
        NewsFeedManager.GetNewsFeedList()![1].SetCanShowFlag(false);
        game.Restart();
        Assert.Equal("1", Refresh(Reply("null")));
        Assert.Equal("1 3", Refresh(Reply(CreateFeed(3, 9))));
    }

    [Fact]
    public void News_stay_whatever_the_service_says()
    {
        Refresh(Reply(CreateFeed(1, 1)));
        foreach (var answer in (LocalServer.Response[])[new("", 503), new(""), new("Log in first"), new(new byte[50 << 20]), new(Reply("1")), new(Reply(""))])
        {
            game.Restart();
            game.Answer = _ => answer;
            Assert.Equal("1", Refresh());
        }
    }

    [Fact]
    public void Pictures_are_fetched_once_and_go_when_nobody_looks_at_them()
    {
        var picture = File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "data/Places/Oster_Day.jpg"));
        var feeds = Reply(CreateFeed(1, 1, $",\"urlBanner\":\"{game.Url}a\",\"urlPreview\":\"{game.Url}b\"")
            + "," + CreateFeed(2, 2, $",\"isConditional\":true,\"urlBanner\":\"{game.Url}c\""));
        // The banner of feed 1 is a real picture, but its preview is answered with text, which
        // must not count as downloaded.
        game.Answer = request => request.Path switch { "/news" => new(feeds), "/b" => new("Log in first"), _ => new(picture) };
        Refresh();
        var feed = NewsFeedManager.GetNewsFeedList()![0];
        game.RunUntil(() => feed.Banner.IsDownloaded);
        // A second refresh and some more steps give a repeated download time to show up. The
        // picture of feed 2 isn't requested, as that feed is conditional.
        Refresh();
        game.Run(5);
        Assert.Equal(1, game.CountRequestsByPath("a"));
        Assert.Equal(0, game.CountRequestsByPath("c"));
        Assert.False(feed.Preview.IsDownloaded);

        var kept = Directory.GetFiles(game.PathOf("NewsFeedData"));
        foreach (var (days, isThere) in new[] { (14, true), (16, false) })
        {
            // Age is judged by the last access: after 14 days a picture is kept by Initialize,
            // after 16 it is deleted. The order matters, since the files must still exist for the
            // second round.
            Array.ForEach(kept, file => File.SetLastAccessTimeUtc(file, DateTime.UtcNow.AddDays(-days)));
            NewsFeedManager.Initialize();
            Assert.Equal(isThere, feed.Banner.IsDownloaded);
        }

        // The reply can't be read and the pictures are gone, yet both feeds remain.
        Assert.Equal("1 2", Refresh("Gone"));
    }

    [Fact]
    public void Our_service_tells_of_the_events()
    {
        using var services = new LocalServices();
        ProjectManager.Instance.newsFeedPluginUrl = services.Url + "news";
        Assert.Equal(2, Refresh().Split(' ').Length);
        Assert.Contains("News_Event", NewsFeedManager.GetNewsFeedList()![0].callOfAction);
    }
}
