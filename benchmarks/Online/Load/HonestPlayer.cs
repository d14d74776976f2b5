using System.Diagnostics;
using System.Net.Sockets;
using System.Net.WebSockets;
using System.Text.Json;
using Services;

namespace Kestrova.Benchmarks.Online;

/// <summary>A player who earns coins, saves over a slow connection, is in a room and chats, all at the same time. Notes what is lost, and the longest wait.</summary>
sealed class HonestPlayer(string url, PlayerClient player, string address, string room)
{
    const int RoomSize = 5;

    static readonly TimeSpan uploadDuration = TimeSpan.FromSeconds(2);
    static readonly TimeSpan pause = TimeSpan.FromMilliseconds(500);
    static readonly TimeSpan retryDelay = TimeSpan.FromSeconds(1);

    readonly Lock gate = new();
    readonly GameSettings settings = new(new ServiceOptions().Data);
    readonly CoinEarner earner = new(player);
    string saveToken = "1";

    /// <summary>What the services refused or cut off.</summary>
    public List<string> Losses { get; } = [];

    public TimeSpan LongestWait { get; private set; }

    /// <summary>Registers players behind one address, who meet in rooms of five.</summary>
    public static Task<HonestPlayer[]> Register(string url, string address, int count) => Task.WhenAll(Enumerable.Range(0, count).Select(async i =>
        new HonestPlayer(url, await PlayerClient.CreatePlayer(url, address: address), address, room: $"{address} {i / RoomSize}")));

    public async Task Play(CancellationToken end)
    {
        await Task.WhenAll(
            Repeat(() => WaitFor(earner.EarnCoin(), end), end),
            Repeat(Save, end),
            Repeat(() => StayInRoom(end), end),
            Repeat(() => StayInChat(end), end));
        player.Dispose();
    }

    /// <summary>Does once what players need most. Throws if the services refuse anything.</summary>
    public async Task PlayOnce()
    {
        await earner.EarnCoin();
        await Save();
        using var socket = await EnterRoom();
        await Ping(socket);
    }

    async Task Repeat(Func<Task> act, CancellationToken end)
    {
        while (!end.IsCancellationRequested)
            try
            {
                await act().WaitAsync(end);
                await Task.Delay(pause, end);
            }
            catch (OperationCanceledException) when (end.IsCancellationRequested)
            {
                return;
            }
            catch (Exception problem)
            {
                lock (gate)
                    Losses.Add(problem.Message);
            }
    }

    /// <summary>Waits for an answer. The time counts even if the answer hasn't come by the end.</summary>
    async Task WaitFor(Task answer, CancellationToken end)
    {
        var start = Stopwatch.GetTimestamp();
        try
        {
            await answer.WaitAsync(end);
        }
        finally
        {
            var elapsed = Stopwatch.GetElapsedTime(start);
            lock (gate)
                if (elapsed > LongestWait)
                    LongestWait = elapsed;
        }
    }

    async Task Save()
    {
        var save = SchoolClass.CreateSave(settings, player.Id, saveToken);
        saveToken = PlayerClient.RequireSuccess(await SendSave(save)).GetProperty("version_token").GetString()!;
    }

    /// <summary>
    /// Sends a save, and once more if it is cut off, as the game does. When a whole school saves in the same moment, it can be the address that
    /// takes the most memory.
    /// </summary>
    async Task<JsonElement> SendSave(string save)
    {
        try
        {
            return await player.Save(save, uploadDuration);
        }
        catch (HttpRequestException)
        {
            await Task.Delay(retryDelay);
            return await player.Save(save, uploadDuration);
        }
    }

    async Task<WebSocket> EnterRoom()
    {
        var socket = await LeanRoomSocket.Connect(url, address, player.Id);
        await socket.Send($$$"""{"t":"join","room":"{{{room}}}","max":{{{RoomSize}}},"visible":false,"hold":0,"empty":0,"p":{},"login":"{{{player.SessionKey}}}"}""");
        await Expect(socket.Receive("joined"));
        return socket;
    }

    async Task StayInRoom(CancellationToken end)
    {
        using var socket = await EnterRoom();
        while (true)
        {
            await socket.Send("""{"t":"me","p":{"state":"flies"}}""");
            await WaitFor(Ping(socket), end);
            await Task.Delay(pause, end);
        }
    }

    static async Task Ping(WebSocket socket)
    {
        await socket.Send("""{"t":"ping","c":1}""");
        await Expect(socket.Receive("pong"));
    }

    /// <summary>Says lines to themself. They go through the same queues as lines to others.</summary>
    async Task StayInChat(CancellationToken end)
    {
        var (server, password, nick) = await player.AskForChat();
        using var client = new TcpClient();
        await client.ConnectAsync(server, end);
        using var reader = new StreamReader(client.GetStream());
        using var writer = new StreamWriter(client.GetStream()) { AutoFlush = true, NewLine = "\r\n" };
        await writer.WriteLineAsync($"PASS {password}\r\nNICK {nick}\r\nUSER a 0 * :a");
        while (true)
        {
            await writer.WriteLineAsync($"PRIVMSG {nick} :hello");
            await WaitFor(ReadHello(reader), end);
            await Task.Delay(pause, end);
        }
    }

    static async Task ReadHello(StreamReader reader)
    {
        var line = "";
        while (!line.EndsWith(":hello"))
            line = await Expect(reader.ReadLineAsync());
    }

    static async Task<string> Expect(Task<string?> answer) => await answer ?? throw new IOException("The services have closed the connection.");
}
