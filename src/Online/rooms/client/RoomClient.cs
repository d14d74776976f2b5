using Brevix;

namespace Kestrova;

/// <summary>
/// The connection to the server of the rooms. The copy of the room changes only when the server has sent a change back, and the events of a
/// call are raised in a later frame. A call returns false if it can't be sent.
/// </summary>
public sealed partial class RoomClient(IRoomCalls calls, TimeProvider time)
{
    const int SecondsUntilAsleep = 150;

    readonly Game game = Game.Current;
    readonly RoomClock clock = new(time);
    RoomSocket? socket;
    RoomSocket? dropped;
    long frameAt;
    bool isReady;
    (string Name, string Seat)? lastRoom;
    (JoinRequest Kind, JsonMap Message)? asked;

    public string NickName { get; set; } = "";
    public string UserId { get; set; } = "";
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
    public void Beat() => Interlocked.Exchange(ref frameAt, clock.Stamp);

    bool IsAlive => clock.Stamp - Interlocked.Read(ref frameAt) < SecondsUntilAsleep * 1000;

    /// <summary>False when there are no services.</summary>
    public bool Connect() => Open(Home);

    static string Home => OnlineServices.Url == "" ? "" : $"ws{OnlineServices.Url["http".Length..]}rooms";

    /// <summary>Returns to the last room in one step: only the result of that raises an event.</summary>
    public bool ReconnectAndRejoin()
    {
        if (lastRoom is not var (name, seat))
            return false;

        if (asked?.Kind == JoinRequest.Rejoin)
            return true;

        if (isReady)
            return Rejoin(name);

        return Open(Home, (JoinRequest.Rejoin, Message("back", ("room", name), ("seat", seat))));
    }

    /// <summary>Opens a connection. With a request, only its result raises an event.</summary>
    bool Open(string url, (JoinRequest Kind, JsonMap Message)? request = null)
    {
        if (url == "")
            return false;

        Drop();
        Beat();
        clock.Forget();
        RoomSocket it = null!;
        it = socket = new(url, clock, () => IsAlive, text => Take(it, text), cause => game.Post(() => End(it, cause)));
        it.Say(WireJson.Write(Message("hello", ("app", App), ("version", Version), ("region", Region), ("nick", NickName), ("user", UserId))));
        asked = request;
        if (request != null)
            it.Say(WireJson.Write(request.Value.Message));

        _ = Task.Run(it.Run);
        return true;
    }

    /// <summary>Continues a request on another server: the one that has the room, or this one if that can't be reached. This raises no events.</summary>
    bool GoOn(string url)
    {
        if (asked is not { } request)
            return false;

        request.Message["here"] = true;
        return isReady = Open(url, request);
    }

    void Drop()
    {
        socket?.Close();
        (socket, dropped, isReady, Room, asked) = (null, socket ?? dropped, false, null, null);
    }

    /// <summary>Waits a moment until the last messages are sent.</summary>
    public void Flush() => dropped?.Flush();

    /// <summary>With <paramref name="isLeaving"/> the player's place is free at once; otherwise it is held for a while.</summary>
    public void Disconnect(bool isLeaving)
    {
        if (socket is not { } it)
            return;

        it.Say(WireJson.Write(new JsonMap { ["t"] = "bye", ["leave"] = isLeaving }));
        if (isLeaving)
            lastRoom = null;

        Drop();
        game.Post(() => calls.Disconnected(DisconnectCause.Asked));
    }

    void End(RoomSocket ended, DisconnectCause cause)
    {
        if (ended != socket)
            return;   // replaced by another connection

        if (cause == DisconnectCause.ExceptionOnConnect && ended.Url != Home && GoOn(Home))
            return;

        Drop();
        calls.Disconnected(cause);
    }

    static JsonMap Message(string kind, params ReadOnlySpan<(string, object?)> fields)
    {
        var message = new JsonMap { ["t"] = kind };
        foreach (var (name, value) in fields)
            message[name] = value;

        return message;
    }

    bool Say(string kind, params ReadOnlySpan<(string, object?)> fields) => Say(Message(kind, fields));

    bool Say(JsonMap message)
    {
        if (!isReady)
            return false;

        socket?.Say(WireJson.Write(message));
        return socket != null;
    }

    bool Ask(JoinRequest request, string kind, params ReadOnlySpan<(string, object?)> fields)
    {
        var message = Message(kind, fields);
        if (Room != null || !Say(message))
            return false;

        asked = (request, message);
        return true;
    }

    public bool JoinRandom(RoomValues match) => Ask(JoinRequest.Random, "find", ("match", match.Written()), ("me", OwnValues.Written()));

    public bool Create(RoomOptions options) => Ask(JoinRequest.Create, "create", [.. options.Fields, ("me", OwnValues.Written())]);

    public bool JoinOrCreate(string name, RoomOptions options) =>
        Ask(JoinRequest.Named, "join", [("room", name), .. options.Fields, ("me", OwnValues.Written())]);

    public bool Rejoin(string name) =>
        lastRoom is var (known, seat) && known == name && Ask(JoinRequest.Rejoin, "back", ("room", name), ("seat", seat));

    public bool WriteRoom(RoomValues changed) => Room != null && Say("set", ("p", changed.Written()));

    /// <summary>Changes a member's values. For a virtual member, nothing is sent.</summary>
    public bool WriteMember(int number, RoomValues changed) => Room != null && (number != Room.Own || Say("me", ("p", changed.Written())));

    public bool CloseRoom() => Room != null && Say("close");

    public bool Raise(int code, object? data, bool isKept = false, bool isEchoed = true) =>
        Room != null && Say("event", ("code", code), ("data", RoomValues.Written(data)), ("keep", isKept), ("echo", isEchoed));

    public bool Kick(int number) => Room != null && Say("kick", ("n", number));

    public bool SetMaster(int number) => Room?.Find(number) is { IsVirtual: false, IsInactive: false } && Say("master", ("n", number));

    public bool FindFriends(IEnumerable<string> users) => Say("friends", ("users", users.ToList()));
}
