using Brevix;

namespace Kestrova;

/// Something that was said in a channel.
public sealed class HV_ChatMessage
{
    const int ClockDifference = 60, Moment = 2;

    public readonly HV_ChatChannel Channel;
    public readonly string fromName, displayName, message;

    /// In seconds since 1970.
    public readonly ulong timeStampSec;

    /// Said before he came.
    public readonly bool bHistory;

    /// Much may arrive in the same second.
    public string id => $"{timeStampSec}-{fromName}-{message}";

    /// What others say has its time from here, unless it is history.
    public HV_ChatMessage(ChatMessage from, HV_ChatChannel channel, bool bHistory)
        : this(ChatNick.UserName(from.sender?.Nick), ChatNick.DisplayName(from.sender?.Nick), from.message_text, channel,
            bHistory ? (ulong)from.timestamp : (ulong)HV_ServerLayer.TimeInSeconds) => this.bHistory = bHistory;

    public HV_ChatMessage(string uName, string dName, string msg, HV_ChatChannel channel, ulong time) =>
        (Channel, fromName, displayName, message, timeStampSec) = (channel, uName, dName == "" ? uName : dName, msg, time);

    /// The history tells what was heard already, by another clock. What is being said when it is asked for may come after it.
    public bool Repeats(HV_ChatMessage heard) => bHistory != heard.bHistory && (fromName, message) == (heard.fromName, heard.message)
        && Math.Abs((long)timeStampSec - (long)heard.timeStampSec) <= (bHistory ? ClockDifference : Moment);

    public override string ToString() => $"from {displayName} msg {message} time {timeStampSec}";
}
