using System.Text.Json;

namespace Services;

/// Up to five players and the values that they share. Each change goes once, in one order, to everybody, also to him who made it.
sealed partial class Room
{
    const int LargestTable = 32 << 10, TimeToTurnAway = 5000;

    /// Whoever comes in is told all events that are kept: they must find place in his queue beside all values.
    const int MostKept = 32, LargestKept = 32 << 10;

    readonly Lock gate = new();
    readonly RoomClock clock;
    readonly RoomPlan plan;
    readonly Distrust distrust;
    readonly string home;
    readonly List<Seat> seats = [];
    readonly RoomTable values = new(LargestTable);
    readonly List<(Seat From, byte[] Event)> kept = [];

    /// Who left a moment ago. Whoever comes from there next may say no more than he could: one could else come and go, and say as much each time.
    readonly List<Seat> gone = [];

    int lastNumber;
    long emptySince;

    public Room(string name, RoomPlan plan, RoomClock clock, Distrust distrust, string home)
    {
        (Name, Kind, this.plan, this.clock, this.distrust, this.home) = (name, plan.Kind, plan, clock, distrust, home);
        (IsVisible, emptySince) = (plan.IsVisible, clock.Ticks);
        foreach (var (key, value) in plan.Values.Where(value => RoomRights.OpensWith(value.Key, value.Value)))
            values.Put(key, value);
        ReadScreens();
    }

    public string Name { get; }
    public RoomKind Kind { get; }

    /// As players are told the time.
    public int Now => clock.Now;

    public RoomScreen Shown => Screen(values);

    /// What other programs know: how many wait here for strangers, and when they were told.
    public (int Here, long At) Told { get; set; }

    /// Since when nobody is here. Nothing while somebody is.
    public long? EmptySince
    {
        get
        {
            lock (gate)
                return Master == null ? emptySince : null;
        }
    }

    public bool IsOpen { get; private set; } = true;
    public bool IsVisible { get; private set; }

    /// It stays so: whoever leads could else set the screen back.
    public bool IsPastMatchmaking { get; private set; }

    /// Also by somebody who is lost.
    public bool Holds(int number) => seats.Exists(seat => seat.Number == number);

    /// Nobody plays against himself for the pot, on another machine of his.
    bool IsInside(string user) => user != "" && seats.Exists(seat => seat.Line?.User == user);

    /// How many are here, when a stranger with this wish can come in.
    public int? Welcomes(RoomKind wish, string user = "", string address = "")
    {
        if (!Kind.Suits(wish) || !IsVisible || IsPastMatchmaking)
            return null;   // most are told apart without holding up anybody there
        lock (gate)
            return IsOpen && IsVisible && Master != null && seats.Count < plan.Places && !IsPastMatchmaking && !IsInside(user)
                && (Master.Address == address || !distrust.Has(Master.Address)) ? seats.Count(seat => seat.IsHere) : null;
    }

    /// Whenever one was written, or another leads.
    void ReadScreens()
    {
        if (IsPastMatchmaking || !Screen(values).IsPastMatchmaking && (Master == null || !Screen(Master.Values).IsPastMatchmaking))
            return;
        IsPastMatchmaking = true;
        waitingSince = clock.Ticks;
    }

    static RoomScreen Screen(RoomTable table) => table.Values.TryGetValue(RoomRights.Screen, out var value) ? RoomScreen.Read(value) : default;

    /// Throws a Refusal when he can't come in.
    public Seat Enter(RoomLine line, Dictionary<string, JsonElement> about)
    {
        lock (gate)
        {
            if (IsInside(line.User))
                throw RoomRefusal.AlreadyInside;
            if (!IsOpen)
                throw RoomRefusal.Closed;
            if (seats.Count >= plan.Places)
                throw RoomRefusal.Full;
            var before = gone.Find(seat => seat.Address == line.Address);
            line.Pace = before?.Pace ?? line.Pace;
            var seat = new Seat(++lastNumber, line.Nick, line, home) { WroteAt = clock.Ticks, IsNewUntil = clock.Ticks + TimeToTurnAway };
            foreach (var (key, value) in about.Where(value => RoomRights.HasOfHimself(value.Key)))
                seat.Values.Put(key, value);
            CheckPace(seat, line);
            if (before != null)
                gone.Remove(before);
            seats.Add(seat);
            Welcome(seat, isBack: false);
            return seat;
        }
    }

    public Seat Return(RoomLine line, string key)
    {
        lock (gate)
        {
            if (seats.Find(seat => seat.Key == key) is not { } seat)
                throw IsOpen && !IsPastMatchmaking ? RoomRefusal.NoSuchRoom : RoomRefusal.NoSuchSeat;
            line.Pace = seat.Pace;
            CheckPace(seat, line);
            seat.IsNewUntil = IsLongSilent(seat) ? clock.Ticks + TimeToTurnAway : 0;
            var older = seat.Line;
            (seat.Line, seat.WroteAt) = (line, clock.Ticks);
            older?.Leave();
            Welcome(seat, isBack: true, isNews: older == null);
            return seat;
        }
    }

