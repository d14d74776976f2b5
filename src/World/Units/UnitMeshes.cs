using Kestrova.World.Shapes;

namespace Kestrova.World;

/// Everything that fights, by name.
[Templates]
public static class UnitMeshes
{
    public static readonly Mesh
        Rifleman = Person("Rifleman", new(0x8a7c58, 0x4a4a36, 0x6f6446)
        {
            Headgear = Headgear.Helmet, Weapon = HandWeapons.Rifle, Back = HandWeapons.Pack,
        }),
        Gunner = Person("Gunner", new(0x6d7050, 0x3c3f30, 0x555a40)
        {
            Width = 1.15f, Headgear = Headgear.Helmet, Weapon = HandWeapons.MachineGun, Back = HandWeapons.Pack,
        }),
        RocketSoldier = Person("RocketSoldier", new(0x93805c, 0x5a3d2c, 0x4c4a40)
        {
            Headgear = Headgear.Scarf, Weapon = HandWeapons.RocketTube, Back = HandWeapons.SpareRockets,
        }),
        Technician = Person("Technician", new(0x3f5f80, 0xe08a20, 0x2f3b4a)
        {
            Headgear = Headgear.HardHat, Weapon = HandWeapons.ToolBox,
        }),
        Infected = Person("Infected", new(0x6a7a5a, 0x5a4a40, 0x3c3c42));

    public static readonly Mesh
        RoundTankHull = new("RoundTankHull", Shapes.RoundTank.Hull),
        RoundTankTurret = new("RoundTankTurret", Shapes.RoundTank.Turret),
        SlabTankHull = new("SlabTankHull", Shapes.SlabTank.Hull),
        SlabTankTurret = new("SlabTankTurret", Shapes.SlabTank.Turret),
        Truck = new("Truck", Shapes.Truck.Build),
        Technical = new("Technical", Shapes.Technical.Build),
        TroopCarrier = new("TroopCarrier", Shapes.TroopCarrier.Build),
        AntiAirGun = new("AntiAirGun", Shapes.AntiAirGun.Build),
        MissileLauncher = new("MissileLauncher", Shapes.MissileLauncher.Build),
        Helicopter = new("Helicopter", Shapes.Helicopter.Build),
        Rotor = new("Rotor", Shapes.Helicopter.Rotor),
        Gunboat = new("Gunboat", Shapes.Gunboat.Build),
        Missile = new("Missile", Shapes.FlyingMissile.Build);

    static Mesh Person(string name, Outfit outfit) => new(name, () => Shapes.Person.Build(outfit)) { HasBones = true };
}
