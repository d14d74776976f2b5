namespace Services;

/// <summary>Short lines for a ticker: what other players' games tell, and who leads. This version of the game shows none.</summary>
static class Ticker
{
    const int MaxShown = 100;
    const int MaxAtOnce = 3;
    const int MaxPostsPerMinute = 6;
    const int MaxTextLength = 2000;
    const int MaxLineLength = 200;
    const int DisplayDuration = 86400;
    const int LeaderInterval = 3 * 3600;

    sealed record Post(string[] data, string? gameId = null, string? deviceId = null);

    /// <summary>All that is kept of a post until its change has its turn: a short one may unpack to many lines.</summary>
    sealed record ReadPost(string Sender, string[] Texts);

    sealed record Entry(string data, string? timeStamp = null);
    sealed record Line(string Id, string Data, long Made);

    public static void Map(PluginEndpoints endpoints, ServiceContext context)
    {
        var badWords = new Lazy<IReadOnlyCollection<string>>(() => context.Data.BadWords);
        endpoints.Get("ticker/getMsg", call =>
        {
            endpoints.CheckGame(call.Fields["gameId"]);
            var lines = call.Db.All<Line>("SELECT id, data, made FROM ticker WHERE sender <> @own AND made > @after ORDER BY made DESC, id LIMIT @MaxShown",
                new { own = PluginEndpoints.Installation(call.Fields["deviceId"]), after = call.Now - DisplayDuration, MaxShown });
            return PluginEndpoints.Compress(lines.Concat(GetLeaders(call.Context)).OrderByDescending(line => line.Made).Take(call.Fields.GetNumber("latest", 20, 1, MaxShown))
                .Select(line => new { md5 = line.Id, data = line.Data, timestamp = $"{line.Made}" }));
        });
        endpoints.Post("ticker/sendMsg", call => Read(endpoints, call.Fields), call =>
        {
            var post = (ReadPost)call.PreparationResult!;
            call.LimitRate("ticker " + call.Address, MaxPostsPerMinute);
            foreach (var text in post.Texts)
                SaveLine(call, post.Sender, text, badWords.Value);

            return PluginEndpoints.Compress(new { status = "ok" });
        });
    }

    static ReadPost Read(PluginEndpoints endpoints, Fields fields)
    {
        var post = Fields.ParseJson<Post>(Fields.BodyName, PluginEncoding.Unzip(fields.Raw)) ?? throw Refusal.BadRequest("The body is empty.");
        endpoints.CheckGame(post.gameId);
        var newest = post.data.TakeLast(MaxAtOnce);   // older ones, which were sent before, stand in front
        return new(PluginEndpoints.Installation(post.deviceId), [.. newest.Where(text => text is { Length: <= MaxTextLength })]);
    }

    /// <summary>Keeps a line. One that can't be shown is dropped without a refusal, or the game would send it again and again.</summary>
    static void SaveLine(Call call, string sender, string text, IReadOnlyCollection<string> badWords)
    {
        if (!Fields.IsJsonObjectOrNull(text) || Fields.ParseJson<Entry>("entry", text) is not { } entry)
            return;

        var line = Names.Sanitize(entry.data, MaxLineLength);
        if (badWords.Any(word => line.Contains(word, StringComparison.OrdinalIgnoreCase)))
            return;

        call.Db.Execute("INSERT INTO ticker (id, sender, data, made) VALUES (@id, @sender, @data, @Now) ON CONFLICT DO NOTHING",
            new { id = Secret.Digest(sender + text)[..32], sender, data = FormatEntry(entry.timeStamp ?? $"{call.Now * 1000}", line), call.Now });
    }

    public static bool DeleteExpired(Db db, long now) => db.Expire("ticker", "id", "made", now - DisplayDuration);

    /// <summary>An entry as games send it and read it. The time is in milliseconds.</summary>
    static string FormatEntry(string timeStamp, string data) => Reply.Json(new { timeStamp, data });

    static IEnumerable<Line> GetLeaders(ServiceContext context)
    {
        for (var timestamp = context.Now / LeaderInterval * LeaderInterval; timestamp > context.Now - DisplayDuration; timestamp -= LeaderInterval)
        {
            var time = DateTimeOffset.FromUnixTimeSeconds(timestamp);
            if (context.Data.Calendar.GetRunning(time).FirstOrDefault(league => !league.IsSeason) is { } league && context.BotScores.Standings(league, time) is [var first, ..])
            {
                var entry = FormatEntry($"{timestamp * 1000}", $"{first.Pilot.Name}: {league.Name}, {first.Score:0}");
                yield return new(Secret.Digest($"{league.Id} {timestamp}")[..32], entry, timestamp);
            }
        }
    }
}
