using Kestrova.World.Shapes;

namespace Kestrova.World;

/// <summary>Everyone who walks, by name.</summary>
[InitializedAtStart]
public static class PeopleMeshes
{
    const uint Leather = 0x57381f;
    const uint DarkLeather = 0x3b2f24;
    const uint Black = 0x14110f;

    static readonly Outfit soldier = new(Uniform: 0x82734f, Vest: 0x313224, Trousers: 0x5d5339)
    {
        Gloves = 0x4b4a3c, Headgear = Helmets.Helmet, Front = Vests.Armour, Weapon = HandWeapons.Rifle, Back = BackGear.Pack,
    };

    static readonly Outfit outlaw = new(Uniform: 0xb3a283, Vest: 0x7a2f24, Trousers: 0x3d4452)
    {
        HasShortSleeves = true, Boots = Leather, Headgear = Hats.WideBrim, Front = Vests.Bandolier, Weapon = HandWeapons.Shotgun,
    };

    public static readonly Mesh Rifleman = Person("Rifleman", soldier);
    public static readonly Mesh Rifleman1 = Person("Rifleman1", soldier with
        {
            Uniform = 0x756a4a, Vest = 0x3d3426, Trousers = 0x524b35, HasShortSleeves = true, Gloves = null, Headgear = Hats.FieldCap,
        });
    public static readonly Mesh Rifleman2 = Person("Rifleman2", soldier with
        {
            Uniform = 0x8a7a54, Vest = 0x2d3024, Trousers = 0x59513a, Headgear = Helmets.WithScarf, Back = BackGear.Radio,
        });
    public static readonly Mesh Gunner = Person("Gunner", soldier with
        {
            Uniform = 0x6d7050, Vest = 0x2f3226, Trousers = 0x555a40, WidthFactor = 1.17f, Weapon = HandWeapons.MachineGun,
        });
    public static readonly Mesh RocketSoldier = Person("RocketSoldier", new(Uniform: 0x93805c, Vest: 0x5a3d2c, Trousers: 0x4c4a40)
        {
            Headgear = Hats.Scarf, Front = Vests.Waistcoat, Weapon = HandWeapons.RocketTube, Back = BackGear.SpareRockets,
        });
    public static readonly Mesh Ghost = Person("Ghost", new(Uniform: 0x4b5140, Vest: 0x2a2e2a, Trousers: 0x2e322d)
        {
            Warmth = 0.75f, Gloves = 0x24261f, Headgear = GhostCloak.Add, Weapon = HandWeapons.LongRifle,
        });
    public static readonly Mesh Outlaw = Person("Outlaw", outlaw);
    public static readonly Mesh SkyOutlaw = Person("SkyOutlaw", outlaw with { Vest = 0x5a3d2c, Weapon = HandWeapons.RocketTube, Back = BackGear.SpareRockets });
    public static readonly Mesh Marshal = Person("Marshal", new(Uniform: 0x4a4b3f, Vest: 0x45463a, Trousers: 0x2c2d28)
        {
            WidthFactor = 1.08f, Boots = Black, Gloves = Black, Headgear = Hats.OfficersCap, Front = Coats.Greatcoat,
        });

    static readonly Outfit marine = soldier with
    {
        Uniform = 0x66757f, Vest = 0x36434c, Trousers = 0x56636c, Gloves = 0x2f373c,
        Headgear = Helmets.WithGoggles, Back = BackGear.MarinePack,
    };

    public static readonly Mesh Marine = Person("Marine", marine);
    public static readonly Mesh Marine1 = Person("Marine1", marine with
        {
            Uniform = 0x5f6e78, Trousers = 0x4f5c66, Skin = 0x7a5238, HasShortSleeves = true, Headgear = Helmets.Helmet,
        });
    public static readonly Mesh MarineGunner = Person("MarineGunner", marine with { WidthFactor = 1.17f, Weapon = HandWeapons.MachineGun });

