namespace Brevix;

public enum BXFriendStatus { REGISTERED, UNREGISTERED }
