using System.Text.Json;

namespace Services;

/// <summary>Short lines for a ticker: what other players' games tell, and who leads. This version of the game shows none.</summary>
static class Ticker
{
    const int MostShown = 100;
    const int MostAtOnce = 3;
    const int PostsAMinute = 6;
    const int LongestLine = 200;
    const int SecondsShown = 86400;
    const int SecondsBetweenLeaders = 3 * 3600;

    sealed record Post(string[] data, string? gameId = null, string? deviceId = null);
    sealed record Entry(string data, string? timeStamp = null);
    sealed record Line(string Id, string Data, long Made);

    public static void Map(PluginWire to, Realm realm)
    {
        var bad = new Lazy<IReadOnlyCollection<string>>(() => realm.World.BadWords);
        to.Get("ticker/getMsg", call =>
        {
            to.CheckGame(call.Fields["gameId"]);
            var lines = call.Db.All<Line>("SELECT id, data, made FROM ticker WHERE sender <> @own AND made > @after ORDER BY made DESC, id LIMIT @MostShown",
                new { own = PluginWire.Installation(call.Fields["deviceId"]), after = call.Now - SecondsShown, MostShown });
            return PluginWire.Zip64(lines.Concat(Leaders(call.Realm)).OrderByDescending(line => line.Made).Take(call.Fields.Number("latest", 20, 1, MostShown))
                .Select(line => new { md5 = line.Id, data = line.Data, timestamp = $"{line.Made}" }));
        });
        to.Change("ticker/sendMsg", call => Read(call.Fields), call =>
        {
            var post = (Post)call.Prepared!;
            to.CheckGame(post.gameId);
            var sender = PluginWire.Installation(post.deviceId);
            call.Count("ticker " + call.Address, PostsAMinute);
            foreach (var text in post.data.TakeLast(MostAtOnce))   // older ones, which were sent before, stand in front
                Keep(call, sender, text, bad.Value);

            return PluginWire.Zip64(new { status = "ok" });
        });
    }

    static Post Read(Fields fields) =>
        new Fields([(Fields.Body, Wrapping.Unzip(fields.Raw))]).Json<Post>(Fields.Body) ?? throw Refusal.BadRequest("The body is empty.");

    /// <summary>Keeps a line. One that can't be shown is dropped without a refusal, or the game would send it again and again.</summary>
    static void Keep(Call call, string sender, string text, IReadOnlyCollection<string> bad)
    {
        if (text.Length > 2000 || !Fields.IsRecord(text) || new Fields([("entry", text)]).Json<Entry>("entry") is not { } entry)
            return;

        var line = Names.Tidy(entry.data, LongestLine);
        if (bad.Any(word => line.Contains(word, StringComparison.OrdinalIgnoreCase)))
            return;

        call.Db.Do("INSERT INTO ticker (id, sender, data, made) VALUES (@id, @sender, @data, @Now) ON CONFLICT DO NOTHING",
            new { id = Secret.Digest(sender + text)[..32], sender, data = Data(entry.timeStamp ?? $"{call.Now}000", line), call.Now });
    }

    public static bool Forget(Db db, long now) => db.Expire("ticker", "id", "made", now - SecondsShown);

    static string Data(string timeStamp, string data) => Reply.Json(new { timeStamp, data });

    static IEnumerable<Line> Leaders(Realm realm)
    {
        for (var at = realm.Now / SecondsBetweenLeaders * SecondsBetweenLeaders; at > realm.Now - SecondsShown; at -= SecondsBetweenLeaders)
        {
            var time = DateTimeOffset.FromUnixTimeSeconds(at);
            if (realm.World.Calendar.Running(time).FirstOrDefault(league => !league.IsSeason) is { } league && realm.PilotScores.Standings(league, time) is [var first, ..])
                yield return new(Secret.Digest($"{league.Id} {at}")[..32], Data($"{at}000", $"{first.Pilot.Name}: {league.Name}, {first.Score:0}"), at);
        }
    }
}
