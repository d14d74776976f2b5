namespace Brevix;

/// <summary>Messages to one player, to the players of a match, to everybody, or to a clan.</summary>
public enum ChatMsgType { P2P, SESSION, BROADCAST, GROUP }
