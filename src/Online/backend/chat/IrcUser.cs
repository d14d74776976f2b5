/*
 * Identifies a chat user; Read splits a mask at its separators and leaves missing parts empty.
 */
namespace Brevix;

public sealed record IrcUser(string Nick, string Name = "", string Host = "")
{
    /// "nick!name@host", or less of it.
    internal static IrcUser Read(string mask)
    {
        var parts = mask.Split('!', '@');
        return new(parts[0], parts.ElementAtOrDefault(1) ?? "", parts.ElementAtOrDefault(2) ?? "");
    }
}
