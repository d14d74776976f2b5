namespace Kestrova.World.Shapes;

static class Tint
{
    /// <summary>A colour made darker, or a little brighter.</summary>
    public static uint Of(uint colour, float brightness)
    {
        uint Channel(int at) => (uint)MathF.Min(255, (colour >> at & 255) * brightness) << at;
        return Channel(16) | Channel(8) | Channel(0);
    }
}
