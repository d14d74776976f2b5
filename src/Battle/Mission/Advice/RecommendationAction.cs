namespace Kestrova;

/// <summary>What the player can do to meet a requirement.</summary>
public enum RecommendationAction { NoAction, Upgrade, Equipped, EquippedAndUpgrade, Purchase }
