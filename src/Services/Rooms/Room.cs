using System.Text.Json;

namespace Services;

/// <summary>Up to five players and the values that they share. All of them, the writer too, are sent each change once and in the same order.</summary>
sealed partial class Room
{
    /// <summary>Events that are kept for newcomers.</summary>
    const int MaxKeptEvents = 32;

    /// <summary>Bytes that a room takes beside its values, events and seats.</summary>
    const int OverheadBytes = 1 << 10;

    readonly Lock gate = new();
    readonly RoomClock clock;
    readonly RequestedRoom requestedRoom;
    readonly int matchDurationMs;
    readonly string serverAddress;
    readonly List<Seat> seats = [];
    readonly RoomTable values = new();
    readonly List<(Seat From, byte[] Event)> keptEvents = [];

    /// <summary>
    /// Seats that were freed a moment ago. The next player from the same address goes on with the seat's
    /// <see cref="IncomingMessageLimiter"/>: coming back renews no limit.
    /// </summary>
    readonly List<Seat> recentlyFreed = [];

    RoomLimits limits;
    int lastNumber;
    long emptySince;

    public Room(string name, RequestedRoom requestedRoom, RoomClock clock, int matchDurationMs, string serverAddress, RoomLimits limits)
    {
        Name = name;
        Kind = requestedRoom.Kind;
        this.limits = limits;
        this.requestedRoom = requestedRoom with { InitialValues = [] };   // a stranger may have sent thousands
        this.clock = clock;
        this.matchDurationMs = matchDurationMs;
        this.serverAddress = serverAddress;
        emptySince = clock.ElapsedMs;
        foreach (var (key, value) in requestedRoom.InitialValues.Where(value => RoomRights.IsAllowedAtCreation(value.Key)))
            values.TryPut(key, value, limits.ValueBytes);

        Begin(Stage.Lobby);
    }

    public string Name { get; }
    public RoomKind Kind { get; }

    /// <summary>The time as players are told it, in milliseconds.</summary>
    int SharedTimeMs => clock.SharedTimeMs;

    /// <summary>What RoomRegister has last told other programs: how many players wait here for strangers, and when, in seconds since 1970.</summary>
    public (int Here, long At) LastListed { get; set; }

    /// <summary>Since when the room has been empty, by <see cref="RoomClock.ElapsedMs"/>. Null while somebody is here.</summary>
    public long? EmptySince
    {
        get
        {
            lock (gate)
                return Master == null ? emptySince : null;
        }
    }

    /// <summary>The player who is here alone. Null when nobody is here, or several are.</summary>
    public RoomConnection? FindLonePlayer()
    {
        lock (gate)
            return seats.FindAll(seat => seat.IsHere) is [var only] ? only.Connection : null;
    }

    /// <summary>Whether players may enter: until the lobby ends, or a player who is alone closes it.</summary>
    public bool IsOpen { get; private set; } = true;

    bool IsVisible => IsOpen && requestedRoom.IsVisible;

    public int Places => requestedRoom.Places;

    /// <summary>Whether players and their master's computer players take all places. A newcomer replaces the computer player that has their number.</summary>
    bool IsFull
    {
        get
        {
            var newcomer = lastNumber + 1;
            var botCount = Enumerable.Range(1, Places).Count(number => number != newcomer && !HasNumber(number) && values.Values.ContainsKey(RoomRights.BotPrefix + number));
            return seats.Count + botCount >= Places;
        }
    }

    /// <summary>The highest number that a player or computer player of this room may have had.</summary>
    public int HighestNumber => Math.Max(lastNumber, Places);

    /// <summary>Whether a player has this number, even one whose connection is lost.</summary>
    public bool HasNumber(int number) => seats.Exists(seat => seat.Number == number);

    /// <summary>Milliseconds for which a lost player's seat is held. The opener's wish counts only in the lobby: later, players would lose their match and prize.</summary>
    int SeatHoldMs => stage == Stage.Lobby ? requestedRoom.HoldMs : RequestedRoom.MaxHoldMs;

    /// <summary>
    /// Whether this player is here already, perhaps on another machine: nobody may play against themselves for the pot. Only the same login counts for a
    /// player who is logged in, since strangers can give any id.
    /// </summary>
    bool IsInside(RoomConnection player) => player.LoggedInUser != ""
        ? seats.Exists(seat => seat.IsHere && seat.LoggedInUser == player.LoggedInUser)
        : player.User != "" && seats.Exists(seat => seat.Connection?.User == player.User);

