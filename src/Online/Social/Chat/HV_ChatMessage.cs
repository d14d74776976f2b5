using Brevix;

namespace Kestrova;

/// <summary>A message in a channel.</summary>
public sealed class HV_ChatMessage
{
    const int MaxClockDifference = 60;   // seconds
    const int MaxEchoDelay = 2;          // seconds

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
    public HV_ChatMessage(ChatMessage source, HV_ChatChannel channel, bool bHistory)
        : this(ChatNick.UserName(source.sender?.Nick), ChatNick.DisplayName(source.sender?.Nick), source.message_text, channel,
            bHistory ? (ulong)source.timestamp : (ulong)HV_ServerLayer.TimeInSeconds) => this.bHistory = bHistory;

    public HV_ChatMessage(string uName, string dName, string msg, HV_ChatChannel channel, ulong time)
    {
        Channel = channel;
        fromName = uName;
        displayName = dName == "" ? uName : dName;
        message = msg;
        timeStampSec = time;
    }

    /// <summary>
    /// True if one of the two is from the history and both are the same message. The history has times of another clock, and may end with messages
    /// that have just arrived.
    /// </summary>
    public bool Repeats(HV_ChatMessage other)
    {
        if (bHistory == other.bHistory || (fromName, message) != (other.fromName, other.message))
            return false;

        var secondsBetween = Math.Abs((long)timeStampSec - (long)other.timeStampSec);
        return secondsBetween <= (bHistory ? MaxClockDifference : MaxEchoDelay);
    }

    public override string ToString() => $"from {displayName} msg {message} time {timeStampSec}";
}
