namespace Kestrova.World.Shapes;

/// <summary>A block of flats whose floors have fallen away from one corner.</summary>
sealed class Ruin
{
    const float Width = 15;
    const float Depth = 11;
    const float StoreyHeight = 3.2f;
    const int BaysX = 5;
    const int BaysZ = 4;
    const float BayWidth = Width / BaysX;
    const float BayDepth = Depth / BaysZ;
    const uint Brick = 0x6d5d50;
    static readonly uint[] walls = [0x8f8a84, 0x9a8b7c, 0x7f8488];

    readonly MeshBuilder mesh = new() { BrightnessVariation = 0.05f };
    readonly Random random;
    readonly int seed;
    readonly uint wall;

    /// <summary>How many floors still stand at each pillar.</summary>
    readonly int[,] standingFloors = new int[BaysX + 1, BaysZ + 1];

    Ruin(int seed, int floors)
    {
        this.seed = seed;
        random = new(seed);
        wall = walls[seed % 3];
        var slant = seed % 2 == 0 ? 1 : 0.5f;
        for (var i = 0; i <= BaysX; i++)
            for (var j = 0; j <= BaysZ; j++)
                standingFloors[i, j] = Math.Clamp(
                    floors - (int)((i + j * 0.6f) * 0.6f * slant + random.NextDouble() * 1.3 - 0.6), 0, floors);
    }

    public static MeshData Build(int seed, int floors)
    {
        var ruin = new Ruin(seed, floors);
        for (var floor = 0; floor < floors; floor++)
        {
            ruin.AddSlabs(floor);
            ruin.AddWalls(floor);
        }

        ruin.AddRubble();
        return ruin.mesh.Bake(new(SkyRayCount: 24, Reach: 4));
    }

    static float MiddleX(int bay) => (bay + 0.5f) * Width / BaysX - Width / 2;
    static float MiddleZ(int bay) => (bay + 0.5f) * Depth / BaysZ - Depth / 2;

    void AddSlabs(int floor)
    {
        var y = floor * StoreyHeight;
        for (var i = 0; i < BaysX; i++)
            for (var j = 0; j < BaysZ; j++)
            {
                var floorCount = Math.Min(Math.Min(standingFloors[i, j], standingFloors[i + 1, j]), Math.Min(standingFloors[i, j + 1], standingFloors[i + 1, j + 1]));
                if (floor == floorCount - 1)
                    mesh.SetMaterial(wall, Surface.Gravel, heat: 0.45f)
                        .Box(MiddleX(i), y + 2.95f, MiddleZ(j), BayWidth, 0.25f, BayDepth);
                else if (floor == floorCount && floor > 0 && random.Next(3) == 0)
                    mesh.SetMaterial(Brick, Surface.Brick, heat: 0.42f).Blob(
                        new(MiddleX(i), y + 0.1f, MiddleZ(j)), new(1.2f, 0.5f, 1.1f), sides: 5, rings: 3, roughness: 0.35f, random.Next());
            }
    }

    void AddWalls(int floor)
    {
        for (var i = 0; i < BaysX; i++)
            foreach (var side in Sides.Both)
            {
                var j = side < 0 ? 0 : BaysZ;
                var middle = new Vector3(MiddleX(i), floor * StoreyHeight, side * Depth / 2);
                AddWall(floor, Math.Min(standingFloors[i, j], standingFloors[i + 1, j]), BayWidth, (along, up, outwards) =>
                    middle + new Vector3(along, up, outwards * side));
            }

        for (var j = 0; j < BaysZ; j++)
            foreach (var side in Sides.Both)
            {
                var i = side < 0 ? 0 : BaysX;
                var middle = new Vector3(side * Width / 2, floor * StoreyHeight, MiddleZ(j));
                AddWall(floor, Math.Min(standingFloors[i, j], standingFloors[i, j + 1]), BayDepth, (along, up, outwards) =>
                    middle + new Vector3(outwards * side, up, along));
            }
    }

    /// <summary>A point of a wall: along it, up, and outwards from its middle.</summary>
    delegate Vector3 WallPoint(float along, float up, float outwards);

    void AddWall(int floor, int floorCount, float length, WallPoint getPoint)
    {
        const float HalfThickness = 0.15f;
        if (floor > floorCount)
            return;

        var height = floor == floorCount ? 0.6f + random.NextSingle() * 1.8f : StoreyHeight;
        mesh.SetMaterial(wall, Surface.Plaster, heat: 0.45f);
        if (floor < floorCount - 1)   // a closed floor: one wall, one dark window
        {
            AddSheet(-length / 2, length / 2, 0, StoreyHeight, HalfThickness);
            mesh.SetMaterial(0x101214, Surface.Plain, heat: 0.4f);
            AddSheet(-length * 0.26f, length * 0.26f, 1, 2.5f, HalfThickness + 0.02f);
            return;
        }

        AddPiece(-length / 2, length / 2, 0, MathF.Min(height, 1));
        if (height > 1.2f)   // the wall between this window and that of the previous bay
            AddPiece(-length * 0.74f, -length * 0.26f, 1, MathF.Min(height, 2.5f));

        if (height > 3)
            AddPiece(-length / 2, length / 2, 2.5f, StoreyHeight);

        void AddSheet(float from, float to, float bottom, float top, float outwards) => mesh.AddFaceAwayFrom(
            getPoint(0, bottom, outwards < 0 ? 1 : -1),
            getPoint(from, bottom, outwards), getPoint(to, bottom, outwards), getPoint(to, top, outwards), getPoint(from, top, outwards));

        void AddPiece(float from, float to, float bottom, float top)
        {
            AddSheet(from, to, bottom, top, HalfThickness);
            AddSheet(from, to, bottom, top, -HalfThickness);
            mesh.AddFaceAwayFrom(getPoint(0, bottom, 0),
                getPoint(from, top, HalfThickness), getPoint(to, top, HalfThickness), getPoint(to, top, -HalfThickness), getPoint(from, top, -HalfThickness));
        }
    }

    void AddRubble()
    {
        for (var i = 0; i < 14; i++)
        {
            var (sin, cos) = MathF.SinCos(random.NextSingle() * 7);
            var reach = 0.5f + random.NextSingle() * 0.175f;
            mesh.SetMaterial(random.Next(2) == 0 ? wall : Brick, Surface.Concrete, heat: 0.4f).Blob(
                new(cos * Width * reach, 0.1f, sin * Depth * reach),
                new(0.6f + random.NextSingle() * 1.4f, 0.5f + random.NextSingle() * 0.6f, 0.6f + random.NextSingle()),
                sides: 5, rings: 3, roughness: 0.35f, i + seed);
        }
    }
}
