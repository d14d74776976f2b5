/*
 * Founds, changes and dissolves clans, expels members and moves roles between them. Apart from
 * founding, a request goes through Clans to find the clan in the address and the caller's
 * membership, and the caller's role is checked before anything is written. Member rows are added
 * and removed through ClanMembership, which calls back here when a clan loses its owner or its
 * last member. Order matters where a clan ends: its members are removed while its row still
 * exists, and only then is the rest deleted. Nothing is kept in memory between requests, since all
 * state lies in the database.
 */
using System.Text.Json;

namespace Services;

/// <summary>Founding clans, leading and ending them.</summary>
static class ClanLeadership
{
    /// <summary>
    /// Bounds both sizes that a request may set, and is also what Clans reports to players as the
    /// limit, so the two can't drift apart.
    /// </summary>
    public const int MaxMembers = 50;
    const int MaxAttributes = 100;
    const int MaxAttributeNameLength = 100;
    const int MaxAttributeLength = 16 * 1024;
    /// <summary>
    /// Four values of the full 16,384 characters already come to 65,536, so with long values this
    /// limit is reached well before MaxAttributes.
    /// </summary>
    const int MaxTotalAttributeLength = 64 * 1024;
    const int MaxDescriptionLength = 1000;
    const int MaxAddressLength = 2000;

    /// <summary>The game adds these attributes to every update. An empty one leaves the value as it is.</summary>
    static readonly HashSet<string> keptWhenEmpty = ["customData", "extra", EventsAttribute];

    /// <summary>The attribute that any member may write.</summary>
    const string EventsAttribute = "existingEventsData";

    /// <summary>
    /// ReadAttributes skips these names. A field that isn't listed becomes an attribute of the
    /// clan, so a new field that Create or Update reads for another purpose must be added here,
    /// too.
    /// </summary>
    static readonly HashSet<string> reservedFields =
    [
        "secret_key", "mode", "id", "replace_attrs", "attributes", "npc", "member_count", "admin_count", "join_credits", "join_taxes", "activity_credits",
        "activity_taxes", "resources", "name", "description", "image_url", "membership", "min_member_count", "max_member_count",
    ];

    public static void Map(BackendEndpoints endpoints)
    {
        endpoints.Post($"groups/clan/user/{BackendEndpoints.PlayerPath}/new", Access.PlayerInPath, Create);
        endpoints.Post("groups/clan/{group}", Access.Player, Update);
        endpoints.Post("groups/clan/{group}/delete", Access.Player, Delete);
        endpoints.Post("groups/clan/{group}/admins", Access.Player, ChangeAdmins);
        endpoints.Post($"groups/clan/{{group}}/user/{BackendEndpoints.PlayerPath}/remove", Access.PlayerInPath, RemoveMember);
        endpoints.Post($"groups/clan/{{group}}/{BackendEndpoints.PlayerPath}/ownership/transfer", Access.PlayerInPath, Transfer);
        // Both routes share ChangeRole. The text is the right that the caller needs, and the
        // number is the direction in which the rank has to move.
        endpoints.Post($"groups/clan/{{group}}/{BackendEndpoints.PlayerPath}/promote", Access.PlayerInPath, call => ChangeRole(call, "promote", +1));
        endpoints.Post($"groups/clan/{{group}}/{BackendEndpoints.PlayerPath}/demote", Access.PlayerInPath, call => ChangeRole(call, "demote", -1));
    }

    /// <summary>
    /// The clan's row is written before its attributes and its first member, because AddMember
    /// counts the members against the size in the clan that it is given and Show then reads
    /// everything back from the database.
    /// </summary>
    static object Create(Call call)
    {
        if (Clans.MemberOfAny(call.Db, Clans.ClanKind, call.Player) != null)
            throw GroupRefusal.AlreadyMember();

