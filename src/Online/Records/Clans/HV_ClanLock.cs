namespace Kestrova;

/// <summary>A clan's lock, which one member at a time can hold. It only keeps others from taking it; it blocks nothing else.</summary>
public sealed class HV_ClanLock
{
    const int GraceSeconds = 10;

    /// <summary>The member who holds the lock; null if they have left the clan meanwhile.</summary>
    public readonly HV_User? user;

    /// <summary>The tag of the request for the lock.</summary>
    public readonly string? tag;

    /// <summary>In seconds since 1970.</summary>
    public readonly long expiryTimeStamp;

    /// <summary>In seconds.</summary>
    public long timeRemaining { get; private set; }

    public bool IsExpired => expiryTimeStamp > 0 && timeRemaining < 1;

    public HV_ClanLock(HV_User? user, long expiry, long remaining, string? tag)
    {
        this.user = user;
        expiryTimeStamp = expiry;
        timeRemaining = remaining;
        this.tag = tag;
    }

    /// <summary>Updates the remaining time. True when the lock has just expired.</summary>
    public bool Update()
    {
        if (expiryTimeStamp < 1 || timeRemaining < 1)
            return false;

        timeRemaining = Math.Max(0, expiryTimeStamp + GraceSeconds - HV_ServerLayer.TimeInSeconds);
        return timeRemaining == 0;
    }
}
