using Brevix;

namespace Kestrova;

/// What was said last in a channel or to one player, and who is there.
public sealed class HV_ChatChannel(string name, ChannelType channelType)
{
    const int FewestKept = 20;

    /// They keep order there, and are no players.
    static readonly string[] servants = ["joker", "history"];

    /// With its "#"; of a talk with one player his nick.
    public readonly string name = name;
    public readonly ChannelType channelType = channelType;

    /// By user name. Those online have also said that they listen.
    public readonly List<string> users = [], usersOnline = [];

    /// The oldest first.
    public readonly List<HV_ChatMessage> messages = [];

    /// What was said before is asked for as soon as he is in.
    public bool bAutoFetchHistory, bIsHistoryReceived, bIsHistoryFetching;

    public int MessagesMaxLimit { get; private set; } = 50;
    public int MessageCount => messages.Count;
    public int NewMessagesCount => messages.Count(message => !message.bHistory);
    public int UserCount => users.Count;

    public void SetMessagesLimit(int max) => MessagesMaxLimit = max > FewestKept ? max : MessagesMaxLimit;

    public bool HasUser(string uName) => users.Contains(uName);

    /// All who are there now.
    public void AddUsers(IEnumerable<IrcUser> all)
    {
        users.Clear();
        foreach (var user in all)
            AddUser(ChatNick.UserName(user.Nick));
        usersOnline.RemoveAll(user => !HasUser(user));
    }

    public void AddUser(string uName)
    {
        if (uName != "" && !servants.Contains(uName) && !HasUser(uName))
            users.Add(uName);
    }

    public void RemoveUser(string uName) => users.Remove(uName);

    public HV_ChatMessage? AddMessage(ChatMessage msg, bool bIsHistory) => AddMessage(new(msg, this, bIsHistory));

    /// None when it stands there already, or nobody has said it.
    public HV_ChatMessage? AddMessage(HV_ChatMessage msg)
    {
        if (msg.fromName == "" || messages.Any(known => known.id == msg.id))
            return null;
        if (messages.FindIndex(msg.Repeats) is var at and >= 0)
        {
            if (!msg.bHistory)
                return null;
            messages[at] = msg;
            return msg;
        }
        if (msg.bHistory)
            messages.Insert(messages.FindLastIndex(known => known.timeStampSec <= msg.timeStampSec) + 1, msg);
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
