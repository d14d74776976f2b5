namespace Services;

/// What players see of each other.
static class PublicUser
{
    const string GameData = "gameData_";

    static readonly HashSet<string> shown =
        ["username", "name", "first_name", "last_name", "display_name", "country", "picture_url", "image_url"];

    public static Dictionary<string, string> Attributes(Db db, string player) =>
        Profiles.Attributes(db, player).Where(a => shown.Contains(a.Key) || a.Key.StartsWith(GameData)).ToDictionary();
}
