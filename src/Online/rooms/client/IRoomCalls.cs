namespace Kestrova;

/// What the connection tells of, on the game's thread and after its own copy of the room has changed. Not everybody wants to hear all of it.
public interface IRoomCalls
{
    void ServiceReached() { }
    void MasterServerReached();
    void Disconnected(DisconnectCause cause);
    void Joined();
    void JoinFailed(JoinRequest request, int code, string message);
    void Entered(RoomMember member) { }
    void Left(RoomMember member) { }
    void RoomChanged(RoomValues changed, bool isClosed) { }
    void MemberChanged(RoomMember member, RoomValues changed) { }
    void MasterSwitched(RoomMember master) { }

    /// From is 0 when the server itself speaks.
    void Raised(int code, object? data, int from) { }
}

public enum JoinRequest { Random, Create, Named, Rejoin }

public enum DisconnectCause
{
    Asked, ExceptionOnConnect, Exception, ServerTimeout, ClientTimeout, DisconnectByServerLogic, DisconnectByServerReasonUnknown,
}
