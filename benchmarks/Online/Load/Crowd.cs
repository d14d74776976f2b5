using System.Collections.Concurrent;
using System.Diagnostics;
using System.Net.WebSockets;
using System.Text;

namespace Kestrova.Benchmarks.Online;

/// Many rooms of five who all write once a second, and how long each change takes until its writer sees it.
public sealed class Crowd(string url, int rooms)
{
    const int Members = 5, Letters = 300;

    readonly ConcurrentBag<double> times = [];
    long heard;

    public IReadOnlyCollection<double> Times => times;

    /// Messages that arrived.
    public long Heard => heard;

    public Task Play(int seconds) => Task.WhenAll(Enumerable.Range(0, rooms * Members).Select(member => Task.Run(() => Play(member, seconds))));

    async Task Play(int member, int seconds)
    {
        using var socket = new ClientWebSocket();
        await socket.ConnectAsync(new(url.Replace("http", "ws") + "rooms"), default);
        await Say(socket, """{"t":"hello","app":"","version":"1","region":"","nick":"A","user":"1"}""");
        await Say(socket, $$$"""{"t":"join","room":"{{{member / Members}}}","max":5,"visible":false,"hold":0,"empty":0,"p":{}}""");
        var (text, clock, written) = (new string('x', Letters), Stopwatch.StartNew(), 0L);
        var listening = Listen(socket, () => Interlocked.Read(ref written), Encoding.UTF8.GetBytes($"\"{member} "));
        await Task.Delay(1000 * member / (rooms * Members));
        for (var second = 0; second < seconds; second++)
        {
            Interlocked.Exchange(ref written, Stopwatch.GetTimestamp());
            await Say(socket, $$$"""{"t":"me","p":{"state":"{{{member}}} {{{text}}}"}}""");
            await Task.Delay(1000);
        }
        await Say(socket, """{"t":"bye","leave":true}""");
        await listening;
    }

    static Task Say(ClientWebSocket socket, string message) => socket.SendAsync(Encoding.UTF8.GetBytes(message), WebSocketMessageType.Text, true, default);

    async Task Listen(ClientWebSocket socket, Func<long> written, byte[] mine)
    {
        for (var buffer = new byte[8 << 10]; await socket.ReceiveAsync(buffer, default) is { MessageType: WebSocketMessageType.Text } part;)
        {
            Interlocked.Increment(ref heard);
            if (buffer.AsSpan(0, part.Count).IndexOf(mine) >= 0 && buffer.AsSpan(0, 12).IndexOf("member"u8) >= 0)
                times.Add(Stopwatch.GetElapsedTime(written()).TotalMilliseconds);
        }
    }
}
