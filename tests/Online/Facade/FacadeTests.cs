/*
 * Runs one game against a small local server that answers requests for the time, and collects the
 * events as short texts. Tests choose the answers through two fields that the server reads at each
 * request, so they may be changed after construction but before the request goes out. The prize
 * tests use the same list of events for the outcome of UnpaidPrizes.
 */
namespace Kestrova.Tests;

public sealed class FacadeTests : IDisposable
{
    readonly Game game = new();
    readonly LocalServer server;
    readonly List<string> events = [];

    /// <summary>The backend's answer to a request for the time.</summary>
    Func<LocalServer.Response> createTimeReply = () => new("""{"status":"ok","timestamp":1000}""");

    /// <summary>The time that the game's own service answers, which is asked if the backend fails.</summary>
    string otherTime = "1200";

    public FacadeTests()
    {
        // Any path without "current_time" gets the second clock's answer.
        server = new(game, request => request.Path.Contains("current_time") ? createTimeReply() : new(otherTime));
        HVPluginsManager.Initialize();
        OnlineServices.Use(server.Url);
        HV_AsyncMultiplayer.OnAsyncSuccessEvent.Add((seconds, _) => events.Add($"begin {seconds}"));   // the clock is known
        HV_AsyncMultiplayer.OnAsyncFailedEvent.Add((code, message, _) => events.Add($"no begin {code} {message}"));
        HV_AsyncMultiplayer.OnCurrentTimeSuccessEvent.Add((_, tag) => events.Add($"time {tag}"));
        HV_AsyncMultiplayer.OnNetworkFailureEvent.Add((code, message, _) => events.Add($"{code} {message}"));
    }

    /// <summary>
    /// Takes things down in reverse: the server was built on the game, so it goes first.
    /// </summary>
    public void Dispose()
    {
        server.Dispose();
        game.Dispose();
    }

    /// <summary>
    /// The two frames are enough for the time to be asked for and answered, as the first test finds
    /// both events right after this.
    /// </summary>
    HV_AsyncMultiplayer Begin()
    {
        HV_AsyncMultiplayer.Init();
        game.Step();
        game.Step();
        return HV_AsyncMultiplayer.Instance!;
    }

    /// <summary>
    /// Empties the list, so the next check sees just what happened since.
    /// </summary>
    string TakeEvents()
    {
        var all = string.Join(", ", events);
        events.Clear();
        return all;
    }

    [Fact]
    public void The_backends_clock_goes_on_in_the_game_and_is_asked_again_after_a_gap()
    {
        var online = Begin();
        Assert.Equal("time , begin 1000", TakeEvents());
        // Stops the scaled time. The backend's clock must go on regardless: 0.25 seconds still
        // show 1000, and 10.25 show 1010.
        Time.Scale = 0;
        game.Run(0.25f);
        Assert.Equal(DateTime.UnixEpoch.AddSeconds(1000), online.CurrentDateTime);
        game.Run(10);
        Assert.Equal(1010, online.TimeInSeconds);
        Assert.Equal("", TakeEvents());

        var late = 0.0;
        var before = Time.RealMillis / 1000.0;
        // Starting from the present reading avoids a jump now; raising late to 10 then makes one
        // frame seem to last ten seconds.
        game.RealClock = () => before + late;
        late = 10;
        game.Step();
        // The gap isn't added, which would give 1020. The time stays at 1010 until the backend is
        // asked again.
        Assert.Equal(1010, online.TimeInSeconds);
        game.Step();
        Assert.Equal("time sync", TakeEvents());
    }

    [Fact]
    public void Nobody_waits_for_the_last_prizes_when_no_clock_answers()
    {
        // Neither answer can be read as a time, so both clocks fail.
        createTimeReply = () => new("?");
        otherTime = "?";
        CollectLastPrizes();
        Assert.True(game.RunUntil(() => events.Contains("not paid"), 60));
    }

    /// <summary>With a key that is no longer valid, nobody could ever claim the prizes.</summary>
    [Theory, InlineData(-10008, "not paid"), InlineData(-10002, "paid")]
    public void The_last_prizes_wait_for_a_login_that_may_still_succeed(int refusalCode, string outcome)
    {
        CollectLastPrizes();
        // The code of the failure is raised before the login is given up, since it decides the
        // outcome: -10008 ends in "not paid", -10002 in "paid".
        HV_AsyncMultiplayer.OnLoginFailureEvent.Raise(refusalCode, "", null);
        HV_AsyncController.OnLoginGivenUp.Raise();
        game.Step();
        Assert.Contains(outcome, events);
    }

    /// <summary>
    /// Prepares the data, a user name and the save object before Collect starts, which reports to
    /// the list in one of two ways.
    /// </summary>
    void CollectLastPrizes()
    {
        StaticDataManager.InitFromGenericDTO(LoadGameStaticData.RetrieveGameStaticData("gameData.json"));
        PersistentDataManager.LoadPlayerData("", "");
        PersistentDataManager.playerData!.HV_AM_userName = "ada";
        new SceneObject("Saves").Add<CloudSave>();
        UnpaidPrizes.Collect(() => events.Add("paid"), () => events.Add("not paid"));
    }
}
