namespace Kestrova;

/// <summary>
/// The audience of a channel. `Group` means the players of a match. The values match those of <see cref="Brevix.ChatMsgType"/>, where `GROUP` means a clan.
/// </summary>
public enum ChannelType { None = -1, UserToUser, Group, Global, Clan, Max }
