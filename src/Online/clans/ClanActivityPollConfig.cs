namespace Brevix;

/// How often the news of the clan are fetched, in seconds, and how many at a time.
public sealed class ClanActivityPollConfig
{
    public int pollInterval = 30, pollSize = 100;
}
