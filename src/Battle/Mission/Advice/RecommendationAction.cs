namespace Kestrova;

/// <summary>What the player can do to meet a requirement.</summary>
public enum RecommendationAction
{
    /// <summary>The requirement is met.</summary>
    NoAction,
    Upgrade,

    /// <summary>Equip a drone or weapon that the player owns: it isn't equipped yet.</summary>
    Equipped,

    /// <summary>Nothing in the game uses this.</summary>
    EquippedAndUpgrade,
    Purchase,
}
