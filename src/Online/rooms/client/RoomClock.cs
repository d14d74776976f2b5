namespace Kestrova;

/// The milliseconds that all players of a room share, as this machine reckons them. It never steps back: a master whose clock did so
/// would start its own countdown again.
public sealed class RoomClock(TimeProvider time)
{
    readonly Lock gate = new();
    readonly long begun = time.GetTimestamp();
    double offset, wanted, bestTrip = double.MaxValue;
    double readAt;
    bool isSet;

    double Local => time.GetElapsedTime(begun).TotalMilliseconds;

    /// For measuring how long a question was on its way.
    public long Stamp => (long)Local;

    /// What the server's clock showed, and how long question and answer took together. The quickest answer tells it best.
    public void Learn(int server, double trip)
    {
        lock (gate)
        {
            if (trip > bestTrip * 1.5 + 1)
                return;
            bestTrip = Math.Min(bestTrip, trip);
            var local = Local;
            wanted = server + trip / 2 - local;
            if (isSet)
                return;
            (offset, readAt, isSet) = (wanted, local, true);
        }
    }

    /// For another connection, perhaps to another server.
    public void Forget()
    {
        lock (gate)
            (isSet, bestTrip) = (false, double.MaxValue);
    }

    /// 0 until it is known. It begins again below zero after its largest number.
    public int Now
    {
        get
        {
            lock (gate)
            {
                if (!isSet)
                    return 0;
                var local = Local;
                var most = (local - readAt) / 2;   // slower or faster, but always on
                offset += Math.Clamp(wanted - offset, -most, most);
                readAt = local;
                return unchecked((int)(long)(local + offset));
            }
        }
    }
}
