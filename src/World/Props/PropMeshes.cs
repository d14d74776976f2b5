using Kestrova.World.Shapes;

namespace Kestrova.World;

/// <summary>Buildings, trees and things of all places, by name. Seeds choose sizes and details.</summary>
[InitializedAtStart]
public static class PropMeshes
{
    public static readonly Mesh DesertHouse0 = new("DesertHouse0", () => DesertHouse.Build(seed: 1, twoFloors: false));
    public static readonly Mesh DesertHouse1 = new("DesertHouse1", () => DesertHouse.Build(seed: 2, twoFloors: true));
    public static readonly Mesh DesertHouse2 = new("DesertHouse2", () => DesertHouse.Build(seed: 3, twoFloors: false));
    public static readonly Mesh DesertHouse3 = new("DesertHouse3", () => DesertHouse.Build(seed: 9, twoFloors: true));
    public static readonly Mesh ValleyHouse0 = new("ValleyHouse0", () => ValleyHouse.Build(seed: 0));
    public static readonly Mesh ValleyHouse1 = new("ValleyHouse1", () => ValleyHouse.Build(seed: 1));
    public static readonly Mesh ValleyHouse2 = new("ValleyHouse2", () => ValleyHouse.Build(seed: 3));
    public static readonly Mesh Cabin0 = new("Cabin0", () => Cabin.Build(seed: 1));
    public static readonly Mesh Cabin1 = new("Cabin1", () => Cabin.Build(seed: 2));
    public static readonly Mesh Ruin0 = new("Ruin0", () => Ruin.Build(seed: 0, floors: 4));
    public static readonly Mesh Ruin1 = new("Ruin1", () => Ruin.Build(seed: 1, floors: 5));
    public static readonly Mesh Ruin2 = new("Ruin2", () => Ruin.Build(seed: 2, floors: 3));
    public static readonly Mesh CityBlock0 = new("CityBlock0", () => CityBlock.Build(seed: 0, 0x8d9298));
    public static readonly Mesh CityBlock1 = new("CityBlock1", () => CityBlock.Build(seed: 1, 0xa89a86));
    public static readonly Mesh Tenement0 = new("Tenement0", () => CityBlock.Tenement(seed: 2, 0xc2a062, 0x704232, Surface.Tiles));
    public static readonly Mesh Tenement1 = new("Tenement1", () => CityBlock.Tenement(seed: 3, 0xb88f7c, 0x4b5c5c, Surface.Corrugated));

    public static readonly Mesh Barn = new("Barn", Shapes.Barn.Build);
    public static readonly Mesh BellTower = new("BellTower", Shapes.BellTower.Build);
    public static readonly Mesh Bridge = new("Bridge", Shapes.Bridge.Build);
    public static readonly Mesh BridgeStumps = new("BridgeStumps", Shapes.Bridge.Stumps);
    public static readonly Mesh BridgeSpan = new("BridgeSpan", Shapes.Bridge.Span);
    public static readonly Mesh Compound = new("Compound", Shapes.Compound.Build);
    public static readonly Mesh Laboratory = new("Laboratory", CityBlock.Laboratory);
    public static readonly Mesh Granary = new("Granary", Shapes.Granary.Build);
    public static readonly Mesh Hangar = new("Hangar", Shapes.Hangar.Build);
    public static readonly Mesh RadarDome = new("RadarDome", Shapes.RadarDome.Build);
    public static readonly Mesh Warehouse = new("Warehouse", Shapes.Warehouse.Build);
    public static readonly Mesh Watchtower = new("Watchtower", Shapes.Watchtower.Build);
    public static readonly Mesh Bunker = new("Bunker", Defences.Bunker);
    public static readonly Mesh BunkerLid = new("BunkerLid", Defences.Lid);
    public static readonly Mesh Sandbags = new("Sandbags", Defences.Sandbags);
    public static readonly Mesh Gabions = new("Gabions", Defences.Gabions);
    public static readonly Mesh Wall = new("Wall", Defences.Wall);

