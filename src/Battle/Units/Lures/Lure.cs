namespace Kestrova;

/// <summary>How the infected find their way to a noise.</summary>
static class Lure
{
    /// <summary>Whether a unit is within <paramref name="distance"/> metres of the edge of a noise, and so ignores it. With 0 none does.</summary>
    public static bool IsAtEdge(Vector3 unit, Vector3 noise, float radius, float distance)
    {
        var offset = unit - noise;
        var edge = noise + (offset == default ? default : Vector3.Normalize(offset) * radius);
        return distance > 0 && Vector3.DistanceSquared(unit, edge) < distance * distance;
    }

    /// <summary>Finds any place near the noise where a unit can stand.</summary>
    public static bool TryFindPlace(Vector3 noise, float reach, out Vector3 position)
    {
        var random = Game.Current.Random;
        // The cube root spreads the points evenly through the sphere.
        var randomPoint = noise + Vector3.Transform(Vector3.UnitZ, Turn.RandomRotation(random)) * (reach * MathF.Cbrt(random.NextSingle()));
        return Navigation.TryFindNearest(randomPoint, reach, out position);
    }
}
