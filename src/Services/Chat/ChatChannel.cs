namespace Services;

/// <summary>Which channels there are, and what was said in them.</summary>
static class ChatChannel
{
    const int MaxLines = 1000;
    const int RetentionDays = 30;
    const int MaxNameLength = 100;

    /// <summary>Characters of all lines in one reply.</summary>
    const int MaxHistoryLength = 128 << 10;

    public sealed record Line(string Nick, long SentAt, string Text);

    public static string GetGlobalName(ServiceContext context) => "#" + context.Settings["appId"];

    /// <summary>Whether a channel can have this name. Players may ask for any.</summary>
    public static bool IsName(string text) => text.StartsWith('#') && text.Length <= MaxNameLength;

    /// <summary>Players may join everybody's channel, that of their clan, and those of matches in which they have a seat.</summary>
    public static bool IsOpenTo(Db db, ServiceContext context, string channel, string player) =>
        IsName(channel) && (channel == GetGlobalName(context)
            || (Clans.MemberOf(db, channel[1..], player)?.Clan is { } clanId && Clans.Find(db, Clans.ClanKind, clanId) != null)
            || db.One<string>("SELECT player FROM seat WHERE session = @session AND player = @player", new { session = channel[1..], player }) != null);

    /// <summary>The name of a channel or player for a reply that repeats it: "*" if it is too long.</summary>
    public static string ToReplyName(string name) => name.Length > MaxNameLength ? "*" : name;

    public static void SaveLine(Db db, string channel, string nick, string text, long now)
    {
        db.Execute("INSERT INTO chat_line (channel, nick, said, text) VALUES (@channel, @nick, @now, @text)", new { channel, nick, now, text });
        db.Execute("""
            DELETE FROM chat_line WHERE channel = @channel
                AND id <= (SELECT id FROM chat_line WHERE channel = @channel ORDER BY id DESC LIMIT 1 OFFSET @MaxLines)
            """, new { channel, MaxLines });
    }

    public static bool DeleteExpired(Db db, long now) => db.Expire("chat_line", "id", "said", now - RetentionDays * 86400);

    /// <summary>The newest lines, in the order in which they were said.</summary>
    public static List<Line> Read(Db db, ServiceContext context, string channel, int count, long since)
    {
        var lines = new List<Line>();
        var length = 0;
        foreach (var line in db.All<Line>("SELECT nick, said AS SentAt, text FROM chat_line WHERE channel = @channel AND said >= @since ORDER BY id DESC LIMIT @count",
            new { channel, since, count }))
        {
            length += line.Text.Length;
            if (length > MaxHistoryLength)
                break;

            lines.Add(line);
        }

        lines.Reverse();
        lines.AddRange(context.BotChat.GetLines(channel, Math.Max(since, context.Now - RetentionDays * 86400), context.Now));
        return [.. lines.OrderBy(line => line.SentAt).TakeLast(count)];
    }
}
