using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Kestrova.Benchmarks.Online;

/// <summary>Stands between a game and its services, and loses requests and replies, or delivers a request so late that nobody waits for its reply.</summary>
sealed class BadLine : IDisposable
{
    public const int MaxDelayMs = 3000;

    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    readonly Uri services;

    public BadLine(string services)
    {
        this.services = new(services);
        listener.Start();
        _ = Accept();
    }

    public string Url => $"http://{listener.LocalEndpoint}/";

    /// <summary>One request of this many has trouble; with 0, none has.</summary>
    public int Trouble { get; set; }

    async Task Accept()
    {
        try
        {
            while (true)
                _ = Carry(await listener.AcceptTcpClientAsync());
        }
        catch (Exception end) when (end is SocketException or ObjectDisposedException)
        {
            // closed
        }
    }

    async Task Carry(TcpClient game)
    {
        try
        {
            using var _ = game;
            using var service = new TcpClient();
            await service.ConnectAsync(services.Host, services.Port);
            var asking = game.GetStream();
            var answering = service.GetStream();
            var answers = answering.CopyToAsync(asking).ContinueWith(_ => game.Dispose());   // so that the game notices when the services are killed
            while (await Read(asking) is { } question)
            {
                var fate = Trouble == 0 ? 3 : Random.Shared.Next(3 * Trouble);
                if (fate == 0)
                    return;

                if (fate < 3)
                    game.Client.Shutdown(SocketShutdown.Send);   // the game gets no reply

                if (fate == 1)
                    await Task.Delay(Random.Shared.Next(MaxDelayMs));

                await answering.WriteAsync(question);
            }

            service.Client.Shutdown(SocketShutdown.Send);
            await answers;
        }
        catch (Exception end) when (end is IOException or SocketException or ObjectDisposedException)
        {
            // the game or the services have closed the connection
        }
    }

    /// <summary>Reads a whole request; null when there are no more.</summary>
    static async Task<byte[]?> Read(NetworkStream stream)
    {
        var read = new MemoryStream();
        var part = new byte[64 * 1024];
        for (var length = int.MaxValue; read.Length < length;)
        {
            if (await stream.ReadAsync(part) is var size && size == 0)
                return null;

            read.Write(part, 0, size);
            if (length == int.MaxValue && Encoding.Latin1.GetString(read.GetBuffer(), 0, (int)read.Length) is var text
                && text.IndexOf("\r\n\r\n", StringComparison.Ordinal) is > 0 and var head)
                length = head + 4 + Length(text[..head]);
        }

        return read.ToArray();
    }

    static int Length(string head)
    {
        const string Name = "Content-Length: ";
        var line = head.Split("\r\n").FirstOrDefault(line => line.StartsWith(Name, StringComparison.OrdinalIgnoreCase));
        return line is null ? 0 : int.Parse(line[Name.Length..]);
    }

    public void Dispose() => listener.Dispose();
}
