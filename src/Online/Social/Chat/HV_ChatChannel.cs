using Brevix;

namespace Kestrova;

/// <summary>The last messages in a channel or with one player, and the users there.</summary>
public sealed class HV_ChatChannel(string name, ChannelType channelType)
{
    const int MinMessageLimit = 21;

    /// <summary>Names of the server's own programs, which aren't players.</summary>
    static readonly string[] serverBots = ["joker", "history"];

    /// <summary>The channel's name with its "#"; for a private chat the other player's nick.</summary>
    public readonly string name = name;
    public readonly ChannelType channelType = channelType;

    /// <summary>The names of all users in the channel.</summary>
    public readonly List<string> users = [];

    /// <summary>The names of users who have said that they are listening.</summary>
    public readonly List<string> usersOnline = [];

    /// <summary>The oldest first.</summary>
    public readonly List<HV_ChatMessage> messages = [];

    /// <summary>Older messages are fetched as soon as the player has joined.</summary>
    public bool bAutoFetchHistory;
    public bool bIsHistoryReceived;

    /// <summary>The history was requested on this connection. Stays true once it has arrived.</summary>
    public bool bIsHistoryFetching;

    public int MessagesMaxLimit { get; private set; } = 50;
    public int MessageCount => messages.Count;
    public int NewMessagesCount => messages.Count(message => !message.bHistory);
    public int UserCount => users.Count;

    /// <summary>Ignores limits that are too low.</summary>
    public void SetMessagesLimit(int max)
    {
        if (max >= MinMessageLimit)
            MessagesMaxLimit = max;
    }

    public bool HasUser(string uName) => users.Contains(uName);

    /// <summary>Replaces the list of users.</summary>
    public void AddUsers(IEnumerable<IrcUser> all)
    {
        users.Clear();
        users.AddRange(all.Select(user => ChatNick.UserName(user.Nick)).Where(IsPlayer).Distinct());
        var present = users.ToHashSet();   // thousands may be in everybody's channel
        usersOnline.RemoveAll(user => !present.Contains(user));
    }

    public void AddUser(string uName)
    {
        if (IsPlayer(uName) && !HasUser(uName))
            users.Add(uName);
    }

    static bool IsPlayer(string uName) => uName != "" && !serverBots.Contains(uName);

    public void RemoveUser(string uName) => users.Remove(uName);

    public HV_ChatMessage? AddMessage(ChatMessage msg, bool bIsHistory) => AddMessage(new(msg, this, bIsHistory));

    /// <summary>Adds a message. Null if it is there already, or has no sender.</summary>
    public HV_ChatMessage? AddMessage(HV_ChatMessage msg)
    {
        if (msg.fromName == "" || messages.Any(other => other.id == msg.id))
            return null;

        var index = messages.FindIndex(msg.Repeats);
        if (index >= 0)
        {
            if (!msg.bHistory)
                return null;

            messages[index] = msg;   // the history has the server's time of the message
            return msg;
        }

        if (msg.bHistory)
            messages.Insert(messages.FindLastIndex(other => other.timeStampSec <= msg.timeStampSec) + 1, msg);
        else
        {
            messages.Add(msg);
            AddUser(msg.fromName);
        }

        if (messages.Count > MessagesMaxLimit)
            messages.RemoveAt(0);

        return msg;
    }
}
