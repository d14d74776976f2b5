using System.Text;

namespace Services;

/// <summary>
/// What the game's plugins ask: configuration, inbox, news, codes, prices. They have no login, only the installation's id, which is
/// a secret. A refusal is a status without a body, since the plugins take any text for an answer.
/// </summary>
public sealed class PluginEndpoints(IEndpointRouteBuilder app, ServiceContext context) : Endpoints(app, context, "/")
{
    readonly string gameIdPrefix = context.Settings["appId"] + "-";

    public PluginEncoding PluginCipher { get; } = new(context.Settings["cipherKey"], context.Settings["cipherVector"]);
    public PluginEncoding QrCipher { get; } = new(context.Settings["qrCipherKey"], context.Settings["qrCipherVector"]);

    /// <summary>One byte for each character: a reply is plain ASCII, or comes from <see cref="ToText"/>.</summary>
    protected override Encoding Encoding => Encoding.Latin1;

    public void Get(string path, Func<Call, string> answer) => Map("GET", path, changes: Never, null, answer);

    public void PostReadOnly(string path, Func<Call, string> answer) => Map("POST", path, changes: Never, null, answer);

    public void Post(string path, Func<Call, string> answer) => Map("POST", path, changes: Always, null, answer);

    public void Post(string path, Func<Call, object?> prepareWithDatabase, Func<Call, string> answer) =>
        Map("POST", path, changes: Always, null, answer, prepareWithDatabase: prepareWithDatabase);

    /// <summary>Maps a change before which <paramref name="prepare"/> does what takes long. Its result is <see cref="Call.PreparationResult"/> of the answer.</summary>
    public void Post(string path, Func<HttpContext, Fields, object?> prepare, Func<Call, string> answer) =>
        Map("POST", path, changes: Always, null, answer, (http, fields) => Task.FromResult(prepare(http, fields)));

    /// <summary>A reply of these very bytes: each becomes one character, and again one byte when it is sent.</summary>
    public static string ToText(byte[] bytes) => Encoding.Latin1.GetString(bytes);

    /// <summary>The reply as encrypted JSON, in Base64.</summary>
    public string Encrypt(object reply) => PluginEncoding.ToBase64(PluginCipher.Encrypt(PluginEncoding.ToBytes(Reply.Json(reply))));

    /// <summary>The reply as compressed and encrypted JSON, in Base64.</summary>
    public string CompressAndEncrypt(object reply) => PluginEncoding.ToBase64(PluginCipher.Encrypt(PluginEncoding.Zip(PluginEncoding.ToBytes(Reply.Json(reply)))));

    /// <summary>The reply as compressed JSON, in Base64.</summary>
    public static string Compress(object reply) => PluginEncoding.ToBase64(PluginEncoding.Zip(PluginEncoding.ToBytes(Reply.Json(reply))));

    /// <summary>Throws a Refusal for other games.</summary>
    public void CheckGame(string? game)
    {
        if (game?.StartsWith(gameIdPrefix) != true)
            throw Refusal.BadRequest("The request must name this game.");
    }

    /// <summary>A digest that stands for an installation without giving its id away. Empty for ids of another form, which get what everybody gets.</summary>
    public static string Installation(string? id) =>
        id is { Length: 32 } && id.All(char.IsAsciiHexDigitLower) ? Secret.Digest("installation " + id)[..32] : "";

    protected override string FormatReply(object? reply) => (string)reply!;

    protected override string Refuse(HttpContext http, Refusal refusal)
    {
        http.Response.StatusCode = refusal.Name == "E_LIMIT" ? StatusCodes.Status429TooManyRequests : StatusCodes.Status400BadRequest;
        return "";
    }

    protected override string Fail(HttpContext http)
    {
        http.Response.StatusCode = StatusCodes.Status503ServiceUnavailable;
        return "";
    }
}
