namespace Services;

/// <summary>Zuvez accounts: a name and a password that lead to the player from every machine, and to their friends.</summary>
static class Accounts
{
    const int TokenLifetimeDays = 60;
    const int MaxLoginsPerMinute = 10;
    const int MaxAddressLoginsPerMinute = 60;
    const int MinPasswordLength = 6;
    const int MaxPasswordLength = 200;
    const int MaxEmailLength = 200;

    public sealed record Account(string Id, string Name, string PasswordDigest, string Email, string? Player);

    public static void Map(AccountEndpoints endpoints, ServiceContext context)
    {
        endpoints.PostAnonymous("new", (http, fields) => DigestNewPassword(context, http, fields, "name"),
            call => LogIn(call, Register(call, call.Fields.RequireText("name"), "")));
        endpoints.PostAnonymous("login", (http, fields) => CheckPassword(context, http, fields, "name"), call => LogIn(call, GetCheckedAccount(call, "name").Id));
        endpoints.Get("me", call => ShowOwnAccount(call, ById(call.Db, CallerId(call))!));
        endpoints.Get("me/friends", call => new
        {
            data = GetFriends(call.Db, CallerId(call)).Select(friend => new { id = friend.Id, name = friend.Name, installed = friend.Player != null }),
            paging = new { },
        });
        endpoints.Post("friends", AddFriend);
        endpoints.Get("{id}/scores", call => new { data = ShowBestScore(call, call["id"]) });
        endpoints.Post("me/scores", call =>
        {
            var score = Fields.ParseAmount("score", call.Fields.RequireText("score"));
            call.Db.Execute("UPDATE account SET score = @score WHERE id = @id AND score < @score", new { id = CallerId(call), score });
            return null;
        });
    }

    /// <summary>The account that is logged in. Requests below "/account" have its id in <see cref="Call.Player"/>, not a player's.</summary>
    static string CallerId(Call call) => call.Player;

    /// <summary>Limits the logins from each address by itself, so that guesses from elsewhere don't keep the owner out.</summary>
    static void LimitLogins(ServiceContext context, HttpContext http, string name)
    {
        var limitKey = "account " + RateLimiter.GetAddressKey(http);
        context.RateLimiter.Take(limitKey, MaxAddressLoginsPerMinute);
        context.RateLimiter.Take($"{limitKey} {Secret.Digest(Normalize(name))}", MaxLoginsPerMinute);   // a digest, since a name may be as long as a request
    }

    /// <summary>Returns the digest of a new account's password. Throws a Refusal if it is too short or too long, or after too many tries.</summary>
    public static Task<string> DigestNewPassword(ServiceContext context, HttpContext http, Fields fields, string nameField)
    {
        LimitLogins(context, http, fields.RequireText(nameField));
        return fields["password"] is { Length: >= MinPasswordLength and <= MaxPasswordLength } password
            ? context.Passwords.Digest(password)
            : throw Refusal.BadRequest($"'password' must have {MinPasswordLength} to {MaxPasswordLength} characters.");
    }

    /// <summary>The account's stored digest, if the password fits it; else throws. Unknown names take as long as wrong passwords.</summary>
    public static async Task<string> CheckPassword(ServiceContext context, HttpContext http, Fields fields, string nameField)
    {
        var name = fields.RequireText(nameField);
        var password = fields.RequireText("password");
        LimitLogins(context, http, name);
        if (await context.Store.Read(db => ByName(db, name), new(RateLimiter.GetAddressKey(http))) is not { } account)
        {
            await context.Passwords.Digest(password);
            throw RefuseLogin("There is no such account.");   // without the name, which may be a password in the wrong field
        }

        return await context.Passwords.Matches(password, account.PasswordDigest) ? account.PasswordDigest : throw RefuseLogin($"The password isn't that of {account.Name}.");
    }

    static Refusal RefuseLogin(string logText) => new(-10001, "E_BAD_REQUEST", "Name or password is wrong") { LogText = logText };

    /// <summary>The account whose password <see cref="CheckPassword"/> has found to fit.</summary>
    public static Account GetCheckedAccount(Call call, string nameField) =>
        ByName(call.Db, call.Fields.RequireText(nameField)) is { } account && account.PasswordDigest == (string?)call.PreparationResult
            ? account
            : throw RefuseLogin("The account has changed meanwhile.");

