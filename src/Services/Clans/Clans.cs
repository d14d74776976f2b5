namespace Services;

/// <summary>Groups of players. Clans are founded, joined and led by players; factions have always been there, and are only joined.</summary>
static class Clans
{
    public const string ClanKind = "clan";
    public const string FactionKind = "faction";

    /// <summary>A clan or faction. <paramref name="MinSize"/> and <paramref name="MaxSize"/> limit the number of its members.</summary>
    public sealed record Group(string Id, string Kind, string Name, string Description, string Image, string JoinPolicy, long MinSize, long MaxSize);

    /// <summary>A player in a clan or faction, whose id is <paramref name="Clan"/>.</summary>
    public sealed record Member(string Player, string Clan, string Role, long Joined);

    const string Columns = "id, kind, name, description, image, membership AS JoinPolicy, least AS MinSize, most AS MaxSize";

    /// <summary>The largest groups first.</summary>
    const string Order = "(SELECT count(*) FROM member WHERE member.clan = clan.id) DESC, name";

    const int MaxShown = 50;
    const int MaxFound = 1000;

    public static void Map(BackendEndpoints endpoints)
    {
        endpoints.Get("groups/clan/list", Access.Player, call => new { clans = GetLargest(call.Db, ClanKind, MaxShown).Select(clan => Show(call.Db, clan)) });
        endpoints.PostReadOnly("groups/clan/search", Access.Player, Search);
        endpoints.Get("groups/clan/{group}", Access.Player, call => new { clan = Show(call.Db, RequireGroup(call)) });
        endpoints.Get("groups/clan/{group}/members", Access.Player, call => new { members = Members(call.Db, RequireGroup(call).Id).Select(member => Show(call.Db, member)) });
        endpoints.Get("groups/clan/{group}/admins", Access.Player, call => new
        {
            admins = Members(call.Db, RequireGroup(call).Id).Where(IsLeader).Select(member => PublicUser.ShowBrief(call.Db, member.Player)),
        });
        endpoints.Get("groups/clan/perms", Access.Player, _ => new { available_perms = Role.AllRights.Select(right => new object[] { right, true }) });
        endpoints.Get("groups/clan/roles", Access.Player, _ => new { roles = Role.All.Select(role => role.Show()) });
        endpoints.Get("groups/clan/configs", Access.Player, _ => new { configs = new[] { LimitsConfig } });
        endpoints.Get("groups/clan/configs/{type}", Access.Player, call => new { config = call["type"] == "limits" ? LimitsConfig : Reply.Null });
        endpoints.Get("groups/faction/list", Access.Player, call => new { factions = GetLargest(call.Db, FactionKind, MaxFound).Select(faction => Show(call.Db, faction)) });
        endpoints.Get("groups/faction/{group}", Access.Player, call => new { faction = Show(call.Db, RequireGroup(call, FactionKind)) });
    }

    static object LimitsConfig => new { group_type = ClanKind, config_type = "limits", config_data = new[] { new { max_member_count = ClanLeadership.MaxMembers } } };

    public static Group? Find(Db db, string kind, string id) => Ids.Normalize(id) is { } group
        ? db.One<Group>($"SELECT {Columns} FROM clan WHERE id = @group AND kind = @kind", new { group, kind })
        : null;

    /// <summary>The group in the address.</summary>
    public static Group RequireGroup(Call call, string kind = ClanKind) => Find(call.Db, kind, call["group"]) ?? throw GroupRefusal.NoGroup();

    /// <summary>The group in the address, with the caller as its member.</summary>
    public static (Group Group, Member Member) RequireMember(Call call, string kind = ClanKind)
    {
        var group = RequireGroup(call, kind);
        return (group, MemberOf(call.Db, group.Id, call.Player) ?? throw GroupRefusal.NotMember());
    }

    /// <summary>Also checks that the member's role has this right. Members of factions have all rights.</summary>
    public static (Group Group, Member Member) RequireMember(Call call, string right, string kind)
    {
        var (group, member) = RequireMember(call, kind);
        return kind == FactionKind || Role.Parse(member.Role).Rights.Contains(right) ? (group, member) : throw GroupRefusal.NotAllowed();
    }

    /// <summary>Reads only the rows of the groups that it returns, since they are long.</summary>
    static List<Group> GetLargest(Db db, string kind, int max) => db.All<Group>($"""
        SELECT {Columns} FROM clan WHERE id IN (SELECT id FROM clan WHERE kind = @kind ORDER BY {Order} LIMIT @max) ORDER BY {Order}
        """, new { kind, max });

    /// <summary>The owner first, then by rank. Members of the same rank are in the order in which they joined.</summary>
    public static IEnumerable<Member> Members(Db db, string clan) =>
        db.All<Member>("SELECT player, clan, role, joined FROM member WHERE clan = @clan ORDER BY joined, player", new { clan })
            .OrderByDescending(member => Role.Parse(member.Role).Rank);

    /// <summary>Whether the member is the owner or a co-leader.</summary>
    static bool IsLeader(Member member) => member.Role is Role.Owner or Role.CoLeader;

