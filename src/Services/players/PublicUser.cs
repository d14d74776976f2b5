namespace Services;

/// A player as others see him, in the shapes that the game reads. His user name is the only one of his identities that shows, and
/// where a shape names him by it already, it doesn't stand there twice.
static class PublicUser
{
    const string GameData = "gameData_", UserName = "username";

    static readonly HashSet<string> shown =
        [UserName, "name", "first_name", "last_name", "display_name", "country", "picture_url", "image_url"];

    public static Dictionary<string, string> Attributes(Db db, string player) =>
        Profiles.Attributes(db, player).Where(a => shown.Contains(a.Key) || a.Key.StartsWith(GameData)).ToDictionary();

    public static bool IsBot(Db db, string player) => db.One<long>("SELECT is_bot FROM player WHERE id = @player", new { player }) != 0;

    public static object Full(Db db, string player) => new
    {
        is_bot = IsBot(db, player),
        attribs = Attributes(db, player),
        profile_scores = Scores.Of(db, player),
        active_sessions = Array.Empty<object>(),
    };

    public static object Named(Db db, string player) => new { attribs = Attributes(db, player) };

    /// Named by mode and id.
    public static Dictionary<string, object> Flat(Db db, string player)
    {
        var attributes = Attributes(db, player);
        attributes.Remove(UserName, out var name);
        var flat = new Dictionary<string, object> { ["mode"] = UserName, ["id"] = name ?? player };
        foreach (var (key, value) in attributes)
            flat[key] = value;
        flat["profile_scores"] = Scores.Of(db, player);
        return flat;
    }
}
