namespace Engine;

/// <summary>Values as they stand in a vertex.</summary>
public static class Packed
{
    public static uint Byte(float share) => (uint)Math.Clamp(share * 255, 0, 255);

    /// <summary>Turns 0xRRGGBB into the order of a vertex, where red is the lowest byte, and makes it brighter or darker.</summary>
    public static uint Colour(uint rgb, float brightness = 1) =>
        Channel(rgb >> 16, brightness) | Channel(rgb >> 8, brightness) << 8 | Channel(rgb, brightness) << 16;

    static uint Channel(uint value, float brightness) => (uint)Math.Clamp((value & 255) * brightness, 0, 255);

    /// <summary>Ten bits an axis: eight show as steps in reflections.</summary>
    public static uint Normal(Vector3 normal)
    {
        static uint Axis(float value) => (uint)(int)MathF.Round(value * 511) & 1023;
        return Axis(normal.X) | Axis(normal.Y) << 10 | Axis(normal.Z) << 20;
    }

    public static Vector3 UnpackNormal(uint packed)
    {
        static float Axis(uint bits) => ((int)(bits << 22) >> 22) / 511f;
        return new(Axis(packed), Axis(packed >> 10), Axis(packed >> 20));
    }

    /// <summary>The surface in <see cref="Vertex.OcclusionSurfaceGlowBone"/>.</summary>
    public static Surface Surface(uint extra) => (Surface)(extra >> 8 & 255);
}
