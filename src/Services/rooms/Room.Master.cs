namespace Services;

/// The master: what they may do, when another player becomes master, and which.
partial class Room
{
    /// Milliseconds without a written value. After 'Silence' a master is replaced, after 'LongSilence' any player may be removed.
    const int Silence = 30_000, LongSilence = 60_000;

    /// Milliseconds that strangers wait for their master to end matchmaking, and again for the match to begin. Games need 125 s at most.
    const int LongestWait = 150_000;

    int lastTurn;
    long waitingSince;

    public Seat? Master { get; private set; }

    /// The best to lead after this master. One stranger may sit on several seats, so an address that hasn't led yet comes first.
    Seat? Next() => seats.Where(seat => seat.IsHere && seat != Master).OrderBy(seat => LastTurn(seat.Address)).ThenBy(seat => seat.Turn).FirstOrDefault();

    /// 0 when nobody from this address has led.
    int LastTurn(string address) => seats.Append(Master).Max(seat => seat?.Address == address ? seat.Turn : 0);

    void HandOver(Seat? next)
    {
        if (next != null && LastTurn(next.Address) == 0)
            waitingSince = clock.Ticks;
        Master = next;
        if (next == null)
            return;
        (next.WroteAt, next.Turn) = (clock.Ticks, ++lastTurn);
        ReadScreens();
        Broadcast(new { t = "master", n = next.Number });
    }

    bool IsLongSilent(Seat seat) => clock.Ticks - seat.WroteAt >= LongSilence;

    /// Whether the master may remove this player. During a match that is limited to latecomers and silent players: the others have a stake in it.
    bool MayGo(Seat seat) => !IsPastMatchmaking || clock.Ticks < seat.IsNewUntil || IsLongSilent(seat);

    public void Kick(Seat by, int number)
    {
        lock (gate)
        {
            if (by != Master || number == by.Number || seats.Find(seat => seat.Number == number) is not { } kicked || !MayGo(kicked))
            {
                Refuse(by, "kick", "Only the master may remove players, and in a match only latecomers and silent ones.");
                return;
            }
            if (plan.IsVisible && !IsPastMatchmaking && clock.Ticks - kicked.WroteAt < Silence)   // honest games remove only silent players
                distrust.Note(by.Address);
            var line = kicked.Line;
            kicked.Say(RoomMessage.Write(new { t = "event", code = 203, from = by.Number }));
            kicked.Line = null;
            line?.Close(RoomLine.Broken);
            Free(kicked);
        }
    }

    public void Appoint(Seat by, int number)
    {
        lock (gate)
        {
            if (by != Master || seats.Find(seat => seat.Number == number) is not { IsHere: true } next)
                Refuse(by, "master", "Only the master may name the next master, who must be connected.");
            else
                HandOver(next);
        }
    }

    bool HasBegun => values.Values.TryGetValue(RoomRights.Start, out var start) && RoomValue.Int(start) is { } at && unchecked(Now - at) >= 0;

    /// Replaces a master who has gone silent, or who keeps strangers waiting.
    void LookAtMaster()
    {
        var isAlone = !seats.Exists(seat => seat.IsHere && seat != Master);
        if (isAlone || !plan.IsVisible || HasBegun)
            waitingSince = clock.Ticks;
        var isTooLong = clock.Ticks - waitingSince >= LongestWait;
        if (isAlone || !isTooLong && clock.Ticks - Master!.WroteAt < Silence)
            return;
        if (isTooLong)
            distrust.Note(Master!.Address);
        waitingSince = clock.Ticks;
        HandOver(Next());
    }
}
