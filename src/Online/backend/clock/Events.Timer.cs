namespace Brevix;

public static partial class Events
{
    public static class Timer
    {
        /// The server's time, in seconds since 1970 and as a date.
        public static readonly Outcome<long, DateTime> OnCurrentTimeRequestSuccess = new();
        public static readonly Outcome<Brevix.Timer> OnTimerAddSuccess = new(), OnTimerCancelSuccess = new();
        public static readonly Outcome<BXException> OnCurrentTimeRequestFailed = new(), OnTimerAddFailed = new(),
            OnTimerCancelFailed = new();
    }
}
