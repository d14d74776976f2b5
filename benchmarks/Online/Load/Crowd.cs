using System.Collections.Concurrent;
using System.Diagnostics;
using System.Net.Sockets;
using System.Net.WebSockets;
using System.Text;

namespace Kestrova.Benchmarks.Online;

/// Many rooms of five who all write once a second, and how long each change takes until its writer sees it. The players are as cheap as can
/// be: they work on the same machine as the services, which are to be measured alone.
public sealed class Crowd(string url, int rooms)
{
    const int Members = 5, Letters = 300, BufferSize = 1 << 10;

    readonly Uri address = new(url);
    readonly byte[] buffers = new byte[rooms * Members * BufferSize];
    readonly ConcurrentBag<double> times = [];
    long heard;

    public IReadOnlyCollection<double> Times => times;

    /// Messages that arrived.
    public long Heard => heard;

    public Task Play(int seconds) => Task.WhenAll(Enumerable.Range(0, rooms * Members).Select(member => Task.Run(() => Play(member, seconds))));

    async Task Play(int member, int seconds)
    {
        using var socket = await Connect();
        await Say(socket, """{"t":"hello","app":"","version":"1","region":"","nick":"A","user":"1"}""");
        await Say(socket, $$$"""{"t":"join","room":"{{{member / Members}}}","max":5,"visible":false,"hold":0,"empty":0,"p":{}}""");
        var (change, written) = (Encoding.UTF8.GetBytes($$$"""{"t":"me","p":{"state":"{{{member}}} {{{new string('x', Letters)}}}"}}"""), 0L);
        var listening = Listen(socket, member, () => Interlocked.Read(ref written));
        await Task.Delay(1000 * member / (rooms * Members));
        for (var second = 0; second < seconds; second++)
        {
            Interlocked.Exchange(ref written, Stopwatch.GetTimestamp());
            await Say(socket, change);
            await Task.Delay(1000);
        }
        await Say(socket, """{"t":"bye","leave":true}""");
        await listening;
        await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, default);
    }

    /// The library's own client would cost more than all that follows.
    async Task<WebSocket> Connect()
    {
        var line = new Socket(SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
        await line.ConnectAsync(address.Host, address.Port);
        await line.SendAsync(Encoding.ASCII.GetBytes($"GET /rooms HTTP/1.1\r\nHost: {address.Authority}\r\nConnection: Upgrade\r\nUpgrade: websocket\r\n"
            + $"Sec-WebSocket-Version: 13\r\nSec-WebSocket-Key: {Convert.ToBase64String(new byte[16])}\r\n\r\n"));
        var (reply, length) = (new byte[512], 0);
        while (reply.AsSpan(0, length).IndexOf("\r\n\r\n"u8) < 0)
            length += await line.ReceiveAsync(reply.AsMemory(length)) is > 0 and var got ? got : throw new IOException("The services let nobody in.");
        return WebSocket.CreateFromStream(new NetworkStream(line, ownsSocket: true), new());
    }

    static ValueTask Say(WebSocket socket, string message) => Say(socket, Encoding.UTF8.GetBytes(message));

    static ValueTask Say(WebSocket socket, byte[] message) => socket.SendAsync(message.AsMemory(), WebSocketMessageType.Text, true, default);

    async Task Listen(WebSocket socket, int member, Func<long> written)
    {
        var (buffer, own) = (buffers.AsMemory(member * BufferSize, BufferSize), Encoding.UTF8.GetBytes($"\"{member} "));
        while (await socket.ReceiveAsync(buffer, default) is { MessageType: WebSocketMessageType.Text } part)
        {
            if (part.EndOfMessage)
                Interlocked.Increment(ref heard);
            var text = buffer.Span[..part.Count];
            if (text.StartsWith("{\"t\":\"member\""u8) && text.IndexOf(own) >= 0)
                times.Add(Stopwatch.GetElapsedTime(written()).TotalMilliseconds);
        }
    }
}
