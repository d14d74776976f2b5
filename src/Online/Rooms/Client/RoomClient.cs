using Brevix;

namespace Kestrova;

/// <summary>
/// The connection to the server of the rooms. The copy of the room changes only when the server has sent a change back, and the events of a
/// call are raised in a later frame. A call returns false if it can't be sent.
/// </summary>
public sealed partial class RoomClient(IRoomListener listener, TimeProvider time)
{
    /// <summary>Seconds without a frame after which the game counts as dead, and its connection sends no more pings.</summary>
    const int FrameTimeout = 150;

    readonly Game game = Game.Current;
    readonly RoomClock clock = new(time);
    RoomSocket? socket;
    RoomSocket? droppedSocket;
    long frameAt;
    bool isReady;
    (string Name, string RejoinKey)? lastRoom;
    (JoinRequest Kind, JsonMap Message)? pendingRequest;

    public string NickName { get; set; } = "";
    public string UserId { get; set; } = "";

    /// <summary>
    /// Finds the player's login when they enter a room. Only the services see its key. It proves the player, whom strangers could otherwise keep out of a
    /// room by giving their <see cref="UserId"/>.
    /// </summary>
    public Func<Login?> FindLogin { get; init; } = () => null;

    public string App { get; set; } = "";
    public string Version { get; set; } = "";
    public string Region { get; set; } = "";

    /// <summary>The region as the server names it.</summary>
    public string CloudRegion { get; private set; } = "";

    public int PlayersConnected { get; private set; }

    /// <summary>Sent to the others when the client joins a room.</summary>
    public RoomValues OwnValues { get; } = [];

    public JoinedRoom? Room { get; private set; }

    public bool IsConnected => socket != null;
    public bool IsConnectedAndReady => isReady;
    public int ServerTime => clock.Now;

    /// <summary>Call this in each frame. The server is told that the game is alive only as long as this goes on.</summary>
    public void NotifyAlive() => Interlocked.Exchange(ref frameAt, clock.LocalMilliseconds);

    bool HasRecentFrame => clock.LocalMilliseconds - Interlocked.Read(ref frameAt) < FrameTimeout * 1000;

    /// <summary>False when there are no services.</summary>
    public bool Connect() => Open(ServicesUrl);

    /// <summary>"http" becomes "ws", and "https" becomes "wss".</summary>
    static string ServicesUrl => OnlineServices.Url == "" ? "" : $"ws{OnlineServices.Url["http".Length..]}rooms";

    /// <summary>Returns to the last room in one step: only the result of that raises an event.</summary>
    public bool ReconnectAndRejoin()
    {
        if (lastRoom is not { } room)
            return false;

        if (pendingRequest?.Kind == JoinRequest.Rejoin)
            return true;

        if (isReady)
            return Rejoin(room.Name);

        return Open(ServicesUrl, (JoinRequest.Rejoin, CreateMessage("back", ("room", room.Name), ("seat", room.RejoinKey))));
    }

    /// <summary>Opens a connection. With a request, only its result raises an event.</summary>
    bool Open(string url, (JoinRequest Kind, JsonMap Message)? request = null)
    {
        if (url == "")
            return false;

        Drop();
        NotifyAlive();
        clock.Forget();
        RoomSocket newSocket = null!;
        newSocket = new(url, clock, () => HasRecentFrame, text => Receive(newSocket, text), cause => game.Post(() => End(newSocket, cause)));
        socket = newSocket;
        newSocket.Enqueue(WireJson.Write(CreateMessage("hello", ("app", App), ("version", Version), ("region", Region), ("nick", NickName), ("user", UserId))));
        pendingRequest = request;
        if (request != null)
            newSocket.Enqueue(WireJson.Write(request.Value.Message));

        _ = Task.Run(newSocket.Run);
        return true;
    }

    /// <summary>
    /// Repeats the pending request on another server: the one that has the room or, if that can't be reached, the main server. Raises no events.
    /// </summary>
    bool FollowRedirect(string url)
    {
        if (pendingRequest is not { } request)
            return false;

        request.Message["here"] = true;   // that server must not send the client on again
        isReady = Open(url, request);
        return isReady;
    }

