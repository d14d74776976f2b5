namespace Kestrova;

/// <summary>
/// What a unit is: bits for vehicles and static targets, a code of four bits for infantry, and masks over them. Some types, such as
/// Zombie_Viper and Raider, continue the numbers of another type, and so have bits of vehicles, too. The masks don't hold for them: compare
/// them with ==. AnyZombie and the masks for raiders cover most soldiers, too; the infected are on the layer TeamZombie.
/// </summary>
public enum UnitType
{
    None = 0,

    Any = 0xFFF_FFFF, AnyVehicle = 0xFFF, AnyInfantry = 0xF000, AnyStaticTarget = 0xFFF_0000,
    AnyAA = SAM | AASite, AnyRadar = 0x4_0040,

    /// <summary>Matches no unit, not even <see cref="Heli"/>: it only names statistics.</summary>
    AnyAircraft = 0x8_0000,

    AnyZombie = 0xFF00, AnyRaiderInfantry = 0xFF01, AnyRaiderVehicle = 0xFF02, AnyRaider = 0xFF03,

    Tank = 0x1, APC = 0x2, SAM = 0x4, SSM = 0x8, Jeep = 0x10, Truck = 0x20, Radar = 0x40, Heli = 0x80,

    /// <summary>A car that carries a VIP, not the person.</summary>
    VIP = 0x100,

    SoldierMG = 0x1000, SoldierRPG = 0x2000, SoldierHazmat = 0x3000, SoldierStealth = 0x4000,
    Zombie_Normal = 0x5000, Zombie_Sprinter = 0x6000, Zombie_Limper = 0x7000, Zombie_Boomshiner = 0x8000,
    Zombie_Viper = 0x8001, Zombie_Seeker = 0x8002, Zombie_Wrecker = 0x8003, Soldier_Marine = 0x1002,

    Bunker = 0x1_0000, AASite = 0x2_0000, Dynamite = 0x10_0000, Building = 0x100_0000, VIPBuilding = 0x200_0000,
    Satellite_Radar_Jammer = 0x1000_0000,   // not one of Any

    Raider = 0x10_0001, RaiderScout = 0x10_0002,

    /// <summary>A civilian.</summary>
    LabRat = 0x10_0003,

    Technician = 0x10_0004, RaiderHunter = 0x10_0005,
    PlayerVan = 0x10_0006, Camper = 0x10_0007, OilTanker = 0x10_0008, PickUpTruck = 0x10_0009,
}
