using System.Text.Json;

namespace Services;

/// <summary>
/// A match goes through five stages, each once and in this order. The master only asks for the next one, by writing its screen or the start. The room
/// decides, and writes itself what games see.
/// </summary>
partial class Room
{
    enum Stage { Lobby, Wager, Battlefield, Flight, End }

    /// <summary>The time from the announcement of the flight to its start.</summary>
    const int StartDelayMs = 5_000;

    /// <summary>The time from the end of a countdown to the next screen.</summary>
    const int ScreenDelayMs = 3_000;

    /// <summary>When a master is late by this many milliseconds, the room goes on by itself.</summary>
    const int MasterTimeoutMs = 10_000;

    /// <summary>For how long friends can wait for others while the player who opened the room is master. They may prolong the countdown.</summary>
    const int FriendsWaitMs = 128_000;

    /// <summary>For how long friends can wait in all once another player is master.</summary>
    const int MaxFriendsWaitMs = 218_000;

    // The numbers of the game's screens.
    const int MatchmakingScreen = 3;
    const int WagerScreen = 4;
    const int BattlefieldScreen = 5;
    const int OwnResultScreen = 8;
    const int MatchEndScreen = 9;

    Stage stage;

    /// <summary>When the stage began, by <see cref="RoomClock.ElapsedMs"/>.</summary>
    long stageBeganAt;

    /// <summary>When an honest master has ended the stage at the latest, by <see cref="RoomClock.ElapsedMs"/>.</summary>
    long stageDueAt;

    /// <summary>The number of the stage's screen in games, the tag of its countdown, and the milliseconds that honest masters need for it at most.</summary>
    (int Screen, string CountDown, int MaxMs) Rules(Stage roomStage) => roomStage switch
    {
        Stage.Lobby => (MatchmakingScreen, "<MMCT>", 38_000),
        Stage.Wager => (WagerScreen, "<PFCT>", 48_000),
        Stage.Battlefield => (BattlefieldScreen, "", 66_000),
        Stage.Flight => (0, "|<SM>|", StartDelayMs + matchDurationMs),
        _ => (MatchEndScreen, "", 0),
    };

    void Begin(Stage next)
    {
        if (next == Stage.End)
            foreach (var silent in seats.Where(seat => clock.ElapsedMs - seat.LastActiveAt >= MaxPlayerSilenceMs))
                MarkAsLeft(silent);

        stage = next;
        stageBeganAt = clock.ElapsedMs;
        stageDueAt = clock.ElapsedMs + Rules(next).MaxMs;
        if (next == Stage.Flight)
        {
            CountDown(SharedTimeMs, StartDelayMs / 1000);
            WriteValue(RoomRights.StartKey, new { i = unchecked(SharedTimeMs + StartDelayMs) });
        }
        else
            WriteValue(RoomRights.ScreenKey, RoomMessage.ToRecordText(new   // the fields of the game's ScreenData
            {
                ts = SharedTimeMs, m = next + 1, cs = Rules(next).Screen, ns = 0, ss = 0, cs_ts = 0, ns_ts = 0, sa = next != Stage.Lobby, fd = next == Stage.End,
            }));

        if (next == Stage.Wager)
            CloseToNewcomers();
    }

    /// <summary>Writes one of the room's own values. Games see them in the form in which masters once wrote them.</summary>
    void WriteValue(string key, object value)
    {
        var change = new Dictionary<string, JsonElement> { [key] = RoomMessage.ToValue(value) };
        values.TryPut(key, change[key], maxBytes: int.MaxValue);
        Broadcast(new { t = "room", p = change });
    }

    void CountDown(int start, int seconds) =>
        WriteValue(RoomRights.CountDownKey, RoomMessage.ToRecordText(new { t = Rules(stage).CountDown, st = start, l = seconds }));

    /// <summary>Hears what the master asks for. A request that doesn't fit the stage changes nothing: another master may have been faster.</summary>
    void HandleRequest(string key, JsonElement value)
    {
        if (key == RoomRights.StartKey)
        {
            if (stage == Stage.Battlefield)
                Begin(Stage.Flight);

            return;
        }

        var request = RoomMessage.Parse(value);
        if (key == RoomRights.CountDownKey)
            HandleCountDownRequest(request);
        else if (stage != Stage.End && request.Flag("sa") && request.Number("cs") == Rules(stage + 1).Screen && (stage != Stage.Flight || IsFlightOver))   // sa: for all members
            Begin(stage + 1);
    }

    bool IsFlightOver => clock.ElapsedMs >= stageDueAt || seats.All(HasResult);

    /// <summary>
    /// Tells games that a player has left the match and gets no prize. All of them rank such players last, also those that have missed how they left.
    /// Players who have their result may leave.
    /// </summary>
    void MarkAsLeft(Seat seat)
    {
        if (!HasResult(seat))
            WriteValue(RoomRights.PlayerLeftPrefix + seat.Number, true);
    }

    static bool HasResult(Seat seat) => seat.Values.Values.TryGetValue(RoomRights.ScreenKey, out var screen) && screen.ValueKind == JsonValueKind.String
        && int.TryParse(screen.GetString()!.Split(';')[0], out var shown) && shown >= OwnResultScreen;

    /// <summary>Begins or prolongs the countdown of the stage, but not beyond the time that an honest master needs.</summary>
    void HandleCountDownRequest(RoomMessage request)
    {
        if (request.Text("t") != Rules(stage).CountDown || stage > Stage.Wager)
            return;

        var areFriends = stage == Stage.Lobby && !requestedRoom.IsVisible;
        var latest = stageDueAt;
        if (areFriends)
            latest = stageBeganAt + (Master!.Number == 1 ? FriendsWaitMs : MaxFriendsWaitMs);   // number 1 has opened the room

        var begun = clock.ElapsedMs + unchecked(request.Number("st") - SharedTimeMs);
        var seconds = Math.Min(request.Number("l"), (latest - begun) / 1000);
        if (begun + seconds * 1000 <= clock.ElapsedMs)
            return;

        CountDown(request.Number("st"), (int)seconds);
        if (areFriends)
            stageDueAt = Math.Max(stageDueAt, begun + seconds * 1000 + ScreenDelayMs);
    }

    /// <summary>Goes on when the master doesn't. A player who is alone is led by their own game, and waits for others as long as they like.</summary>
    void EndOverdueStage()
    {
        if (FindNextMaster() != null)
        {
            if (stage != Stage.End && clock.ElapsedMs >= stageDueAt + MasterTimeoutMs)
                Begin(stage + 1);
        }
        else if (stage == Stage.Lobby)
        {
            stageBeganAt = clock.ElapsedMs;
            stageDueAt = Math.Max(stageDueAt, clock.ElapsedMs + Rules(stage).MaxMs);
        }
    }
}