    public static readonly Mesh Technician = Person("Technician", new(Uniform: 0x3f5f80, Vest: 0xe08a20, Trousers: 0x2f3b4a)
        {
            Boots = Leather, Gloves = 0xc9b27c, Headgear = Hats.HardHat, Front = Vests.WorkVest,
        });
    public static readonly Mesh Doctor = Person("Doctor", new(Uniform: 0xe8e8e2, Vest: 0xe4e5df, Trousers: 0x4a5560)
        {
            Headgear = Hair.Grey, Front = Coats.Coat,
        });
    public static readonly Mesh Survivor0 = Person("Survivor0", new(Uniform: 0xa8604c, Vest: 0xa8604c, Trousers: 0x4c5868)
        {
            HasShortSleeves = true, Boots = 0xb8b4a8, Headgear = Hair.Short, Front = Vests.Shirt,
        });
    public static readonly Mesh Survivor1 = Person("Survivor1", new(Uniform: 0x6d8fa0, Vest: 0x4b7f9a, Trousers: 0x8c7a5e)
        {
            Skin = 0x8a5f42, Boots = DarkLeather, Headgear = Hair.Short, Front = Vests.Shirt, Back = BackGear.Bundle,
        });
    public static readonly Mesh Survivor2 = Person("Survivor2", new(Uniform: 0xc2a062, Vest: 0x7d4a52, Trousers: 0x5c4238)
        {
            WidthFactor = 0.9f, Boots = DarkLeather, Headgear = Hair.Long, Front = Coats.Skirt,
        });
    public static readonly Mesh Traveller = Person("Traveller", new(Uniform: 0x86a596, Vest: 0x86a596, Trousers: 0xa9986f)
        {
            HasShortSleeves = true, Boots = Leather, Headgear = Hats.SunHat, Front = Vests.Shirt, Back = BackGear.TrekkingPack,
        });

    /// <summary>Their skin has to stand out from a grey street.</summary>
    static readonly Outfit infected = new(Uniform: 0x9c9480, Vest: 0x5a4a40, Trousers: 0x3c3c42)
    {
        Skin = 0xb9c79a, HasShortSleeves = true, Front = Sickness.Rags,
    };

    static readonly Outfit barefoot = infected with { Boots = infected.Skin, Headgear = Hair.Torn };

    public static readonly Mesh Infected0 = Person("Infected0", infected);
    public static readonly Mesh Infected1 = Person("Infected1", infected with { Uniform = 0x8d6a5e, Trousers = 0x4a4038, Headgear = Hair.Torn });
    public static readonly Mesh Infected2 = Person("Infected2", barefoot with
        {
            Uniform = 0xa08a84, Vest = 0x77766c, Trousers = 0x3f4650, HasShortSleeves = false, Front = Coats.Coat,
        });
    public static readonly Mesh Limper = Person("Limper", barefoot with { Uniform = 0x8796a4, Trousers = 0x54483c, HasShortSleeves = false, WidthFactor = 0.92f });
    public static readonly Mesh Sprinter = Person("Sprinter", barefoot with
        {
            Uniform = infected.Skin, Trousers = 0x4f302c, WidthFactor = 0.8f, Warmth = 1.1f, Headgear = null, Front = Sickness.Bones,
        });
    public static readonly Mesh Bloater = Person("Bloater", new(Uniform: 0x7d8a4c, Vest: 0x6b7544, Trousers: 0x4c4a3c)
        {
            Skin = 0x8f9a58, Boots = 0x8f9a58, HasShortSleeves = true, WidthFactor = 1.3f, Warmth = 1.15f, Front = Sickness.Belly,
        });

    static Mesh Person(string name, Outfit outfit) =>
        new(name, () => Shapes.Person.Build(outfit, isLowDetail: false), () => Shapes.Person.Build(outfit, isLowDetail: true))
        {
            HasBones = true,
        };
}
