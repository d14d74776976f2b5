using System.Globalization;

namespace Brevix;

/// What was said before the player came. The server's "history" tells it line by line.
public abstract partial class ChatHandler
{
    const string HISTORY_MSG_FIELD_SEP = "::!!::", Historian = "history";

    /// Once a whole answer is there.
    public static readonly Signal<List<ChatMessage>> OnMsgHistoryReceived = new();

    readonly List<ChatMessage> history = [];

    /// Answers may stand in each other.
    int history_segment;

    /// The last lines of a channel, or the last since a time in seconds since 1970.
    public void RequestHistory(string chan, long count = 100, long? since_ts = null)
    {
        if (string.IsNullOrEmpty(chan))
            throw new ArgumentException("Cannot query history for null channel");
        client.Say(Historian, $"scrollback {Named(chan)} {count}" + (since_ts is { } since ? $" since {since}" : ""));
    }

    void ForgetHistory()
    {
        history_segment = 0;
        history.Clear();
    }

    /// False for what somebody says now.
    bool IsHistory(IrcMessage message)
    {
        if (message.Sender.Nick != Historian)
            return false;
        if (message.Text.StartsWith("BEGINHIST"))
            history_segment++;
        else if (history_segment == 0)
            return false;
        else if (!message.Text.StartsWith("ENDHIST"))
            Remember(message.Text.Split(HISTORY_MSG_FIELD_SEP));
        else if (--history_segment == 0)
        {
            var lines = history.ToList();
            history.Clear();
            OnMsgHistoryReceived.Raise(lines);
        }
        return true;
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
