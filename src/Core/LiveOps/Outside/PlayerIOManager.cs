namespace Kestrova;

/// <summary>Nothing in the game uses this. A player's connection to the rooms of an outside service.</summary>
public sealed class PlayerIOManager(IRoomService? service = null) : NetworkManager
{
    const string RoomName = "demo";
    const string RoomType = "Lobby";
    const string Chat = "Chat";
    const int MaxGuestNumber = 10_000;
    const int DevelopmentPort = 8184;

    readonly Queue<(string Type, object?[] Values)> msgList = [];

    public bool joinOnAwake;
    public bool developmentServer;

    static string connectionKey => Settings.Text("roomServiceKey");

    /// <summary>A player without a name is a guest.</summary>
    public override void Login(string userid, Component? container)
    {
        base.Login(userid == "" ? $"Guest{Game.Current.Random.Next(MaxGuestNumber)}" : userid, container);
        if (service is null)
            Game.Current.Log.Error("Error connecting: there is no room service.");
        else
            service.Connect(connectionKey, "public", this.userid, container, OnConnect, error => Game.Current.Log.Error($"Error connecting: {error}"));
    }

    void OnConnect()
    {
        Connected = true;
        Q_Event.Log(Q_EventId.NET_CONNECTED, userid);
        if (developmentServer)
            service!.UseDevelopmentServer("localhost", DevelopmentPort);

        if (joinOnAwake)
            JoinRoom();
    }

    public override void JoinRoom()
    {
        if (Connected)
            service!.JoinRoom(RoomName, RoomType, OnJoined, error => Game.Current.Log.Error($"Error Joining Room: {error}"), handleMessage);
    }

    void OnJoined()
    {
        JoinedRoom = true;
        Q_Event.Log(Q_EventId.NET_JOINEDROOM);
    }

    void handleMessage(string type, object?[] values) => msgList.Enqueue((type, values));

    public override void processQueue()
    {
        while (msgList.TryDequeue(out var message))
        {
            if (message is (Chat, [string from, string words, ..]))
                Q_Event.Log(Q_EventId.NET_RCV_CHAT, $"{from}:{words}");

            Game.Current.Log.Note($"Net: received {message.Type}");
        }
    }

    public override void Send(string message, params object[] parameters)
    {
        if (JoinedRoom)
            service!.Send(message, parameters);
    }

    public override void LeaveRoom()
    {
        if (!JoinedRoom)
            return;

        service!.LeaveRoom();
        JoinedRoom = false;
        Q_Event.Log(Q_EventId.NET_LEFTROOM, userid);
    }

    public override void Logout()
    {
        LeaveRoom();
        if (!Connected)
            return;

        service!.Disconnect();
        Connected = false;
        Q_Event.Log(Q_EventId.NET_DISCONNECTED, userid);
    }
}
