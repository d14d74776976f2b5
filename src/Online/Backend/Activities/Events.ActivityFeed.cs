namespace Brevix;

public static partial class Events
{
    /// <summary>These events write nothing to the log, because feeds are read so often.</summary>
    public static class ActivityFeed
    {
        public static readonly Outcome<List<BXActivityRecord>> OnAppActivityFeedRetrieved = new() { IsNeverLogged = true };
        public static readonly Outcome<List<BXActivityRecord>> OnUserActivityInboxRetrieved = new() { IsNeverLogged = true };
        public static readonly Outcome<List<BXActivityRecord>> OnUserActivityOutboxRetrieved = new() { IsNeverLogged = true };
        public static readonly Outcome OnActivityPostSucceeded = new() { IsNeverLogged = true };
        public static readonly Outcome<BXException> OnAppActivityFeedFailed = new() { IsNeverLogged = true };
        public static readonly Outcome<BXException> OnUserActivityInboxRetrievalFailed = new() { IsNeverLogged = true };
        public static readonly Outcome<BXException> OnUserActivityOutboxRetrievalFailed = new() { IsNeverLogged = true };
        public static readonly Outcome<BXException> OnActivityPostFailed = new() { IsNeverLogged = true };
    }
}
