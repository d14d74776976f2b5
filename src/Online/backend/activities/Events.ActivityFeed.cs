namespace Brevix;

public static partial class Events
{
    /// These events write nothing to the log, because feeds are read so often.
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
