namespace Services;

/// The master: what they may do, when the room takes another, and which.
partial class Room
{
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

    /// Whoever flies stays, and his stake with him. Games only send away who comes too late, and who has gone silent.
    bool MayGo(Seat seat) => !IsPastMatchmaking || clock.Ticks < seat.IsNewUntil || IsLongSilent(seat);

    public void Kick(Seat by, int number)
    {
        lock (gate)
        {
            if (by != Master || number == by.Number || seats.Find(seat => seat.Number == number) is not { } kicked || !MayGo(kicked))
            {
                Refuse(by, "kick");
                return;
            }
            if (plan.IsVisible && !IsPastMatchmaking && clock.Ticks - kicked.WroteAt < Silence)   // honest games send away only the silent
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
                Refuse(by, "master");
            else
                HandOver(next);
        }
    }

    bool HasBegun => values.Values.TryGetValue(RoomRights.Start, out var start) && RoomValue.Int(start) is { } at && unchecked(Now - at) >= 0;

    /// Takes the room from a master who sleeps, or who keeps strangers waiting.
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
