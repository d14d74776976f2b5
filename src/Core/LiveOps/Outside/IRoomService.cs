namespace Kestrova;

/// <summary>Nothing in the game uses this. An outside service with rooms where players meet. The game brings its own rooms.</summary>
public interface IRoomService
{
    /// <summary>Connects. The service's work runs on the host's tasks.</summary>
    void Connect(string key, string connectionId, string userid, Component? host, Action onConnected, Action<string> onFailed);

    /// <summary>Looks for rooms at this address, in place of the service's own servers.</summary>
    void UseDevelopmentServer(string address, int port);

    /// <summary>Makes the room where there is none. Each message comes with its type and its values.</summary>
    void JoinRoom(string name, string type, Action onJoined, Action<string> onFailed, Action<string, object?[]> onReceived);
    void Send(string type, object?[] values);
    void LeaveRoom();
    void Disconnect();
}
