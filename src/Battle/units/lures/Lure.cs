namespace Kestrova;

/// How the infected find their way to a noise.
static class Lure
{
    /// Whether a unit is within 'distance' metres of the edge of a noise, and so ignores it. With 0 none does.
    public static bool IsAtEdge(Vector3 unit, Vector3 noise, float radius, float distance)
    {
        var way = unit - noise;
        var edge = noise + (way == default ? default : Vector3.Normalize(way) * radius);
        return distance > 0 && Vector3.DistanceSquared(unit, edge) < distance * distance;
    }

    /// Finds any place near the noise where a unit can stand.
    public static bool FindPlace(Vector3 noise, float reach, out Vector3 place)
    {
        var chance = Game.Current.Random;
        var any = noise + Vector3.Transform(Vector3.UnitZ, Turn.Any(chance)) * (reach * MathF.Cbrt(chance.NextSingle()));
        return Navigation.Nearest(any, reach, out place);
    }
}
