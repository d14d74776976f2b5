namespace Brevix;

public sealed class IrcChannel(string name)
{
    /// <summary>With its "#".</summary>
    public readonly string Name = name;

    /// <summary>The users in the channel, by nick.</summary>
    public readonly OrderedDictionary<string, IrcUser> Users = [];
}
