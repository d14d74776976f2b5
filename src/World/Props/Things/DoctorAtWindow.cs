namespace Kestrova.World.Shapes;

/// <summary>Doctor Reck behind a lit window, from the sill up.</summary>
static class DoctorAtWindow
{
    const float Thickness = 0.02f;

    public static MeshData Build() => new MeshBuilder().SetMaterial(0x20140a, Surface.Plain, heat: 0.8f)
        .Box(0, 0, 0, 0.62f, 0.24f, Thickness, topWidthFactor: 0.9f)
        .Box(0, 0.24f, 0, 0.56f, 0.1f, Thickness, topWidthFactor: 0.4f)
        .Box(0, 0.3f, 0, 0.13f, 0.12f, Thickness)
        .Cylinder(new(0, 0.52f, -Thickness / 2), new(0, 0.52f, Thickness / 2), 0.13f, 0.13f, sides: 14)
        .Cylinder(new(0.1f, 0.64f, -Thickness / 2), new(0.1f, 0.64f, Thickness / 2), 0.065f, 0.065f, sides: 9)   // her hair, put up
        .WithoutShadow().Bake();
}
