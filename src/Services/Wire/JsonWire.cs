namespace Services;

/// <summary>Requests with a JSON body, which need no login. The player is known if the request has the backend's cookie.</summary>
public sealed class JsonWire(IEndpointRouteBuilder app, ServiceContext context) : Wire(app, context, "/")
{
    public void Post(string path, Func<Call, object?> answer) => Map("POST", path, changes: Never, call => call.Player = LoginCookies.FindPlayer(call) ?? "", answer);

    protected override string FormatReply(object? reply) => Reply.Join(new { status = "ok" }, reply);

    protected override string Refuse(HttpContext http, Refusal refusal) => BackendWire.Envelope(refusal);
}
