namespace Services;

/// <summary>Session keys of the game's own service. A player may hold many, one for each login, and they don't expire.</summary>
static class SessionKeys
{
    /// <summary>The game acts on these exact words.</summary>
    const string NoUserText = "User does not exist";

    /// <summary>The game acts on these exact words.</summary>
    const string NoKeyText = "Session cannot be found";

    /// <summary>The game acts on these exact words.</summary>
    const string OtherKeyText = "Session key does not match";

    /// <summary>Logs the caller in as this player.</summary>
    public static string LogIn(Call call, string player)
    {
        var key = Secret.CreateKey();
        call.Player = player;
        call.Db.Execute("INSERT INTO game_key (digest, player, made) VALUES (@digest, @player, @Now)", new { digest = Secret.Digest(key), player, call.Now });
        return key;
    }

    public static string? Owner(Db db, string key) =>
        db.One<string>("SELECT player FROM game_key WHERE digest = @digest", new { digest = Secret.Digest(key) });

    public static void Identify(Call call)
    {
        call.Player = GetUserId(call.Fields);
        if (!Players.Exists(call.Db, call.Player))
            throw GameEndpoints.RefuseLogin(NoUserText);

        var owner = Owner(call.Db, GetSessionKey(call));
        if (owner != call.Player)
            throw GameEndpoints.RefuseLogin(owner == null ? NoKeyText : OtherKeyText);
    }

    /// <summary>Accepts also the keys of a deleted player, so that a deletion can be repeated.</summary>
    public static void IdentifyDeleted(Call call)
    {
        call.Player = GetUserId(call.Fields);
        if (Owner(call.Db, GetSessionKey(call)) != call.Player)
            Identify(call);
    }

    public static string GetSessionKey(Call call) => call.Fields["skey"] ?? "";

    /// <summary>The caller's id: the last field 'user_id', since some requests have another one in front of it.</summary>
    public static string GetUserId(Fields fields) => fields.All.LastOrDefault(field => field.Name == "user_id").Value ?? "";
}
