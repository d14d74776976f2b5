/*
 * Checks how the game learns the time and whether it is online, using an HTTP LocalServer and a
 * UDP socket that plays an NTP server. SetTimeSources writes the list of sources into a data
 * folder that each test's game is given, and must run before StartInternetMonitoring. RunUntil
 * then drives the game until the monitor has reached a verdict. Dispose closes the socket and
 * deletes the folder after each test.
 */
using System.Buffers.Binary;
using System.Net;
using System.Net.Sockets;
using System.Text.Json;

namespace Kestrova.Tests;

public sealed class InternetTests : IDisposable
{
    const long NewYearMs = 1_704_067_200_000;   // 2024
    /// <summary>
    /// NTP counts from 1900 and Unix time from 1970: 70 years with 17 leap days are 25,567 days of
    /// 86,400 seconds.
    /// </summary>
    const long SecondsFrom1900To1970 = 2_208_988_800;

    readonly DirectoryInfo data = Directory.CreateTempSubdirectory("internet");
    readonly UdpClient timeServer = new(new IPEndPoint(IPAddress.Loopback, 0));

    public void Dispose()
    {
        timeServer.Dispose();
        data.Delete(recursive: true);
    }

    /// <summary>Answers the next NTP request with half a second past New Year.</summary>
    async Task AnswerOnce()
    {
        var question = await timeServer.ReceiveAsync();
        var answer = new byte[48];   // the time stands at 40: seconds since 1900, then the fraction of a second
        // 1,704,067,200 + 2,208,988,800 = 3,913,056,000, which still fits an unsigned 32-bit
        // number but not a signed one.
        BinaryPrimitives.WriteUInt32BigEndian(answer.AsSpan(40), (uint)(NewYearMs / 1000 + SecondsFrom1900To1970));
        // The fraction counts in units of 1/2^32 second, so setting its top bit alone means one
        // half, the 500 ms the test expects.
        answer[44] = 0x80;
        await timeServer.SendAsync(answer, question.RemoteEndPoint);
    }

    void SetTimeSources(params string[] sources)
    {
        var folder = data.CreateSubdirectory("HalvernGamesData/game_variable_api_files/cdn_files").FullName;
        File.WriteAllText(Path.Combine(folder, HVInternetConfigData.fileName),
            JsonSerializer.Serialize(new { timeServersList = sources, timeoutInMillis = 60_000 }));   // long, since a busy machine answers late
    }

    [Fact]
    public void The_clock_runs_on_from_the_first_time_source_that_answers()
    {
        using var game = new Game(folders: GameFolders.CreateTemporary() with { Data = data.FullName });
        // The first source always fails with 500, so the time can only come from the second one,
        // the UDP socket.
        using var server = new LocalServer(game, _ => new("", 500));
        SetTimeSources(server.Url + "generate_204", $"127.0.0.1:{((IPEndPoint)timeServer.Client.LocalEndPoint!).Port}");
        // Not awaited, because the question is sent only once monitoring runs below; the socket is
        // already bound, so no packet can come too early.
        _ = AnswerOnce();

        HVInternetConnection.StartInternetMonitoring();
        server.RunUntil(() => HVTimer.Instance.IsInitialized);
        Assert.Equal(NewYearMs + 500, HVInternet.Instance.CurrentRealTimeMillis);
        Assert.Equal(NewYearMs + 500, HVTimer.Instance.CurrentMilliSeconds);
        game.Run(1);
        // One second of game time adds 1000 ms to the 500 that the server gave.
        Assert.Equal(NewYearMs + 1500, HVTimer.Instance.CurrentMilliSeconds);
    }

    [Fact]
    public void Services_that_come_late_bring_the_game_online_at_once()
    {
        using var game = new Game(folders: GameFolders.CreateTemporary() with { Data = data.FullName });
        // The configured source is the root path, which gets 503 and takes the game offline; only
        // the path /generate_204 gets 204.
        using var server = new LocalServer(game, request => new("", request.Path == "/generate_204" ? 204 : 503, ("Date", "Mon, 01 Jan 2024 00:00:00 GMT")));
        SetTimeSources(server.Url);
        HVInternetConnection.StartInternetMonitoring();
        server.RunUntil(() => !HVInternetConnection.IsInternetConnected);
        OnlineServices.Use(server.Url);
        game.Run(0.5f);
        Assert.True(HVInternetConnection.IsInternetConnected);
    }

    [Theory]
    [InlineData("192.168.1.5:5077", "http://192.168.1.5:5077/")]
    [InlineData("localhost:5077", "http://localhost:5077/")]
    [InlineData("https://example.org/game", "https://example.org/game/")]
    [InlineData("ftp://example.org", "")]
    [InlineData("my server", "")]
    public void An_address_of_services_counts_as_people_write_it(string written, string url)
    {
        using var game = new Game(folders: GameFolders.CreateTemporary() with { Data = data.FullName });
        var warnings = 0;
        game.Log.Written += (level, _) => warnings += level == LogLevel.Warning ? 1 : 0;
        OnlineServices.Use(written);
        Assert.Equal(url, OnlineServices.Url);
        Assert.Equal(url == "" ? 1 : 0, warnings);
    }

    [Fact]
    public void The_game_goes_offline_when_no_source_answers_and_online_when_one_does()
    {
        using var game = new Game(folders: GameFolders.CreateTemporary() with { Data = data.FullName });
        var isUp = false;
        using var server = new LocalServer(game, _ => new("", isUp ? 204 : 503, ("Date", "Mon, 01 Jan 2024 00:00:00 GMT")));
        SetTimeSources(server.Url);

        HVInternetConnection.StartInternetMonitoring();
        // The game counts as connected until the sources have failed, so this holds before any
        // reply.
        Assert.True(HVInternetConnection.IsInternetConnected);
        server.RunUntil(() => !HVInternetConnection.IsInternetConnected);
        OnlineServices.Use("http://127.0.0.1:5077");   // services on this machine need no internet
        Assert.True(HVInternetConnection.IsInternetConnected);
        // Without an address the verdict of the failed sources counts again, so the wait below
        // starts offline.
        OnlineServices.Use("");
        isUp = true;
        HVInternetConnection.PauseInternetMonitoring();   // monitoring resumes by itself
        server.RunUntil(() => HVInternetConnection.IsInternetConnected);
        // Here the time comes from the Date header, which has whole seconds only, hence no extra
        // 500 ms.
        Assert.Equal(NewYearMs, HVInternet.Instance.CurrentRealTimeMillis);

        // A pause makes the clock invalid, since it cannot be trusted to have run on; it has to be
        // fetched again afterwards.
        PluginsManager.OnApplicationPaused.Raise(true);
        Assert.False(HVTimer.Instance.IsInitialized);
        var times = new List<long>();
        PluginsManager.OnApplicationPaused.Raise(false);
        HVTimer.Instance.RefreshCurrentTimeFromServer(times.Add);
        // Asked again before the first reply is in: each caller must still get its own answer.
        HVTimer.Instance.RefreshCurrentTimeFromServer(times.Add);
        server.RunUntil(() => times.Count == 2);
        Assert.Equal([NewYearMs, NewYearMs], times);
    }
}
