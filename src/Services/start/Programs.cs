namespace Services;

/// The programs that share this store. Each has the chats of some clans, and all agree which.
public sealed class Programs
{
    const int SecondsAlive = 60;

    readonly string id = Secret.Key();

    /// Where the chat of this program is reached from outside, unless that is where requests come in.
    public string OwnChat { get; set; } = "";
    public int ChatPort { get; set; }

    public void Sign(Db db, long now)
    {
        db.Do("INSERT INTO program (id, chat, seen) VALUES (@id, @OwnChat, @now) ON CONFLICT (id) DO UPDATE SET seen = @now", new { id, OwnChat, now });
        db.Do("DELETE FROM program WHERE seen < @before", new { before = now - SecondsAlive });
    }

    /// Of the program that has this clan's channel.
    internal string ChatAddress(Call call, string clan)
    {
        var home = call.Db.All<string>("SELECT chat FROM program WHERE chat <> '' AND seen >= @before", new { before = call.Now - SecondsAlive })
            .MaxBy(chat => Secret.Digest(chat + clan));
        var host = call.Http.Request.Host.Host;
        return home ?? $"{(host.Contains(':') ? "localhost" : host)}:{ChatPort}";
    }
}
