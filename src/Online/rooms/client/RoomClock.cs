namespace Kestrova;

/// The milliseconds that all players of a room share, as this machine reckons them. It never steps back: a master whose clock did so
/// would start its own countdown again.
public sealed class RoomClock(TimeProvider time)
{
    /// Each answer lets the next one take a bit longer: a way may become slower for good, and clocks drift apart.
    const double Patience = 1.01;

    readonly Lock gate = new();
    readonly long begun = time.GetTimestamp();
    double offset, wanted, bestTrip = double.MaxValue;
    double readAt;
    bool isSet;

    double Local => time.GetElapsedTime(begun).TotalMilliseconds;

    /// For measuring how long a question was on its way.
    public long Stamp => (long)Local;

    /// Since then. A question carries only what fits into a whole number.
    public long Since(long stamp) => Stamp - stamp & int.MaxValue;

    /// What the server's clock shows, as long as nobody has measured it.
    public void Guess(int server)
    {
        lock (gate)
            if (bestTrip == double.MaxValue)
                Take(server);
    }

    /// What the server's clock showed, and how long question and answer took together. The quickest answer tells it best.
    public void Learn(int server, double trip)
    {
        lock (gate)
        {
            if (trip > bestTrip * 1.5 + 1)
                return;
            bestTrip = Math.Min(bestTrip * Patience, trip);
            Take(server + trip / 2);
        }
    }

    /// The server's clock begins again after its largest number, and this one goes on.
    void Take(double server)
    {
        var local = Local;
        wanted = isSet ? offset + unchecked((int)(long)(server - (local + offset))) : server - local;
        if (!isSet)
            (offset, readAt, isSet) = (wanted, local, true);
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
