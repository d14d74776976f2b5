namespace Brevix;

/// <summary>The players who are asked for a gift.</summary>
public enum BXGiftRequestTarget { FRIENDS, USERS, FACTION, CLAN, TEAM }
