namespace Brevix;

/// Somebody was thrown out of a channel.
public sealed record IrcKick(IrcChannel Channel, IrcUser User, IrcUser Kicker, string Reason);
