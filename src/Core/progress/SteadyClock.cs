namespace Kestrova;

/// <summary>
/// Seconds since 1970 that only the passing time moves, whatever happens to the device's clock. The network's time counts
/// as soon as it is known.
/// </summary>
sealed class SteadyClock
{
    double start;
    long startedAt;
    bool isCertain;

    public SteadyClock() => Read();

    void Read()
    {
        start = Math.Floor(ServerTime.RealTime);
        startedAt = Time.RealMillis;
        isCertain = HVTimer.Instance.IsInitialized;
    }

    public double Now
    {
        get
        {
            if (!isCertain && HVTimer.Instance.IsInitialized)
                Read();

            return start + (Time.RealMillis - startedAt) / 1000.0;
        }
    }
}
