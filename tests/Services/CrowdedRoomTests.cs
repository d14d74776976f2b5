/*
 * Fills the rooms with strangers' connections and checks that ordinary players can still join,
 * play and come back. The tests speak to the services through bare sockets. A ping serves them as
 * a probe, as its answer carries the number of players.
 */
using System.Diagnostics;
using System.Net.WebSockets;
using System.Text.Json;

namespace Services.Tests;

/// <summary>Strangers with many connections to the rooms, and the players who share their address.</summary>
public sealed class CrowdedRoomTests : IDisposable
{
    const string Ping = """{"t":"ping","c":1}""";

    readonly LocalServices services = new();

    public void Dispose() => services.Dispose();

    /// <summary>
    /// Returns once the request to join is sent, not when it is answered. Who needs the seat must
    /// wait for 'joined'.
    /// </summary>
    async Task<WebSocket> Enter(string user, string room, bool readsNothing = false)
    {
        var socket = await LeanRoomSocket.Connect(services.Url, "", user, readsNothing);
        await socket.Send($$"""{"t":"join","p":{},"room":"{{room}}","visible":false,"max":5,"hold":120000,"empty":30000}""");
        return socket;
    }

    async Task<int> CountAllPlayers(WebSocket player)
    {
        await player.Send(Ping);
        return JsonSerializer.Deserialize<JsonElement>((await player.Receive("pong"))!).GetProperty("players").GetInt32();
    }

    [Fact]
    public async Task A_stranger_who_takes_all_connections_keeps_no_classmate_out_and_ends_no_match()
    {
        using var ada = await Enter("Ada", "match");
        await ada.Send("""{"t":"close"}""");
        await ada.Receive("room");
        // The number doesn't matter here. Waiting for the answer makes sure that Ada is served
        // before the strangers come.
        await CountAllPlayers(ada);
        var strangers = await Task.WhenAll(Enumerable.Range(0, 2000).Select(i => LeanRoomSocket.Connect(services.Url, "", $"{i}")));
        using var ben = await Enter("Ben", "next match");
        Assert.NotNull(await ben.Receive("joined"));
        // At most 2000 strangers, Ada and Ben; at least these two and one stranger, so connections
        // without a room count, too.
        Assert.InRange(await CountAllPlayers(ada), 3, 2002);
        foreach (var stranger in strangers)
            stranger.Dispose();
    }

    [Fact]
    public async Task Strangers_who_read_nothing_are_cut_off_and_a_classmate_plays_on()
    {
        using var ada = await Enter("Ada", "match");
        // Five strangers fill each of 40 rooms. None of them reads, so what the others in the room
        // send can only pile up.
        var strangers = await Task.WhenAll(Enumerable.Range(0, 200).Select(i => Enter($"{i}", $"room {i / 5}", readsNothing: true)));
        var values = $$$"""{"t":"me","p":{"details":"{{{new string('x', 16_000)}}}"}}""";
        await Task.WhenAll(strangers.Select(async stranger =>
        {
            try
            {
                for (var i = 0; i < 10; i++)
                    await stranger.Send(values);
            }
            catch (WebSocketException)
            {
                // cut off already
            }
        }));
        var clock = Stopwatch.StartNew();
        // Ada and 200 strangers make 201 connections, so the loop ends as soon as one has been cut
        // off.
        while (services.Rooms.ConnectionCount > strangers.Length)
        {
            Assert.True(clock.Elapsed < TestTimeout.Max);
            await Task.Delay(20);
        }

        Assert.InRange(await CountAllPlayers(ada), 2, strangers.Length);

        foreach (var stranger in strangers)
            stranger.Dispose();
    }

    /// <summary>The connection of a player who comes back may break again before the services have answered.</summary>
    [Fact]
    public async Task A_player_who_comes_back_on_a_poor_connection_keeps_the_seat()
    {
        using var ada = await Enter("Ada", "match");
        var ben = await Enter("Ben", "match");
        var seat = JsonSerializer.Deserialize<JsonElement>((await ben.Receive("joined"))!).GetProperty("seat").GetString();
        var back = $$"""{"t":"back","room":"match","seat":"{{seat}}"}""";
        // Each round breaks the connection without reading the answer to 'back', so the services
        // may still be busy with the previous return.
        for (var i = 0; i < 200; i++)
        {
            ben.Dispose();
            services.Clock.Move(TimeSpan.FromSeconds(0.1));   // otherwise, the services would take this for a flood
            ben = await LeanRoomSocket.Connect(services.Url, "", "Ben");
            await ben.Send(back);
        }

        // Waits for either answer, so that a refusal fails at once instead of after a timeout.
        using (ben)
            Assert.StartsWith("""{"t":"joined""", await ben.Receive("joined", "refused"));
    }
}