    public static string Register(Call call, string name, string email)
    {
        name = name.Trim();
        if (name.Length < Names.MinLength || name != Names.Sanitize(name))
            throw Refusal.BadRequest($"A name must have {Names.MinLength} to {Names.MaxLength} printable characters.");

        if (email.Length > MaxEmailLength)
            throw Refusal.BadRequest($"'email' must have at most {MaxEmailLength} characters.");

        if (ByName(call.Db, name) != null)
            throw Refusal.BadRequest("This name is taken");

        var id = Secret.CreateId('z');
        call.Db.Execute("INSERT INTO account (id, name, known, password, email, score) VALUES (@id, @name, @known, @password, @email, 0)",
            new { id, name, known = Normalize(name), password = (string?)call.PreparationResult, email });
        return id;
    }

    static object LogIn(Call call, string id)
    {
        var token = Secret.CreateKey();
        var until = call.Now + TokenLifetimeDays * 86400;
        call.Player = ById(call.Db, id)?.Player ?? "";   // the login counts for this player's disk budget
        call.Db.Execute("INSERT INTO account_token (digest, account, until) VALUES (@digest, @id, @until)",
            new { digest = Secret.Digest(token), id, until });
        return new { id, access_token = token, expires_at = until };
    }

    /// <summary>Extends a login that is in use, and returns the time when it ends.</summary>
    public static long Prolong(Call call, string token)
    {
        var until = call.Now + TokenLifetimeDays * 86400;
        call.Db.Execute("UPDATE account_token SET until = @until WHERE digest = @digest", new { digest = Secret.Digest(token), until });
        return until;
    }

    public static string? Owner(Call call, string token) =>
        call.Db.One<string>("SELECT account FROM account_token WHERE digest = @digest AND until > @Now", new { digest = Secret.Digest(token), call.Now });

    public static Account? ById(Db db, string id) => Find(db, "id = @key", id);

    public static Account? ByPlayer(Db db, string player) => Find(db, "player = @key", player);

    static Account? ByName(Db db, string name) => Find(db, "known = @key", Normalize(name));

    /// <summary>The name in the form by which accounts are found: in lowercase, and without spaces around it.</summary>
    static string Normalize(string name) => name.Trim().ToLowerInvariant();

    static Account? Find(Db db, string condition, string key) =>
        db.One<Account>("SELECT id, name, password AS PasswordDigest, email, player FROM account WHERE " + condition, new { key });

    public static List<Account> GetFriends(Db db, string account) => db.All<Account>("""
        SELECT id, name, password AS PasswordDigest, email, player FROM account JOIN account_friend ON friend = id WHERE account = @account ORDER BY name
        """, new { account });

    static object ShowOwnAccount(Call call, Account account)
    {
        var words = account.Name.Split(' ', 2);
        var picture = account.Player == null ? null : Profiles.Attributes(call.Db, account.Player).GetValueOrDefault("picture_url");
        return new
        {
            id = account.Id,
            name = account.Name,
            first_name = words[0],
            last_name = words.ElementAtOrDefault(1) ?? "",
            email = account.Email,
            picture = new { data = new { url = picture ?? "", is_silhouette = string.IsNullOrEmpty(picture) } },
        };
    }

    static object? AddFriend(Call call)
    {
        if (ByName(call.Db, call.Fields.RequireText("name")) is not { } friend || friend.Id == CallerId(call))
            throw Refusal.BadRequest("'name' must be the name of another account.");

        call.Db.Execute("INSERT INTO account_friend (account, friend) VALUES (@account, @friend) ON CONFLICT DO NOTHING",
            new { account = CallerId(call), friend = friend.Id });
        return null;
    }

    /// <summary>The best score of this account: the caller's own, "me", or a friend's.</summary>
    static IEnumerable<object> ShowBestScore(Call call, string id)
    {
        var ownId = CallerId(call);
        if (id == "me")
            id = ownId;

        if (ById(call.Db, id) is not { } account || (id != ownId && GetFriends(call.Db, ownId).All(friend => friend.Id != id)))
            throw Refusal.NotAllowed();

        var score = call.Db.One<double>("SELECT score FROM account WHERE id = @id", new { id });
        return [new { user = new { id, name = account.Name }, score = (long)score, application = new { name = call.Context.Settings["title"] } }];
    }
}
