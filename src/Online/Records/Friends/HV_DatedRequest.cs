namespace Kestrova;

/// <summary>A request that expires at a certain time.</summary>
public abstract class HV_DatedRequest : HV_Request
{
    /// <summary>In seconds since 1970.</summary>
    public double expiresAt;

    /// <summary>Without a date, the request never expires.</summary>
    protected void SetExpiry(DateTime? date)
    {
        var expiry = date ?? default;
        expiresAt = Brevix.Timer.ConvertToUnixTime(expiry == default ? DateTime.MaxValue : expiry);
        UpdateExpiry();
    }

    public void UpdateExpiry() => bExpired = !bReplied && expiresAt < HV_ServerLayer.TimeInSeconds;
}
