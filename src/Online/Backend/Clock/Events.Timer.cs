namespace Brevix;

public static partial class Events
{
    public static class Timer
    {
        /// <summary>The server's time, in seconds since 1970 and as a date.</summary>
        public static readonly RequestSignal<long, DateTime> OnCurrentTimeRequestSuccess = new();
        public static readonly RequestSignal<Brevix.Timer> OnTimerAddSuccess = new();
        public static readonly RequestSignal<Brevix.Timer> OnTimerCancelSuccess = new();
        public static readonly RequestSignal<BXException> OnCurrentTimeRequestFailed = new();
        public static readonly RequestSignal<BXException> OnTimerAddFailed = new();
        public static readonly RequestSignal<BXException> OnTimerCancelFailed = new();
    }
}
