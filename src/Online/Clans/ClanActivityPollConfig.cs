namespace Brevix;

/// <summary>Seconds between two fetches of the clan's news, and how many news a reply has at most.</summary>
public sealed class ClanActivityPollConfig
{
    public int pollInterval = 30;
    public int pollSize = 100;
}
