namespace Brevix;

/// Who is asked for a gift.
public enum BXGiftRequestTarget { FRIENDS, USERS, FACTION, CLAN, TEAM }
