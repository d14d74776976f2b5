namespace Engine;

/// <summary>
/// Questions about where one can walk in the running game. The answers follow what comes, goes or is moved within a few
/// frames.
/// </summary>
public static class Navigation
{
    /// <summary>The area on which boats sail. Nobody else goes there.</summary>
    public const int SeaArea = 1;
    public const uint SeaAreaMask = 1u << SeaArea;

    /// <summary>All areas on land.</summary>
    public const uint LandAreas = ~SeaAreaMask;

    static NavigationWorld World => Game.Current.Navigation;

    /// <summary>The nearest point within a radius that one can walk to or from.</summary>
    public static bool TryFindNearest(Vector3 point, float radius, out Vector3 found, uint areas = LandAreas) =>
        World.PersonMesh.FindNearest(point, radius, areas, out found) >= 0;

    /// <summary>How many ways have been looked for since the game began.</summary>
    public static int SearchCount => World.SearchCount;

    /// <summary>The way that a person would take; vehicles need more room.</summary>
    public static PathStatus FindPath(Vector3 from, Vector3 to, NavPath path, uint areas = LandAreas)
    {
        World.Plan(from, to, isVehicle: false, areas, path);
        return path.Status;
    }
}
