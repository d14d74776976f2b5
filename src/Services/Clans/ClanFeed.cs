using System.Text.Json;

namespace Services;

/// <summary>What has happened in a clan. Its members ask for it every half minute.</summary>
static class ClanFeed
{
    const int MaxShown = 100;
    const int MaxEntryLength = 8 * 1024;
    const int RetentionDays = 30;
    const int MaxPostsPerMinute = 20;

    /// <summary>Types of entries that members may write. From the other types the game concludes who belongs to the clan.</summary>
    static readonly HashSet<string> writableTypes =
    [
        "CLAN_EVENT_START", "CLAN_EVENT_END", "CLAN_MSG", "CLAN_CUSTOM_MSG", "CLAN_INFO_UPDATED", "CLAN_MATCH_SUMMARY", "CLAN_REWARD_SUMMARY",
    ];

    sealed record Entry(long Id, string Clan, string Type, string Creator, string Data, long Made);

    public static void Map(BackendEndpoints endpoints)
    {
        foreach (var kind in new[] { Clans.ClanKind, Clans.FactionKind })
        {
            var address = $"groups/{kind}/{{group}}";
            endpoints.Get(address + "/activities", Access.Player, call => new { activities = Read(call, Clans.RequireMember(call, kind).Group) });
            endpoints.Post(address + "/activities", Access.Player, call => Write(call, kind));
            endpoints.Post(address + "/msg/post", Access.Player, call => WriteOwnEntry(call, Clans.RequireMember(call, kind).Group, "CLAN_MSG", call.Fields["msg"] ?? "null"));
        }

        endpoints.PostReadOnly($"groups/clan/user/{BackendEndpoints.PlayerPath}/history", Access.PlayerInPath, ShowHistory);
    }

    /// <summary>The newest entries, in the order in which they happened.</summary>
    static IEnumerable<object> Read(Call call, Clans.Group group) => call.Db.All<Entry>("""
            SELECT id, clan, type, creator, data, made FROM activity WHERE clan = @Id AND made >= @since ORDER BY id DESC LIMIT @limit OFFSET @start
            """, new
        {
            group.Id,
            since = call.Fields.GetNumber("since", 0, 0, int.MaxValue),
            start = call.Fields.GetNumber("start", 0, 0, int.MaxValue),
            limit = call.Fields.GetNumber("limit", MaxShown, 1, MaxShown),
        })
        .AsEnumerable().Reverse().Select(entry => new
        {
            activity_id = $"{entry.Id}",
            activity_type = entry.Type,
            source = group.Kind,
            creator = new { attribs = PublicUser.Attributes(call.Db, entry.Creator), is_bot = PublicUser.IsBot(call.Db, entry.Creator) },
            extra_data = JsonElement.Parse(entry.Data),
            creation_time = Reply.Date(entry.Made),
        });

    static object? Write(Call call, string kind)
    {
        var type = call.Fields.RequireText("type").ToUpperInvariant();
        var data = call.Fields["extra_data"] ?? "null";
        var (group, _) = Clans.RequireMember(call, kind);
        if (type == "GIFT_RECEIVED" && GiftRequests.IsAnswered(call, call.Player, data))
            return null;   // the feed has this entry already

        if (!writableTypes.Contains(type))
            throw GroupRefusal.NotAllowed();

        return WriteOwnEntry(call, group, type, data);
    }

    /// <summary>Writes a member's own entry. Anybody can join most groups, and without a limit could push out what the others shall read.</summary>
    static object? WriteOwnEntry(Call call, Clans.Group group, string type, string data)
    {
        call.LimitRate("feed " + call.Player, MaxPostsPerMinute);
        WriteText(call, group.Id, type, call.Player, data);
        return null;
    }

    public static void Write(Call call, string clan, string type, string creator, object data) =>
        WriteText(call, clan, type, creator, Reply.Json(data));

    /// <summary>Writes an entry whose data are JSON already.</summary>
    public static void WriteText(Call call, string clan, string type, string creator, string data)
    {
        if (data.Length > MaxEntryLength || !Fields.IsJsonObjectOrNull(data))
            throw GroupRefusal.BadValue($"An entry ('extra_data' or 'msg') must be a JSON object of at most {MaxEntryLength} characters.");

        call.Db.Execute("INSERT INTO activity (clan, type, creator, data, made) VALUES (@clan, @type, @creator, @data, @Now)",
            new { clan, type, creator, data, call.Now });
    }

    public static bool DeleteExpired(Db db, long now) => db.Expire("activity", "id", "made", now - RetentionDays * 86400);

    /// <summary>The clan in the field 'clan_id', as the store writes its id. Empty without the field.</summary>
    static string GetRequestedClan(Call call)
    {
        if (call.Fields["clan_id"] is not { Length: > 0 } id)
            return "";

        return Ids.Normalize(id) ?? throw GroupRefusal.NoGroup();
    }

    static object ShowHistory(Call call)
    {
        var clan = GetRequestedClan(call);
        return new
        {
            events = call.Db.All<Entry>("""
                SELECT id, clan, type, creator, data, made FROM activity
                WHERE creator = @Player AND (@clan = '' OR clan = @clan) AND (@type = '' OR type = @type) ORDER BY id DESC LIMIT @limit OFFSET @start
                """, new
            {
                call.Player,
                clan,
                type = (call.Fields["evt"] ?? "").ToUpperInvariant(),
                start = call.Fields.GetNumber("start", 0, 0, int.MaxValue),
                limit = call.Fields.GetNumber("limit", MaxShown, 1, MaxShown),
            })
                .Select(entry => new
                {
                    group_type = Clans.ClanKind,
                    group_id = entry.Clan,
                    evt = entry.Type,
                    evt_time = Reply.Date(entry.Made),
                    evt_data = JsonElement.Parse(entry.Data),
                    user = PublicUser.ShowBrief(call.Db, call.Player),
                }),
        };
    }
}
