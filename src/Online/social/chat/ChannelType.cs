namespace Kestrova;

/// Who hears what is said there. Numbered like the kinds of messages.
public enum ChannelType { None = -1, UserToUser, Group, Global, Clan, Max }
