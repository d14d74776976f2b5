using Brevix;

namespace Kestrova;

/// A request that expires at a certain time.
public abstract class HV_DatedRequest : HV_Request
{
    /// In seconds since 1970.
    public double expiresAt;

    /// Without a date, the request never expires.
    protected void SetExpiry(DateTime? date)
    {
        expiresAt = Brevix.Timer.ConvertToUnixTime(date is { } day && day != default ? day : DateTime.MaxValue);
        CheckExpiry();
    }

    public void CheckExpiry() => bExpired = !bReplied && expiresAt < HV_ServerLayer.TimeInSeconds;
}
