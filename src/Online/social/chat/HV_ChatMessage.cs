using Brevix;

namespace Kestrova;

/// <summary>A message in a channel.</summary>
public sealed class HV_ChatMessage
{
    const int ClockDifference = 60;
    const int Moment = 2;

    public readonly HV_ChatChannel Channel;
    public readonly string fromName;
    public readonly string displayName;
    public readonly string message;

    /// <summary>In seconds since 1970.</summary>
    public readonly ulong timeStampSec;

    /// <summary>The message was written before the player joined.</summary>
    public readonly bool bHistory;

    /// <summary>Contains all values, since several messages may arrive in the same second.</summary>
    public string id => $"{timeStampSec}-{fromName}-{message}";

    /// <summary>New messages get their time from this game's clock; older ones keep the server's.</summary>
    public HV_ChatMessage(ChatMessage from, HV_ChatChannel channel, bool bHistory)
        : this(ChatNick.UserName(from.sender?.Nick), ChatNick.DisplayName(from.sender?.Nick), from.message_text, channel,
            bHistory ? (ulong)from.timestamp : (ulong)HV_ServerLayer.TimeInSeconds) => this.bHistory = bHistory;

    public HV_ChatMessage(string uName, string dName, string msg, HV_ChatChannel channel, ulong time) =>
        (Channel, fromName, displayName, message, timeStampSec) = (channel, uName, dName == "" ? uName : dName, msg, time);

    /// <summary>
    /// True if one of the two is from the history and both are the same message. The history has times of another clock, and may end with messages
    /// that have just arrived.
    /// </summary>
    public bool Repeats(HV_ChatMessage heard) => bHistory != heard.bHistory && (fromName, message) == (heard.fromName, heard.message)
        && Math.Abs((long)timeStampSec - (long)heard.timeStampSec) <= (bHistory ? ClockDifference : Moment);

    public override string ToString() => $"from {displayName} msg {message} time {timeStampSec}";
}
