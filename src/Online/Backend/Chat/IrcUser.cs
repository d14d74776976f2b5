namespace Brevix;

public sealed record IrcUser(string Nick, string Name = "", string Host = "")
{
    /// <summary>Reads "nick!name@host"; name and host may be missing.</summary>
    internal static IrcUser Read(string mask)
    {
        var parts = mask.Split('!', '@');
        return new(parts[0], parts.ElementAtOrDefault(1) ?? "", parts.ElementAtOrDefault(2) ?? "");
    }
}
