namespace Kestrova.World.Shapes;

static class Tint
{
    /// <summary>A colour made darker, or a little brighter.</summary>
    public static uint WithBrightness(uint colour, float brightness)
    {
        uint Channel(int shift) => (uint)MathF.Min(255, (colour >> shift & 255) * brightness) << shift;
        return Channel(16) | Channel(8) | Channel(0);
    }
}
