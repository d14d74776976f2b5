using System.Runtime.InteropServices;

namespace Engine;

/// <summary>One sprite of fire, smoke, dust or light, 64 bytes.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct Particle
{
    public Vector3 Position;

    /// <summary>Metres from the middle to the edge.</summary>
    public float Size;
    public Vector3 Colour;
    public float Alpha;

    /// <summary>For beams: the offset from their start to their end.</summary>
    public Vector3 BeamStartToEnd;
    public float Heat;
    public float Rotation;

    /// <summary>0 and 1 puffs, 2 ball of light, 3 beam.</summary>
    public float Tile;

    /// <summary>1 adds light, 0 covers.</summary>
    public float Glow;

    /// <summary>Set by the renderer, which draws far particles first.</summary>
    public float Depth;
}

/// <summary>The particles and lights of one picture.</summary>
public sealed class Particles
{
    public readonly List<Particle> All = [];

    /// <summary>W of the place is the light's strength.</summary>
    public readonly List<(Vector4 Place, Vector3 Colour)> Lights = [];

    /// <summary>Share of the particles to draw, lower on slow machines.</summary>
    public float DrawnShare = 1;
    public Vector3 Wind;

    /// <summary>The colour of dust at this place.</summary>
    public Vector3 DustColour;

    internal void Clear()
    {
        All.Clear();
        Lights.Clear();
    }
}
