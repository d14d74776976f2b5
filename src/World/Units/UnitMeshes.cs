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
        RoundTankHull = new("RoundTankHull", RoundTank.Hull),
        RoundTankTurret = new("RoundTankTurret", RoundTank.Turret);

    static Mesh Person(string name, Outfit outfit) => new(name, () => World.Person.Build(outfit)) { HasBones = true };
}
