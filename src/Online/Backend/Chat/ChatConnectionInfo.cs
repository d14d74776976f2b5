namespace Brevix;

/// <summary>The chat server, and the user's login there.</summary>
public sealed class ChatConnectionInfo
{
    /// <summary>A host, with or without a port behind a colon.</summary>
    public string server_addr = "";
    public string username = "";
    public string password = "";
    public string? nick;

    /// <summary>Channels to join at once.</summary>
    public List<string> channels = [];

    internal static ChatConnectionInfo Read(JsonMap data)
    {
        var auth = data.Get<JsonMap>("auth");
        return new()
        {
            server_addr = data.Get<string>("server"),
            username = auth.Get<string>("username"),
            password = auth.Get<string>("password"),
            nick = auth.Find<string>("nick"),
            channels = data.HasValue("channels") ? data.GetList<string>("channels") : [],
        };
    }
}
