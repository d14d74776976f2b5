namespace Kestrova;

/// A player's nick in the chat is "user-" and their user name, sometimes followed by "-" and the visible name.
public static class ChatNick
{
    const string Prefix = "user-";

    /// Empty for the nick of somebody who isn't a player.
    public static string UserName(string? nick) => nick?.Split('-').ElementAtOrDefault(1) ?? "";

    /// The visible name, which may contain hyphens. Empty when there is none.
    public static string DisplayName(string? nick) => nick?.Split('-', 3) is [_, var user, var shown] ? shown == "" ? user : shown : "";

    public static string Of(string userName) => userName == "" || userName.StartsWith(Prefix) ? userName : Prefix + userName;
}
