namespace Brevix;

/// A message and its target: a channel or a nick.
public sealed record IrcMessage(IrcUser Sender, string Target, string Text)
{
    public bool IsInChannel => Target.StartsWith('#');
}
