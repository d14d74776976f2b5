using Kestrova.World.Shapes;

namespace Kestrova.World;

/// Everything that drives, floats, flies, stands and shoots or is carried, by name. Looks puts the parts together.
[Templates]
public static class UnitMeshes
{
    public static readonly Mesh
        RoundTankHull = new("RoundTankHull", RoundTank.Hull),
        RoundTankTurret = new("RoundTankTurret", RoundTank.Turret),
        SlabTankHull = new("SlabTankHull", SlabTank.Hull),
        SlabTankTurret = new("SlabTankTurret", SlabTank.Turret),
        CarrierHull = new("CarrierHull", () => TroopCarrier.Hull()),
        CarrierTurret = new("CarrierTurret", () => TroopCarrier.Turret()),
        TechnicalCar = new("TechnicalCar", Technical.Car),
        TechnicalGun = new("TechnicalGun", Technical.Gun),
        TruckWithCover = new("TruckWithCover", () => Truck.Build()),
        FuelTruck = new("FuelTruck", Truck.Tanker);

    /// Vehicles of the own side are grey and blue, like its marines.
    public static readonly Mesh
        ReliefHull = new("ReliefHull", () => TroopCarrier.Hull(0x8d9ba6)),
        ReliefTurret = new("ReliefTurret", () => TroopCarrier.Turret(0x8d9ba6)),
        ReliefTruck = new("ReliefTruck", () => Truck.Build(0x7c8d9b, cloth: 0x4d6f94));

    public static readonly Mesh
        FlakCarriage = new("FlakCarriage", AntiAirGun.Carriage),
        FlakSeats = new("FlakSeats", AntiAirGun.Seats),
        FlakBarrels = new("FlakBarrels", AntiAirGun.Barrels),
        LauncherHull = new("LauncherHull", MissileLauncher.Hull),
        LauncherMount = new("LauncherMount", MissileLauncher.Mount),
        LauncherRails = new("LauncherRails", MissileLauncher.Rails),
        MissileTruckChassis = new("MissileTruckChassis", MissileTruck.Chassis),
        MissileTruckCradle = new("MissileTruckCradle", MissileTruck.Cradle),
        LongMissile = new("LongMissile", MissileTruck.Missile),
        Rocket = new("Rocket", FlyingMissile.Build),
        FallingBomb = new("FallingBomb", Bomb.Build),
        RadarTrailer = new("RadarTrailer", Radar.Trailer),
        RadarDish = new("RadarDish", Radar.Dish);

    public static readonly Mesh
        Gunship = new("Gunship", Helicopter.Gunship),
        Ambulance = new("Ambulance", Helicopter.Ambulance),
        Rotor = new("Rotor", Helicopter.Rotor), BrokenRotor = new("BrokenRotor", Helicopter.BrokenRotor),
        Courier = new("Courier", Aircraft.Courier),
        StrikePlane = new("StrikePlane", Aircraft.StrikePlane),
        GunboatHull = new("GunboatHull", Gunboat.Boat),
        GunboatGun = new("GunboatGun", Gunboat.Gun),
        Ferry = new("Ferry", CarFerry.Build),
        FishingBoat = new("FishingBoat", Trawler.Build),
        Bus = new("Bus", Coach.Bus),
        Camper = new("Camper", Coach.Camper),
        Limousine = new("Limousine", Coach.Limousine);

    public static readonly Mesh CarriedCrate = new("CarriedCrate", StreetThings.Crate);
}
