namespace Brevix;

public static partial class Events
{
    public static class Timer
    {
        /// <summary>The server's time, in seconds since 1970 and as a date.</summary>
        public static readonly Outcome<long, DateTime> OnCurrentTimeRequestSuccess = new();
        public static readonly Outcome<Brevix.Timer> OnTimerAddSuccess = new();
        public static readonly Outcome<Brevix.Timer> OnTimerCancelSuccess = new();
        public static readonly Outcome<BXException> OnCurrentTimeRequestFailed = new();
        public static readonly Outcome<BXException> OnTimerAddFailed = new();
        public static readonly Outcome<BXException> OnTimerCancelFailed = new();
    }
}
