namespace Brevix;

/// Messages to one player, to the players of a match, to everybody, or to a clan.
public enum ChatMsgType { P2P, SESSION, BROADCAST, GROUP }
