namespace Services;

/// <summary>
/// Profiles, friends, clans, boards: all under the name of the game. Refusals have the status 200, since the game takes any
/// other for a connection error and tries again.
/// </summary>
public sealed class BackendEndpoints(IEndpointRouteBuilder app, ServiceContext context) : Endpoints(app, context, "/v1/app/{app}/")
{
    /// <summary>The two pieces of an address that name a player: the kind of id, such as "username" or "email", and the id.</summary>
    public const string PlayerPath = "{idKind}/{id}";

    public void Get(string path, Access access, Func<Call, object?> answer) => Map("GET", path, changes: Never, call => Identify(call, access), answer);

    /// <summary>Maps a request that changes something. The reply to a login isn't kept: it would come back without its cookie.</summary>
    public void Post(string path, Access access, Func<Call, object?> answer) =>
        Map("POST", path, changes: Always, call => Identify(call, access), answer, keepsReply: access != Access.Anybody);

    /// <summary>Maps a request that is sent with POST, but changes nothing.</summary>
    public void PostReadOnly(string path, Access access, Func<Call, object?> answer) => Map("POST", path, changes: Never, call => Identify(call, access), answer);

    /// <summary>Maps a request whose fields decide whether it changes something.</summary>
    public void Post(string path, Access access, Func<Fields, bool> changes, Func<Call, object?> answer) =>
        Map("POST", path, changes, call => Identify(call, access), answer);

    /// <summary>Maps a request that is sent with GET, but changes something.</summary>
    public void GetWithSideEffects(string path, Access access, Func<Call, object?> answer) => Map("GET", path, changes: Always, call => Identify(call, access), answer);

    /// <summary>
    /// Like <see cref="GetWithSideEffects"/>, but keeps no reply for a retry: nothing is lost or doubled by asking again.
    /// <paramref name="prepareWithDatabase"/> reads what takes long, while others change the store; its result stands in `call.PreparationResult`.
    /// </summary>
    public void GetWithIdempotentSideEffects(string path, Access access, Func<Call, object> prepareWithDatabase, Func<Call, object?> answer) =>
        Map("GET", path, changes: Always, call => Identify(call, access), answer, prepareWithDatabase: prepareWithDatabase, keepsReply: false);

    void Identify(Call call, Access access)
    {
        if (call["app"] != Context.Settings["appId"] || call.Fields["secret_key"] != Context.Settings["secretKey"])
            throw Refusal.NotAllowed("The game's id in the address, or 'secret_key', is wrong.");

        call.Player = LoginCookies.FindPlayer(call) ?? "";
        if ((access != Access.Anybody && call.Player == "") || (access == Access.PlayerInPath && !IsCaller(call)))
            throw Refusal.NotAllowed(call.Player == "" ? "Log in first." : "The address must name the player who is logged in.");
    }

    /// <summary>Whether the address names the caller. Nearly always it has the caller's id, which needs no look into the store.</summary>
    static bool IsCaller(Call call) =>
        (call["id"] == call.Player && Players.MeansUserName(call["idKind"])) || Players.Find(call.Db, call["idKind"], call["id"]) == call.Player;

    /// <summary>The cookie, or for a login to the backend the key of the game's login.</summary>
    protected override string ReadLogin(HttpContext http, Fields fields) => LoginCookies.ReadKey(http) ?? fields["password"] ?? "";

    protected override string FormatReply(object? reply) => Reply.Join(new { status = "ok" }, reply);

    protected override string Refuse(HttpContext http, Refusal refusal) => Envelope(refusal);

    public static string Envelope(Refusal refusal) => Reply.Json(new
    {
        status = "error",
        error = new { code = refusal.Code, code_str = refusal.Name, message = refusal.Message, extra_data = refusal.ExtraData },
    });
}
