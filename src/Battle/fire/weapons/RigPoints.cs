namespace Kestrova;

/// <summary>Points on the rig of the player's camera that weapons refer to, by the names of their objects.</summary>
static class RigPoints
{
    sealed class Found
    {
        public readonly Dictionary<string, SceneObject> ByName = [];
    }

    static readonly PerGame<Found> found = new();

    /// <summary>From its place along its +Z: what the player aims at.</summary>
    public static SceneObject? Raycaster => Find("Raycaster");

    public static SceneObject? LowerCenter => Find("LowerCenter");
    public static SceneObject? LeftWing => Find("LeftWing");
    public static SceneObject? RightWing => Find("RightWing");

    static SceneObject? Find(string name)
    {
        var pointsByName = found.Value.ByName;
        if (pointsByName.GetValueOrDefault(name).Live() is { } point)
            return point;

        if (Scene.FindByPath(name) is { } match)
            return pointsByName[name] = match;

        return null;
    }
}
