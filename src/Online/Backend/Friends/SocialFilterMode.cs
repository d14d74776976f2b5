namespace Brevix;

public enum SocialFilterMode { ALL, REGISTERED, UNREGISTERED }
