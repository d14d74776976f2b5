namespace Kestrova;

/// <summary>A player's nick in the chat is "user-" and their user name, sometimes followed by "-" and the visible name.</summary>
public static class ChatNick
{
    const string Prefix = "user-";

    /// <summary>Empty for the nick of somebody who isn't a player.</summary>
    public static string UserName(string? nick) => nick?.Split('-').ElementAtOrDefault(1) ?? "";

    /// <summary>The visible name, which may contain hyphens. Empty when there is none.</summary>
    public static string DisplayName(string? nick)
    {
        if (nick?.Split('-', 3) is not [_, var userName, var visibleName])
            return "";

        return visibleName == "" ? userName : visibleName;
    }

    public static string FromUserName(string userName) => userName == "" || userName.StartsWith(Prefix) ? userName : Prefix + userName;
}