    /// The others are told all of him each time.
    static void CheckPace(Seat seat, RoomLine line)
    {
        if (seat.Pace.Allows(seat.Values.Size))
            return;
        line.Close(RoomLine.Broken);   // he may try again
        throw RoomRefusal.TooOften;
    }

    void Welcome(Seat seat, bool isBack, bool isNews = true)
    {
        if (Master == null)
            (Master, seat.Turn) = (seat, ++lastTurn);
        ReadScreens();
        seat.Say(RoomMessage.Write(new
        {
            t = "joined", room = Name, max = plan.Places, open = IsOpen, visible = IsVisible, you = seat.Number, master = Master.Number,
            back = isBack, seat = seat.Key, now = clock.Now, p = values.Values,
            members = seats.Select(member => new { n = member.Number, nick = member.Nick, here = member.IsHere, p = member.Values.Values }),
        }));
        foreach (var (_, raised) in kept)
            seat.Say(raised);
        if (isNews)
            Broadcast(new { t = "enter", n = seat.Number, nick = seat.Nick, back = isBack, p = seat.Values.Values }, but: seat);
    }

    void Broadcast(object message, Seat? but = null) => Broadcast(RoomMessage.Write(message), but);

    void Broadcast(byte[] message, Seat? but = null)
    {
        foreach (var seat in seats)
            if (seat != but)
                seat.Say(message);
    }

    /// Whoever is on this line: he may have come back on another.
    public void Lose(RoomLine line, bool isForGood)
    {
        lock (gate)
        {
            if (seats.Find(seat => seat.Line == line) is not { } seat)
                return;
            (seat.Line, seat.LostAt) = (null, clock.Ticks);
            if (isForGood || plan.HoldFor == 0)
                Free(seat);
            else
                Broadcast(new { t = "left", n = seat.Number, gone = false });
            if (seat == Master)
                HandOver(Next());
            emptySince = clock.Ticks;
        }
    }

    void Free(Seat seat)
    {
        seats.Remove(seat);
        seat.LostAt = clock.Ticks;
        gone.Add(seat);
        kept.RemoveAll(raised => raised.From == seat);
        Broadcast(new { t = "left", n = seat.Number, gone = true });
    }

    /// The values that may be written pass, the others are named to the writer alone: he may have been master a moment ago.
    public void Write(Seat writer, Dictionary<string, JsonElement> written) => Write(writer, written, "set", values,
        value => RoomRights.Allows(this, writer, value.Key, value.Value), () => new { t = "room", p = written });

    public void WriteOwn(Seat writer, Dictionary<string, JsonElement> written) => Write(writer, written, "me", writer.Values,
        value => RoomRights.HasOfHimself(value.Key), () => new { t = "member", n = writer.Number, p = written });

    void Write(Seat writer, Dictionary<string, JsonElement> written, string of, RoomTable table, Func<KeyValuePair<string, JsonElement>, bool> allows,
        Func<object> news)
    {
        lock (gate)
        {
            writer.WroteAt = clock.Ticks;
            var (mayWrite, refused) = (written.Any(allows), new List<string>());
            foreach (var value in written)
                if (!(allows(value) || mayWrite && RoomRights.IsSign(value.Key)) || !table.Put(value.Key, value.Value))
                {
                    written.Remove(value.Key);
                    refused.Add(value.Key);
                }
            if (written.ContainsKey(RoomRights.Screen))
                ReadScreens();
            if (written.Count > 0)
                Broadcast(news());
            if (refused.Count > 0)
                writer.Say(RoomMessage.Write(new { t = "no", of, keys = refused, why = "Not yours to write, or too much" }));
        }
    }

    /// Nobody new comes in any more.
    public void Close(Seat by)
    {
        lock (gate)
        {
            if (by != Master && !IsPastMatchmaking)
                Refuse(by, "close");
            else if (IsOpen || IsVisible)
            {
                IsOpen = IsVisible = false;
                Broadcast(new { t = "room", p = new { }, open = false });
            }
        }
    }

    static void Refuse(Seat seat, string of) => seat.Say(RoomMessage.Write(new { t = "no", of, why = "Not yours to do" }));

    public void Raise(Seat from, int code, JsonElement? data, bool isKept, bool isEchoed)
    {
        lock (gate)
        {
            if (!RoomRights.Allows(this, from, code, data))
            {
                Refuse(from, "event");
                return;
            }
            var raised = RoomMessage.Write(new { t = "event", code, from = from.Number, data });
            Broadcast(raised, but: isEchoed ? null : from);
            if (code == 1 && isKept && kept.Count < MostKept && kept.Sum(before => before.Event.Length) + raised.Length <= LargestKept)
                kept.Add((from, raised));
        }
    }

    /// Frees what was held long enough. False once the room has ended.
    public bool Look()
    {
        lock (gate)
        {
            foreach (var lost in seats.Where(seat => !seat.IsHere && clock.Ticks - seat.LostAt >= plan.HoldFor).ToList())
                Free(lost);
            gone.RemoveAll(seat => clock.Ticks - seat.LostAt >= Pace.Pause);
            LookAtMaster();
            return seats.Count > 0 || clock.Ticks - emptySince < plan.EmptyFor;
        }
    }
}
