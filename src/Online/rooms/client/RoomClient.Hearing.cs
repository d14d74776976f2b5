/*
 * Turns the server's messages into changes of this client's copy of the room and into calls to
 * IRoomCalls. Receive parses on the socket's thread and posts all but pongs to the game's thread.
 * There Handle deals with the connection and with joining, and passes other kinds to Follow, but
 * only while there is a room. The copy is changed before the listener is called, so the listener
 * finds the new state.
 */
using Brevix;

namespace Kestrova;

public sealed partial class RoomClient
{
    /// <summary>Reads a message on the socket's thread. Only replies to pings are handled at once; all others are handed to the game's thread.</summary>
    void Receive(RoomSocket from, string text)
    {
        // Drops text that can't be read, and messages from a socket that is no longer the current
        // one.
        if (from != socket || WireJson.Read(text) is not { } message)
            return;   // another connection may have another clock

        if (message.Find<string>("t") == "pong")
        {
            // The reply's "c" gives the time since the ping. Waiting for the game's thread would
            // add to that time.
            clock.Learn(Number(message, "now"), clock.Since(message.Find("c", 0L)));
            PlayersConnected = Number(message, "players");
            return;
        }

        // There is no round trip to measure here, so the clock only gets a guess.
        if (message.ContainsKey("now"))
            clock.Guess(Number(message, "now"));

        game.Post(() =>
        {
            // Tested again, because the socket may have been replaced between posting and running.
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
                PlayersConnected = Number(message, "players");
                Welcome();
                break;
            case "joined":
                Enter(message);
                break;
            case "refused":
                // Without a pending request the failure is reported as Named. The request is
                // cleared before the call, so one that the listener starts in JoinFailed isn't
                // wiped out.
                var request = pendingRequest?.Kind ?? JoinRequest.Named;
                pendingRequest = null;
                calls.JoinFailed(request, Number(message, "code"), message.Find("why", ""));
                break;
            case "go":
                GoOn(message.Find("url", ""));
                break;
            case "friends":
                foreach (var friend in message.All<JsonMap>("users"))
                    game.Log.Note($"{friend.Find<string>("user")} is {(friend.Find("online", false) ? "online" : "offline")}");

                break;
            // Takes every kind not named above, so it must stay last. Outside a room such messages
            // are dropped.
            case var kind when Room is { } room:
                Follow(kind, message, room);
                break;
        }
    }

    /// <summary>
    /// A missing field gives 0.
    /// </summary>
    static int Number(JsonMap message, string field) => (int)message.Find(field, 0L);

    void Welcome()
    {
        // A pending request goes on by itself: the client becomes ready, but the listener isn't
        // told.
        if (pendingRequest != null)
        {
            isReady = true;
            return;
        }

        calls.ServiceReached();
        // Looked at only after ServiceReached, as the listener may have ended the connection
        // there.
        isReady = socket != null;
        if (isReady)
            calls.MasterServerReached();
    }

    void Enter(JsonMap message)
    {
        // Needed before the members are read, since it decides which of them is the local one.
        var ownNumber = Number(message, "you");
        var room = new JoinedRoom(message.Find("room", ""), Number(message, "max"), message.Find("seat", ""))
        {
            OwnNumber = ownNumber, Master = Number(message, "master"), IsOpen = message.Find("open", true), IsVisible = message.Find("visible", false),
        };
        room.Values.Merge(RoomValues.Read(message.Find<JsonMap>("p")));
        foreach (var member in message.All<JsonMap>("members"))
            room.Put(Member(member, ownNumber));

        Room = room;
        lastRoom = (room.Name, room.Seat);
        pendingRequest = null;
        // Overrides what the member's own entry said. Local throws if this client's number isn't
        // among the members just read.
        room.Local.HasRejoined = message.Find("back", false);
        calls.Joined();
    }

    static RoomMember Member(JsonMap map, int ownNumber) =>
        new(Number(map, "n"), map.Find("nick", ""), Number(map, "n") == ownNumber, RoomValues.Read(map.Find<JsonMap>("p")))
        {
            // A missing "here" counts as present.
            IsInactive = !map.Find("here", true),
            HasRejoined = map.Find("back", false),
        };

    void Follow(string? kind, JsonMap message, JoinedRoom room)
    {
        // Null for an unknown number; "left", "member" and "master" are then ignored.
        var member = room.Find(Number(message, "n"));
        switch (kind)
        {
            case "enter":
                // A new object replaces any with the same number, so a returning member's old
                // values are not kept.
                member = Member(message, room.OwnNumber);
                room.Put(member);
                calls.Entered(member);
                break;
            case "left" when member != null:
                // Somebody who may come back stays in the room as inactive; only "gone" removes
                // them. Left gets the member either way.
                member.IsInactive = true;
                if (message.Find("gone", false))
                    room.Remove(member.Number);

                calls.Left(member);
                break;
            case "room":
                // A missing "open" counts as open. A message can close the room here, but "open":
                // true doesn't reopen it.
                var isClosed = !message.Find("open", true);
                if (isClosed)
                {
                    room.IsOpen = false;
                    room.IsVisible = false;
                }

                var changes = RoomValues.Read(message.Find<JsonMap>("p"));
                room.Values.Merge(changes);
                calls.RoomChanged(changes, isClosed);
                break;
            case "member" when member != null:
                var memberChanges = RoomValues.Read(message.Find<JsonMap>("p"));
                member.Values.Merge(memberChanges);
                calls.MemberChanged(member, memberChanges);
                break;
            case "master" when member != null:
                room.Master = member.Number;
                calls.MasterSwitched(member);
                break;
            case "event":
                // A missing "from" becomes 0, which stands for the server.
                calls.Raised(Number(message, "code"), RoomValues.ReadAny(message.GetValueOrDefault("data")), Number(message, "from"));
                break;
        }
    }
}
