/*
 * Keeps short posts of players and lists them newest first, in views that differ in whose posts
 * and which scopes they show. Post checks and stores a row; each view reads rows through
 * GetNewest, may narrow them with IsFor, and hands them to Show, which cuts out a page and builds
 * the reply. Reading and DeleteExpired share RetentionDays, so a post leaves the lists at the age
 * at which it may be deleted.
 */
using System.Text.Json;

namespace Services;

/// <summary>What players tell about themselves, to all or to their friends.</summary>
static class Activities
{
    const int MaxShown = 100;
    const int MaxTypeLength = 100;
    const int MaxDataLength = 8 * 1024;
    const int RetentionDays = 30;
    const int MaxPostsPerMinute = 20;

    sealed record Entry(long Id, string Player, string Type, string Data, string Scopes, long Made);

    public static void Map(BackendEndpoints endpoints)
    {
        endpoints.Get("activity", Access.Player, call => Show(call, GetNewest(call).Where(entry => IsFor(entry, "all", "app"))));
        endpoints.Get($"activity/{BackendEndpoints.PlayerPath}/inbox", Access.PlayerInPath, call =>
            Show(call, GetNewest(call, $"AND player IN ({Friends.Query})").Where(entry => IsFor(entry, "all", "friends"))));
        endpoints.Get($"activity/{BackendEndpoints.PlayerPath}/outbox", Access.PlayerInPath, call => Show(call, GetNewest(call, "AND player = @player")));
        endpoints.Post($"activity/{BackendEndpoints.PlayerPath}/post", Access.PlayerInPath, Post);
    }

    public static bool DeleteExpired(Db db, long now) => db.Expire("post", "id", "made", now - RetentionDays * 86400);

    /// <summary>
    /// Compares whole parts of the comma-separated text, case and spaces included: "friends,app"
    /// passes for the inbox and the public list, "friends" for the inbox alone.
    /// </summary>
    static bool IsFor(Entry entry, params string[] scopes) => entry.Scopes.Split(',').Intersect(scopes).Any();

    /// <summary>
    /// The limit of 1000 counts everybody's posts and comes before the filter. An outbox therefore
    /// shows those of the player's posts that are still among the newest 1000 of all.
    /// </summary>
    static IEnumerable<Entry> GetNewest(Call call, string filter = "") => call.Db.Each<Entry>($"""
        SELECT id, player, type, data, scopes, made FROM post
        WHERE id IN (SELECT id FROM post WHERE made > @after ORDER BY id DESC LIMIT 1000) {filter} ORDER BY id DESC
        """, new { after = call.Now - RetentionDays * 86400, player = call.Player });

    /// <summary>
    /// Pages are cut after the scope filter, so 'start' = 20 skips 20 visible entries.
    /// </summary>
    static object Show(Call call, IEnumerable<Entry> entries) => new
    {
        activities = entries.Skip(call.Fields.GetNumber("start", 0, 0, int.MaxValue)).Take(call.Fields.GetNumber("limit", MaxShown, 1, MaxShown)).ToList().ConvertAll(entry => new
        {
            activity_id = $"{entry.Id}",
            activity_type = entry.Type,
            source = "user",
            creator = PublicUser.ShowBrief(call.Db, entry.Player),
            extra_data = JsonElement.Parse(entry.Data),
            creation_time = Reply.Date(entry.Made),
        }),
    };

    static object? Post(Call call)
    {
        var type = call.Fields.RequireText("type").ToUpperInvariant();
        // Show parses the stored text, and an empty one would make it throw.
        var data = call.Fields["extra_data"] is { Length: > 0 } given ? given : "{}";
        if (type.Length is 0 or > MaxTypeLength || data.Length > MaxDataLength || !Fields.IsJsonObjectOrNull(data))
            throw Refusal.BadRequest($"'type' must have 1 to {MaxTypeLength} characters, and 'extra_data' be a JSON object of at most {MaxDataLength}.");

        // Counted after the checks, so that a malformed post uses up none of the allowance.
        call.LimitRate("activity " + call.Player, MaxPostsPerMinute);
        call.Db.Execute("INSERT INTO post (player, type, data, scopes, made) VALUES (@Player, @type, @data, @scopes, @Now)",
            new { call.Player, type, data, scopes = call.Fields["scopes"] is { Length: > 0 and < 100 } scopes ? scopes : "all", call.Now });
        return null;
    }
}