    public static Member? MemberOf(Db db, string clan, string player) =>
        db.One<Member>("SELECT player, clan, role, joined FROM member WHERE clan = @clan AND player = @player", new { clan, player });

    public static Member? MemberOfAny(Db db, string kind, string player) =>
        db.One<Member>("SELECT player, clan, role, joined FROM member WHERE kind = @kind AND player = @player", new { kind, player });

    public static bool AreInSameClan(Db db, string player, string other) =>
        MemberOfAny(db, ClanKind, player) is { } member && MemberOf(db, member.Clan, other) != null;

    static object Show(Db db, Member member) => new
    {
        attribs = PublicUser.Attributes(db, member.Player),
        role = member.Role,
        profile_scores = Scores.GetAll(db, member.Player),
    };

    public static Dictionary<string, object> Show(Db db, Group group)
    {
        var members = Members(db, group.Id).ToList();
        var shown = new Dictionary<string, object>
        {
            ["id"] = group.Id,
            ["name"] = group.Name,
            ["description"] = group.Description,
            ["image_url"] = group.Image,
            ["membership"] = group.JoinPolicy,
            ["attributes"] = Profiles.Attributes(db, group.Id).Where(a => a is not { Key: "existingEventsData", Value: "" }).ToDictionary(),   // the game reads JSON there
            ["profile_scores"] = Scores.GetAll(db, group.Id),
            ["wallet"] = new { currencies = Wallets.GetAll(db, group.Id) },
            ["npc"] = false,
            ["member_count"] = members.Count,
        };
        if (group.Kind == FactionKind)
        {
            shown["geo_auto_allocate"] = false;
            return shown;
        }

        shown["admin_count"] = members.Count(IsLeader);
        shown["min_member_count"] = group.MinSize;
        shown["max_member_count"] = group.MaxSize;
        if (members is [{ Role: Role.Owner } owner, ..])
            shown["owner"] = new { attribs = PublicUser.Attributes(db, owner.Player), is_bot = PublicUser.IsBot(db, owner.Player), deleted = false, locked = false };

        return shown;
    }

    /// <summary>A player's groups, each with the player's role, for their own profile. Null for a player without groups.</summary>
    public static object? GetPlayerGroups(Db db, string player)
    {
        var groups = new Dictionary<string, object>();
        foreach (var kind in new[] { ClanKind, FactionKind })
            if (MemberOfAny(db, kind, player) is { } member)
            {
                var shown = Show(db, Find(db, kind, member.Clan)!);
                shown["role"] = Role.Parse(member.Role).Show();
                groups[kind] = shown;
            }

        return groups.Count > 0 ? groups : null;
    }

    /// <summary>Checks the conditions on columns of the clan first, since each other value takes a query of its own.</summary>
    static object Search(Call call)
    {
        var conditions = Condition.ParseAll(call);
        var columnConditions = conditions.FindAll(IsOnColumn);
        var otherConditions = conditions.FindAll(condition => !IsOnColumn(condition));
        // A column without a condition isn't read, since descriptions are long.
        string SelectColumn(string column) => columnConditions.Exists(condition => condition.Key == column) ? column : "''";
        var found = call.Db.Each<(string Id, string Name, string JoinPolicy, string Description)>(
                $"SELECT id, name, {SelectColumn("membership")}, {SelectColumn("description")} FROM clan WHERE kind = @ClanKind ORDER BY {Order}", new { ClanKind })
            .Where(clan => columnConditions.TrueForAll(condition => condition.IsMetBy(condition.Key switch
            {
                "id" => clan.Id,
                "name" => clan.Name,
                "membership" => clan.JoinPolicy,
                _ => clan.Description,
            })))
            .Take(MaxFound).Select(clan => clan.Id).ToList()
            .FindAll(clan => otherConditions.TrueForAll(condition => condition.IsMetBy(Value(call.Db, clan, condition.Key))));
        return new
        {
            clans = found.Skip(call.Fields.GetNumber("start", 0, 0, int.MaxValue)).Take(call.Fields.GetNumber("limit", MaxShown, 1, MaxShown))
                .Select(clan => Show(call.Db, Find(call.Db, ClanKind, clan)!)),
            total_count = found.Count,
        };
    }

    static bool IsOnColumn(Condition condition) => condition.Key is "name" or "id" or "membership" or "description";

    /// <summary>The value of a condition that isn't on a column.</summary>
    static string? Value(Db db, string clan, string key) => key switch
    {
        "npc" => "False",
        "min_member_count" => $"{db.One<long>("SELECT least FROM clan WHERE id = @clan", new { clan })}",
        "max_member_count" => $"{db.One<long>("SELECT most FROM clan WHERE id = @clan", new { clan })}",
        "member_count" => $"{db.One<long>("SELECT count(*) FROM member WHERE clan = @clan", new { clan })}",
        _ => Profiles.Attribute(db, clan, key) ?? (Scores.GetAll(db, clan).TryGetValue(key, out var score) ? Reply.Json(score) : null),
    };
}
