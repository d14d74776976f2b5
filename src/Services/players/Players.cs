namespace Services;

/// Who there is, and by which names each can be found.
static class Players
{
    const string UserName = "username";

    /// No address that names a player is longer.
    const int LongestName = 200;

    public static string New(Call call)
    {
        var id = Secret.Name('p');
        call.Db.Do("INSERT INTO player (id, made) VALUES (@id, @Now)", new { id, call.Now });
        return id;
    }

    /// His user name.
    public static string NameOf(Db db, string player) =>
        db.One<string>("SELECT value FROM attribute WHERE owner = @player AND name = @UserName", new { player, UserName }) ?? player;

    public static bool Exists(Db db, string player) => db.One<string>("SELECT id FROM player WHERE id = @player", new { player }) != null;

    /// Attributes that are ways to find a player, each by the spellings under which the game sends it. Anything else names a device.
    static string Kind(string mode) => mode.ToLowerInvariant() switch
    {
        UserName => UserName,
        "fb" or "facebook" or "fbid" => "fbid",
        "google" or "g+" or "googleplus" or "google+" or "googleid" => "googleid",
        "twitter" or "tw" or "twitterid" => "twitterid",
        "email" or "emailid" => "email",
        _ => "deviceid",
    };

    public static bool IsName(string mode) => Kind(mode) == UserName;

    public static bool IsIdentity(string attribute) => attribute is UserName or "fbid" or "googleid" or "twitterid" or "email" or "deviceid";

    public static string? Find(Db db, string mode, string id) =>
        db.One<string>("SELECT player FROM identity WHERE kind = @kind AND value = @id", new { kind = Kind(mode), id });

    /// Makes this a way to find the player, unless it is somebody else's. The id of a Zuvez account names only who plays with it.
    public static void Name(Db db, string player, string mode, string id)
    {
        var owner = Find(db, mode, id) ?? (IsName(mode) && Exists(db, id) ? id : Accounts.ById(db, id) is { } account ? account.Player ?? "" : null);
        if (owner != null && owner != player)
            throw Refusal.ProfileExists();
        db.Do("INSERT INTO identity (kind, value, player) VALUES (@kind, @id, @player) ON CONFLICT DO NOTHING",
            new { kind = Kind(mode), id, player });
    }

    /// A user name stays a way to find him after he has taken another. Anything else is freed.
    public static void Rename(Db db, string player, string mode, string id)
    {
        if (IsName(mode) && (id.Length is < 3 or > 20 || !id.All(char.IsAsciiLetterOrDigit)))
            throw Refusal.BadRequest("A user name has 3 to 20 letters and digits.");
        if (id.Length > LongestName)
            throw Refusal.BadRequest("Nobody has so long a name.");
        if (!IsName(mode))
            db.Do("DELETE FROM identity WHERE player = @player AND kind = @kind", new { player, kind = Kind(mode) });
        if (id != "")
            Name(db, player, mode, id);
    }
}
