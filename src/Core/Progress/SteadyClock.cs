namespace Kestrova;

/// <summary>
/// Seconds since 1970 that only the passing time moves, whatever happens to the device's clock. The network's time counts
/// as soon as it is known.
/// </summary>
sealed class SteadyClock
{
    double startSeconds;
    long startMillis;
    bool isNetworkTime;

    public SteadyClock() => Synchronize();

    void Synchronize()
    {
        startSeconds = Math.Floor(ServerTime.RealTime);
        startMillis = Time.RealMillis;
        isNetworkTime = HVTimer.Instance.IsInitialized;
    }

    public double Now
    {
        get
        {
            if (!isNetworkTime && HVTimer.Instance.IsInitialized)
                Synchronize();

            return startSeconds + (Time.RealMillis - startMillis) / 1000.0;
        }
    }
}
