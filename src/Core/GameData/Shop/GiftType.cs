namespace Kestrova;

/// <summary>The kind of a booster, or of something else that the player owns and uses up.</summary>
public enum GiftType
{
    None, UpgradeKit, XPBooster, CashBooster, ReactiveArmor, ReserveFlares, Cash, CarePackage, Sabotage,
    Reinforcement, DamageIncreaser, FasterReload, AdvancedRadar, AirStrike,

    /// <summary>The solar cannon: a beam from the sky that clears the battlefield.</summary>
    SOLCannon,

    ProximityMine, Count,
}
