using Brevix;

namespace Kestrova;

/// One that runs out on a day.
public abstract class HV_DatedRequest : HV_Request
{
    /// In seconds since 1970.
    public double expiresAt;

    /// None never comes.
    protected void SetExpiry(DateTime? date)
    {
        expiresAt = Brevix.Timer.ConvertToUnixTime(date is { } day && day != default ? day : DateTime.MaxValue);
        CheckExpiry();
    }

    public void CheckExpiry() => bExpired = !bReplied && expiresAt < HV_ServerLayer.TimeInSeconds;
}
