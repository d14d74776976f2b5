/*
 * Turns one raw mailbox entry into a message, with a reader of its own for each entry, so that
 * entries share no state. The static Read creates the reader and runs the instance Read, which
 * sets the type from "msg" and lets ReadRecord handle kinds that have a record. If that leaves
 * something to read, an "event" follows for messages without a type, and then the values in
 * "custom". All steps write straight into the message field, which is why a failure midway loses
 * nothing already read.
 */
using static Brevix.BXMsgType;

namespace Brevix;

/// <summary>
/// Makes a BXNotificationMessage from the JSON in the mailbox: its type, its data, and the record that it is about. An unreadable value
/// doesn't affect other messages, and this message keeps what was read before.
/// </summary>
sealed partial class MessageReader
{
    readonly JsonMap raw;
    readonly BXUser receiver;
    readonly BXNotificationMessage message;

    MessageReader(JsonMap raw, BXUser receiver)
    {
        this.raw = raw;
        this.receiver = receiver;
        message = new() { receiver = receiver, raw_msg = raw };
    }

    JsonMap Attributes => message.custom_attrs;
    /// <summary>
    /// Looked up at each use and not in the constructor, so that entries without "custom" can be
    /// read as well.
    /// </summary>
    JsonMap Payload => raw.Get<JsonMap>("custom");

    public static BXNotificationMessage Read(JsonMap raw, BXUser receiver)
    {
        var reader = new MessageReader(raw, receiver);
        // Errors must not leave this method: FetchNotifications converts the whole list with it,
        // and one bad entry would cost all the others.
        try
        {
            reader.Read();
        }
        catch (Exception error)
        {
            Game.Current.Log.Error(error.ToString());
            Game.Current.Log.Error($"NOTIFICATION DATA: {WireJson.Write(raw)}");
        }

        return reader.message;
    }

    void Read()
    {
        // A missing "msg", or one that isn't a string, counts as empty and gives MSG_TYPE_NONE, so
        // that an "event" is still looked at.
        var kind = (raw.GetValueOrDefault("msg") as string ?? "").ToLowerInvariant();
        // Has to come before ReadRecord, which chooses by this type.
        message.type = TypeOf(kind);
        if (ReadRecord(kind))
            return;

        // A closed session has a type by now, so its event isn't read a second time.
        if (message.type == MSG_TYPE_NONE && raw.ContainsKey("event"))
            ReadEvent(raw.Get<JsonMap>("event"));

        if (!raw.ContainsKey("custom"))
            return;

        // The sender becomes a BXUser under "oppn", whichever of the two names it had; other
        // values keep their names.
        foreach (var (name, value) in Payload)
            if (name.ToLowerInvariant() is "from" or "from_user")
                Attributes.Add("oppn", UserOf(Payload.GetNullable<JsonMap>(name)));
            else
                Attributes.Add(name, value);
    }

    /// <summary>
    /// Expects lower case. Group messages are split at the first underscore only:
    /// "clan_member_left" gives "clan" and "member_left", hence MSG_TYPE_GROUP_MEMBER_LEFT. A bare
    /// "clan" has no second part and gives MSG_TYPE_NONE.
    /// </summary>
    static BXMsgType TypeOf(string kind) => kind switch
    {
        "session_closed" => MSG_TYPE_SESSION_CLOSED,
        "session_joined" => MSG_TYPE_USER_JOINED_SESSION,
        "session_left" => MSG_TYPE_USER_LEFT_SESSION,
        "user_action" => MSG_TYPE_USER_ACTION,
        "new_challenge" => MSG_TYPE_NEW_CHALLENGE,
        "challenge_reply" => MSG_TYPE_CHALLENGE_REPLY,
        "new_completed_session" or "new_completed_challenge" => MSG_TYPE_NEW_COMPLETED_SESSION,
        "event_joined" => MSG_TYPE_EVENT_JOINED,
        "friend_request" => MSG_TYPE_FRIEND_REQUEST,
        "test_msg" => MSG_TYPE_TEST,
        _ when kind.Split('_', 2) is ["clan" or "faction" or "team", var topic] => topic switch
        {
            "invite" => MSG_TYPE_GROUP_INVITE,
            "membership_accepted" => MSG_TYPE_GROUP_MEMB_REQ_ACCEPTED,
            "membership_rejected" => MSG_TYPE_GROUP_MEMB_REQ_REJECTED,
            "member_left" => MSG_TYPE_GROUP_MEMBER_LEFT,
            "member_removed" => MSG_TYPE_GROUP_MEMBER_REMOVED,
            "dissolved" => MSG_TYPE_GROUP_DISSOLVED,
            _ => MSG_TYPE_NONE,
        },
        _ => MSG_TYPE_NONE,
    };

