namespace Services;

/// <summary>
/// A player as others see them, in the shapes that the game reads. Each shape has the player's user name once, and nothing else by which they can be
/// found, such as their e-mail address.
/// </summary>
static class PublicUser
{
    const string GameDataPrefix = "gameData_";
    const string UserName = "username";

    static readonly string[] nameAttributes = ["name", "first_name", "last_name"];
    static readonly string[] shownAttributes = [UserName, .. nameAttributes, "display_name", "country", "picture_url", "image_url"];

    public static bool IsNameAttribute(string attribute) => nameAttributes.Contains(attribute);
    public static bool IsShown(string attribute) => shownAttributes.Contains(attribute) || attribute.StartsWith(GameDataPrefix);

    public static Dictionary<string, string> Attributes(Db db, string player) => Read(db, player, $"OR substr(name, 1, {GameDataPrefix.Length}) = '{GameDataPrefix}'");

    /// <summary>The attributes that boards show: few, since a board has many rows.</summary>
    public static Dictionary<string, string> GetBoardAttributes(Db db, string player) => Read(db, player, "");

    static Dictionary<string, string> Read(Db db, string player, string orCondition) =>
        db.All<(string Name, string Value)>(
            $"SELECT name, value FROM attribute WHERE owner = @player AND (name IN ('{string.Join("', '", shownAttributes)}') {orCondition}) ORDER BY name",
            new { player }).Where(a => IsShown(a.Name)).ToDictionary(a => a.Name, a => a.Value);

    public static bool IsBot(Db db, string player) => db.One<long>("SELECT is_bot FROM player WHERE id = @player", new { player }) != 0;

    public static object ShowFull(Db db, string player) => new
    {
        is_bot = IsBot(db, player),
        attribs = Attributes(db, player),
        profile_scores = Scores.GetAll(db, player),
        active_sessions = Array.Empty<object>(),
    };

    public static object ShowBrief(Db db, string player) => new { attribs = Attributes(db, player) };

    /// <summary>Attributes and scores on one level, with the user name as 'mode' and 'id'.</summary>
    public static Dictionary<string, object> ShowFlat(Db db, string player)
    {
        var attributes = Attributes(db, player);
        attributes.Remove(UserName, out var name);
        var flat = new Dictionary<string, object> { ["mode"] = UserName, ["id"] = name ?? player };
        foreach (var (key, value) in attributes)
            flat[key] = value;

        flat["profile_scores"] = Scores.GetAll(db, player);
        return flat;
    }
}
