using System.Globalization;

namespace Brevix;

/// <summary>Older messages of a channel. A user named "history" sends them line by line.</summary>
public abstract partial class ChatHandler
{
    const string HISTORY_MSG_FIELD_SEP = "::!!::";
    const string HistoryBotName = "history";

    /// <summary>Raised when a reply is complete.</summary>
    public static readonly Signal<List<ChatMessage>> OnMsgHistoryReceived = new();

    readonly List<ChatMessage> history = [];

    /// <summary>How many replies are open, since they can be nested; 0 outside of the history.</summary>
    int history_segment;

    /// <summary>Asks for the last messages of a channel. <paramref name="since_ts"/> leaves out older ones, in seconds since 1970.</summary>
    public void RequestHistory(string chan, long count = 100, long? since_ts = null)
    {
        if (string.IsNullOrEmpty(chan))
            throw new ArgumentException("Cannot query history for null channel");

        var since = since_ts is null ? "" : $" since {since_ts}";
        client.SendMessage(HistoryBotName, $"scrollback {ToChannelName(chan)} {count}{since}");
    }

    void ForgetHistory()
    {
        history_segment = 0;
        history.Clear();
    }

    /// <summary>Collects a line of the history. False for other messages.</summary>
    bool TryCollectHistory(IrcMessage message)
    {
        if (message.Sender.Nick != HistoryBotName)
            return false;

        if (message.Text.StartsWith("BEGINHIST"))
            history_segment++;
        else if (history_segment == 0)
            return false;
        else if (!message.Text.StartsWith("ENDHIST"))
            Remember(message.Text.Split(HISTORY_MSG_FIELD_SEP));
        else
            EndHistoryReply();

        return true;
    }

    void EndHistoryReply()
    {
        history_segment--;
        if (history_segment > 0)
            return;

        var lines = history.ToList();
        history.Clear();
        OnMsgHistoryReceived.Raise(lines);
    }

    void Remember(string[] fields)
    {
        if (fields is not [var channel, var mask, var time, .. var text]
            || !long.TryParse(time, CultureInfo.InvariantCulture, out var timestamp))
            return;

        var sender = IrcUser.Read(mask);
        if (!IsBanned(sender.Nick))
            history.Add(new() { channel = channel, sender = sender, timestamp = timestamp, message_text = string.Join(' ', text) });
    }
}