    void Drop()
    {
        socket?.Close();
        droppedSocket = socket ?? droppedSocket;
        socket = null;
        isReady = false;
        Room = null;
        pendingRequest = null;
    }

    /// <summary>Waits a moment until the last messages are sent.</summary>
    public void Flush() => droppedSocket?.Flush();

    /// <summary>With <paramref name="isLeaving"/> the player's place is free at once; otherwise it is held for a while.</summary>
    public void Disconnect(bool isLeaving)
    {
        if (socket is not { } openSocket)
            return;

        openSocket.Enqueue(WireJson.Write(new JsonMap { ["t"] = "bye", ["leave"] = isLeaving }));
        if (isLeaving)
            lastRoom = null;

        Drop();
        game.Post(() => listener.Disconnected(DisconnectCause.Asked));
    }

    void End(RoomSocket endedSocket, DisconnectCause cause)
    {
        if (endedSocket != socket)
            return;   // replaced by another connection

        if (cause == DisconnectCause.ExceptionOnConnect && endedSocket.Url != ServicesUrl && FollowRedirect(ServicesUrl))
            return;

        Drop();
        listener.Disconnected(cause);
    }

    static JsonMap CreateMessage(string kind, params ReadOnlySpan<(string, object?)> fields)
    {
        var message = new JsonMap { ["t"] = kind };
        foreach (var (name, value) in fields)
            message[name] = value;

        return message;
    }

    bool Send(string kind, params ReadOnlySpan<(string, object?)> fields) => Send(CreateMessage(kind, fields));

    bool Send(JsonMap message)
    {
        if (!isReady)
            return false;

        socket?.Enqueue(WireJson.Write(message));
        return socket != null;
    }

    bool Ask(JoinRequest request, string kind, params ReadOnlySpan<(string, object?)> fields)
    {
        var message = CreateMessage(kind, fields);
        if (Room != null || !Send(message))
            return false;

        pendingRequest = (request, message);
        return true;
    }

    (string, object?)[] OwnFields => [("me", OwnValues.ToJsonMap()), ("login", FindLogin()?.Key)];

    public bool JoinRandom(RoomValues requiredValues) => Ask(JoinRequest.Random, "find", [("match", requiredValues.ToJsonMap()), .. OwnFields]);

    public bool Create(RoomOptions options) => Ask(JoinRequest.Create, "create", [.. options.Fields, .. OwnFields]);

    public bool JoinOrCreate(string name, RoomOptions options) => Ask(JoinRequest.Named, "join", [("room", name), .. options.Fields, .. OwnFields]);

    public bool Rejoin(string name) =>
        lastRoom is { } last && last.Name == name && Ask(JoinRequest.Rejoin, "back", ("room", name), ("seat", last.RejoinKey));

    public bool WriteRoom(RoomValues changes) => Room != null && Send("set", ("p", changes.ToJsonMap()));

    /// <summary>Sends changes of the player's own values. For other members, sends nothing and returns true.</summary>
    public bool WriteMember(int number, RoomValues changes) => Room != null && (number != Room.OwnNumber || Send("me", ("p", changes.ToJsonMap())));

    public bool CloseRoom() => Room != null && Send("close");

    /// <summary>
    /// Sends an event to the other members. With <paramref name="isKept"/> the server may also send it to those who join later; with
    /// <paramref name="isEchoed"/> it comes back to the sender, too.
    /// </summary>
    public bool Raise(int code, object? data, bool isKept = false, bool isEchoed = true) =>
        Room != null && Send("event", ("code", code), ("data", RoomValues.ToJsonValue(data)), ("keep", isKept), ("echo", isEchoed));

    public bool Kick(int number) => Room != null && Send("kick", ("n", number));

    public bool FindFriends(IEnumerable<string> users) => Send("friends", ("users", users.ToList()));
}
