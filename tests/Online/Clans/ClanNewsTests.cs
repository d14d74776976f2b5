/*
 * Runs the clan activity poll against a fake backend and reads its behaviour from the requests
 * recorded there. NewsRequests boils each request down to its clan and its since time, and the
 * tests compare these pairs or their number after letting game time pass. xUnit makes a new
 * instance of the class for each test, so the requests of one test are not counted in another.
 */
namespace Kestrova.Tests;

public sealed class ClanNewsTests : IDisposable
{
    readonly FakeBackend backend = new();
    readonly BXClan wolves = new("5f0c2b7e9a1d4e36b8c7d2f4a6e19b03");
    readonly BXClan owls = new("0123456789abcdef0123456789abcdef");

    public void Dispose() => backend.Dispose();

    /// <summary>The requests for news so far: whether for the wolves, and since what time.</summary>
    (bool OfWolves, ulong Since)[] NewsRequests => [.. backend.Requests.Select(request =>
        (request.Contains(wolves.IdToString()), request.Split("since=") is [_, var since] ? ulong.Parse(since) : 0))];

    [Fact]
    public void News_are_asked_for_until_they_have_come()
    {
        backend.AnswerFields = """ "activities":[] """;
        var start = DateTime.UtcNow.AddMinutes(-1);
        var since = (ulong)Brevix.Timer.ConvertToUnixTime(start);
        backend.CreateAnswer = _ => new("""{"status":"error","error":{"code":-40004,"code_str":"E_NOT_MEMBER","message":"Who?"}}""");
        Assert.StartsWith("OnClanActivityFeedFailed", backend.CallAndCollectEvents(_ => ClanActivityManager.StartActivityPoll(wolves, start)));
        backend.CreateAnswer = null;
        // This wait lets the loop ask once more; FetchNextClanActivities then brings the third
        // request without another such wait.
        backend.Game.Run(31);
        Groups.Manager.FetchNextClanActivities();
        backend.Game.Run(1);
        // The first request failed, so the second repeats it. The third asks for what is newer than the second.
        Assert.Equal([(true, since), (true, since)], NewsRequests[..2]);
        // start lies a minute back, so since + 60 is about when the test began.
        Assert.True(NewsRequests[2].Since >= since + 60);

        ClanActivityManager.StopActivityPoll();
        ClanActivityManager.StartActivityPoll(owls);   // the same loop goes on, with another clan
        backend.Game.Run(30);
        Assert.Equal([(false, 0ul)], NewsRequests[3..]);
        ClanActivityManager.StopActivityPoll();
        backend.Game.Run(90);
        Assert.Equal(4, NewsRequests.Length);
    }

    [Fact]
    public void A_new_connection_asks_anew()
    {
        backend.AnswerFields = """ "activities":[] """;
        backend.CallAndCollectEvents(_ => ClanActivityManager.StartActivityPoll(wolves));
        backend.Manager.Owner.Destroy();
        backend.Game.Step();
        new SceneObject("BXManager").Add<BXManager>(manager => { manager.app_id = "app"; manager.secret_key = "s"; });
        backend.CallAndCollectEvents(_ => ClanActivityManager.StartActivityPoll(wolves, onetime: true));
        // A loop left over from the destroyed manager would ask again in this time and push the
        // count past two: one request from the first start, one from the onetime start.
        backend.Game.Run(60);
        Assert.Equal(2, NewsRequests.Length);
    }
}
