using System.Buffers.Binary;
using System.Net;
using System.Net.Sockets;

namespace Engine;

/// <summary>Asks a time server (NTP) for the time.</summary>
public sealed class TimeRequest : IOperation
{
    const int Port = 123;
    const int MessageSize = 48;
    const int SentTimeOffset = 40;
    const long EpochOffsetMs = 2_208_988_800_000;

    internal TimeRequest() { }

    public bool HasEnded { get; private set; }

    /// <summary>Milliseconds since 1970 in UTC; 0 when no answer came.</summary>
    public long Millis { get; private set; }

    internal async Task Exchange(Game game, string server, float timeout, CancellationToken closing)
    {
        using var ending = CancellationTokenSource.CreateLinkedTokenSource(closing);
        var millis = 0L;
        try
        {
            ending.CancelAfter(TimeSpan.FromSeconds(timeout));
            millis = await Ask(server, ending.Token);
        }
        catch (Exception)
        {
            // Nobody answers: that is what the caller wants to know.
        }

        game.Post(() => { Millis = millis; HasEnded = true; });
    }

    static async Task<long> Ask(string server, CancellationToken ending)
    {
        var (name, port) = server.Split(':') is [var host, var other] ? (host, int.Parse(other)) : (server, Port);
        var addresses = await Dns.GetHostAddressesAsync(name, AddressFamily.InterNetwork, ending);
        using var socket = new UdpClient(AddressFamily.InterNetwork);
        socket.Connect(addresses[0], port);
        var question = new byte[MessageSize];
        question[0] = 0x1B;   // a client that speaks version 3
        await socket.SendAsync(question, ending);
        return Read((await socket.ReceiveAsync(ending)).Buffer);
    }

    /// <summary>The answer holds whole seconds since 1900 and a fraction of 32 bits.</summary>
    static long Read(ReadOnlySpan<byte> answer)
    {
        if (answer.Length < MessageSize)
            return 0;

        long seconds = BinaryPrimitives.ReadUInt32BigEndian(answer[SentTimeOffset..]);
        long fraction = BinaryPrimitives.ReadUInt32BigEndian(answer[(SentTimeOffset + 4)..]);
        return Math.Max(0, seconds * 1000 + (fraction * 1000 >> 32) - EpochOffsetMs);
    }
}
