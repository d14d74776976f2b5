using System.Runtime.InteropServices;

namespace Engine;

/// One sprite of fire, smoke, dust or light, 64 bytes.
[StructLayout(LayoutKind.Sequential)]
public struct Particle
{
    public Vector3 Position;
    public float Size;
    public Vector3 Colour;
    public float Alpha;

    /// For beams: from the position along this.
    public Vector3 Axis;
    public float Heat, Turn;

    /// 0 and 1 puffs, 2 ball of light, 3 beam.
    public float Tile;

    /// 1 adds light, 0 covers.
    public float Glow;
    public float Depth;
}

/// The particles and lights of one picture.
public sealed class Particles
{
    public readonly List<Particle> All = [];

    /// Place and strength, colour.
    public readonly List<(Vector4 Place, Vector3 Colour)> Lights = [];

    /// Share of the particles to draw, lower on slow machines.
    public float Budget = 1;
    public Vector3 Wind, Dust;

    internal void Clear()
    {
        All.Clear();
        Lights.Clear();
    }
}
