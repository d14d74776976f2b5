namespace Brevix;

/// <summary>Why a request failed. Except for two codes of the client, the codes come from the server.</summary>
public sealed class BXException(int code, string? str, string? msg, JsonMap? extra = null, BXRequest? request = null)
    : Exception
{
    /// <summary>The client's code when there is no network.</summary>
    internal const int NoNetworkCode = -10;

    /// <summary>The client's code when the server can't be reached, or its reply can't be read.</summary>
    internal const int ServerErrorCode = -20;

    public readonly int err_code = code;

    /// <summary>For the program, such as "E_NO_PROFILE".</summary>
    public readonly string? err_str = str;

    /// <summary>For people.</summary>
    public readonly string? err_msg = msg;
    public readonly JsonMap? extra_data = extra;
    public readonly BXRequest? request = request;

    /// <summary>Reads the error in a reply.</summary>
    internal static BXException Read(JsonMap error, BXRequest? request = null) =>
        new((int)error.Get<long>("code"), error.Get<string>("code_str"), error.Get<string>("message"),
            error.Find<JsonMap>("extra_data"), request);

    internal static BXException NoNetwork(BXRequest request) =>
        new(NoNetworkCode, "E_NO_NETWORK", "No network connection available.", null, request);

    internal static BXException Server(string message, BXRequest? request = null) =>
        new(ServerErrorCode, "E_SERVER_ERROR", message, null, request);

    internal static BXException Unreadable(BXRequest request) => Server("Invalid JSON in output", request);

    public override string Message => $"BXException(code: {err_code}, err_str: {err_str}, err_msg: {err_msg})";
    public override string ToString() => Message;
}
