using System.Text.Json.Nodes;

namespace Kestrova;

/// <summary>A request to the game's own service. Once it has ended, there is a reply, even after a failure.</summary>
public sealed class ServiceCall : IOperation
{
    /// <summary>Code of a refusal by the rate limit; the same request may succeed a minute later.</summary>
    public const int RateLimitedCode = -10008;

    const float ReplyTimeout = 40;

    readonly WebRequest request;

    /// <summary>The login that the request is sent with; null for requests before a login.</summary>
    public readonly Login? Login;

    /// <summary><paramref name="fields"/> is enumerated on another thread, so producing them may take long.</summary>
    internal ServiceCall(string path, Login? login, IEnumerable<(string Name, string Value)> fields, params (string, string)[] headers)
    {
        Login = login;
        if (login != null)
        {
            fields = fields.Concat([("user_id", login.UserId), ("skey", login.Key)]);
            headers = [.. headers, ("Game-Place", InstallationId.FolderHash)];
        }

        request = Web.Post(OnlineServices.Url + path, fields.Select(field => KeyValuePair.Create(field.Name, field.Value)), ReplyTimeout, headers);
    }

    /// <summary>Sends a request that needs no login.</summary>
    internal ServiceCall(string path) => request = Web.Get(OnlineServices.Url + path, ReplyTimeout);

    public bool HasEnded => request.HasEnded;

    /// <summary>True when a reply came, even if it is a refusal.</summary>
    public bool IsAnswered => request.Succeeded;

    /// <summary>Services of an earlier version don't know this request.</summary>
    public bool IsUnsupported => request.Status == 404;

    /// <summary>The service's reply. If none came, it only has the reason.</summary>
    public GenericDTO Reply =>
        field ??= request.Succeeded ? new(request.Text) : new(new JsonObject { ["reason"] = request.Error });

    public bool Succeeded => Reply["success"].AsBool;

    public string Reason => Reply["reason"].AsString ?? "";

    public bool IsPlayerUnknown => Login != null && !Succeeded && Reason == "User does not exist";

    /// <summary>The service no longer knows this login or its player.</summary>
    public bool IsLoginRefused =>
        IsPlayerUnknown || (Login != null && !Succeeded && Reason is "Session cannot be found" or "Session key does not match");
}
