namespace Kestrova;

/// The chat calls players "user-" and their user name, sometimes with "-" and the name that is shown.
public static class ChatNick
{
    const string Prefix = "user-";

    /// Empty for whoever is no player.
    public static string UserName(string? nick) => nick?.Split('-').ElementAtOrDefault(1) ?? "";

    /// It may have hyphens of its own. Empty when there is none.
    public static string DisplayName(string? nick) => nick?.Split('-', 3) is [_, var user, var shown] ? shown == "" ? user : shown : "";

    public static string Of(string userName) => userName == "" || userName.StartsWith(Prefix) ? userName : Prefix + userName;
}
