namespace Kestrova;

/// <summary>The kind under which a unit counts in scores and statistics. Many units share a kind, despite the name.</summary>
public enum UniqueUnitType
{
    None = -1, Tank, APC, SAM, SSM,
    Jeep = 5, Truck, Radar, Heli, VIP, SoldierMG, SoldierRPG, Bunker, AASite, Building, VIPBuilding,
    Satellite_Radar_Jammer, Soldier_Marine, Civilian, Soldier_Armored, Soldier_Sniper, Plane, SoldierHazmat,
    Soldier_Stealth,
    PlayerVan = 50,
    Zombie_Normal = 100, Zombie_Sprinter, Zombie_Limper, Zombie_Boomshiner, Zombie_Viper, Zombie_Seeker,
    Zombie_Wrecker,
    Raider = 200, RaiderScout, Technician, RaiderHunter,
    LabRat = 300, Camper, OilTanker, PickUpTruck,
}
