namespace Brevix;

/// <summary>A message and its target: a channel or a nick.</summary>
public sealed record IrcMessage(IrcUser Sender, string Target, string Text)
{
    public bool IsInChannel => Target.StartsWith('#');
}
