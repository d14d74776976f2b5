namespace Kestrova.World;

/// Buildings, trees and things of all places, by name. Seeds choose sizes and details.
[Templates]
public static class PropMeshes
{
    public static readonly Mesh
        DesertHouse0 = new("DesertHouse0", () => Shapes.DesertHouse.Build(seed: 1, twoFloors: false)),
        DesertHouse1 = new("DesertHouse1", () => Shapes.DesertHouse.Build(seed: 2, twoFloors: true)),
        DesertHouse2 = new("DesertHouse2", () => Shapes.DesertHouse.Build(seed: 3, twoFloors: false)),
        DesertHouse3 = new("DesertHouse3", () => Shapes.DesertHouse.Build(seed: 9, twoFloors: true));

    public static readonly Mesh
        Palm0 = new("Palm0", () => Shapes.Palm.Build(seed: 1)),
        Palm1 = new("Palm1", () => Shapes.Palm.Build(seed: 4));
}
