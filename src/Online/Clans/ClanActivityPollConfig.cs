namespace Brevix;

/// <summary>Seconds between two polls of the clan's news, and how many items a reply has at most.</summary>
public sealed class ClanActivityPollConfig
{
    public int pollInterval = 30;
    public int pollSize = 100;
}
