namespace Brevix;

/// To one player, to those of a match, to everybody, or to a clan.
public enum ChatMsgType { P2P, SESSION, BROADCAST, GROUP }