        // These are the values for fields that the request leaves out. The name starts empty, so a
        // request without one is checked by ApplyFields as an empty name instead of getting a
        // default.
        var clan = ApplyFields(call, new($"{Guid.NewGuid():N}", Clans.ClanKind, Name: "", Description: "", Image: "", JoinPolicy: "open", MinSize: 1, MaxSize: MaxMembers));
        call.Db.Execute("""
            INSERT INTO clan (id, kind, name, known, description, image, membership, least, most)
            VALUES (@Id, @Kind, @Name, @lowercaseName, @Description, @Image, @JoinPolicy, @MinSize, @MaxSize)
            """, ToParameters(clan));
        WriteAttributes(call, clan, ReadAttributes(call));
        ClanMembership.AddMember(call, clan, call.Player, Role.Owner);
        return new { clan = Clans.Show(call.Db, clan) };
    }

    /// <summary>
    /// Gives the parameters for founding, updating and the search for a name. The lowercase name
    /// goes into the column 'known', so "Wolves" and "WOLVES" count as the same name while 'name'
    /// keeps the spelling.
    /// </summary>
    static object ToParameters(Clans.Group clan) => new
    {
        clan.Id, clan.Kind, clan.Name, lowercaseName = clan.Name.ToLowerInvariant(), clan.Description, clan.Image, clan.JoinPolicy, clan.MinSize, clan.MaxSize,
    };

    /// <summary>The clan with the changes that the fields ask for. Throws if a value isn't allowed or another clan has the name.</summary>
    static Clans.Group ApplyFields(Call call, Clans.Group oldClan)
    {
        var fields = call.Fields;
        // Copies the old clan, so an absent field keeps its value. The result is a record, which
        // lets Update compare it with the old clan by value. An unknown 'membership' becomes
        // "open", but an absent one changes nothing.
        var clan = oldClan with
        {
            Name = fields["name"]?.Trim() ?? oldClan.Name,
            Description = fields["description"] ?? oldClan.Description,
            Image = fields["image_url"] ?? oldClan.Image,
            JoinPolicy = fields["membership"] switch
            {
                null => oldClan.JoinPolicy,
                "invite" => "invite",
                "closed" => "closed",
                _ => "open",
            },
            MinSize = fields.GetNumber("min_member_count", (int)oldClan.MinSize, 1, MaxMembers),
            MaxSize = fields.GetNumber("max_member_count", (int)oldClan.MaxSize, 1, MaxMembers),
        };
        // Sanitize must return the name unchanged, so a name that it would alter is refused rather
        // than silently corrected. Only the spaces around it were trimmed before.
        if (clan.Name.Length < Names.MinLength || clan.Name != Names.Sanitize(clan.Name))
            throw GroupRefusal.BadValue($"'name' must have {Names.MinLength} to {Names.MaxLength} printable characters.");

        if (clan.Description.Length > MaxDescriptionLength)
            throw GroupRefusal.BadValue($"'description' must have at most {MaxDescriptionLength} characters.");

        // An empty address is allowed and means no image. The scheme is checked only once the text
        // has parsed as an absolute address.
        if (clan.Image != "" && !(clan.Image.Length <= MaxAddressLength && Uri.TryCreate(clan.Image, UriKind.Absolute, out var image) && image.Scheme is "http" or "https"))
            throw GroupRefusal.BadValue($"'image_url' must be an http or https address of at most {MaxAddressLength} characters.");

        // Leaving out the clan's own id lets it keep its name or change only the case. The query
        // doesn't look at the kind, so names of factions are taken as well.
        var other = call.Db.One<string>("SELECT id FROM clan WHERE known = @lowercaseName AND id <> @Id", ToParameters(clan));
        return other == null ? clan : throw GroupRefusal.NameTaken();
    }

