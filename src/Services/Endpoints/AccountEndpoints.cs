namespace Services;

/// <summary>
/// Zuvez accounts. The token of the login stands in the header "Authorization", behind "Bearer ". <see cref="Call.Player"/> is the account's
/// id, since an account may have no player. A refusal has the status 400 and says why.
/// </summary>
public sealed class AccountEndpoints(IEndpointRouteBuilder app, ServiceContext context) : Endpoints(app, context, "/account/")
{
    const string TokenPrefix = "Bearer ";

    public void PostAnonymous(string path, Func<HttpContext, Fields, Task<string>> prepare, Func<Call, object?> answer) =>
        Map("POST", path, changes: Always, null, answer, async (http, fields) => await prepare(http, fields));

    public void Get(string path, Func<Call, object?> answer) => Map("GET", path, changes: Never, Identify, answer);

    public void Post(string path, Func<Call, object?> answer) => Map("POST", path, changes: Always, Identify, answer);

    static void Identify(Call call)
    {
        var header = call.Header("Authorization") ?? "";
        var account = header.StartsWith(TokenPrefix, StringComparison.Ordinal) ? Accounts.Owner(call, header[TokenPrefix.Length..]) : null;
        call.Player = account ?? throw Refusal.NotAllowed("Log in first.");
    }

    protected override string ReadLogin(HttpContext http, Fields fields) => $"{http.Request.Headers.Authorization}";

    protected override string FormatReply(object? reply) => Reply.Json(reply ?? new { });

    protected override string Refuse(HttpContext http, Refusal refusal)
    {
        http.Response.StatusCode = StatusCodes.Status400BadRequest;
        return Reply.Json(new { error = new { code = refusal.Code, message = refusal.Message } });
    }
}
