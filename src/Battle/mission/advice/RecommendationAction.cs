namespace Kestrova;

/// What the player can do to meet a requirement.
public enum RecommendationAction { NoAction, Upgrade, Equipped, EquippedAndUpgrade, Purchase }
