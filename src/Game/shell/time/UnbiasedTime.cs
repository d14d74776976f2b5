namespace Kestrova;

/// The date and time for what takes real hours, in UTC. When the device's clock is set back, it goes on by itself.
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
            var (device, own) = (DateTime.UtcNow, start.Value.Date.AddMilliseconds(Time.RealMillis - start.Value.Millis));
            return device > own ? device : own;
        }
    }
}