    public static readonly Mesh BlueContainer = new("BlueContainer", () => Container.Build(0x2f5f86));
    public static readonly Mesh RedContainer = new("RedContainer", () => Container.Build(0x9c3d2a));
    public static readonly Mesh GreenContainer = new("GreenContainer", () => Container.Build(0x4f7a58));
    public static readonly Mesh YellowContainer = new("YellowContainer", () => Container.Build(0xc98a32));
    public static readonly Mesh GreyContainer = new("GreyContainer", () => Container.Build(0xa9adab));
    public static readonly Mesh WhiteCar = new("WhiteCar", () => Car.Saloon(0xb9b4a6));
    public static readonly Mesh RedCar = new("RedCar", () => Car.Saloon(0x7d3a30));
    public static readonly Mesh BlueCar = new("BlueCar", () => Car.Saloon(0x4a6274));
    public static readonly Mesh Van = new("Van", () => Car.Van(0xc4beac));
    public static readonly Mesh RedStall = new("RedStall", () => Stall.Build(0));
    public static readonly Mesh BlueStall = new("BlueStall", () => Stall.Build(1));
    public static readonly Mesh YellowStall = new("YellowStall", () => Stall.Build(2));
    public static readonly Mesh AmbulanceVan = new("AmbulanceVan", Car.Ambulance);
    public static readonly Mesh HospitalRoof = new("HospitalRoof", StreetThings.HospitalRoof);
    public static readonly Mesh Clutter0 = new("Clutter0", () => StreetThings.Clutter(seed: 1));
    public static readonly Mesh Clutter1 = new("Clutter1", () => StreetThings.Clutter(seed: 5));
    public static readonly Mesh Supplies = new("Supplies", StreetThings.Supplies);
    public static readonly Mesh GreyRubble = new("GreyRubble", () => StreetThings.Rubble(seed: 1, 0x9a9082));
    public static readonly Mesh SandRubble = new("SandRubble", () => StreetThings.Rubble(seed: 2, 0xb8a27c));
    public static readonly Mesh Barrier = new("Barrier", StreetThings.Barrier);
    public static readonly Mesh Monument = new("Monument", StreetThings.Monument);
    public static readonly Mesh Tram = new("Tram", Shapes.Tram.Build);
    public static readonly Mesh Crane = new("Crane", Shapes.Crane.Build);
    public static readonly Mesh Freighter = new("Freighter", Shapes.Freighter.Build);
    public static readonly Mesh Ladder = new("Ladder", Shapes.WorkThings.Ladder);
    public static readonly Mesh BoardedHole = new("BoardedHole", Shapes.WorkThings.BoardedHole);
    public static readonly Mesh Ropes = new("Ropes", Shapes.WorkThings.Ropes);
    public static readonly Mesh DoctorAtWindow = new("DoctorAtWindow", Shapes.DoctorAtWindow.Build);
    public static readonly Mesh Plank = new("Plank", Shapes.Plank.Build);
    public static readonly Mesh SirenPole = new("SirenPole", StreetThings.Siren);
    public static readonly Mesh Lamp = new("Lamp", StreetThings.Lamp);
    public static readonly Mesh RoadMarker = new("RoadMarker", WinterThings.Marker);
    public static readonly Mesh SnowFence = new("SnowFence", WinterThings.Fence);
    public static readonly Mesh SnowLogs = new("SnowLogs", WinterThings.Logs);
    public static readonly Mesh SnowCar = new("SnowCar", () => Car.UnderSnow(0x7d3a30));
    public static readonly Mesh SnowVan = new("SnowVan", () => Car.UnderSnow(0x5d7484, van: true));
    public static readonly Mesh OilTank = new("OilTank", Shapes.OilTank.Build);
    public static readonly Mesh Wagon = new("Wagon", HarbourThings.Wagon);
    public static readonly Mesh Trailer = new("Trailer", HarbourThings.Trailer);
    public static readonly Mesh Forklift = new("Forklift", HarbourThings.Forklift);
    public static readonly Mesh Pallets0 = new("Pallets0", () => HarbourThings.Pallets(seed: 1));
    public static readonly Mesh Pallets1 = new("Pallets1", () => HarbourThings.Pallets(seed: 4));
    public static readonly Mesh Reels = new("Reels", HarbourThings.Reels);
    public static readonly Mesh Pipes = new("Pipes", HarbourThings.Pipes);
    public static readonly Mesh Bollard = new("Bollard", HarbourThings.Bollard);
    public static readonly Mesh Pole = new("Pole", StreetThings.Pole);

    public static readonly Mesh Tree0 = new("Tree0", () => Tree.Build(seed: 1, 0x5a6c38, 0x364824));
    public static readonly Mesh Tree1 = new("Tree1", () => Tree.Build(seed: 2, 0x6f8634, 0x445f22));
    public static readonly Mesh Tree2 = new("Tree2", () => Tree.Build(seed: 5, 0x8f8a38, 0x5d6426, radius: 2.2f, height: 5.6f));
    public static readonly Mesh FruitTree = new("FruitTree", () => Tree.Build(seed: 7, 0x7f9440, 0x4a6428, radius: 3.1f, height: 3.9f, lumps: 1));
    public static readonly Mesh DeadTree = new("DeadTree", () => Shapes.DeadTree.Build(seed: 3));
    public static readonly Mesh Pine0 = new("Pine0", () => Pine.Build(seed: 1, snow: false));
    public static readonly Mesh Pine1 = new("Pine1", () => Pine.Build(seed: 2, snow: false));
    public static readonly Mesh SnowPine0 = new("SnowPine0", () => Pine.Build(seed: 3, snow: true));
    public static readonly Mesh SnowPine1 = new("SnowPine1", () => Pine.Build(seed: 4, snow: true));
    public static readonly Mesh Palm0 = new("Palm0", () => Palm.Build(seed: 1));
    public static readonly Mesh Palm1 = new("Palm1", () => Palm.Build(seed: 4));
    public static readonly Mesh DesertRock = new("DesertRock", () => Growth.Rock(seed: 2, 0x8d8068));
    public static readonly Mesh GreyRock = new("GreyRock", () => Growth.Rock(seed: 3, 0x7d7f80));
    public static readonly Mesh SnowRock = new("SnowRock", () => Growth.Rock(seed: 5, 0x6d7278, snow: true));
    public static readonly Mesh SnowHeap = new("SnowHeap", Growth.SnowHeap);
    public static readonly Mesh DryBush = new("DryBush", () => Growth.Bush(seed: 1, 0x8a8550, 0x6d6c3e));
    public static readonly Mesh GreenBush = new("GreenBush", () => Growth.Bush(seed: 2, 0x5f7d32, 0x44602a));
    public static readonly Mesh Bale = new("Bale", Growth.Bale);

    static readonly string[] plants = ["Tree", "FruitTree", "DeadTree", "Pine", "SnowPine", "Palm", "DryBush", "GreenBush"];

    public static bool IsPlant(string name) => plants.Contains(name.TrimEnd('0', '1', '2'));

    /// <summary>Names of all meshes above.</summary>
    public static IEnumerable<string> Names =>
        typeof(PropMeshes).GetFields().Select(mesh => ((Mesh)mesh.GetValue(null)!).Name);
}
