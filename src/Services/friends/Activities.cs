using System.Text.Json;

namespace Services;

/// <summary>What players tell about themselves, to all or to their friends.</summary>
static class Activities
{
    const int MostShown = 100;
    const int LongestType = 100;
    const int Longest = 8 * 1024;
    const int Days = 30;
    const int PostsAMinute = 20;

    sealed record Entry(long Id, string Player, string Type, string Data, string Scopes, long Made);

    public static void Map(BackendWire to)
    {
        to.Get("activity", Access.Player, call => Show(call, Newest(call).Where(entry => IsFor(entry, "all", "app"))));
        to.Get($"activity/{BackendWire.User}/inbox", Access.Owner, call =>
            Show(call, Newest(call, $"AND player IN ({Friends.Query})").Where(entry => IsFor(entry, "all", "friends"))));
        to.Get($"activity/{BackendWire.User}/outbox", Access.Owner, call => Show(call, Newest(call, "AND player = @player")));
        to.Post($"activity/{BackendWire.User}/post", Access.Owner, Post);
    }

    public static bool Forget(Db db, long now) => db.Expire("post", "id", "made", now - Days * 86400);

    static bool IsFor(Entry entry, params string[] scopes) => entry.Scopes.Split(',').Intersect(scopes).Any();

    static IEnumerable<Entry> Newest(Call call, string whose = "") => call.Db.Each<Entry>($"""
        SELECT id, player, type, data, scopes, made FROM post
        WHERE id IN (SELECT id FROM post WHERE made > @after ORDER BY id DESC LIMIT 1000) {whose} ORDER BY id DESC
        """, new { after = call.Now - Days * 86400, player = call.Player });

    static object Show(Call call, IEnumerable<Entry> entries) => new
    {
        activities = entries.Skip(call.Fields.Number("start", 0, 0, int.MaxValue)).Take(call.Fields.Number("limit", MostShown, 1, MostShown)).ToList().ConvertAll(entry => new
        {
            activity_id = $"{entry.Id}",
            activity_type = entry.Type,
            source = "user",
            creator = PublicUser.Named(call.Db, entry.Player),
            extra_data = JsonElement.Parse(entry.Data),
            creation_time = Reply.Date(entry.Made),
        }),
    };

    static object? Post(Call call)
    {
        var type = call.Fields.Text("type").ToUpperInvariant();
        var data = call.Fields["extra_data"] is { Length: > 0 } given ? given : "{}";
        if (type.Length is 0 or > LongestType || data.Length > Longest || !Fields.IsRecord(data))
            throw Refusal.BadRequest($"'type' must have 1 to {LongestType} characters, and 'extra_data' be a JSON object of at most {Longest}.");

        call.Count("activity " + call.Player, PostsAMinute);
        call.Db.Do("INSERT INTO post (player, type, data, scopes, made) VALUES (@Player, @type, @data, @scopes, @Now)",
            new { call.Player, type, data, scopes = call.Fields["scopes"] is { Length: > 0 and < 100 } scopes ? scopes : "all", call.Now });
        return null;
    }
}
