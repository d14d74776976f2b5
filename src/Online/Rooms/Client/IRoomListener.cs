namespace Kestrova;

/// <summary>The events of a RoomClient. They are raised on the game's thread, after the client's copy of the room has changed.</summary>
public interface IRoomListener
{
    void MasterServerReached();
    void Disconnected(DisconnectCause cause);
    void Joined();
    void JoinFailed(JoinRequest request, int code, string message);
    void Entered(RoomMember member) { }
    void MemberDisconnected(RoomMember member) { }
    void RoomChanged(RoomValues changes, bool isClosed) { }
    void MemberChanged(RoomMember member, RoomValues changes) { }
    void MasterSwitched(RoomMember master) { }

    /// <summary><paramref name="from"/> is 0 for events of the server itself.</summary>
    void Raised(int code, object? data, int from) { }
}

public enum JoinRequest { Random, Create, Named, Rejoin }

public enum DisconnectCause
{
    /// <summary>This client has ended the connection.</summary>
    Asked,
    ExceptionOnConnect, Exception, ServerTimeout, ClientTimeout, DisconnectByServerLogic, DisconnectByServerReasonUnknown,
}
