/*
 * Holds the outcomes of the activity requests that BXManager sends, as a success and a failure for
 * each kind of request. Handlers of one signal see the results of all requests of that kind and
 * need the TAG to tell them apart.
 */
namespace Brevix;

public static partial class Events
{
    /// <summary>These events write nothing to the log, because feeds are read so often.</summary>
    public static class ActivityFeed
    {
        /// <summary>
        /// The setting belongs to each signal, not to the class, so a new signal here has to set it
        /// too.
        /// </summary>
        public static readonly RequestSignal<List<BXActivityRecord>> OnAppActivityFeedRetrieved = new() { IsNeverLogged = true };
        public static readonly RequestSignal<List<BXActivityRecord>> OnUserActivityInboxRetrieved = new() { IsNeverLogged = true };
        public static readonly RequestSignal<List<BXActivityRecord>> OnUserActivityOutboxRetrieved = new() { IsNeverLogged = true };
        /// <summary>
        /// Carries no activity: a successful post reports only that it succeeded.
        /// </summary>
        public static readonly RequestSignal OnActivityPostSucceeded = new() { IsNeverLogged = true };
        public static readonly RequestSignal<BXException> OnAppActivityFeedFailed = new() { IsNeverLogged = true };
        public static readonly RequestSignal<BXException> OnUserActivityInboxRetrievalFailed = new() { IsNeverLogged = true };
        public static readonly RequestSignal<BXException> OnUserActivityOutboxRetrievalFailed = new() { IsNeverLogged = true };
        public static readonly RequestSignal<BXException> OnActivityPostFailed = new() { IsNeverLogged = true };
    }
}
