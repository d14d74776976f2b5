namespace Brevix;

public static partial class Events
{
    /// Feeds are read so often that their events leave no line in the log.
    public static class ActivityFeed
    {
        public static readonly Outcome<List<BXActivityRecord>> OnAppActivityFeedRetrieved = new() { IsQuiet = true },
            OnUserActivityInboxRetrieved = new() { IsQuiet = true }, OnUserActivityOutboxRetrieved = new() { IsQuiet = true };
        public static readonly Outcome OnActivityPostSucceeded = new() { IsQuiet = true };
        public static readonly Outcome<BXException> OnAppActivityFeedFailed = new() { IsQuiet = true },
            OnUserActivityInboxRetrievalFailed = new() { IsQuiet = true },
            OnUserActivityOutboxRetrievalFailed = new() { IsQuiet = true }, OnActivityPostFailed = new() { IsQuiet = true };
    }
}
