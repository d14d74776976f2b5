namespace Services;

/// Logins to the backend: a cookie that names the player in each further request.
static class Visits
{
    const string Cookie = "visit";
    const int Days = 30, LoginsAMinute = 120;

    public static string? Player(Call call) =>
        call.Http.Request.Cookies[Cookie] is { Length: > 0 and <= 100 } key
            ? call.Db.One<string>("SELECT player FROM visit WHERE digest = @digest AND until > @Now", new { digest = Secret.Digest(key), call.Now })
            : null;

    public static void Begin(Call call, string player)
    {
        call.Count("visits " + player, LoginsAMinute);
        call.CountLogin();
        var key = Secret.Key();
        call.Db.Do("INSERT INTO visit (digest, player, until) VALUES (@digest, @player, @until)",
            new { digest = Secret.Digest(key), player, until = call.Now + Days * 86400 });
        call.Afterwards.Add(() => call.Http.Response.Cookies.Append(Cookie, key,
            new() { HttpOnly = true, Path = "/", MaxAge = TimeSpan.FromDays(Days), SameSite = SameSiteMode.Strict, Secure = call.Http.Request.IsHttps }));
    }

    public static void End(Call call) =>
        call.Db.Do("DELETE FROM visit WHERE digest = @digest", new { digest = Secret.Digest(call.Http.Request.Cookies[Cookie] ?? "") });
}
