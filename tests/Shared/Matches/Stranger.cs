using System.Net.WebSockets;
using System.Text;

namespace Kestrova.Tests;

/// <summary>A player without a game, who has only a connection to the rooms. The services drop it if it is silent for ten seconds.</summary>
sealed class Stranger : IDisposable
{
    readonly ClientWebSocket socket = new();
    readonly byte[] received = new byte[1 << 16];

    public Stranger(string services, string name)
    {
        socket.ConnectAsync(new(services.Replace("http", "ws") + "rooms"), default).Wait();
        Send($$"""{"t":"hello","app":"","version":"1.0.0","region":"","nick":"Stranger","user":"{{name}}"}""", "welcome");
    }

    /// <summary>Sends a message, and waits for the reply: by then, the others in the room have been told, too.</summary>
    public void Send(string message, string reply)
    {
        Send(message);
        while (!Receive().Contains($"\"t\":\"{reply}\""))
        {
        }
    }

    /// <summary>Leaves the room, and waits until the services have closed the connection.</summary>
    public void Leave()
    {
        Send("""{"t":"bye","leave":true}""");
        try
        {
            while (socket.State == WebSocketState.Open)
                Receive();
        }
        catch (AggregateException)
        {
            // the services have cut the connection, since a busy machine took too long to close it
        }
    }

    public void Send(string message) => socket.SendAsync(Encoding.UTF8.GetBytes(message), WebSocketMessageType.Text, true, default).Wait();

    string Receive()
    {
        using var timeout = new CancellationTokenSource(TestTimeout.Max);
        return Encoding.UTF8.GetString(received, 0, socket.ReceiveAsync(received, timeout.Token).Result.Count);
    }

    public void Dispose() => socket.Dispose();
}
