namespace Kestrova.World.Shapes;

/// <summary>The paint of a drone or a weapon. Gear that came fully upgraded is black and gold.</summary>
readonly record struct Livery(uint Body, uint Accent)
{
    public static readonly Livery Gilded = new(0x2a2c2f, 0xd39a2c);
}
