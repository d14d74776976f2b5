using System.Runtime.InteropServices;

namespace Engine;

/// <summary>What a surface is made of; the renderer has a pattern for each.</summary>
public enum Surface : byte
{
    Paint, Plaster, Concrete, Tiles, Corrugated, Gravel, Leaf, Camouflage, Rock, Wood, Brick, Snow,

    /// <summary>Shines most, so polished metal and doors use it, too.</summary>
    Glass,
    Rust, Fabric, Plain,
}

/// <summary>One corner of a model, 24 bytes.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct Vertex
{
    public Vector3 Position;

    /// <summary>10 bits an axis.</summary>
    public uint Normal;

    /// <summary>Red, green, blue and heat, a byte each.</summary>
    public uint ColourAndHeat;

    /// <summary>Occlusion, surface, glow and bone, a byte each.</summary>
    public uint OcclusionSurfaceGlowBone;
}
