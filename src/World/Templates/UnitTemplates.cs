namespace Kestrova.World;

/// <summary>Every kind of unit by its name: "Units/Rifleman". What it can do stands in data/units.json.</summary>
[InitializedAtStart]
public static class UnitTemplates
{
    static readonly string[] people =
    [
        "Rifleman", "Gunner", "RocketSoldier", "SkyHunter", "Ghost", "Outlaw", "SkyOutlaw", "Marine", "MarineGunner",
        "Technician", "Doctor", "Survivor0", "Survivor1", "Survivor2", "Veteran", "Bystander0", "Bystander1", "Bystander2",
        "Infected0", "Infected1", "Infected2", "Limper", "Sprinter", "Bloater",
    ];

    static readonly string[] vehicles =
    [
        "Technical", "Truck", "FuelTruck", "TroopCarrier", "Gunboat", "Tank", "HeavyTank", "AntiAirGun", "MissileLauncher", "ColdLauncher",
        "MissileTruck", "Radar", "Bunker", "Helicopter", "MarshalsCar", "GeneralsCar", "DecoyCar", "Camper", "Bus",
        "ReliefCarrier", "ReliefTruck", "SupplyVan", "Saloon0", "Saloon1", "Saloon2", "Delivery",
    ];

    public static readonly Template[] All =
    [
        .. people.Select(name => new Template($"Units/{name}", unit => Soldiers.Build(unit, UnitData.Unit(name)))),
        .. vehicles.Select(name => new Template($"Units/{name}", unit => Vehicles.Build(unit, UnitData.Unit(name)))),
        .. vehicles.Select(name => new Template($"Wrecks/{name}Wreck", wreck => Vehicles.BuildWreck(wreck, name, UnitData.Unit(name)))),
    ];
}
