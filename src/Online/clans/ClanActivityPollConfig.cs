namespace Brevix;

/// Seconds between two fetches of the clan's news, and how many news a reply has at most.
public sealed class ClanActivityPollConfig
{
    public int pollInterval = 30, pollSize = 100;
}
