namespace Kestrova;

/// A clan's lock, which one member at a time can hold. It only keeps others from taking it; it blocks nothing else.
public sealed class HV_ClanLock
{
    const int GraceSeconds = 10;

    /// The member who holds the lock; null if they have left the clan meanwhile.
    public readonly HV_User? user;

    /// The tag of the request for the lock.
    public readonly string? tag;

    /// In seconds since 1970.
    public readonly long expiryTimeStamp;

    /// In seconds.
    public long timeRemaining { get; private set; }

    public bool IsExpired => expiryTimeStamp > 0 && timeRemaining < 1;

    public HV_ClanLock(HV_User? user, long expiry, long remaining, string? tag) =>
        (this.user, expiryTimeStamp, timeRemaining, this.tag) = (user, expiry, remaining, tag);

    /// Updates the remaining time. True when the lock has just expired.
    public bool Update()
    {
        if (expiryTimeStamp < 1 || timeRemaining < 1)
            return false;
        timeRemaining = Math.Max(0, expiryTimeStamp + GraceSeconds - HV_ServerLayer.TimeInSeconds);
        return timeRemaining == 0;
    }
}
