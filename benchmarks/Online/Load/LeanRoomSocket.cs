using System.Net.Sockets;
using System.Net.WebSockets;
using System.Text;

namespace Kestrova.Benchmarks.Online;

/// <summary>A connection to the rooms that costs little. The library's own client would need more time than everything that is measured.</summary>
static class LeanRoomSocket
{
    /// <summary>
    /// Connects and logs in. <paramref name="from"/> is the player's address, as a proxy would report it. With <paramref name="hasSmallBuffer"/>, this
    /// machine buffers little of what the player doesn't read, so that the rest waits in the services.
    /// </summary>
    public static async Task<WebSocket> Connect(string url, string from, string user = "1", bool hasSmallBuffer = false)
    {
        var address = new Uri(url);
        var tcp = new Socket(SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
        if (hasSmallBuffer)
            ShrinkReceiveBuffer(tcp);

        await tcp.ConnectAsync(address.Host, address.Port);
        await tcp.SendAsync(Encoding.ASCII.GetBytes($"GET /rooms HTTP/1.1\r\nHost: {address.Authority}\r\nX-Forwarded-For: {from}\r\nConnection: Upgrade\r\nUpgrade: websocket\r\n"
            + $"Sec-WebSocket-Version: 13\r\nSec-WebSocket-Key: {Convert.ToBase64String(new byte[16])}\r\n\r\n"));
        var reply = new byte[512];
        var length = 0;
        while (reply.AsSpan(0, length).IndexOf("\r\n\r\n"u8) < 0)
        {
            var size = await tcp.ReceiveAsync(reply.AsMemory(length));
            if (size == 0)
                throw new IOException("The services have closed the connection.");

            length += size;
        }

        if (!reply.AsSpan().StartsWith("HTTP/1.1 101"u8))
            throw new IOException("The services refuse more connections from this address.");

        var socket = WebSocket.CreateFromStream(new NetworkStream(tcp, ownsSocket: true), new());
        await socket.Send($$"""{"t":"hello","app":"","version":"1","region":"","nick":"A","user":"{{user}}"}""");
        return socket;
    }

    /// <summary>On loopback connections, Linux would otherwise buffer more than a megabyte: segments have 64 KB there, and the buffer takes twenty.</summary>
    public static void ShrinkReceiveBuffer(Socket tcp)
    {
        const int TcpProtocol = 6;
        const int MaxSegmentOption = 2;
        const int SmallSegment = 536;
        tcp.ReceiveBufferSize = 4 << 10;
        if (OperatingSystem.IsLinux())
            tcp.SetRawSocketOption(TcpProtocol, MaxSegmentOption, BitConverter.GetBytes(SmallSegment));
    }

    public static ValueTask Send(this WebSocket socket, string message) => socket.Send(Encoding.UTF8.GetBytes(message));

    public static ValueTask Send(this WebSocket socket, byte[] message) => socket.SendAsync(message.AsMemory(), WebSocketMessageType.Text, endOfMessage: true, default);

    /// <summary>Drops all messages until the services close the connection.</summary>
    public static Task ReadUntilClosed(this WebSocket socket) => socket.Receive();

    /// <summary>Returns the next message of one of these kinds, and skips others. Null when the services have closed the connection.</summary>
    public static async Task<string?> Receive(this WebSocket socket, params string[] kinds)
    {
        var buffer = new byte[1 << 18];
        var length = 0;
        try
        {
            while (await socket.ReceiveAsync(buffer.AsMemory(length), default) is { MessageType: WebSocketMessageType.Text } part)
            {
                length += part.Count;
                if (!part.EndOfMessage)
                    continue;

                var message = Encoding.UTF8.GetString(buffer, 0, length);
                if (kinds.Any(kind => message.StartsWith($"{{\"t\":\"{kind}\"")))
                    return message;

                length = 0;
            }
        }
        catch (WebSocketException)
        {
            // the services have closed the connection
        }

        return null;
    }
}
