using Brevix;

namespace Kestrova;

public sealed partial class RoomClient
{
    /// <summary>Reads a message on the socket's thread. Only replies to pings are handled at once; all others are handed to the game's thread.</summary>
    void Receive(RoomSocket from, string text)
    {
        if (from != socket || WireJson.Read(text) is not { } message)
            return;   // another connection may have another clock

        if (message.Find<string>("t") == "pong")
        {
            clock.SetFromReply(GetNumber(message, "now"), clock.Since(message.Find("c", 0L)));
            PlayersConnected = GetNumber(message, "players");
            return;
        }

        if (message.ContainsKey("now"))
            clock.SetEstimate(GetNumber(message, "now"));

        game.Post(() =>
        {
            if (from == socket)
                Handle(message);
        });
    }

    void Handle(JsonMap message)
    {
        switch (message.Find<string>("t"))
        {
            case "welcome":
                CloudRegion = message.Find("region", "");
                PlayersConnected = GetNumber(message, "players");
                HandleWelcome();
                break;
            case "joined":
                HandleJoined(message);
                break;
            case "refused":
                var request = pendingRequest?.Kind ?? JoinRequest.Named;
                pendingRequest = null;
                listener.JoinFailed(request, GetNumber(message, "code"), message.Find("why", ""));
                break;
            case "go":
                FollowRedirect(message.Find("url", ""));
                break;
            case "friends":
                foreach (var friend in message.GetList<JsonMap>("users"))
                    game.Log.Note($"{friend.Find<string>("user")} is {(friend.Find("online", false) ? "online" : "offline")}");

                break;
            case var kind when Room is { } room:
                ApplyMessage(kind, message, room);
                break;
        }
    }

    static int GetNumber(JsonMap message, string field) => (int)message.Find(field, 0L);

    void HandleWelcome()
    {
        isReady = true;
        if (pendingRequest is null)
            listener.MasterServerReached();
    }

    void HandleJoined(JsonMap message)
    {
        var ownNumber = GetNumber(message, "you");
        var room = new JoinedRoom(message.Find("room", ""), GetNumber(message, "max"), message.Find("seat", ""))
        {
            OwnNumber = ownNumber, Master = GetNumber(message, "master"), IsOpen = message.Find("open", true), IsVisible = message.Find("visible", false),
        };
        room.Values.Merge(RoomValues.Read(message.Find<JsonMap>("p")));
        foreach (var member in message.GetList<JsonMap>("members"))
            room.Put(ReadMember(member, ownNumber));

        Room = room;
        lastRoom = (room.Name, room.RejoinKey);
        pendingRequest = null;
        room.Local.HasRejoined = message.Find("back", false);
        listener.Joined();
    }

    static RoomMember ReadMember(JsonMap map, int ownNumber) =>
        new(GetNumber(map, "n"), map.Find("nick", ""), GetNumber(map, "n") == ownNumber, RoomValues.Read(map.Find<JsonMap>("p")))
        {
            IsInactive = !map.Find("here", true),
            HasRejoined = map.Find("back", false),
        };

    void ApplyMessage(string? kind, JsonMap message, JoinedRoom room)
    {
        var member = room.Find(GetNumber(message, "n"));
        switch (kind)
        {
            case "enter":
                member = ReadMember(message, room.OwnNumber);
                room.Put(member);
                listener.Entered(member);
                break;
            case "left" when member != null:
                member.IsInactive = true;
                if (message.Find("gone", false))
                    room.Remove(member.Number);

                listener.MemberDisconnected(member);
                break;
            case "room":
                var isClosed = !message.Find("open", true);
                if (isClosed)
                {
                    room.IsOpen = false;
                    room.IsVisible = false;
                }

                var changes = RoomValues.Read(message.Find<JsonMap>("p"));
                room.Values.Merge(changes);
                listener.RoomChanged(changes, isClosed);
                break;
            case "member" when member != null:
                var memberChanges = RoomValues.Read(message.Find<JsonMap>("p"));
                member.Values.Merge(memberChanges);
                listener.MemberChanged(member, memberChanges);
                break;
            case "master" when member != null:
                room.Master = member.Number;
                listener.MasterSwitched(member);
                break;
            case "event":
                listener.Raised(GetNumber(message, "code"), RoomValues.ReadAny(message.GetValueOrDefault("data")), GetNumber(message, "from"));
                break;
        }
    }
}
