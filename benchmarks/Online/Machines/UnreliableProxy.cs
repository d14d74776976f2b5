using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Kestrova.Benchmarks.Online;

/// <summary>Stands between a game and its services, and loses requests and replies, or delivers a request so late that nobody waits for its reply.</summary>
sealed class UnreliableProxy : IDisposable
{
    const int MaxDelayMs = 3000;

    /// <summary>A delayed request loses its reply, too.</summary>
    enum Fault { None, LostRequest, DelayedRequest, LostReply }

    static readonly TimeSpan longestWait = TimeSpan.FromMinutes(5);

    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    readonly Uri services;
    readonly Random random;
    int pendingLostReplyCount;

    public UnreliableProxy(string services, int seed)
    {
        this.services = new(services);
        random = new(seed);
        listener.Start();
        _ = Accept();
    }

    public string Url => $"http://{listener.LocalEndpoint}/";

    /// <summary>On average, one request in this many gets a fault; with 0, none does.</summary>
    public int RequestsPerFault { get; set; }

    /// <summary>Waits until the services have answered all requests whose replies get lost. Some of these requests are delayed.</summary>
    public void WaitForLostReplies()
    {
        var clock = Stopwatch.StartNew();
        while (Volatile.Read(ref pendingLostReplyCount) > 0)
        {
            if (clock.Elapsed > longestWait)
                throw new TimeoutException($"{pendingLostReplyCount} delayed requests are still without an answer.");

            Thread.Sleep(1);
        }
    }

    int GetRandom(int max)
    {
        lock (random)
            return random.Next(max);
    }

    Fault ChooseFault()
    {
        if (RequestsPerFault == 0)
            return Fault.None;

        return GetRandom(3 * RequestsPerFault) switch
        {
            0 => Fault.LostRequest,
            1 => Fault.DelayedRequest,
            2 => Fault.LostReply,
            _ => Fault.None,
        };
    }

    async Task Accept()
    {
        try
        {
            while (true)
                _ = Forward(await listener.AcceptTcpClientAsync());
        }
        catch (Exception problem) when (problem is SocketException or ObjectDisposedException)
        {
            // closed
        }
    }

    async Task Forward(TcpClient game)
    {
        var losesReply = false;
        try
        {
            using var _ = game;
            using var service = new TcpClient();
            await service.ConnectAsync(services.Host, services.Port);
            var gameStream = game.GetStream();
            var serviceStream = service.GetStream();
            var answers = serviceStream.CopyToAsync(gameStream).ContinueWith(_ => game.Dispose());   // so that the game notices when the services are killed
            while (await Read(gameStream) is { } request)
            {
                var fault = ChooseFault();
                if (fault == Fault.LostRequest)
                    return;

                if (fault != Fault.None && !losesReply)
                {
                    losesReply = true;
                    Interlocked.Increment(ref pendingLostReplyCount);
                    game.Client.Shutdown(SocketShutdown.Send);   // the game gets no reply
                }

                if (fault == Fault.DelayedRequest)
                    await Task.Delay(GetRandom(MaxDelayMs));

                await serviceStream.WriteAsync(request);
            }

            service.Client.Shutdown(SocketShutdown.Send);
            await answers;
        }
        catch (Exception problem) when (problem is IOException or SocketException or ObjectDisposedException)
        {
            // the game or the services have closed the connection
        }
        finally
        {
            if (losesReply)
                Interlocked.Decrement(ref pendingLostReplyCount);
        }
    }

    /// <summary>Reads a whole request; null when there are no more.</summary>
    static async Task<byte[]?> Read(NetworkStream stream)
    {
        var read = new MemoryStream();
        var part = new byte[64 * 1024];
        var length = int.MaxValue;
        while (read.Length < length)
        {
            var size = await stream.ReadAsync(part);
            if (size == 0)
                return null;

            read.Write(part, 0, size);
            if (length == int.MaxValue)
                length = GetRequestLength(Encoding.Latin1.GetString(read.GetBuffer(), 0, (int)read.Length));
        }

        return read.ToArray();
    }

    /// <summary>The length of the request that begins with this text, or the largest number while its head isn't complete.</summary>
    static int GetRequestLength(string text)
    {
        const string HeadEnd = "\r\n\r\n";
        var headLength = text.IndexOf(HeadEnd, StringComparison.Ordinal);
        return headLength < 0 ? int.MaxValue : headLength + HeadEnd.Length + GetContentLength(text[..headLength]);
    }

    static int GetContentLength(string head)
    {
        const string Name = "Content-Length: ";
        var line = head.Split("\r\n").FirstOrDefault(line => line.StartsWith(Name, StringComparison.OrdinalIgnoreCase));
        return line is null ? 0 : int.Parse(line[Name.Length..]);
    }

    public void Dispose() => listener.Dispose();
}
