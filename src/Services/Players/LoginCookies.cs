/*
 * Keeps each login as a row in 'visit' that holds a digest of the cookie's key, not the key. Begin
 * creates both, FindPlayer leads from a cookie to its player while 'until' lies ahead, Prolong
 * moves that time and End deletes the row. The cookie has no expiry of its own, so the row
 * decides.
 */
namespace Services;

/// <summary>Logins to the backend: a cookie that names the player in each further request.</summary>
static class LoginCookies
{
    const string CookieName = "visit";
    const int Day = 86400;
    /// <summary>
    /// Prolong writes only when less than 29 of the 30 days remain.
    /// </summary>
    const int Lifetime = 30 * Day;
    const int MaxLoginsPerMinute = 120;

    public static string? ReadKey(HttpContext http) => http.Request.Cookies[CookieName] is { Length: > 0 and <= 100 } key ? key : null;

    public static string? FindPlayer(Call call) =>
        ReadKey(call.Http) is { } key
            ? call.Db.One<string>("SELECT player FROM visit WHERE digest = @digest AND until > @Now", new { digest = Secret.Digest(key), call.Now })
            : null;

    public static void Begin(Call call, string player)
    {
        call.LimitRate("visits " + player, MaxLoginsPerMinute);
        var key = Secret.CreateKey();
        call.Player = player;
        call.Db.Execute("INSERT INTO visit (digest, player, until) VALUES (@digest, @player, @until)",
            new { digest = Secret.Digest(key), player, until = call.Now + Lifetime });
        // Sent after the commit, so that no browser gets a key whose row wasn't saved.
        call.AfterCommit.Add(() => call.Http.Response.Cookies.Append(CookieName, key,
            new() { HttpOnly = true, Path = "/", SameSite = SameSiteMode.Strict, Secure = call.Http.Request.IsHttps }));
    }

    /// <summary>Extends the login, at most once a day: each open game calls this with every request for its messages.</summary>
    public static void Prolong(Call call) => call.Db.Execute("UPDATE visit SET until = @until WHERE digest = @digest AND until < @until - @Day",
        new { digest = DigestKey(call), until = call.Now + Lifetime, Day });

    public static void End(Call call) => call.Db.Execute("DELETE FROM visit WHERE digest = @digest", new { digest = DigestKey(call) });

    static string DigestKey(Call call) => Secret.Digest(call.Http.Request.Cookies[CookieName] ?? "");
}
