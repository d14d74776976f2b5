/*
 * Draws pods of rockets in the caller's MeshBuilder. Sling and Hailstorm differ just in the
 * numbers they hand to Build, which makes the shell and its straps and then calls AddRocket for
 * the middle and for each place on the rings around it. The tubes aren't hollow: a dark disc
 * stands for each mouth.
 */
namespace Kestrova.World.Shapes;

/// <summary>Bundles of tubes with a rocket in each.</summary>
static class RocketPods
{
    public static void Sling(MeshBuilder pod, Livery paint) => Build(pod, paint, radius: 0.2f, length: 1.6f, rings: 1, tubeRadius: 0.054f);
    public static void Hailstorm(MeshBuilder pod, Livery paint) => Build(pod, paint, radius: 0.3f, length: 2, rings: 2, tubeRadius: 0.05f);

    /// <summary>
    /// Ring n holds 6n rockets around the one in the middle, so one ring makes 7 and two make 19.
    /// </summary>
    static void Build(MeshBuilder pod, Livery paint, float radius, float length, int rings, float tubeRadius)
    {
        var front = length / 2;
        var back = -length / 2;
        pod.SetMaterial(paint.Body).Cylinder(new(0, 0, back + 0.1f), new(0, 0, front), radius, radius, sides: 32, caps: false, smooth: true)
            .Cylinder(new(0, 0, back), new(0, 0, back + 0.1f), radius * 0.82f, radius, sides: 32, smooth: true)
            .SetMaterial(paint.Accent, Surface.Plain)
            .Cylinder(new(0, 0, front - 0.2f), new(0, 0, front - 0.16f), radius + 0.002f, radius + 0.002f, sides: 32, caps: false, smooth: true)
            .SetMaterial(0x222528, Surface.Plain).Cylinder(new(0, 0, front), new(0, 0, front + 0.05f), radius, radius * 0.9f, sides: 32, smooth: true);
        // The straps sit at fixed places, so a pod must be longer than about 0.7.
        foreach (var z in new[] { -0.32f, 0.32f })
            pod.SetMaterial(0x3c4043, Surface.Plain).Cylinder(new(0, 0, z - 0.025f), new(0, 0, z + 0.025f), radius + 0.006f, radius + 0.006f, sides: 32, caps: false, smooth: true)
                .Box(0, radius - 0.01f, z, 0.07f, 0.06f, 0.09f);

        AddRocket(pod, default, front, back, tubeRadius);
        for (var ring = 1; ring <= rings; ring++)
            for (var i = 0; i < ring * 6; i++)
            {
                // The half step per ring starts both the first and the second ring at 30 degrees.
                var (sin, cos) = MathF.SinCos((i + ring * 0.5f) * MathF.Tau / (ring * 6));
                // The outermost ring lies 1.35 tube radii inside the shell, and inner rings share
                // that distance evenly. Hailstorm gets 0.3 - 0.0675 = 0.2325, and half of it for
                // its first ring.
                AddRocket(pod, new Vector3(cos, sin, 0) * ring * (radius - tubeRadius * 1.35f) / rings, front, back, tubeRadius);
            }
    }

    static void AddRocket(MeshBuilder pod, Vector3 aside, float front, float back, float tubeRadius)
    {
        Vector3 PointAt(float z) => aside + new Vector3(0, 0, z);
        // The front cap ends at front + 0.05, so the disc must reach front + 0.054 to be seen. The
        // rocket's tip then sticks out of it.
        pod.SetMaterial(0x0b0c0d, Surface.Plain).Cylinder(PointAt(front + 0.04f), PointAt(front + 0.054f), tubeRadius, tubeRadius, sides: 10)
            .Cylinder(PointAt(back + 0.01f), PointAt(back - 0.004f), tubeRadius * 0.8f, tubeRadius * 0.8f, sides: 8)
            .SetMaterial(0x8f3a20, Surface.Plain).Cylinder(PointAt(front + 0.045f), PointAt(front + 0.13f), tubeRadius * 0.74f, tubeRadius * 0.2f, sides: 10, smooth: true);
    }
}