    /// <summary>The clan's attributes in the request: some are fields of their own, the others lie together in the field 'attributes'.</summary>
    static Dictionary<string, string?> ReadAttributes(Call call)
    {
        // When a field is sent twice, the first one counts. ToDictionary would throw on the second
        // without DistinctBy.
        var all = call.Fields.All.Where(field => !reservedFields.Contains(field.Name) && field.Name != "")
            .DistinctBy(field => field.Name).ToDictionary(field => field.Name, field => (string?)field.Value);
        // These entries come last and so win over a field of the same name. A JSON null stays
        // null, which Update can tell from an empty text; other values become text, such as 5 to
        // "5".
        foreach (var (name, value) in call.Fields.Json<Dictionary<string, JsonElement>>("attributes") ?? [])
            all[name] = value.ValueKind == JsonValueKind.Null ? null : value.ToString();

        return all;
    }

    /// <summary>
    /// Adds or overwrites the given attributes and leaves the others alone. A null value passes the
    /// length check, since comparing null gives false, and is stored as an empty text.
    /// </summary>
    static void WriteAttributes(Call call, Clans.Group clan, Dictionary<string, string?> changes)
    {
        foreach (var (name, value) in changes)
        {
            if (name.Length > MaxAttributeNameLength || value?.Length > MaxAttributeLength)
                throw GroupRefusal.BadValue($"An attribute's name must have at most {MaxAttributeNameLength} characters, its value {MaxAttributeLength}.");

            call.Db.Execute("""
                INSERT INTO attribute (owner, name, value) VALUES (@Id, @name, @value) ON CONFLICT (owner, name) DO UPDATE SET value = @value
                """, new { clan.Id, name, value = value ?? "" });
        }

        // The limits cover old and new attributes together, so they are checked on what is stored
        // after the writes, not on the changes alone.
        var all = Profiles.Attributes(call.Db, clan.Id);
        if (all.Count > MaxAttributes || Reply.Size(all) > MaxTotalAttributeLength)
            throw GroupRefusal.BadValue($"A clan must have at most {MaxAttributes} attributes, of {MaxTotalAttributeLength} bytes together.");
    }

    /// <summary>
    /// Any member may call this, but only to write EventsAttribute. What the request really changes
    /// is worked out first, and the right is demanded only if that goes further.
    /// </summary>
    static object Update(Call call)
    {
        var (oldClan, member) = Clans.RequireMember(call);
        var clan = ApplyFields(call, oldClan);
        var attributes = ReadAttributes(call);
        var existing = Profiles.Attributes(call.Db, oldClan.Id);
        var replaces = call.Fields.GetFlag("replace_attrs");
        // Without 'replace_attrs', a null never clears a value, and an empty text clears it unless
        // the name is in keptWhenEmpty.
        bool IsLeftAlone(string name, string? value) => !replaces && (value == null || (value == "" && keptWhenEmpty.Contains(name)));
        // Values equal to the stored ones are dropped, because the game sends more than it
        // changes. If 'motto' is stored as "Hi" and the request has "Hi", an empty 'customData'
        // and a new 'existingEventsData', only the last remains, and a member without the right
        // may save it.
        var changes = attributes
            .Where(sent => !IsLeftAlone(sent.Key, sent.Value) && existing.GetValueOrDefault(sent.Key) != (sent.Value ?? "")).ToDictionary();
        var changesMoreThanEvents = clan != oldClan || replaces || changes.Keys.Any(name => name != EventsAttribute);
        if (changesMoreThanEvents && !Role.Parse(member.Role).Rights.Contains("update_attribs"))
            throw GroupRefusal.NotAllowed();

        // Replacing drops the attributes that weren't sent, so the full set has to be written
        // afterwards: 'changes' lacks the unchanged ones, which would be lost.
        if (replaces)
            call.Db.Execute("DELETE FROM attribute WHERE owner = @Id", new { clan.Id });

        WriteAttributes(call, clan, replaces ? attributes : changes);
        call.Db.Execute("""
            UPDATE clan SET name = @Name, known = @lowercaseName, description = @Description, image = @Image, membership = @JoinPolicy,
                least = @MinSize, most = @MaxSize
            WHERE id = @Id
            """, ToParameters(clan));
        if (changesMoreThanEvents)
            ClanFeed.Write(call, clan.Id, "CLAN_INFO_UPDATED", call.Player, new { customData = "", tag = "" });

