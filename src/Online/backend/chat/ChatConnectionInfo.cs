namespace Brevix;

/// Where the user chats, and as whom.
public sealed class ChatConnectionInfo
{
    /// A host, with a port behind a colon or without.
    public string server_addr = "", username = "", password = "";
    public string? nick;

    /// To be joined at once.
    public List<string> channels = [];

    internal static ChatConnectionInfo Read(JsonMap data)
    {
        var proof = data.Get<JsonMap>("auth");
        return new()
        {
            server_addr = data.Get<string>("server"),
            username = proof.Get<string>("username"),
            password = proof.Get<string>("password"),
            nick = proof.Find<string>("nick"),
            channels = data.Has("channels") ? data.All<string>("channels") : [],
        };
    }
}
