using System.Text.Json.Nodes;

namespace Kestrova;

/// One question to the game's own service. Once it has ended there is a reply, whatever came of it.
public sealed class ServiceCall : IOperation
{
    /// The code of a refusal: whoever waits for a minute may ask again.
    public const int TooOften = -10008;

    const float Patience = 40;

    readonly WebRequest question;

    /// Whose call it is; none before a login.
    public readonly Login? Login;

    /// The fields are read beside the game, while it goes on: they may take their time.
    internal ServiceCall(string path, Login? login, IEnumerable<(string Name, string Value)> fields, params (string, string)[] headers)
    {
        Login = login;
        if (login != null)
        {
            fields = fields.Concat([("user_id", login.UserId), ("skey", login.Key)]);
            headers = [.. headers, ("Game-Place", InstallationId.Place)];
        }
        question = Web.Post(OnlineServices.Url + path, fields.Select(field => KeyValuePair.Create(field.Name, field.Value)), Patience, headers);
    }

    /// Asks for what everybody may read.
    internal ServiceCall(string path) => question = Web.Get(OnlineServices.Url + path, Patience);

    public bool Ended => question.Ended;

    /// Whatever the answer is.
    public bool IsAnswered => question.Succeeded;

    /// Services of an earlier version have never heard of it.
    public bool IsUnheardOf => question.Status == 404;

    /// Without an answer it holds the reason only.
    public GenericDTO Reply =>
        field ??= question.Succeeded ? new(question.Text) : new(new JsonObject { ["reason"] = question.Error });

    public bool Succeeded => Reply["success"].AsBool;

    public string Reason => Reply["reason"].AsString ?? "";

    public bool IsPlayerUnknown => Login != null && !Succeeded && Reason == "User does not exist";

    /// The service doesn't know this login any more, or not its player.
    public bool IsLoginRefused =>
        IsPlayerUnknown || Login != null && !Succeeded && Reason is "Session cannot be found" or "Session key does not match";
}
