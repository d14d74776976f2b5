namespace Services;

/// <summary>Requests with a JSON body, which need no login. The player is known if the request has the backend's cookie.</summary>
public sealed class JsonEndpoints(IEndpointRouteBuilder app, ServiceContext context) : Endpoints(app, context, "/")
{
    public void PostReadOnly(string path, Func<Call, object?> answer) => Map("POST", path, changes: Never, call => call.Player = LoginCookies.FindPlayer(call) ?? "", answer);

    protected override string FormatReply(object? reply) => Reply.Join(new { status = "ok" }, reply);

    protected override string Refuse(HttpContext http, Refusal refusal) => BackendEndpoints.Envelope(refusal);
}
