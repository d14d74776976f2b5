namespace Kestrova.World.Shapes;

/// Bundles of tubes with a rocket in each.
static class RocketPods
{
    public static void Sling(MeshBuilder pod, Livery paint) => Build(pod, paint, radius: .2f, length: 1.6f, rings: 1, tube: .054f);
    public static void Hailstorm(MeshBuilder pod, Livery paint) => Build(pod, paint, radius: .3f, length: 2, rings: 2, tube: .05f);

    static void Build(MeshBuilder pod, Livery paint, float radius, float length, int rings, float tube)
    {
        var (front, back) = (length / 2, -length / 2);
        pod.Paint(paint.Body).Cylinder(new(0, 0, back + .1f), new(0, 0, front), radius, radius, 32, caps: false, smooth: true)
            .Cylinder(new(0, 0, back), new(0, 0, back + .1f), radius * .82f, radius, 32, smooth: true)
            .Paint(paint.Accent, Surface.Plain).Cylinder(new(0, 0, front - .2f), new(0, 0, front - .16f), radius + .002f, radius + .002f, 32, caps: false, smooth: true)
            .Paint(0x222528, Surface.Plain).Cylinder(new(0, 0, front), new(0, 0, front + .05f), radius, radius * .9f, 32, smooth: true);
        foreach (var z in new[] { -.32f, .32f })
            pod.Paint(0x3c4043, Surface.Plain).Cylinder(new(0, 0, z - .025f), new(0, 0, z + .025f), radius + .006f, radius + .006f, 32, caps: false, smooth: true)
                .Box(0, radius - .01f, z, .07f, .06f, .09f);
        Rocket(pod, default, front, back, tube);
        for (var ring = 1; ring <= rings; ring++)
            for (var i = 0; i < ring * 6; i++)
            {
                var (sin, cos) = MathF.SinCos((i + ring * .5f) * MathF.Tau / (ring * 6));
                Rocket(pod, new Vector3(cos, sin, 0) * ring * (radius - tube * 1.35f) / rings, front, back, tube);
            }
    }

    static void Rocket(MeshBuilder pod, Vector3 aside, float front, float back, float tube)
    {
        Vector3 At(float z) => aside + new Vector3(0, 0, z);
        pod.Paint(0x0b0c0d, Surface.Plain).Cylinder(At(front + .04f), At(front + .054f), tube, tube, 10)
            .Cylinder(At(back + .01f), At(back - .004f), tube * .8f, tube * .8f, 8)
            .Paint(0x8f3a20, Surface.Plain).Cylinder(At(front + .045f), At(front + .13f), tube * .74f, tube * .2f, 10, smooth: true);
    }
}
