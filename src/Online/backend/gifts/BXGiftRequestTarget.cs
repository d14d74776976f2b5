namespace Brevix;

/// The players who are asked for a gift.
public enum BXGiftRequestTarget { FRIENDS, USERS, FACTION, CLAN, TEAM }
