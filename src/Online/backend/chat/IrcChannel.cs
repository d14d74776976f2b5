namespace Brevix;

public sealed class IrcChannel(string name)
{
    /// With its "#".
    public readonly string Name = name;

    /// Who is in it, by nick.
    public readonly OrderedDictionary<string, IrcUser> Users = [];
}
