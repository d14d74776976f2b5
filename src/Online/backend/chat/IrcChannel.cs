namespace Brevix;

public sealed class IrcChannel(string name)
{
    /// With its "#".
    public readonly string Name = name;

    /// The users in the channel, by nick.
    public readonly OrderedDictionary<string, IrcUser> Users = [];
}
