/*
 * Takes events and changed values from the server, updates this client's copies and notifies
 * subscribers. Changes of computer players arrive as events, which Raised merges into the member's
 * values before it calls HandleMemberChange; MemberChanged leads to the same method. RoomChanged
 * sorts the room's values by key and hands countdowns, computer players and the screen to their
 * handlers. UpdateRoomProperties goes the other way and writes a value to the room.
 */
namespace Kestrova;

/// <summary>Handles events and changes that arrive from the server.</summary>
public sealed partial class PhotonManager
{
    /// <summary>Adds a computer player. Changes of one come with <see cref="UpdatePlayerPropertiesCode"/>.</summary>
    const int UpdateBotCode = 3;
    const int UpdatePlayerPropertiesCode = 4;

    /// <summary>The room's master has removed this player.</summary>
    const int KickedCode = 203;

    void IRoomListener.Raised(int code, object? data, int from)
    {
        if (code == KickedCode)
        {
            // The reset comes before the event, so State is read, and subscribers run, only after
            // it.
            Quit();
            ResetState();
            OnPlayerFailedToJoinRoom.Raise(RoomGoneCode, RoomGoneText, State);
            return;
        }

        if (data is object?[] content)
            OnEvent.Raise(code, content);

        if (Room is not { } room || data is not RoomValues values || !values.TryGetValue("an", out var actorNumber) || actorNumber is not int number)
            return;

        // A number that isn't among the prepared computer players gives null, which
        // AddOrRefreshBot ignores.
        if (code == UpdateBotCode && UsersConnectedInRoom < UsersMax)
            AddOrRefreshBot(roomDetails?.bots?.Find(bot => bot.an == number));
        else if (code == UpdatePlayerPropertiesCode && room.Find(number) is { IsBot: true } member)
        {
            // The number only addresses the event; left in, it would be merged into the member's
            // values and reported as a change.
            values.Remove("an");
            member.Values.Merge(values);
            HandleMemberChange(member, values);
        }
    }

    void IRoomListener.RoomChanged(RoomValues changes, bool isClosed)
    {
        var room = Room!;
        // Read before the loop, because ReadCountDown can change the timer and RaiseCountDown
        // compares the tags.
        var countDownBefore = CountDownTimer?.Tag ?? "";
        // Turns true only when ApplyBot has read a computer player; a removal returns false and
        // raises OnBotRemoved instead.
        var haveBotsChanged = false;
        var isCounting = false;
        foreach (var (key, value) in changes.ToList())
            if (key == MatchStartKey && value is int start)
                NoteMatchStart(start);
            else if (key == PhotonCountDownTimer.Key)
            {
                ReadCountDown(value as string);
                isCounting = CountDownTimer is { IsTimerRunning: true };
            }
            else if (key.StartsWith(BotDataKeyPrefix, StringComparison.Ordinal))
                haveBotsChanged |= ApplyBot(key, value as string);

        OnRoomDataChanged.Raise(changes, room.Values);
        if (haveBotsChanged)
            OnBotsDataChanged.Raise();

        if (isCounting)
            RaiseCountDown(countDownBefore);

        if (isClosed)
        {
            RefreshIsSinglePlayer();
            if (IsMaster && room.Values.Find<string>(InitialBotsDataKey) is { Length: > 0 })
                Client.WriteRoom(new() { [InitialBotsDataKey] = "", [LastTimestampKey] = ServerTime });
        }

        if (changes.ContainsKey(ScreenData.Key))
            ApplyScreen(changes.Find<string>(ScreenData.Key));
    }

    void RaiseCountDown(string tagBefore)
    {
        var timer = CountDownTimer!;
        // If the tag was "" and is now "a", a countdown has started; if it was "a" before, too,
        // this only updates it.
        if (timer.Tag == tagBefore)
        {
            OnCountDownUpdated.Raise(timer.StartTime, timer.Limit, timer.Tag);
            return;
        }

        var isStartAhead = timer.IsWrongTimer;
        if (isStartAhead)
            timer.Update();

        OnCountDownStarted.Raise(timer.StartTime, timer.Limit, timer.Tag);
    }

    void IRoomListener.MemberChanged(RoomMember member, RoomValues changes) => HandleMemberChange(member, changes);

    void HandleMemberChange(RoomMember member, RoomValues changes)
    {
        // Must come first: the event and the screen checks below use the refreshed record.
        var data = RefreshPlayerData(member, changes);
        OnPlayerDataChanged.Raise(member, data, changes);
        if (member.IsLocal)
            LastScreen = data.screen;

        if (member.Number == MasterActorNumber && data.screen > CloseRoomAfterScreen)
            CloseTheRoom();

        // The last argument is true when the member is no longer in the room, or there is no room.
        if (member.IsInactive)
            OnPlayerDisconnected.Raise(member.Number, member.Nick, Room?.Find(member.Number) == null);

        CheckForMatchStart();
    }

    /// <summary>Writes a value of the room, such as a member's score or the pot. True when it was sent.</summary>
    public bool UpdateRoomProperties(int actorNumber, string key, object? value)
    {
        if (!CanUpdatePlayer(actorNumber))
            return false;

        var changes = new RoomValues { [key] = value };
        // Stamp raises m from 0 to 1, so later values don't send this screen again.
        if (IsMaster && !Room!.Values.ContainsKey(key) && CurrentScreen is { m: 0 } screen)
        {
            // The screen was never sent, so it goes along with the first value.
            screen.Stamp();
            changes[ScreenData.Key] = screen.Serialize();
            changes[LastTimestampKey] = ServerTime;
        }

        return Client.WriteRoom(changes);
    }

    /// <summary>Changes a value only in this client's copy of the room.</summary>
    public bool UpdateRoomPropertiesLocally(int actorNumber, string key, object? value)
    {
        if (!HasPlayerData(actorNumber) || Room is not { } room)
            return false;

        // Nothing is sent, so true means only that this client's copy has changed.
        room.Values.Merge(new() { [key] = value });
        return true;
    }
}
