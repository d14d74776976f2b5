namespace Kestrova;

/// <summary>The icon's name for each thing; empty where there is none. <see cref="Look.GetIconColour"/> has the colours.</summary>
public static partial class Utility
{
    public static string GetCurrencySprite(CurrencyType type) => type switch
    {
        CurrencyType.Standard => "cash",
        CurrencyType.Premium => "gold",
        CurrencyType.BattleTokens => "token",
        CurrencyType.Tickets => "ticket",
        CurrencyType.Energy => "energy",
        CurrencyType.XP => "experience",
        _ => "",
    };

    public static string GetContentTypeSprite(ContentItemType type) => type switch
    {
        ContentItemType.Zuvez => "drone",
        ContentItemType.Weapon => "cannon",
        ContentItemType.Gift => "gift",
        ContentItemType.Trophy => "trophy",
        ContentItemType.XP => "experience",
        _ => GetCurrencySprite(convertCurrencyToContent(type)),
    };

    /// <summary>Returns the name of the icon for a kind of weapon.</summary>
    public static string GetSpriteType(WeaponStaticData.WeaponType type) => type switch
    {
        WeaponStaticData.WeaponType.None or WeaponStaticData.WeaponType.Count => "",
        _ => type.ToString().ToLowerInvariant(),
    };

    /// <summary>Returns the name of the icon for a weapon slot.</summary>
    public static string GetSpriteType(ESlotType type) => type switch
    {
        ESlotType.Locked => "lock",
        ESlotType.Any => "loadout",
        ESlotType.NotAvailable or ESlotType.Count => "",
        _ => type.ToString().ToLowerInvariant(),
    };

    /// <summary>Returns the name of the icon for a gift.</summary>
    public static string GetSpriteType(GiftType type) => type switch
    {
        GiftType.UpgradeKit => "upgrade",
        GiftType.XPBooster => "experience-up",
        GiftType.CashBooster => "cash-up",
        GiftType.ReactiveArmor => "reactive-armor",
        GiftType.ReserveFlares => "reserve-flares",
        GiftType.Cash => "cash",
        GiftType.DamageIncreaser => "damage-up",
        GiftType.FasterReload => "fast-reload",
        GiftType.AdvancedRadar => "radar",
        GiftType.AirStrike => "air-strike",
        GiftType.SOLCannon => "sol-cannon",
        GiftType.ProximityMine => "mine",
        GiftType.Sabotage or GiftType.Reinforcement => type.ToString().ToLowerInvariant(),
        _ => "gift",
    };

    /// <summary>Returns the name of the icon for a unit. Null for dynamite, and for people, whose marks are too small for an icon.</summary>
    public static string? GetSpriteType(UnitType type) => type switch
    {
        UnitType.Tank => "tank",
        UnitType.APC => "apc",
        UnitType.SAM or UnitType.SSM => "sam",
        UnitType.Heli => "helicopter",
        UnitType.Radar or UnitType.Satellite_Radar_Jammer => "radar",
        UnitType.VIP or UnitType.VIPBuilding => "vip",
        UnitType.AASite => "aa-gun",
        UnitType.Bunker => "armor",
        UnitType.Building => "home",
        UnitType.Jeep or UnitType.PickUpTruck => "car",
        UnitType.Truck or UnitType.Camper or UnitType.PlayerVan or UnitType.OilTanker => "truck",
        _ => null,
    };

    /// <summary>Returns the name of the icon for a kind of mission.</summary>
    public static string GetSpriteType(missionType type) => type switch
    {
        missionType.None => "",
        missionType.Survival => "timer",
        missionType.Defense => "armor",
        missionType.Escort => "truck",
        missionType.Patrol or missionType.SearchAndDestroy => "radar",
        missionType.Score => "star",
        missionType.Supply_Run or missionType.Spoils_Of_War => "capacity",
        missionType.Payback => "vip",
        missionType.tutorial => "info",
        _ => "objective",
    };

    /// <summary>Returns the name of the icon for a drone's property.</summary>
    public static string GetSpriteType(ERudidStatType type) => type switch
    {
        ERudidStatType.Armor => "armor",
        ERudidStatType.CounterMeasures => "countermeasures",
        ERudidStatType.RadarRadius => "radar",
        ERudidStatType.Stealth => "stealth",
        ERudidStatType.WeaponSlots => "loadout",
        _ => "",
    };

    /// <summary>Returns the name of the icon for a weapon's property.</summary>
    public static string GetSpriteType(WeaponStatType type) => type switch
    {
        WeaponStatType.Damage => "damage",
        WeaponStatType.FireRate => "fire-rate",
        WeaponStatType.Accuracy => "accuracy",
        WeaponStatType.CoolDown => "cooldown",
        WeaponStatType.Overheat => "overheat",
        WeaponStatType.Reload => "reload",
        WeaponStatType.AreaOfEffect => "area",
        WeaponStatType.AreaDamage => "area-damage",
        WeaponStatType.Capacity => "capacity",
        WeaponStatType.Energy => "charge",
        WeaponStatType.Lure => "lure",
        _ => "",
    };
}
