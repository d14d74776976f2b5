namespace Services;

/// Profiles, friends, clans, boards: all under the name of the game. Refusals travel with status 200, since the game takes any
/// other for a fault of the line and tries again.
public sealed class BackendWire(IEndpointRouteBuilder app, Realm realm) : Wire(app, realm, "/v1/app/{app}/")
{
    /// The two pieces of an address that name a player.
    public const string User = "{mode}/{id}";

    public void Get(string path, Access access, Func<Call, object?> answer) => Map("GET", path, Never, call => Identify(call, access), answer);

    /// A login is made anew each time: its reply would come back without the cookie.
    public void Post(string path, Access access, Func<Call, object?> answer) =>
        Map("POST", path, Always, call => Identify(call, access), answer, isKept: access != Access.Anybody);

    /// For those that are sent with POST and change nothing all the same.
    public void Read(string path, Access access, Func<Call, object?> answer) => Map("POST", path, Never, call => Identify(call, access), answer);

    /// The same, where it depends on the fields.
    public void Post(string path, Access access, Func<Fields, bool> changes, Func<Call, object?> answer) =>
        Map("POST", path, changes, call => Identify(call, access), answer);

    /// For the few that are sent with GET and change something all the same.
    public void GetAndChange(string path, Access access, Func<Call, object?> answer) => Map("GET", path, Always, call => Identify(call, access), answer);

    /// The same, when nothing is lost or doubled by asking again: no reply is kept for that.
    public void GetAgain(string path, Access access, Func<Call, object?> answer) =>
        Map("GET", path, Always, call => Identify(call, access), answer, isKept: false);

    void Identify(Call call, Access access)
    {
        if (call["app"] != Realm.Settings["appId"] || call.Fields["secret_key"] != Realm.Settings["secretKey"])
            throw Refusal.NotAllowed("There is no such game.");
        call.Player = LoginCookies.Player(call) ?? "";
        if (access != Access.Anybody && call.Player == "" || access == Access.Owner && !IsCaller(call))
            throw Refusal.NotAllowed();
    }

    /// Nearly always he is named by his id.
    static bool IsCaller(Call call) =>
        call["id"] == call.Player && Players.IsName(call["mode"]) || Players.Find(call.Db, call["mode"], call["id"]) == call.Player;

    /// A login to the backend goes on from that of the game.
    protected override string Login(HttpContext http, Fields fields) => LoginCookies.Key(http) ?? fields["password"] ?? "";

    protected override string Succeed(object? reply) => Reply.Join(new { status = "ok" }, reply);

    protected override string Refuse(HttpContext http, Refusal refusal) => Envelope(refusal);

    public static string Envelope(Refusal refusal) => Reply.Json(new
    {
        status = "error",
        error = new { code = refusal.Code, code_str = refusal.Name, message = refusal.Message, extra_data = refusal.More },
    });

    /// Under this status the game tries again.
    protected override string Fail(HttpContext http)
    {
        http.Response.StatusCode = StatusCodes.Status503ServiceUnavailable;
        return "{}";
    }
}
