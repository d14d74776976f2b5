namespace Brevix;

/// The removal of a user from a channel.
public sealed record IrcKick(IrcChannel Channel, IrcUser User, IrcUser Kicker, string Reason);
