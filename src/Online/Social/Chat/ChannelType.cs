namespace Kestrova;

/// <summary>The audience of a channel. The numbers match those of the kinds of messages.</summary>
public enum ChannelType { None = -1, UserToUser, Group, Global, Clan, Max }