        return new { clan = Clans.Show(call.Db, clan) };
    }

    static object? Delete(Call call)
    {
        if (Clans.Find(call.Db, Clans.ClanKind, call["group"]) == null)
            return null;   // ended already

        var (clan, _) = Clans.RequireMember(call, "dissolve_group", Clans.ClanKind);
        var members = Clans.Members(call.Db, clan.Id).ToList();
        // A clan with more members than its minimum size is dissolved only with 'force'. With a
        // minimum of 1, an owner alone needs no flag, but with two members it is required.
        if (members.Count > clan.MinSize && !call.Fields.GetFlag("force"))
            throw GroupRefusal.NotAllowed();

        // Taken before the members are removed, so the messages show the clan as it was, with its
        // full member count.
        var shown = Clans.Show(call.Db, clan);
        foreach (var member in members)
        {
            // Remove deletes the player's messages of this topic, so the news of the end must be
            // sent after it. It also reads the clan's row, which is why DeleteClan comes last.
            ClanMembership.Remove(call, member, "CLAN_LEFT", "dissolved");
            if (member.Player != call.Player)
                Mailbox.Send(call, member.Player, "clan_dissolved", new { clan = shown }, ClanMembership.Topic);
        }

        DeleteClan(call, clan);
        return null;
    }

    /// <summary>
    /// Deletes what is stored under the clan's id, but not the member rows. Callers must have
    /// removed all members before.
    /// </summary>
    public static void DeleteClan(Call call, Clans.Group clan)
    {
        call.Db.Execute("DELETE FROM clan WHERE id = @Id", new { clan.Id });
        foreach (var table in new[] { "clan_request", "clan_invite", "clan_lock" })
            call.Db.Execute($"DELETE FROM {table} WHERE clan = @Id", new { clan.Id });

        foreach (var table in new[] { "attribute", "score", "purse", "state", "item", "entry" })
            call.Db.Execute($"DELETE FROM {table} WHERE owner = @Id", new { clan.Id });

        LeagueSegments.Leave(call.Db, clan.Id);
    }

    /// <summary>
    /// Writes the role without any check. Callers are responsible for the rights and for leaving
    /// the clan with one owner.
    /// </summary>
    static void SetRole(Call call, Clans.Member member, string role) =>
        call.Db.Execute("UPDATE member SET role = @role WHERE clan = @Clan AND player = @Player", new { role, member.Clan, member.Player });

    /// <summary>The member whom the fields 'user:mode' and 'user:id' name.</summary>
    static Clans.Member RequireOther(Call call, Clans.Group clan) =>
        Clans.MemberOf(call.Db, clan.Id, Friends.RequirePlayer(call, "user")) ?? throw GroupRefusal.NotMember();

    static object ChangeAdmins(Call call)
    {
        var (clan, caller) = Clans.RequireMember(call);
        if (caller.Role != Role.Owner)
            throw GroupRefusal.NotAllowed();

        // With 'remove', only co-leaders are changed, and they become plain members. Otherwise the
        // empty 'from' accepts every role, so a rookie becomes co-leader at once. The owner is
        // skipped either way.
        var (from, to) = call.Fields.GetFlag("remove") ? (Role.CoLeader, Role.Member) : ("", Role.CoLeader);
        foreach (var (mode, id) in Friends.ReadPlayers(call, "users") ?? [])
            if (Clans.MemberOf(call.Db, clan.Id, Players.Find(call.Db, mode, id) ?? "") is { } member && member.Role != Role.Owner
                && (from == "" || member.Role == from))
                SetRole(call, member, to);

        return new
        {
            admins = Clans.Members(call.Db, clan.Id).Where(member => member.Role == Role.CoLeader).Select(admin => PublicUser.ShowBrief(call.Db, admin.Player)),
        };
    }

    static object? RemoveMember(Call call)
    {
        var (clan, admin) = Clans.RequireMember(call, "kick", Clans.ClanKind);
        if (Clans.MemberOf(call.Db, clan.Id, Friends.RequirePlayer(call, "user")) is not { } member)
            return null;   // gone already

