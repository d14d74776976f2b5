namespace Services;

/// Does what is due from time to time: deletes what has expired, lets computer pilots talk, and removes players from chats that are closed to them.
sealed class Caretaker : IAsyncDisposable
{
    static readonly TimeSpan pause = TimeSpan.FromSeconds(20), roomPause = TimeSpan.FromSeconds(1);

    /// Tables whose rows expire at their time 'until'.
    static readonly string[] passing =
    [
        "answered", "visit", "chat_pass", "account_token", "friend_request", "clan_request", "clan_invite", "clan_lock", "room", "room_code", "flown", "opened",
    ];

    readonly Realm realm;
    readonly CancellationTokenSource ending = new();
    readonly Task work;
    long last;

    public Caretaker(Realm realm)
    {
        (this.realm, last) = (realm, realm.Now);
        work = Task.WhenAll(Task.Run(() => Repeat(pause, Round)), Task.Run(() => Repeat(roomPause, LookAtRooms)),
            Task.Run(() => Repeat(roomPause, () => realm.RoomRegister.Publish(realm.Rooms))));
    }

    async Task Repeat(TimeSpan every, Func<Task> round)
    {
        try
        {
            for (; ; await Task.Delay(every, ending.Token))
                try
                {
                    await round();
                }
                catch (Exception problem) when (problem is not OperationCanceledException)
                {
                    realm.Log.LogError(problem, "The caretaker stumbled");
                }
        }
        catch (OperationCanceledException)
        {
            // the program ends
        }
    }

    async Task Round()
    {
        var now = realm.Now;
        await Openings.Note(realm.Store, realm.World.Calendar, realm.Time.GetUtcNow());
        await realm.Store.Write(db =>
        {
            foreach (var table in passing)
                db.Do($"DELETE FROM {table} WHERE until < @now", new { now });
            Activities.Forget(db, now);
            Ticker.Forget(db, now);
            OpenSessions.Forget(db, now);
            ChatChannel.Forget(db, now);
            ClanFeed.Forget(db, now);
            realm.Programs.Sign(db, now);
            return true;
        });
        foreach (var channel in realm.ClanTalk.Channels.Where(realm.Chat.HasAnybody))
            foreach (var line in realm.ClanTalk.Between(channel, last, now))
                realm.Chat.Send(channel, line.Nick["user-".Length..], line.Text);
        last = now;
        var members = realm.Chat.Members();   // another program may have taken them out of their clan
        foreach (var (channel, player) in await realm.Store.Read(db => members.Where(m => !ChatChannel.IsOpenTo(db, realm, m.Channel, m.Player)).ToList()))
            realm.Chat.Remove(channel[1..], player);
    }

    Task LookAtRooms()
    {
        realm.Rooms.RemoveSilent();
        return Task.CompletedTask;
    }

    /// Ends once the caretaker no longer uses the store.
    public async ValueTask DisposeAsync()
    {
        await ending.CancelAsync();
        await work;
    }
}
