namespace Kestrova;

/// <summary>
/// The milliseconds of the server's clock, which a room's members share, as this machine calculates them. They never go backwards: otherwise a
/// master would start its own countdown again.
/// </summary>
public sealed class RoomClock(TimeProvider time)
{
    /// <summary>Each reply raises the limit for the next one's delay, since a connection may become slower for good, and clocks drift apart.</summary>
    const double DelayTolerance = 1.01;

    /// <summary>Replies that take this many times as long as the quickest one are ignored.</summary>
    const double MaxDelayRatio = 1.5;

    readonly Lock gate = new();
    readonly long begun = time.GetTimestamp();
    double offset;
    double targetOffset;
    double bestTrip = double.MaxValue;
    double readAt;
    bool isSet;

    double Local => time.GetElapsedTime(begun).TotalMilliseconds;

    /// <summary>This machine's time, for measuring how long a reply takes.</summary>
    public long LocalMilliseconds => (long)Local;

    /// <summary>Milliseconds since an earlier <see cref="LocalMilliseconds"/>. Requests carry only its lower 31 bits.</summary>
    public long Since(long localMilliseconds) => (LocalMilliseconds - localMilliseconds) & int.MaxValue;

    /// <summary>Sets the server's time without a known delay. Ignored once a delay was measured.</summary>
    public void SetEstimate(int server)
    {
        lock (gate)
            if (bestTrip == double.MaxValue)
                SetServerTime(server);
    }

    /// <summary>Sets the server's time from a reply and its delay. The quickest replies are the most exact; slow ones are ignored.</summary>
    public void SetFromReply(int server, double trip)
    {
        lock (gate)
        {
            if (trip > bestTrip * MaxDelayRatio + 1)   // delays are measured in whole milliseconds
                return;

            bestTrip = Math.Min(bestTrip * DelayTolerance, trip);
            SetServerTime(server + trip / 2);
        }
    }

    /// <summary>Sets the offset to the server's time. That time wraps around after 32 bits; the offset doesn't.</summary>
    void SetServerTime(double server)
    {
        var local = Local;
        targetOffset = isSet ? offset + unchecked((int)(long)(server - (local + offset))) : server - local;
        if (!isSet)
        {
            offset = targetOffset;
            readAt = local;
            isSet = true;
        }
    }

    /// <summary>Forgets the server's clock, since the next connection may lead to another server.</summary>
    public void Forget()
    {
        lock (gate)
        {
            isSet = false;
            bestTrip = double.MaxValue;
        }
    }

    /// <summary>0 until the time is known. After its largest number, the clock continues with negative ones.</summary>
    public int Now
    {
        get
        {
            lock (gate)
            {
                if (!isSet)
                    return 0;

                var local = Local;
                var maxCorrection = (local - readAt) / 2;   // corrects the time by running slower or faster, never backwards
                offset += Math.Clamp(targetOffset - offset, -maxCorrection, maxCorrection);
                readAt = local;
                return unchecked((int)(long)(local + offset));
            }
        }
    }
}
