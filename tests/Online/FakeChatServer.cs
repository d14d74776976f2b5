using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;

namespace Kestrova.Tests;

/// <summary>
/// A chat server that sends what the test says, and keeps the lines that it receives, except pings: the game sends those by real time.
/// It has one connection, which a new one replaces.
/// </summary>
sealed class FakeChatServer : IDisposable
{
    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    TcpClient? client;

    public readonly ConcurrentQueue<string> ReceivedLines = new();

    public FakeChatServer()
    {
        listener.Start();
        Task.Run(Serve);
    }

    public string Address => $"127.0.0.1:{((IPEndPoint)listener.LocalEndpoint).Port}";

    async Task Serve()
    {
        while (true)
        {
            client = await listener.AcceptTcpClientAsync();
            _ = ReadLines(new(client.GetStream()));
        }
    }

    async Task ReadLines(StreamReader lines)
    {
        while (await lines.ReadLineAsync() is { } line)
            if (!line.StartsWith("PING"))
                ReceivedLines.Enqueue(line);
    }

    public void Send(params string[] lines)
    {
        foreach (var line in lines)
            client!.GetStream().Write(System.Text.Encoding.UTF8.GetBytes(line + "\r\n"));
    }

    public void DropConnection() => client!.Dispose();

    public void Dispose()
    {
        listener.Dispose();
        client?.Dispose();
    }
}
