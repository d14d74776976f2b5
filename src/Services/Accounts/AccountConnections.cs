namespace Services;

/// <summary>
/// Connects a player with a Zuvez account, so that they find their progress on every machine. Requests with "facebook" in their address are also
/// about Zuvez accounts: the game calls them so.
/// </summary>
static class AccountConnections
{
    public static void Map(GameEndpoints endpoints, ServiceContext context)
    {
        endpoints.PostAnonymous("user/login/facebook/", call =>
        {
            var account = RequireAccount(call);
            return LogIn(call, account, new { friends = ShowFriends(call.Db, account) });
        });
        endpoints.Post("user/connect/facebook/", call =>
        {
            var account = RequireAccount(call);
            Connect(call, account);
            return new { friends = ShowFriends(call.Db, account) };
        });
        endpoints.Post("user/friends/facebook/", call =>
            new { friends = ShowFriends(call.Db, RequireAccount(call)), expires_at = Accounts.Prolong(call, call.Fields.RequireText("access_token")) });

        endpoints.PostAnonymous("user/register/", (http, fields) => DigestNewPassword(context, http, fields), call =>
        {
            Register(call);
            return null;
        });
        endpoints.PostAnonymous("user/login/", (http, fields) => Accounts.CheckPassword(context, http, fields, "username"),
            call => LogIn(call, Accounts.GetCheckedAccount(call, "username")));
        endpoints.Post("user/connect/", (http, fields) => DigestNewPassword(context, http, fields), call =>
        {
            Connect(call, Accounts.ById(call.Db, Register(call))!);
            return null;
        });
        foreach (var path in new[] { "user/connect/game_center/", "user/loginProcess/" })
            endpoints.PostReadOnly(path, _ => throw GameEndpoints.CreateRefusal("Not supported"));
    }

    static Accounts.Account RequireAccount(Call call)
    {
        var id = Accounts.Owner(call, call.Fields["access_token"] ?? "");
        return id != null && id == call.Fields["facebook_id"] ? Accounts.ById(call.Db, id)! : throw GameEndpoints.CreateRefusal("Log in to the account first");
    }

    static Task<string> DigestNewPassword(ServiceContext context, HttpContext http, Fields fields) =>
        fields["password"] == fields["password_confirm"]
            ? Accounts.DigestNewPassword(context, http, fields, "username")
            : throw GameEndpoints.CreateRefusal("Passwords are mismatch.");

    static string Register(Call call) => Accounts.Register(call, call.Fields.RequireText("username"), call.Fields["email"] ?? "");

    static object LogIn(Call call, Accounts.Account account, object? more = null) => account.Player is { } player
        ? Reply.Join(new { success = true, user_id = player, skey = SessionKeys.LogIn(call, player) }, more)
        : throw GameEndpoints.CreateRefusal("Nobody plays with this account yet");

    /// <summary>
    /// Connects the player with the account. If the account has another player already, this is refused, and the game offers to go on as that one.
    /// The guest's login is forgotten, or a logout would lead straight back into the account.
    /// </summary>
    static void Connect(Call call, Accounts.Account account)
    {
        if (account.Player == call.Player)
            return;

        if (account.Player != null)
            throw GameEndpoints.CreateRefusal("Facebook account connected to another account", 10001);

        if (Accounts.ByPlayer(call.Db, call.Player) != null)
            throw GameEndpoints.CreateRefusal("Account already connected", 10003);

        call.Db.Execute("UPDATE account SET player = @Player WHERE id = @Id", new { call.Player, account.Id });
        call.Db.Execute("DELETE FROM guest WHERE player = @Player", new { call.Player });
    }

    static IEnumerable<object> ShowFriends(Db db, Accounts.Account account) =>
        Accounts.GetFriends(db, account.Id).Where(friend => friend.Player != null)
            .Select(friend => new { user = friend.Player, name = friend.Name, facebook = friend.Id });
}
