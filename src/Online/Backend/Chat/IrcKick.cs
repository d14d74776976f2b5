namespace Brevix;

/// <summary>The removal of a user from a channel.</summary>
public sealed record IrcKick(IrcChannel Channel, IrcUser User, IrcUser Kicker, string Reason);
