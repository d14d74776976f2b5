using System.Diagnostics;

namespace Services;

/// <summary>Does what is due from time to time: deletes what has expired, lets computer pilots talk, and removes players from chats that are closed to them.</summary>
sealed class Caretaker : IAsyncDisposable
{
    static readonly TimeSpan pause = TimeSpan.FromSeconds(20);
    static readonly TimeSpan roomPause = TimeSpan.FromSeconds(1);

    /// <summary>Delete some of the rows that have expired by now, and return whether there may be more.</summary>
    static readonly Func<Db, long, bool>[] forgetting =
    [
        Activities.Forget, Ticker.Forget, OpenSessions.Forget, ChatChannel.Forget, ClanFeed.Forget,
        .. new[]
        {
            ("answered", "player, id"), ("visit", "digest"), ("chat_pass", "digest"), ("account_token", "digest"), ("friend_request", "id"),
            ("clan_request", "id"), ("clan_invite", "id"), ("clan_lock", "clan"), ("room", "id"), ("room_code", "code"),
            ("flown", "board, owner, game"), ("opened", "league"),
        }.Select(table => (Func<Db, long, bool>)((db, now) => db.Expire(table.Item1, table.Item2, "until", now))),
    ];

    readonly Realm realm;
    readonly CancellationTokenSource ending = new();
    readonly Task work;
    long last;

    public Caretaker(Realm realm)
    {
        this.realm = realm;
        last = realm.Now;
        work = Task.WhenAll(Task.Run(() => Repeat(pause, Round)), Task.Run(() => Repeat(pause, Forget)), Task.Run(() => Repeat(roomPause, LookAtRooms)),
            Task.Run(() => Repeat(roomPause, () => realm.RoomRegister.Publish(realm.Rooms))));
    }

    async Task Repeat(TimeSpan every, Func<Task> round)
    {
        try
        {
            while (true)
            {
                await Try(round);
                await Task.Delay(every, ending.Token);
            }
        }
        catch (OperationCanceledException)
        {
            // the program ends
        }
    }

    /// <summary>Logs what goes wrong, so that the next rounds still come.</summary>
    async Task Try(Func<Task> round)
    {
        try
        {
            await round();
        }
        catch (Exception problem) when (problem is not OperationCanceledException)
        {
            realm.Log.LogError(problem, "The caretaker stumbled");
        }
    }

    async Task Round()
    {
        var now = realm.Now;
        await Openings.Note(realm.Store, realm.World.Calendar, realm.Time.GetUtcNow());
        await realm.Store.Write(db => realm.Programs.Sign(db, now));
        foreach (var channel in realm.ClanTalk.Channels.Where(realm.Chat.HasAnybody))
            foreach (var line in realm.ClanTalk.Between(channel, last, now))
                realm.Chat.Send(channel, line.Nick["user-".Length..], line.Text);

        last = now;
        var members = realm.Chat.Members();   // another program may have taken them out of their clan
        foreach (var (channel, player) in await realm.Store.Read(db => members.Where(m => !ChatChannel.IsOpenTo(db, realm, m.Channel, m.Player)).ToList()))
            realm.Chat.Remove(channel[1..], player);
    }

    /// <summary>Pauses after each portion for as long as it took: others change the store then.</summary>
    async Task Forget()
    {
        foreach (var forget in forgetting)
        {
            var hasMore = true;
            while (hasMore)
            {
                var start = Stopwatch.GetTimestamp();
                hasMore = await realm.Store.Write(db => forget(db, realm.Now));
                if (hasMore)
                    await Task.Delay(Stopwatch.GetElapsedTime(start), ending.Token);
            }
        }
    }

    Task LookAtRooms()
    {
        realm.Rooms.RemoveSilent();
        return Task.CompletedTask;
    }

    /// <summary>Ends once the caretaker no longer uses the store.</summary>
    public async ValueTask DisposeAsync()
    {
        await ending.CancelAsync();
        await work;
    }
}
