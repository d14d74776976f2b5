namespace Kestrova.World.Shapes;

/// <summary>What hangs over the legs and swings with them.</summary>
static class Coats
{
    const uint Gold = 0xd9b44a;
    const uint Silver = 0xc8ccd0;
    const uint Sash = 0xa02a20;

    /// <summary>Open at the neck, down to the knees.</summary>
    public static void Coat(MeshBuilder mesh, Outfit outfit) => Coat(mesh, outfit, hem: 0.52f);

    static MeshBuilder Coat(MeshBuilder mesh, Outfit outfit, float hem)
    {
        mesh.SetMaterial(outfit.Vest, Surface.Fabric, heat: 0.58f * outfit.Warmth)
            .Column(sides: 8, squareness: 0.3f, [new(0.94f, 0.184f, 0.142f), .. Vests.Shoulders], hasTop: true);
        return AddTails(mesh, hem, width: 0.27f, new(1, 0.178f, 0.134f))
            .AddDetails(collar => collar.Follow(Bone.Chest).SetMaterial(outfit.Uniform, Surface.Fabric, heat: 0.7f * outfit.Warmth)
                .Box(0, 1.2f, 0.137f, 0.02f, 0.27f, 0.03f, topWidthFactor: 5, shiftZ: -0.03f));
    }

    public static void Skirt(MeshBuilder mesh, Outfit outfit) =>
        AddTails(mesh.SetMaterial(outfit.Vest, Surface.Fabric, heat: 0.58f * outfit.Warmth), hem: 0.44f, width: 0.28f, new(1.05f, 0.142f, 0.112f));

    static MeshBuilder AddTails(MeshBuilder mesh, float hem, float width, Ring waist) => mesh
        .Follow(Bone.Hips).Drape(below: 0.9f, Bone.RightThigh, Bone.LeftThigh, cloth => cloth.Column(sides: 8, squareness: 0.25f,
        [
            new(hem, width, 0.2f, Z: -0.01f),
            new(0.74f, width * 0.87f, 0.175f, IsDetail: true),
            waist,
        ]));

    /// <summary>Broad shoulders with gold on them, a sash and medals.</summary>
    public static void Greatcoat(MeshBuilder mesh, Outfit outfit) => Coat(mesh, outfit, hem: 0.34f)
        .Follow(Bone.Chest).SetMaterial(Gold, Surface.Plain, heat: 0.6f)
        .MirroredBoxes(0.2f, 1.5f, 0, 0.17f, 0.03f, 0.13f)
        .SetMaterial(Sash, Surface.Fabric, heat: 0.6f)
        .Box(0.05f, 1, 0.15f, 0.08f, 0.46f, 0.05f, topDepthFactor: 0.6f, shiftX: -0.16f, shiftZ: -0.006f)
        .AddDetails(details =>
        {
            for (var i = 0; i < 6; i++)
                details.SetMaterial(i % 2 == 0 ? Gold : Silver, Surface.Paint, heat: 0.6f)
                    .Box(0.06f + i % 3 * 0.04f, 1.34f - i / 3 * 0.05f, 0.146f, 0.028f, 0.034f, 0.02f);

            details.Follow(Bone.Hips).SetMaterial(0x1c1714, Surface.Plain, heat: 0.55f)
                .Column(sides: 8, squareness: 0.3f, [new(0.985f, 0.192f, 0.15f), new(1.03f, 0.194f, 0.151f)]);
        });
}
