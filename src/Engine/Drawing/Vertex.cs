using System.Runtime.InteropServices;

namespace Engine;

/// What a surface is made of; the renderer has a pattern for each.
public enum Surface : byte
{
    Paint, Plaster, Concrete, Tiles, Corrugated, Gravel, Leaf, Camouflage, Rock, Wood, Brick, Snow, Glass, Rust, Fabric, Plain,
}

/// One corner of a model, 24 bytes.
[StructLayout(LayoutKind.Sequential)]
public struct Vertex
{
    public Vector3 Position;

    /// 10 bits an axis.
    public uint Normal;

    /// Red, green, blue and heat, a byte each.
    public uint ColourAndHeat;

    /// Occlusion, surface, glow and bone, a byte each.
    public uint Extra;
}
