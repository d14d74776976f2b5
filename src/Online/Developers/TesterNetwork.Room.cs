namespace Kestrova;

/// <summary>The room where all testers meet. A message is sent by writing it into the tester's own values.</summary>
public sealed partial class TesterNetwork : IRoomListener
{
    const string RoomName = "testers";
    const string MessageKey = "state";
    const int MaxPlayers = 5;

    RoomClient? room;

    public override void JoinRoom()
    {
        if (!Connected || room != null)
            return;

        room = new(this, TimeProvider.System) { NickName = userid, UserId = userid, Version = RoomName, FindLogin = () => TesterLogin };
        if (room.Connect())
            taskRunner!.StartTask(KeepAlive(room));
        else
            room = null;
    }

    static Steps KeepAlive(RoomClient room)
    {
        while (room.IsConnected)
        {
            room.NotifyAlive();
            yield return Wait.NextFrame;
        }
    }

    public override void Send(string message, params object[] parameters) => room?.WriteMember(room.Room!.OwnNumber, new() { [MessageKey] = $"{message}:{parameters[0]}" });

    public override void LeaveRoom() => room?.Disconnect(isLeaving: true);

    void IRoomListener.MasterServerReached() => room!.JoinOrCreate(RoomName, new(MaxPlayers, IsVisible: false, PlayerTtl: 0, EmptyRoomTtl: 0, []));

    void IRoomListener.Joined()
    {
        JoinedRoom = true;
        Q_Event.Log(Q_EventId.NET_JOINEDROOM);
    }

    void IRoomListener.JoinFailed(JoinRequest request, int code, string message)
    {
        Game.Current.Log.Error($"Error joining: {message}");
        LeaveRoom();
    }

    void IRoomListener.MemberChanged(RoomMember member, RoomValues changed)
    {
        if (changed.Find<string>(MessageKey)?.Split(':', 2) is ["Chat", var text])
            Q_Event.Log(Q_EventId.NET_RCV_CHAT, $"{member.Nick}:{text}");
    }

    void IRoomListener.Disconnected(DisconnectCause cause)
    {
        if (JoinedRoom)
            Q_Event.Log(Q_EventId.NET_LEFTROOM);

        JoinedRoom = false;
        room = null;
    }
}
