using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;

namespace Kestrova.Benchmarks.Online;

/// <summary>A connection between a game and the services that can be cut silently: nothing arrives any more, and neither side notices yet.</summary>
sealed class CuttableProxy : IDisposable
{
    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    readonly Uri services;
    readonly ConcurrentBag<TcpClient> gameEnds = [];
    readonly ConcurrentBag<TcpClient> serviceEnds = [];
    volatile bool isCut;

    public CuttableProxy(string services)
    {
        this.services = new(services);
        listener.Start();
        _ = Accept();
    }

    public string Url => $"http://{listener.LocalEndpoint}/";

    public void Cut() => isCut = true;

    /// <summary>Lets only the game notice the loss, so that it can connect again. The services keep waiting on the old connection.</summary>
    public void CloseGameConnections()
    {
        Close(gameEnds);
        isCut = false;
    }

    static void Close(ConcurrentBag<TcpClient> ends)
    {
        foreach (var end in ends)
            end.Dispose();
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
        var service = new TcpClient();
        gameEnds.Add(game);
        serviceEnds.Add(service);
        await service.ConnectAsync(services.Host, services.Port);
        await Task.WhenAny(Copy(game, service), Copy(service, game));
    }

    async Task Copy(TcpClient from, TcpClient to)
    {
        var part = new byte[64 << 10];
        while (await from.GetStream().ReadAsync(part) is > 0 and var size)
            if (!isCut)
                await to.GetStream().WriteAsync(part.AsMemory(0, size));
    }

    public void Dispose()
    {
        listener.Dispose();
        Close(gameEnds);
        Close(serviceEnds);
    }
}
