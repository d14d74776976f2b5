namespace Brevix;

/// What somebody says, and where: in a channel, or to a nick.
public sealed record IrcMessage(IrcUser Sender, string Target, string Text)
{
    public bool IsInChannel => Target.StartsWith('#');
}
