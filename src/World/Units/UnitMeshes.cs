using Kestrova.World.Shapes;

namespace Kestrova.World;

/// <summary>Everything that drives, floats, flies, stands and shoots or is carried, by name. <see cref="Appearances"/> puts the parts together.</summary>
[InitializedAtStart]
public static class UnitMeshes
{
    public static readonly Mesh RoundTankHull = new("RoundTankHull", RoundTank.Hull);
    public static readonly Mesh RoundTankTurret = new("RoundTankTurret", RoundTank.Turret);
    public static readonly Mesh SlabTankHull = new("SlabTankHull", SlabTank.Hull);
    public static readonly Mesh SlabTankTurret = new("SlabTankTurret", SlabTank.Turret);
    public static readonly Mesh CarrierHull = new("CarrierHull", () => TroopCarrier.Hull());
    public static readonly Mesh CarrierTurret = new("CarrierTurret", () => TroopCarrier.Turret());
    public static readonly Mesh TechnicalCar = new("TechnicalCar", Technical.Car);
    public static readonly Mesh TechnicalGun = new("TechnicalGun", Technical.Gun);
    public static readonly Mesh TruckWithCover = new("TruckWithCover", () => Truck.Build());
    public static readonly Mesh FuelTruck = new("FuelTruck", Truck.Tanker);

    // The player's vehicles are grey and blue, like the marines.
    public static readonly Mesh ReliefHull = new("ReliefHull", () => TroopCarrier.Hull(0x8d9ba6));
    public static readonly Mesh ReliefTurret = new("ReliefTurret", () => TroopCarrier.Turret(0x8d9ba6));
    public static readonly Mesh ReliefTruck = new("ReliefTruck", () => Truck.Build(0x7c8d9b, cloth: 0x4d6f94));

    public static readonly Mesh FlakCarriage = new("FlakCarriage", AntiAirGun.Carriage);
    public static readonly Mesh FlakSeats = new("FlakSeats", AntiAirGun.Seats);
    public static readonly Mesh FlakBarrels = new("FlakBarrels", AntiAirGun.Barrels);
    public static readonly Mesh LauncherHull = new("LauncherHull", MissileLauncher.Hull);
    public static readonly Mesh LauncherMount = new("LauncherMount", MissileLauncher.Mount);
    public static readonly Mesh LauncherRails = new("LauncherRails", MissileLauncher.Rails);
    public static readonly Mesh MissileTruckChassis = new("MissileTruckChassis", MissileTruck.Chassis);
    public static readonly Mesh MissileTruckCradle = new("MissileTruckCradle", MissileTruck.Cradle);
    public static readonly Mesh LongMissile = new("LongMissile", MissileTruck.Missile);
    public static readonly Mesh Rocket = new("Rocket", FlyingMissile.Build);
    public static readonly Mesh FallingBomb = new("FallingBomb", Bomb.Build);
    public static readonly Mesh RadarChassis = new("RadarChassis", Radar.Chassis);
    public static readonly Mesh RadarDish = new("RadarDish", Radar.Dish);

    public static readonly Mesh Gunship = new("Gunship", Helicopter.Gunship);
    public static readonly Mesh RescueHelicopterBody = new("RescueHelicopterBody", Helicopter.Ambulance);
    public static readonly Mesh Rotor = new("Rotor", Helicopter.Rotor);
    public static readonly Mesh BrokenRotor = new("BrokenRotor", Helicopter.BrokenRotor);
    public static readonly Mesh CourierPlane = new("CourierPlane", Aircraft.Courier);
    public static readonly Mesh StrikePlane = new("StrikePlane", Aircraft.StrikePlane);
    public static readonly Mesh GunboatHull = new("GunboatHull", Gunboat.Boat);
    public static readonly Mesh GunboatGun = new("GunboatGun", Gunboat.Gun);
    public static readonly Mesh Ferry = new("Ferry", CarFerry.Build);
    public static readonly Mesh FishingBoat = new("FishingBoat", Trawler.Build);
    public static readonly Mesh Bus = new("Bus", Coach.Bus);
    public static readonly Mesh Camper = new("Camper", Coach.Camper);
    public static readonly Mesh Limousine = new("Limousine", Coach.Limousine);

    public static readonly Mesh CarriedCrate = new("CarriedCrate", StreetThings.Crate);
}
