namespace Kestrova.World.Shapes;

/// <summary>Two silos of sheet metal with a gangway between their tops.</summary>
static class Granary
{
    const float Radius = 2.3f;
    const float Height = 8;

    public static MeshData Build()
    {
        var granary = new MeshBuilder();
        foreach (var side in Sides.Both)
        {
            var foot = new Vector3(side * 2.4f, 0, 0);
            var top = foot with { Y = Height };
            granary.SetMaterial(0xa9aca8, Surface.Corrugated, heat: 0.42f)
                .Cylinder(foot, top, Radius, Radius, sides: 12, caps: false, smooth: true);
            granary.SetMaterial(0x8a4a36, Surface.Rust, heat: 0.4f)
                .Cylinder(top, top with { Y = Height + 1.5f }, Radius + 0.15f, 0.3f, sides: 12, caps: false);
        }

        granary.SetMaterial(0x55595a, Surface.Plain, heat: 0.36f).Box(0, Height + 1.4f, 0, 5.8f, 0.3f, 0.8f)
            .Box(0, 0, 1.5f, 0.6f, Height + 1.6f, 0.6f);
        return granary.Bake(new(SkyRayCount: 24, Reach: 4));
    }
}
