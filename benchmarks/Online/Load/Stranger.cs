using System.Buffers.Binary;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Kestrova.Benchmarks.Online;

/// <summary>A stranger who sends prepared bytes over many connections, which costs this process little. Linux has an own loopback address for each stranger.</summary>
sealed class Stranger(int number, Bandwidth bandwidth)
{
    // Kinds of WebSocket frames.
    const byte TextOpcode = 1;
    const byte CloseOpcode = 8;

    static readonly TimeSpan heartbeatInterval = TimeSpan.FromSeconds(1);

    /// <summary>Connections that may begin at once. Of thousands, the system would refuse most.</summary>
    readonly SemaphoreSlim beginning = new(8);

    /// <summary>Sends the bytes, and waits until the services have closed the connection.</summary>
    public async Task SendAndLeave(IPEndPoint services, Func<byte[]> createBytes, CancellationToken end)
    {
        using var socket = CreateSocket();
        await Begin(socket, services, createBytes, end);
        var discarded = new byte[1 << 12];
        var isOpen = true;
        while (isOpen)
            isOpen = await socket.ReceiveAsync(discarded, end) > 0;
    }

    /// <summary>Sends the bytes, reads nothing, and keeps the connection until the services cut it off.</summary>
    public async Task SendAndStay(IPEndPoint services, Func<byte[]> createBytes, string heartbeat, CancellationToken end)
    {
        using var socket = CreateSocket();
        await Begin(socket, services, createBytes, end);
        while (true)
        {
            await Task.Delay(heartbeatInterval, end);
            await socket.SendAsync(Encoding.ASCII.GetBytes(heartbeat), end);
        }
    }

    Socket CreateSocket()
    {
        var socket = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
        socket.Bind(new IPEndPoint(new IPAddress([127, 0, 1, (byte)(number + 1)]), 0));
        return socket;
    }

    async Task Begin(Socket socket, IPEndPoint services, Func<byte[]> createBytes, CancellationToken end)
    {
        const int MaxShortLength = 1 << 10;
        await beginning.WaitAsync(end);
        try
        {
            var bytes = createBytes();
            if (bytes.Length <= MaxShortLength)
                LeanRoomSocket.ShrinkReceiveBuffer(socket);   // leaves long replies in the services, but would slow down long requests

            await bandwidth.Take(bytes.Length, end);
            await socket.ConnectAsync(services, end);
            await socket.SendAsync(bytes, end);
        }
        finally
        {
            beginning.Release();
        }
    }

    /// <summary>The bytes of a whole visit to the rooms: a login, these messages, and a goodbye after which the player's seat is held.</summary>
    public static byte[] CreateRoomVisit(params string[] messages)
    {
        var bytes = new MemoryStream();
        bytes.Write(EnterRooms(messages));
        WriteFrame(bytes, """{"t":"bye"}""");
        WriteFrame(bytes, "", CloseOpcode);
        return bytes.ToArray();
    }

    /// <summary>The bytes that begin a visit: a login and these messages.</summary>
    public static byte[] EnterRooms(params string[] messages)
    {
        var bytes = new MemoryStream();
        bytes.Write(Encoding.ASCII.GetBytes("GET /rooms HTTP/1.1\r\nHost: a\r\nConnection: Upgrade\r\nUpgrade: websocket\r\n"
            + $"Sec-WebSocket-Version: 13\r\nSec-WebSocket-Key: {Convert.ToBase64String(new byte[16])}\r\n\r\n"));
        WriteFrame(bytes, """{"t":"hello","app":"","version":"1","region":"","nick":"A","user":""}""");
        foreach (var message in messages)
            WriteFrame(bytes, message);

        return bytes.ToArray();
    }

    /// <summary>Writes a WebSocket frame whose mask is zero, and so changes no byte.</summary>
    static void WriteFrame(Stream bytes, string message, byte opcode = TextOpcode)
    {
        const byte LastFrame = 0x80;
        const byte Masked = 0x80;
        const byte LongLength = 127;
        var content = Encoding.UTF8.GetBytes(message);
        var head = new byte[opcode == CloseOpcode ? 6 : 14];
        head[0] = (byte)(LastFrame | opcode);
        head[1] = Masked;
        if (opcode == TextOpcode)
        {
            head[1] |= LongLength;
            BinaryPrimitives.WriteInt64BigEndian(head.AsSpan(2), content.Length);
        }

        bytes.Write(head);
        bytes.Write(content);
    }
}
