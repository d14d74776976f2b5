/*
 * Places a player or a clan in a group of one league and returns that group with its members. Join
 * checks that the caller may act for the given id, looks for a group joined earlier and calls
 * Enter only if there is none. Enter takes a place in a group that isn't full or opens a new one.
 * Leave deletes a member's places in all leagues at once, and Enter can then fill them again.
 */
namespace Services;

/// <summary>Groups of competitors, in leagues that have groups. Players and clans stay in the group that they have joined.</summary>
static class LeagueSegments
{
    sealed record Segment(string Id, long Made);

    public static object? Join(Call call)
    {
        var league = Leagues.RequireLeague(call);
        var idKind = call.Fields.RequireText("mode");
        var isClan = idKind == "groups:clan";
        if (idKind == "groups:faction")
            throw Refusal.BadRequest("'mode' can't be 'groups:faction': factions don't compete.");

        // Here the mode is the kind of id that the request gives. The id must lead to the caller,
        // so that nobody joins for another player.
        if (!isClan && Players.Find(call.Db, idKind, call.Fields.RequireText("id")) != call.Player)
            throw Refusal.NotAllowed();

        var member = isClan ? RequireClan(call) : call.Player;
        // Whatever kind of id a player gives, the group is stored under "user", so another kind
        // can't bring a second group in the same league.
        var type = isClan ? idKind : "user";
        if (league.GroupSize(type) is not { } size)
            return null;

        var ownSegment = call.Db.One<Segment>("""
            SELECT id, made FROM segment JOIN segment_member ON segment = id WHERE league = @Id AND kind = @type AND member = @member
            """, new { league.Id, type, member }) ?? Enter(call, league, type, member, size);
        var members = call.Db.All<string>("SELECT member FROM segment_member WHERE segment = @Id ORDER BY member", new { ownSegment.Id });
        return new
        {
            segment = new
            {
                segment_id = ownSegment.Id,
                evt_id = league.Id,
                segment_hint = "",
                is_full = members.Count >= size,
                created_at = Reply.Date(ownSegment.Made),
                member_type = type,
                members = members.Select(id => isClan ? Clans.Show(call.Db, Clans.Find(call.Db, Clans.ClanKind, id)!) : PublicUser.ShowFull(call.Db, id)),
            },
        };
    }

    /// <summary>Frees the places of a player or clan that exists no longer.</summary>
    public static void Leave(Db db, string member) => db.Execute("DELETE FROM segment_member WHERE member = @member", new { member });

    /// <summary>The clan in the field 'id', if the caller is its member.</summary>
    static string RequireClan(Call call) =>
        Clans.Find(call.Db, Clans.ClanKind, call.Fields.RequireText("id")) is { } clan && Clans.MemberOf(call.Db, clan.Id, call.Player) != null
            ? clan.Id
            : throw GroupRefusal.NotMember();

    static Segment Enter(Call call, League league, string type, string member, int size)
    {
        var values = new { id = $"{Guid.NewGuid():N}", league = league.Id, type, member, call.Now, size };
        // The oldest group with a free place is taken: with a size of 50, one with 49 members
        // qualifies and one with 50 doesn't. A place freed in an old group is thus filled before
        // newer groups grow.
        var segment = call.Db.One<Segment>("""
            SELECT id, made FROM segment WHERE league = @league AND kind = @type
                AND (SELECT count(*) FROM segment_member WHERE segment = id) < @size ORDER BY made LIMIT 1
            """, values);
        if (segment == null)
        {
            segment = new(values.id, call.Now);
            call.Db.Execute("INSERT INTO segment (id, league, kind, made) VALUES (@id, @league, @type, @Now)", values);
        }

        call.Db.Execute("INSERT INTO segment_member (segment, member) VALUES (@Id, @member)", new { segment.Id, member });
        // A clan's members hear of the group only when the clan enters it, since later calls of
        // Join find the stored place.
        if (type != "user")
            foreach (var player in Clans.Members(call.Db, member))
                Mailbox.Send(call, player.Player, "event_joined",
                    new { event_type = "league", event_id = league.Id, group = new { group_type = "clan", group_id = member } });

        return segment;
    }
}
