namespace Kestrova;

/// <summary>Points on the rig of the player's camera that weapons refer to, by the names of their objects.</summary>
static class RigPoints
{
    sealed class Found
    {
        public readonly Dictionary<string, SceneObject> ByName = [];
    }

    static readonly PerGame<Found> found = new();

    /// <summary>The player aims along the +Z of this point.</summary>
    public static SceneObject? AimOrigin => Find("Raycaster");

    public static SceneObject? LowerCenter => Find("LowerCenter");
    public static SceneObject? LeftWing => Find("LeftWing");
    public static SceneObject? RightWing => Find("RightWing");

    static SceneObject? Find(string name)
    {
        var pointsByName = found.Value.ByName;
        if (pointsByName.GetValueOrDefault(name).NullIfDestroyed() is { } point)
            return point;

        var match = Scene.FindByPath(name);
        if (match != null)
            pointsByName[name] = match;

        return match;
    }
}
