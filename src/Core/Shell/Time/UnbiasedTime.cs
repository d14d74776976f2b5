namespace Kestrova;

/// <summary>
/// The date and time for what takes real hours, in UTC: the network's, so that setting the device's clock changes
/// nothing. Without a network it is the device's, but never runs backwards.
/// </summary>
public static class UnbiasedTime
{
    sealed class Start
    {
        public readonly DateTime Date = DateTime.UtcNow;
        public readonly long Millis = Time.RealMillis;
    }

    static readonly PerGame<Start> start = new();

    public static DateTime Now
    {
        get
        {
            if (HVTimer.Instance.IsInitialized)
                return HVTimer.Instance.CurrentDateTime;

            var device = DateTime.UtcNow;
            var ownTime = start.Value.Date.AddMilliseconds(Time.RealMillis - start.Value.Millis);
            return device > ownTime ? device : ownTime;
        }
    }
}
