namespace Kestrova;

public enum GiftType
{
    None, UpgradeKit, XPBooster, CashBooster, ReactiveArmor, ReserveFlares, Cash, CarePackage, Sabotage,
    Reinforcement, DamageIncreaser, FasterReload, AdvancedRadar, AirStrike, SOLCannon, ProximityMine, Count,
}
