/*
 * Holds the outcomes of four feed operations: reading the app's feed, the user's inbox or outbox,
 * and posting. Each has one outcome for success and one for failure.
 */
namespace Brevix;

public static partial class Events
{
    /// <summary>These events write nothing to the log, because feeds are read so often.</summary>
    public static class ActivityFeed
    {
        /// <summary>
        /// IsQuiet is set on each outcome separately, so a new one needs it too.
        /// </summary>
        public static readonly Outcome<List<BXActivityRecord>> OnAppActivityFeedRetrieved = new() { IsQuiet = true };
        public static readonly Outcome<List<BXActivityRecord>> OnUserActivityInboxRetrieved = new() { IsQuiet = true };
        public static readonly Outcome<List<BXActivityRecord>> OnUserActivityOutboxRetrieved = new() { IsQuiet = true };
        /// <summary>
        /// Carries no record, unlike the reads, which hand over their list.
        /// </summary>
        public static readonly Outcome OnActivityPostSucceeded = new() { IsQuiet = true };
        public static readonly Outcome<BXException> OnAppActivityFeedFailed = new() { IsQuiet = true };
        public static readonly Outcome<BXException> OnUserActivityInboxRetrievalFailed = new() { IsQuiet = true };
        public static readonly Outcome<BXException> OnUserActivityOutboxRetrievalFailed = new() { IsQuiet = true };
        public static readonly Outcome<BXException> OnActivityPostFailed = new() { IsQuiet = true };
    }
}