    /// <summary>Reads the record that the message is about. True when nothing else is left to read.</summary>
    bool ReadRecord(string kind)
    {
        var groupKind = kind.Split('_')[0];   // such as "clan"; means nothing in other messages
        switch (message.type)
        {
            // Here "msg" itself names the event's type, so it is passed on.
            case MSG_TYPE_NONE when kind is "timer" or "achievements_completed":
                ReadEvent(kind, raw.Get<JsonMap>("event"));
                return true;
            // Returns false so that Read goes on to copy the values in "custom".
            case MSG_TYPE_SESSION_CLOSED:
                ReadClosedSession(raw.Get<JsonMap>("event"));
                return false;
            case MSG_TYPE_USER_JOINED_SESSION or MSG_TYPE_USER_LEFT_SESSION:
                foreach (var (name, value) in Payload)
                    Attributes.Add(name, name == "user" ? UserOf(Payload.GetNullable<JsonMap>(name)) : value);

                return true;
            // Without "custom" this falls to the default case, and Read then ends with just the
            // type set.
            case MSG_TYPE_NEW_CHALLENGE or MSG_TYPE_CHALLENGE_REPLY when raw.ContainsKey("custom"):
                ReadChallenge(isReply: message.type == MSG_TYPE_CHALLENGE_REPLY);
                return true;
            case MSG_TYPE_NEW_COMPLETED_SESSION when raw.ContainsKey("custom"):
                ReadMatch();
                return true;
            // Without a sender there is no request to build, and Read copies the values as plain
            // attributes.
            case MSG_TYPE_FRIEND_REQUEST when raw.ContainsKey("custom") && Payload.HasValue("from"):
                message.data = BXFriendRequest.FromMailbox(Payload);
                return true;
            // The message types are the same for clans, factions and teams, so the record has to
            // be told the kind.
            case MSG_TYPE_GROUP_INVITE:
                message.data = BXGroupInvite.FromMailbox(Payload, groupKind);
                return true;
            // Members who left or were removed aren't listed: their messages get attributes but no
            // record.
            case MSG_TYPE_GROUP_MEMB_REQ_ACCEPTED or MSG_TYPE_GROUP_MEMB_REQ_REJECTED or MSG_TYPE_GROUP_DISSOLVED:
                message.data = BXUserGroup.Read(groupKind, Payload);
                return true;
            default:
                return false;
        }
    }

    /// <summary>Null for an unreadable user.</summary>
    static BXUser? UserOf(JsonMap? data)
    {
        // Both must be strings; a missing value or one of another type makes the user null.
        if (data?.GetValueOrDefault("mode") is not string mode || data.GetValueOrDefault("id") is not string id)
            return null;

        // Only a FormatException yields null. Others reach the static Read and end the reading of
        // this message.
        try
        {
            var user = new BXUser(mode, id);
            if (data.ContainsKey("profile_scores"))
                user.update_scores(data);

            user.SetAttributesFrom(data, except: ["mode", "id", "profile_scores"]);
            return user;
        }
        catch (FormatException)
        {
            return null;
        }
    }
}
