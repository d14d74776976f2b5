namespace Services;

/// <summary>All players, and the names by which each can be found.</summary>
static class Players
{
    const string UserName = "username";

    /// <summary>The longest name that fits into a request's address.</summary>
    const int MaxIdentityLength = 200;

    const int MinUserNameLength = 3;
    const int MaxUserNameLength = 20;
    const int Day = 86400;

    public static string Create(Call call)
    {
        var id = Secret.CreateId('p');
        call.Db.Execute("INSERT INTO player (id, made) VALUES (@id, @Now)", new { id, call.Now });
        return id;
    }

    /// <summary>The player's user name, or else their id.</summary>
    public static string NameOf(Db db, string player) => Profiles.Attribute(db, player, UserName) ?? player;

    /// <summary>Whether the player came less than a day ago, or isn't known.</summary>
    public static bool IsNew(Db db, string player, long now) =>
        now - Day < (db.One<long?>("SELECT made FROM player WHERE id = @player", new { player }) ?? now);

    public static bool Exists(Db db, string player) => db.One<string>("SELECT id FROM player WHERE id = @player", new { player }) != null;

    /// <summary>The attribute by which a player is found, from the spellings that the game uses for it. Any other spelling means a device.</summary>
    static string Kind(string idKind) => idKind.ToLowerInvariant() switch
    {
        UserName => UserName,
        "fb" or "facebook" or "fbid" => "fbid",
        "google" or "g+" or "googleplus" or "google+" or "googleid" => "googleid",
        "twitter" or "tw" or "twitterid" => "twitterid",
        "email" or "emailid" => "email",
        _ => "deviceid",
    };

    public static bool MeansUserName(string idKind) => Kind(idKind) == UserName;

    public static bool IsIdentity(string attribute) => attribute is UserName or "fbid" or "googleid" or "twitterid" or "email" or "deviceid";

    public static string? Find(Db db, string idKind, string id) =>
        db.One<string>("SELECT player FROM identity WHERE kind = @kind AND value = @id", new { kind = Kind(idKind), id });

    /// <summary>Makes the id a way to find the player. Throws if it is another player's, or belongs to a Zuvez account that isn't the player's.</summary>
    public static void AddIdentity(Db db, string player, string idKind, string id)
    {
        var owner = Find(db, idKind, id) ?? FindOwner(db, idKind, id);
        if (owner != null && owner != player)
            throw Refusal.ProfileExists();

        db.Execute("INSERT INTO identity (kind, value, player) VALUES (@kind, @id, @player) ON CONFLICT DO NOTHING",
            new { kind = Kind(idKind), id, player });
    }

    /// <summary>The player who has this as their own id or that of their Zuvez account. Empty for an account without a player, null when nobody has the id.</summary>
    static string? FindOwner(Db db, string idKind, string id)
    {
        if (MeansUserName(idKind) && Exists(db, id))
            return id;

        var account = Accounts.ById(db, id);
        return account == null ? null : account.Player ?? "";
    }

    /// <summary>Gives the player a new id of this kind. Old user names still lead to the player; other old ids are freed.</summary>
    public static void ReplaceIdentity(Db db, string player, string idKind, string id)
    {
        if (MeansUserName(idKind) && (id.Length is < MinUserNameLength or > MaxUserNameLength || !id.All(char.IsAsciiLetterOrDigit)))
            throw Refusal.BadRequest($"A user name must have {MinUserNameLength} to {MaxUserNameLength} letters and digits.");

        if (id.Length > MaxIdentityLength)
            throw Refusal.BadRequest($"'attrib:{idKind}' must have at most {MaxIdentityLength} characters.");

        if (!MeansUserName(idKind))
            db.Execute("DELETE FROM identity WHERE player = @player AND kind = @kind", new { player, kind = Kind(idKind) });

        if (id != "")
            AddIdentity(db, player, idKind, id);
    }
}
