namespace Services;

/// <summary>The programs that share this store. Each serves the chats of some clans, and all programs agree on which.</summary>
public sealed class ServerInstances
{
    const int AliveTimeout = 60;

    readonly string id = Secret.CreateKey();

    /// <summary>HOST:PORT at which players reach the chat of this program. Empty when that is the host to which they send their requests.</summary>
    public string OwnChatAddress { get; set; } = "";
    public int ChatPort { get; set; }

    /// <summary>Tells the other programs that this one is alive, and removes those that are dead.</summary>
    public void Register(Db db, long now)
    {
        db.Execute("INSERT INTO program (id, chat, seen) VALUES (@id, @OwnChatAddress, @now) ON CONFLICT (id) DO UPDATE SET seen = @now", new { id, OwnChatAddress, now });
        db.Execute("DELETE FROM program WHERE seen < @before", new { before = now - AliveTimeout });
    }

    /// <summary>HOST:PORT of the program that serves this clan's chat.</summary>
    internal string ChatAddress(Call call, string clan)
    {
        // Rendezvous hashing: when a program comes or goes, only the clans that it serves move.
        var home = call.Db.All<string>("SELECT chat FROM program WHERE chat <> '' AND seen >= @before", new { before = call.Now - AliveTimeout })
            .MaxBy(chat => Secret.Digest(chat + clan));
        if (home != null)
            return home;

        var host = call.Http.Request.Host.Host;
        var isIPv6 = host.Contains(':');   // games split HOST:PORT at the first colon, so they can't read such an address
        return $"{(isIPv6 ? "localhost" : host)}:{ChatPort}";
    }
}
