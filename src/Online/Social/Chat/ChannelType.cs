namespace Kestrova;

/// <summary>The audience of a channel. The values match those of <see cref="Brevix.ChatMsgType"/>.</summary>
public enum ChannelType { None = -1, UserToUser, Group, Global, Clan, Max }
