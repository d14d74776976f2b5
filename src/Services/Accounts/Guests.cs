namespace Services;

/// <summary>Players without an account: known by the random id of their installation, and proved by a secret that was made with it.</summary>
static class Guests
{
    public const string SecretHeader = "Installation-Secret";

    const string IdPrefix = "K4_";
    const int MinIdLength = 8;
    const int MaxIdLength = 100;

    /// <summary>Limits the logins of one guest, since the store keeps each.</summary>
    const int MaxLoginsPerMinute = 120;

    /// <summary>New guests that an address can bring at once, as a school or a LAN party does. Most limits hold for one player, so endless guests would get around them.</summary>
    const int MaxNewAtOnce = 300;

    const int MaxNewPerMinute = 20;

    public static void Map(GameEndpoints endpoints)
    {
        endpoints.PostReadOnlyAnonymous("connection/connection_check/", _ => null);
        endpoints.PostAnonymous("user/login/unregistered/", Login);
    }

    static object Login(Call call)
    {
        var id = call.Fields["uid"] ?? "";
        var secret = call.Header(SecretHeader);
        if (secret == null || !id.StartsWith(IdPrefix) || id.Length is < MinIdLength or > MaxIdLength)
            throw GameEndpoints.CreateRefusal(
                $"'uid' must begin with {IdPrefix} and have {MinIdLength} to {MaxIdLength} characters. The header '{SecretHeader}' must be there.");

        var guest = Secret.Digest(id);
        var digest = Secret.Digest(secret);
        var stored = call.Db.One<(string Secret, string Player)>("SELECT secret, player FROM guest WHERE id = @guest", new { guest });
        if (stored.Secret != null && stored.Secret != digest)
            throw GameEndpoints.RefuseLogin("'uid' belongs to an installation with another secret.");

        var player = stored.Player;
        if (player == null)
            player = Create(call, guest, digest);
        else
            call.LimitRate("guest " + guest, MaxLoginsPerMinute);

        return new { user_id = player, skey = SessionKeys.LogIn(call, player) };
    }

    static string Create(Call call, string guest, string secretDigest)
    {
        call.LimitRate("new guests " + call.Address, MaxNewPerMinute, burst: MaxNewAtOnce);   // a refused game goes on without a login, and asks again
        var player = Players.Create(call);
        call.Db.Execute("INSERT INTO guest (id, secret, player) VALUES (@guest, @secretDigest, @player)", new { guest, secretDigest, player });
        return player;
    }
}