    /// <summary>How many players are here. Null when a stranger with this wish can't enter.</summary>
    public int? CountPlayersIfOpenTo(RoomKind wish, RoomConnection? newcomer = null)
    {
        if (!Kind.Suits(wish) || !IsVisible)
            return null;   // most rooms are ruled out without waiting for their lock

        lock (gate)
            return IsVisible && Master != null && !IsFull && (newcomer == null || !IsInside(newcomer)) ? seats.Count(seat => seat.IsHere) : null;
    }

    /// <summary>Throws a RoomRefusal when the player can't enter.</summary>
    public Seat Enter(RoomConnection connection, Dictionary<string, JsonElement> playerValues)
    {
        lock (gate)
        {
            if (IsInside(connection))
                throw RoomRefusal.AlreadyInside;

            if (!IsOpen)
                throw RoomRefusal.Closed;

            if (IsFull)
                throw RoomRefusal.RoomFull;

            var formerSeat = recentlyFreed.Find(seat => seat.Address == connection.Address);
            connection.IncomingMessageLimiter = formerSeat?.IncomingMessageLimiter ?? connection.IncomingMessageLimiter;
            lastNumber++;
            var seat = new Seat(lastNumber, connection.Nick, connection, serverAddress) { LastActiveAt = clock.ElapsedMs };
            foreach (var (key, value) in playerValues.Where(value => RoomRights.IsPlayerKey(value.Key)))
                seat.Values.TryPut(key, value, limits.PlayerBytes);

            CheckSendLimit(seat, connection);
            if (formerSeat != null)
                recentlyFreed.Remove(formerSeat);

            seats.Add(seat);
            Welcome(seat, isBack: false);
            return seat;
        }
    }

    public Seat Return(RoomConnection connection, string seatKey)
    {
        lock (gate)
        {
            if (seats.Find(seat => seat.Key == seatKey) is not { } seat)
                throw IsOpen ? RoomRefusal.NoSuchRoom : RoomRefusal.NoSuchSeat;

            CheckSendLimit(seat, connection);
            connection.IncomingMessageLimiter = seat.IncomingMessageLimiter;
            var older = seat.Connection;
            seat.Connection = connection;
            seat.LastActiveAt = clock.ElapsedMs;
            older?.Leave();
            Welcome(seat, isBack: true, isAnnounced: older == null);
            return seat;
        }
    }

    /// <summary>Throws a RoomRefusal when a player enters too often: the others are sent all of the player's values each time.</summary>
    static void CheckSendLimit(Seat seat, RoomConnection connection)
    {
        if (seat.IncomingMessageLimiter.TryEnter(seat.Values.Size))
            return;

        connection.Close(RoomConnection.ThrownOutStatus, "comes back too often");   // the player may try again on a new connection
        throw RoomRefusal.TooOften;
    }

    void Welcome(Seat seat, bool isBack, bool isAnnounced = true)
    {
        Master ??= seat;
        seat.Send(RoomMessage.Write(new
        {
            t = "joined", room = Name, max = requestedRoom.Places, open = IsOpen, visible = IsVisible, you = seat.Number, master = Master.Number,
            back = isBack, seat = seat.Key, now = clock.SharedTimeMs, p = values.Values,
            members = seats.Select(member => new { n = member.Number, nick = member.Nick, here = member.IsHere, p = member.Values.Values }),
        }));
        foreach (var (_, message) in keptEvents)
            seat.Send(message);

        if (isAnnounced)
            Broadcast(new { t = "enter", n = seat.Number, nick = seat.Nick, back = isBack, p = seat.Values.Values }, except: seat);
    }

    void Broadcast(object message, Seat? except = null) => Broadcast(RoomMessage.Write(message), except);

    void Broadcast(byte[] message, Seat? except = null)
    {
        foreach (var seat in seats)
            if (seat != except)
                seat.Send(message);
    }

    /// <summary>Frees the seat of this connection, or holds it for a while. Does nothing if the player has come back on another connection.</summary>
    public void Disconnect(RoomConnection connection, bool isForGood)
    {
        lock (gate)
        {
            if (seats.Find(seat => seat.Connection == connection) is not { } seat)
                return;

            seat.Connection = null;
            seat.LostAt = clock.ElapsedMs;
            if (isForGood || SeatHoldMs == 0)
                Free(seat);
            else
                Broadcast(new { t = "left", n = seat.Number, gone = false });

            if (seat == Master)
                HandOver(FindNextMaster());

            emptySince = clock.ElapsedMs;
        }
    }

    void Free(Seat seat)
    {
        seats.Remove(seat);
        seat.LostAt = clock.ElapsedMs;
        recentlyFreed.Add(seat);
        keptEvents.RemoveAll(entry => entry.From == seat);
        if (stage is Stage.Battlefield or Stage.Flight)
            MarkAsLeft(seat);

        Broadcast(new { t = "left", n = seat.Number, gone = true });
    }

