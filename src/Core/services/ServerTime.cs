namespace Kestrova;

/// The time for what must not follow the device's clock, in seconds since 1970.
public static class ServerTime
{
    public static double RealTime => (UnbiasedTime.Now - DateTime.UnixEpoch).TotalSeconds;
    public static double EventPromotionTime => RealTime;
    public static double InstallDataTime => RealTime;
}
