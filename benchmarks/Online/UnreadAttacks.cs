using System.Diagnostics;
using System.Net.Sockets;
using System.Net.WebSockets;
using System.Text;

namespace Kestrova.Benchmarks.Online;

/// <summary>Strangers who fill rooms with values and read nothing of what the services send them: all of it waits in the services' memory.</summary>
sealed class UnreadAttacks(ServiceProcess services)
{
    const int Addresses = 4;
    const int ConnectionsPerAddress = 1900;
    const int PlayersPerRoom = 5;

    /// <summary>More values would fill the queues of the strangers themselves, and end their connections.</summary>
    const int FilledRounds = 2;

    /// <summary>Milliseconds between two new connections of an address.</summary>
    const int ConnectInterval = 5;

    static readonly TimeSpan duration = TimeSpan.FromSeconds(40);
    static readonly TimeSpan heartbeat = TimeSpan.FromSeconds(4);

    /// <summary>The letter takes one byte, but six bytes where it is escaped.</summary>
    static readonly byte[] values = Encoding.UTF8.GetBytes($$$"""{"t":"me","p":{"details":"{{{new string('\u007f', 16_000)}}}"}}""");

    static readonly byte[] ping = Encoding.UTF8.GetBytes("""{"t":"ping","c":1}""");

    public IEnumerable<Measure> Run()
    {
        var (wait, memory) = MeasureAttack().Result;
        yield return new($"longest wait beside {Addresses * ConnectionsPerAddress:N0} connections that read nothing", wait, "ms", 5000);
        yield return new("  memory with them", memory, "MB", 1300);
    }

    /// <summary>A player's longest wait for a payment in milliseconds, and the services' memory at its largest.</summary>
    async Task<(double Wait, double Megabytes)> MeasureAttack()
    {
        using var ada = await PlayerClient.CreatePlayer(services.Url, address: "203.0.113.1");
        var earner = new CoinEarner(ada);
        var clock = Stopwatch.StartNew();
        var attacking = Task.WhenAny(Task.WhenAll(Enumerable.Range(0, Addresses).Select(address => Attack($"198.51.100.{address}", clock))),
            Task.Delay(2 * duration));   // services without memory may neither answer nor end
        var wait = 0.0;
        var memory = 0.0;
        while (!attacking.IsCompleted)
        {
            memory = Math.Max(memory, services.Megabytes);
            var start = Stopwatch.GetTimestamp();
            await Task.WhenAny(earner.EarnCoin(), attacking);
            wait = Math.Max(wait, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            await Task.Delay(100);
        }

        return (wait, memory);
    }

    Task Attack(string address, Stopwatch clock) => Task.WhenAll(Enumerable.Range(0, ConnectionsPerAddress).Select(async i =>
    {
        await Task.Delay(i * ConnectInterval);
        while (clock.Elapsed < duration)
        {
            await FillRoom(address, i, clock);
            await Task.Delay(heartbeat);
        }
    }));

    /// <summary>Enters a room, and fills it until the services cut the connection off.</summary>
    async Task FillRoom(string address, int stranger, Stopwatch clock)
    {
        try
        {
            using var socket = await LeanRoomSocket.Connect(services.Url, address, user: $"{address} {stranger}", hasSmallBuffer: true);
            await socket.Send($$"""{"t":"join","p":{},"room":"{{address}} {{stranger / PlayersPerRoom}}","visible":false,"max":{{PlayersPerRoom}},"hold":0,"empty":0}""");
            for (var round = 0; clock.Elapsed < duration; round++)
            {
                await socket.Send(round < FilledRounds ? values : ping);
                await Task.Delay(heartbeat);
            }
        }
        catch (Exception problem) when (problem is IOException or SocketException or WebSocketException)
        {
            // cut off, or never let in
        }
    }
}
