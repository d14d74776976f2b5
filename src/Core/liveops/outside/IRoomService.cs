namespace Kestrova;

/// Nothing in the game uses this. An outside service with rooms where players meet. The game brings its own rooms.
public interface IRoomService
{
    /// Connects. The service's work runs on the host's tasks.
    void Connect(string key, string connectionId, string userid, Component? host, Action connected, Action<string> failed);

    /// Looks for rooms at this address, in place of the service's own servers.
    void UseDevelopmentServer(string address, int port);

    /// Makes the room where there is none. Each message comes with its type and its values.
    void JoinRoom(string name, string type, Action joined, Action<string> failed, Action<string, object?[]> received);
    void Send(string type, object?[] values);
    void LeaveRoom();
    void Disconnect();
}
