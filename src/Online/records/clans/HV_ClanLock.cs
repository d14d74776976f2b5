namespace Kestrova;

/// A member is at something that only one should do at a time. It keeps nobody from anything but from locking.
public sealed class HV_ClanLock
{
    const int GraceSeconds = 10;

    /// None when he has left meanwhile.
    public readonly HV_User? user;

    /// Of whoever asked for it.
    public readonly string? tag;

    /// In seconds since 1970.
    public readonly long expiryTimeStamp;

    /// In seconds.
    public long timeRemaining { get; private set; }

    public bool IsExpired => expiryTimeStamp > 0 && timeRemaining < 1;

    public HV_ClanLock(HV_User? user, long expiry, long remaining, string? tag) =>
        (this.user, expiryTimeStamp, timeRemaining, this.tag) = (user, expiry, remaining, tag);

    /// True when it has run out just now.
    public bool Update()
    {
        if (expiryTimeStamp < 1 || timeRemaining < 1)
            return false;
        timeRemaining = Math.Max(0, expiryTimeStamp + GraceSeconds - HV_ServerLayer.TimeInSeconds);
        return timeRemaining == 0;
    }
}
