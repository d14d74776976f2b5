using System.Collections.Concurrent;
using System.Diagnostics;
using System.Net.WebSockets;
using System.Text;

namespace Kestrova.Benchmarks.Online;

/// <summary>
/// Many rooms of five members, who all write once a second as soon as everybody has joined. Measures how long each change takes until its writer gets
/// it back. The clients do as little as possible, since they share the machine with the services, which alone are to be measured.
/// </summary>
public sealed class Crowd(string url, int rooms)
{
    const int RoomSize = 5;
    const int TextLength = 300;
    const int BufferSize = 1 << 10;

    readonly byte[] buffers = new byte[rooms * RoomSize * BufferSize];
    readonly ConcurrentBag<double> times = [];
    readonly TaskCompletionSource allJoined = new(TaskCreationOptions.RunContinuationsAsynchronously);
    readonly long begun = Stopwatch.GetTimestamp();
    long received;
    long lost;
    long notJoinedCount = rooms * RoomSize;

    public IReadOnlyCollection<double> Times => times;

    /// <summary>How long it took until all members had joined a room.</summary>
    public TimeSpan JoinDuration { get; private set; }

    /// <summary>The number of messages that have arrived.</summary>
    public long ReceivedCount => received;

    /// <summary>The number of members whose connection the services have closed.</summary>
    public long LostCount => lost;

    public Task Play(int seconds) => Task.WhenAll(Enumerable.Range(0, rooms * RoomSize).Select(member => Task.Run(async () =>
    {
        try
        {
            await Play(member, seconds);
        }
        catch (Exception problem) when (problem is WebSocketException or IOException)
        {
            Interlocked.Increment(ref lost);
            Arrive();   // so that the others don't wait for this member
        }
    })));

    void Arrive()
    {
        if (Interlocked.Decrement(ref notJoinedCount) != 0)
            return;

        JoinDuration = Stopwatch.GetElapsedTime(begun);
        allJoined.SetResult();
    }

    async Task Play(int member, int seconds)
    {
        using var socket = await LeanRoomSocket.Connect(url, from: $"10.0.{member / 250}.{member % 250}", user: $"{member}");
        await socket.Send($$$"""{"t":"join","room":"room {{{member / RoomSize}}}","max":5,"visible":false,"hold":0,"empty":0,"p":{}}""");
        var change = Encoding.UTF8.GetBytes($$$"""{"t":"me","p":{"state":"{{{member}}} {{{new string('x', TextLength)}}}"}}""");
        var writtenAt = 0L;
        var listening = Listen(socket, member, () => Interlocked.Read(ref writtenAt));
        await Task.WhenAny(allJoined.Task, listening);   // the services may drop this member before the others have joined
        await Task.Delay(1000 * member / (rooms * RoomSize));
        for (var second = 0; second < seconds; second++)
        {
            Interlocked.Exchange(ref writtenAt, Stopwatch.GetTimestamp());
            await socket.Send(change);
            await Task.Delay(1000);
        }

        await socket.Send("""{"t":"bye","leave":true}""");
        await listening;
        await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, default);
    }

    async Task Listen(WebSocket socket, int member, Func<long> getWriteTime)
    {
        var buffer = buffers.AsMemory(member * BufferSize, BufferSize);
        var ownPrefix = Encoding.UTF8.GetBytes($"\"{member} ");
        while (await socket.ReceiveAsync(buffer, default) is { MessageType: WebSocketMessageType.Text } part)
        {
            if (part.EndOfMessage)
                Interlocked.Increment(ref received);

            var text = buffer.Span[..part.Count];
            if (text.StartsWith("{\"t\":\"joined\""u8))
                Arrive();

            if (text.StartsWith("{\"t\":\"member\""u8) && text.IndexOf(ownPrefix) >= 0)
                times.Add(Stopwatch.GetElapsedTime(getWriteTime()).TotalMilliseconds);
        }
    }
}