        // The rank must be strictly lower, so equals can't expel each other and nobody can expel
        // themselves.
        if (Role.Parse(member.Role).Rank >= Role.Parse(admin.Role).Rank)
            throw GroupRefusal.NotAllowed();

        var initiator = new { id = Players.NameOf(call.Db, call.Player) };
        ClanMembership.Remove(call, member, "CLAN_MEMBER_REMOVED", "removed", new { initiator, initiator_role = admin.Role });
        // Sent after Remove, which would otherwise delete it together with the player's older clan
        // messages.
        Mailbox.Send(call, member.Player, "clan_member_removed", new { clan_id = clan.Id, clan_name = clan.Name, initiator }, ClanMembership.Topic);
        return null;
    }

    static object Transfer(Call call)
    {
        var (clan, caller) = Clans.RequireMember(call);
        var newOwner = RequireOther(call, clan);
        if (caller.Role != Role.Owner)
            throw GroupRefusal.NotAllowed();

        var role = Role.Parse(call.Fields["new_role"] is { Length: > 0 } roleName ? roleName : Role.Member).Name;
        // Naming oneself, or asking to stay owner, changes nothing and just returns the clan.
        // Otherwise the clan could end up with two owners.
        if (newOwner.Player != call.Player && role != Role.Owner)
            MakeOwner(call, clan, call.Player, role, newOwner, hasOwnerLeft: false);

        return new { clan = Clans.Show(call.Db, clan) };
    }

    /// <summary>Makes another member the clan's owner. The old owner gets another role, unless they have left.</summary>
    public static void MakeOwner(Call call, Clans.Group clan, string oldOwner, string newRoleOfOldOwner, Clans.Member newOwner, bool hasOwnerLeft)
    {
        // Finds nobody when called from ClanMembership.Leave, as the old owner's row is gone by
        // then. The role passed in then appears only in the feed.
        if (Clans.MemberOf(call.Db, clan.Id, oldOwner) is { } member)
            SetRole(call, member, newRoleOfOldOwner);

        SetRole(call, newOwner, Role.Owner);
        ClanFeed.Write(call, clan.Id, "CLAN_OWNERSHIP_TRANSFER", oldOwner, new
        {
            forced = $"{hasOwnerLeft}",
            new_owner = new { id = Players.NameOf(call.Db, newOwner.Player) },
            new_role = newRoleOfOldOwner,
            cur_owner = new { id = Players.NameOf(call.Db, oldOwner) },
        });
    }

    static object? ChangeRole(Call call, string right, int direction)
    {
        var (clan, actor) = Clans.RequireMember(call, right, Clans.ClanKind);
        var member = RequireOther(call, clan);
        var newRole = Role.Parse(call.Fields["target_role"]);
        var actorRole = Role.Parse(actor.Role);
        var oldRole = Role.Parse(member.Role);
        // Asking for the role that the member has already succeeds without a feed entry, so a
        // repeated request does no harm.
        if (newRole == oldRole)
            return null;

        // The member must rank below the caller, while the new role may equal the caller's rank
        // but not be Owner, which only Transfer gives. The sign check stops a promotion to a lower
        // role: its difference is negative, so the sign is -1 and not +1.
        if (newRole.Name == Role.Owner || oldRole.Rank >= actorRole.Rank || newRole.Rank > actorRole.Rank || Math.Sign(newRole.Rank - oldRole.Rank) != direction)
            throw GroupRefusal.NotAllowed();

        SetRole(call, member, newRole.Name);
        ClanFeed.Write(call, clan.Id, direction > 0 ? "CLAN_MEMBER_PROMOTED" : "CLAN_MEMBER_DEMOTED", call.Player, new
        {
            cur_role = oldRole.Name,
            new_role = newRole.Name,
            actor = new { id = Players.NameOf(call.Db, call.Player) },
            target_member = new { id = Players.NameOf(call.Db, member.Player) },
        });
        return null;
    }
}
