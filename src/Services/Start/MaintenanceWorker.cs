using System.Diagnostics;

namespace Services;

/// <summary>Does what is due from time to time: deletes what has expired, lets computer pilots talk, and removes players from chats that are closed to them.</summary>
sealed class MaintenanceWorker : IAsyncDisposable
{
    static readonly TimeSpan interval = TimeSpan.FromSeconds(20);
    static readonly TimeSpan roomInterval = TimeSpan.FromSeconds(1);

    /// <summary>
    /// What is deleted once it has expired, and how. Each function gets the time, deletes some of the expired rows, and returns whether there may be more.
    /// </summary>
    static readonly (string Rows, Func<Db, long, bool> Delete)[] cleanups =
    [
        ("activities", Activities.DeleteExpired), ("the ticker", Ticker.DeleteExpired), ("open matches", OpenSessions.DeleteExpired),
        ("chat lines", ChatChannel.DeleteExpired), ("clans' feeds", ClanFeed.DeleteExpired), ("flights", BoardEntries.DeleteExpired),
        ("leagues", LeagueRules.DeleteExpired), ("gift requests", GiftRequests.DeleteExpired), ("open boards", UnverifiedLeaderboards.DeleteExpired),
        .. new (string Name, string Key)[]
        {
            ("answered", "player, id"), ("visit", "digest"), ("chat_pass", "digest"), ("account_token", "digest"), ("friend_request", "id"),
            ("clan_request", "id"), ("clan_invite", "id"), ("clan_lock", "clan"), ("room", "id"), ("room_code", "code"),
        }.Select(table => (table.Name, (Func<Db, long, bool>)((db, now) => db.Expire(table.Name, table.Key, "until", now)))),
    ];

    readonly ServiceContext context;
    readonly CancellationTokenSource ending = new();
    readonly Task work;
    long lastRoundTime;

    public MaintenanceWorker(ServiceContext context)
    {
        this.context = context;
        lastRoundTime = context.Now;
        work = Task.WhenAll(
            Task.Run(() => Repeat("open events and update chats", interval, RunRound)),
            Task.Run(() => Repeat("delete expired rows", interval, DeleteExpired)),
            Task.Run(() => Repeat("update the rooms", roomInterval, UpdateRooms)),
            Task.Run(() => Repeat("list the rooms", roomInterval, () => context.RoomRegister.Publish(context.Rooms))));
    }

    async Task Repeat(string task, TimeSpan delay, Func<Task> round)
    {
        try
        {
            while (true)
            {
                await Try(task, round);
                await Task.Delay(delay, ending.Token);
            }
        }
        catch (OperationCanceledException)
        {
            // the program ends
        }
    }

    /// <summary>Logs what goes wrong, so that the next tasks still run.</summary>
    async Task Try(string task, Func<Task> run)
    {
        try
        {
            await run();
        }
        catch (Exception problem) when (problem is not OperationCanceledException)
        {
            context.Log.LogError(problem, "The maintenance couldn't {Task}", task);
        }
    }

    async Task RunRound()
    {
        var now = context.Now;
        await LeagueRules.SaveOpenedLeagues(context.Store, context.Data.Calendar, context.Time.GetUtcNow());
        await context.Store.Write(db =>
        {
            context.ServerInstances.Register(db, now);
            return true;
        });
        foreach (var channel in context.BotChat.Channels.Where(context.Chat.HasAnybody))
            foreach (var line in context.BotChat.GetLines(channel, lastRoundTime, now))
                context.Chat.Send(channel, line.Nick["user-".Length..], line.Text);

        lastRoundTime = now;
        var members = context.Chat.Members();   // another program may have taken them out of their clan
        foreach (var (channel, player) in await context.Store.Read(db => members.Where(m => !ChatChannel.IsOpenTo(db, context, m.Channel, m.Player)).ToList()))
            context.Chat.Remove(channel[1..], player);
    }

    async Task DeleteExpired()
    {
        foreach (var (rows, delete) in cleanups)
            await Try($"delete what has expired of {rows}", () => DeleteAll(delete));
    }

    /// <summary>Deletes expired rows in portions. After each it pauses for as long as that took, so that others can change the store.</summary>
    async Task DeleteAll(Func<Db, long, bool> delete)
    {
        var hasMore = true;
        while (hasMore)
        {
            var start = Stopwatch.GetTimestamp();
            hasMore = await context.Store.Write(db => delete(db, context.Now));
            if (hasMore)
                await Task.Delay(Stopwatch.GetElapsedTime(start), ending.Token);
        }
    }

    Task UpdateRooms()
    {
        context.Rooms.Update();
        return Task.CompletedTask;
    }

    /// <summary>Ends once the maintenance no longer uses the store.</summary>
    public async ValueTask DisposeAsync()
    {
        await ending.CancelAsync();
        await work;
    }
}
