namespace Services;

/// <summary>The master: what they may do, when another player becomes master, and which.</summary>
partial class Room
{
    /// <summary>A master who has written no value for this long is replaced.</summary>
    const int MaxMasterSilenceMs = 30_000;

    /// <summary>A player who has written no value for this long may be removed.</summary>
    const int MaxPlayerSilenceMs = 60_000;

    /// <summary>The time until a master may name the next one: some games send a message each time that the master changes.</summary>
    const int AppointmentIntervalMs = 1_000;

    /// <summary>Tells a player's game that the player was removed.</summary>
    const int KickedEventCode = 203;

    public Seat? Master { get; private set; }

    /// <summary>When the master last changed, by <see cref="RoomClock.ElapsedMs"/>.</summary>
    long masterChangedAt = -AppointmentIntervalMs;

    /// <summary>The player who is to lead after this master: the one who was heard last. Null when nobody else is here.</summary>
    Seat? FindNextMaster() => seats.Where(seat => seat.IsHere && seat != Master).MaxBy(seat => seat.LastActiveAt);

    void HandOver(Seat? next)
    {
        Master = next;
        if (next == null)
            return;

        masterChangedAt = clock.ElapsedMs;
        next.LastActiveAt = clock.ElapsedMs;
        Broadcast(new { t = "master", n = next.Number });
    }

    public void Kick(Seat requester, int number)
    {
        lock (gate)
        {
            if (requester != Master || number == requester.Number || seats.Find(seat => seat.Number == number) is not { } kicked
                || clock.ElapsedMs - kicked.LastActiveAt < MaxPlayerSilenceMs)
            {
                Refuse(requester, "kick", "Only the master may remove players, and only those who were silent for a minute.");
                return;
            }

            var connection = kicked.Connection;
            kicked.Send(RoomMessage.Write(new { t = "event", code = KickedEventCode, from = requester.Number }));
            kicked.Connection = null;
            connection?.Close(RoomConnection.ThrownOutStatus, "was removed by the room's master");
            Free(kicked);
        }
    }

    public void Appoint(Seat requester, int number)
    {
        lock (gate)
        {
            if (requester != Master || clock.ElapsedMs - masterChangedAt < AppointmentIntervalMs
                || seats.Find(seat => seat.Number == number) is not { IsHere: true } next || next == Master)
                Refuse(requester, "master", "Only the master may name the next master, once a second: another player who is connected.");
            else
                HandOver(next);
        }
    }

    /// <summary>Replaces a master who has gone silent.</summary>
    void ReplaceSilentMaster()
    {
        if (Master != null && clock.ElapsedMs - Master.LastActiveAt >= MaxMasterSilenceMs && FindNextMaster() is { } next)
            HandOver(next);
    }
}