    /// <summary>Sends the allowed values to everybody, and names the refused ones to the writer alone, who may have been master a moment ago.</summary>
    public void Write(Seat writer, Dictionary<string, JsonElement> written)
    {
        lock (gate)
        {
            if (writer == Master)
                foreach (var requestKey in RoomRights.RequestKeys)
                    if (written.Remove(requestKey, out var requestValue))
                        HandleRequest(requestKey, requestValue);

            writer.LastActiveAt = clock.ElapsedMs;
            var accepted = new Dictionary<string, JsonElement>();
            foreach (var (key, value) in written)
            {
                var maxBytes = RoomRights.IsOwnScore(writer, key) ? int.MaxValue : limits.ValueBytes;   // a match needs all scores, even if somebody has filled the table
                if (RoomRights.Allows(this, writer, key, value) && values.TryPut(key, value, maxBytes))
                    accepted[key] = value;
            }

            if (accepted.Count > 0)
                Broadcast(new { t = "room", p = accepted });

            RefuseKeys(writer, "set", [.. written.Keys.Except(accepted.Keys)], limits.ValueBytes);
        }
    }

    public void WriteOwn(Seat writer, Dictionary<string, JsonElement> written)
    {
        lock (gate)
        {
            writer.LastActiveAt = clock.ElapsedMs;
            var accepted = new Dictionary<string, JsonElement>();
            foreach (var (key, value) in written)
                if (RoomRights.IsPlayerKey(key) && writer.Values.TryPut(key, value, limits.PlayerBytes))
                    accepted[key] = value;

            if (accepted.Count > 0)
                Broadcast(new { t = "member", n = writer.Number, p = accepted });

            RefuseKeys(writer, "me", [.. written.Keys.Except(accepted.Keys)], limits.PlayerBytes);
        }
    }

    static void RefuseKeys(Seat writer, string of, List<string> keys, int maxBytes)
    {
        if (keys.Count > 0)
            writer.Send(RoomMessage.Write(new { t = "no", of, keys, why = $"You may not write these keys, or the values would take more than {maxBytes} bytes." }));
    }

    public void CloseToNewcomers(Seat requester)
    {
        lock (gate)
        {
            if (IsOpen && seats.Count > 1)
                Refuse(requester, "close", "Only a player who is alone may close the lobby: the others would wait in vain if this one left.");
            else
                CloseToNewcomers();
        }
    }

    /// <summary>Lets no new players in from now on.</summary>
    void CloseToNewcomers()
    {
        if (!IsOpen)
            return;

        IsOpen = false;
        Broadcast(new { t = "room", p = new { }, open = false });
    }

    static void Refuse(Seat seat, string of, string why) => seat.Send(RoomMessage.Write(new { t = "no", of, why }));

    /// <summary>
    /// Passes an event on to the others, and to the sender if <paramref name="isEchoed"/>. With <paramref name="isKept"/>, players who come later get it, too,
    /// but only if it tells that a player has spawned, and while there is room for it.
    /// </summary>
    public void Raise(Seat from, int code, JsonElement? data, bool isKept, bool isEchoed)
    {
        lock (gate)
        {
            if (!RoomRights.Allows(this, from, code, data))
            {
                Refuse(from, "event", $"You may not raise the event {code} with this 'data'.");
                return;
            }

            var message = RoomMessage.Write(new { t = "event", code, from = from.Number, data });
            Broadcast(message, except: isEchoed ? null : from);
            if (code == RoomRights.PlayerSpawnedEvent && isKept
                && keptEvents.Count < MaxKeptEvents && KeptEventBytes + message.Length <= limits.EventBytes)
                keptEvents.Add((from, message));
        }
    }

    int KeptEventBytes => keptEvents.Sum(kept => kept.Event.Length);

    /// <summary>The bytes that the room takes.</summary>
    public int Size
    {
        get
        {
            lock (gate)
                return OverheadBytes + values.Size + KeptEventBytes + seats.Concat(recentlyFreed).Sum(seat => seat.Size);
        }
    }

    /// <summary>Frees seats that were held long enough, and checks the master and the stage. False once the room has ended.</summary>
    public bool Update(RoomLimits newLimits)
    {
        lock (gate)
        {
            limits = newLimits;
            foreach (var lost in seats.Where(seat => !seat.IsHere && clock.ElapsedMs - seat.LostAt >= SeatHoldMs).ToList())
                Free(lost);

            recentlyFreed.RemoveAll(seat => clock.ElapsedMs - seat.LostAt >= IncomingMessageLimiter.RefillMs);
            ReplaceSilentMaster();
            EndOverdueStage();
            return seats.Count > 0 || clock.ElapsedMs - emptySince < requestedRoom.EmptyMs;
        }
    }
}
