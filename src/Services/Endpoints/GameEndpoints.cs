namespace Services;

/// <summary>
/// The game's own service: logins, saves, mission scores. Whatever happens, the status is 200, since the game reads no reply
/// under any other.
/// </summary>
public sealed class GameEndpoints(IEndpointRouteBuilder app, ServiceContext context) : Endpoints(app, context, "/")
{
    /// <summary>A refusal whose <paramref name="reason"/> the game knows by its exact words, or shows.</summary>
    public static Refusal CreateRefusal(string reason, int code = 0) => new(code, "", reason);

    public static Refusal RefuseLogin(string reason) => new(0, "", reason) { LogText = reason };

    /// <summary>Maps a request that needs no login.</summary>
    public void PostAnonymous(string path, Func<Call, object?> answer) => Map("POST", path, changes: Always, null, answer);

    public void PostReadOnlyAnonymous(string path, Func<Call, object?> answer) => Map("POST", path, changes: Never, null, answer);

    public void GetAnonymous(string path, Func<Call, object?> answer) => Map("GET", path, changes: Never, null, answer);

    /// <summary>Maps a change before which <paramref name="prepare"/> does what takes long. Its result is <see cref="Call.PreparationResult"/> of the answer.</summary>
    public void PostAnonymous<T>(string path, Func<HttpContext, Fields, Task<T>> prepare, Func<Call, object?> answer) =>
        Map("POST", path, changes: Always, null, answer, async (http, fields) => await prepare(http, fields));

    /// <inheritdoc cref="PostAnonymous{T}"/>
    public void Post<T>(string path, Func<HttpContext, Fields, Task<T>> prepare, Func<Call, object?> answer) =>
        Map("POST", path, changes: Always, SessionKeys.Identify, answer, async (http, fields) => await prepare(http, fields));

    /// <summary>Maps a change before which <paramref name="prepareWithDatabase"/> does what takes long.</summary>
    public void Post(string path, Func<Call, object?> prepareWithDatabase, Func<Call, object?> answer) =>
        Map("POST", path, changes: Always, SessionKeys.Identify, answer, prepareWithDatabase: prepareWithDatabase);

    public void PostReadOnly(string path, Func<Call, object?> answer) => Map("POST", path, changes: Never, SessionKeys.Identify, answer);

    public void Post(string path, Func<Call, object?> answer) => Map("POST", path, changes: Always, SessionKeys.Identify, answer);

    /// <summary>Maps a request whose fields decide whether it changes something.</summary>
    public void Post(string path, Func<Fields, bool> changes, Func<Call, object?> answer) => Map("POST", path, changes, SessionKeys.Identify, answer);

    /// <summary>Maps a deletion. A retry succeeds, although the player is gone by then.</summary>
    public void Delete(string path, Action<Call> delete) => Map("POST", path, changes: Always, SessionKeys.IdentifyDeleted, call =>
    {
        delete(call);
        return null;
    });

    protected override string ReadLogin(HttpContext http, Fields fields) => fields["skey"] is { Length: > 0 } key ? key : fields["uid"] ?? "";

    protected override string FormatReply(object? reply) => reply as string ?? Reply.Join(new { success = true }, reply);

    protected override string Refuse(HttpContext http, Refusal refusal) =>
        Reply.Json(new { success = false, reason = refusal.Message, code = refusal.Code == 0 ? (int?)null : refusal.Code });

    protected override string Fail(HttpContext http) => Reply.Json(new { success = false, reason = "The service has a fault." });
}
