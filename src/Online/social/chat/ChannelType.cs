namespace Kestrova;

/// The audience of a channel. The numbers match those of the kinds of messages.
public enum ChannelType { None = -1, UserToUser, Group, Global, Clan, Max }
