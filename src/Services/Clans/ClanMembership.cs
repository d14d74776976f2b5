/*
 * Brings players into clans and factions by open entry, invitation or accepted request, and takes
 * them out again. All ways in end in AddMember, which checks for obstacles, and all ways out end
 * in Remove. Both do less for factions, which have no feed or chat here. Joining or leaving a clan
 * also deletes the player's messages under the shared topic, so a message about the change has to
 * be sent afterwards. When a clan's owner or last member leaves, ClanLeadership takes over.
 */
namespace Services;

/// <summary>How players come into clans and factions, and out of them.</summary>
static class ClanMembership
{
    public const string Topic = "clan";   // marks messages that are deleted once the player has joined or left a clan
    /// <summary>
    /// Holds for invitations and requests alike. Times are in seconds, so an answer is possible for
    /// 7 * 86400 = 604,800 seconds.
    /// </summary>
    const int DaysToAnswer = 7;
    const int MaxShown = 50;

    public static void Map(BackendEndpoints endpoints)
    {
        foreach (var kind in new[] { Clans.ClanKind, Clans.FactionKind })
        {
            endpoints.Post($"groups/{kind}/{{group}}/user/{BackendEndpoints.PlayerPath}/join", Access.PlayerInPath, call => Join(call, Clans.RequireGroup(call, kind)));
            endpoints.Post($"groups/{kind}/{{group}}/user/{BackendEndpoints.PlayerPath}/leave", Access.PlayerInPath, call =>
            {
                // Leaving a group that one isn't in does nothing, so the call can be repeated. An
                // unknown group is still refused by RequireGroup.
                if (Clans.MemberOf(call.Db, Clans.RequireGroup(call, kind).Id, call.Player) is { } member)
                    Leave(call, member);

                return null;
            });
        }

        endpoints.Get($"groups/clan/user/{BackendEndpoints.PlayerPath}/invites", Access.PlayerInPath, ShowInvites);
        endpoints.Post("groups/clan/{group}/invites", Access.Player, Invite);
        endpoints.Get("groups/clan/{group}/membership/requests", Access.Player, ShowRequests);
        endpoints.Post("groups/clan/{group}/membership/requests", Access.Player, Answer);
    }

    /// <summary>
    /// An invitation comes before the join policy, so it opens a closed clan, too, and gives the
    /// role stored in it. Without one, "open" lets the player in as a rookie, "closed" only files a
    /// request and returns its id, and any other policy refuses.
    /// </summary>
    static object? Join(Call call, Clans.Group group)
    {
        if (Clans.MemberOf(call.Db, group.Id, call.Player) != null)
            return null;

        if (call.Fields["invite_id"] is { Length: > 0 } text)
        {
            // The invitation must belong to this group and this player and still be valid. Its id
            // alone isn't enough to get in.
            var (invite, role) = call.Db.One<(string, string)>(
                "SELECT id, role FROM clan_invite WHERE id = @asked AND clan = @Id AND player = @Player AND until > @Now",
                new { asked = Ids.Normalize(text) ?? "", group.Id, call.Player, call.Now });
            if (invite == null)
                throw GroupRefusal.BadInvite();

            AddMember(call, group, call.Player, role, new { invite_id = invite });
        }
        else if (group.JoinPolicy == "open")
            AddMember(call, group, call.Player, Role.Rookie);
        else if (group.JoinPolicy == "closed")
            return new { membership_request_id = RequestToJoin(call, group) };
        else
            throw GroupRefusal.BadInvite();

        return null;
    }

    static string RequestToJoin(Call call, Clans.Group clan)
    {
        RequireCanJoin(call, clan, call.Player);
        var values = new { id = $"{Guid.NewGuid():N}", clan = clan.Id, call.Player, until = call.Now + DaysToAnswer * 86400, call.Now };
        // Expired requests must go first. The insert below does nothing when the player has a row
        // for this clan, so an old one would block a new request.
        call.Db.Execute("DELETE FROM clan_request WHERE until <= @Now", values);
        call.Db.Execute("INSERT INTO clan_request (id, clan, player, until) VALUES (@id, @clan, @Player, @until) ON CONFLICT (clan, player) DO NOTHING", values);
        // Reads the id back, because a request that was still pending keeps its own id and expiry
        // and the new id is then discarded.
        return call.Db.One<string>("SELECT id FROM clan_request WHERE clan = @clan AND player = @Player", values)!;
    }

    static void RequireCanJoin(Call call, Clans.Group group, string player)
    {
        if (FindObstacle(call, group, player) is { } obstacle)
            throw obstacle;
    }

    /// <summary>Why this player can't join the group; null if they can.</summary>
    static Refusal? FindObstacle(Call call, Clans.Group group, string player)
    {
        // The check is per kind, so a player can be in one clan and one faction at the same time.
        if (Clans.MemberOfAny(call.Db, group.Kind, player) != null)
            return GroupRefusal.AlreadyMember();

        var memberCount = call.Db.One<long>("SELECT count(*) FROM member WHERE clan = @Id", new { group.Id });
        // With a maximum of 50, the player who finds 49 members gets in and the one who finds 50
        // is refused.
        return memberCount >= group.MaxSize ? GroupRefusal.Full() : null;
    }

    /// <summary>Adds the player to the group. A clan's feed tells it, together with <paramref name="details"/>: the invitation, or the member who accepted the player.</summary>
    public static void AddMember(Call call, Clans.Group group, string player, string role, object? details = null)
    {
        // Checked here for all callers. It throws, so a caller that has to carry on after an
        // obstacle must ask FindObstacle first, as Answer does.
        RequireCanJoin(call, group, player);
        call.Db.Execute("INSERT INTO member (clan, kind, player, role, joined) VALUES (@Id, @Kind, @player, @role, @Now)",
            new { group.Id, group.Kind, player, role, call.Now });
        if (group.Kind != Clans.ClanKind)
            return;

        // A player can be in only one clan, so their requests and invitations for all other clans
        // are void now, along with the messages about them.
        call.Db.Execute("DELETE FROM clan_request WHERE player = @player", new { player });
        call.Db.Execute("DELETE FROM clan_invite WHERE player = @player", new { player });
        Mailbox.DeleteTopic(call, player, Topic);
        ClanFeed.WriteText(call, group.Id, "CLAN_JOINED", player, Reply.Join(new { role, clan_name = group.Name }, details));
    }

    public static void Leave(Call call, Clans.Member member)
    {
        // Takes the player out first, so the list of remaining members below doesn't contain them.
        var group = Remove(call, member, "CLAN_LEFT", "left");
        if (group.Kind != Clans.ClanKind)
            return;

        var remaining = Clans.Members(call.Db, group.Id).ToList();
        foreach (var other in remaining)
            Mailbox.Send(call, other.Player, "clan_member_left", new { clan_id = group.Id });

        // An empty clan is deleted. If the owner left, the first of the remaining members takes
        // over: the one of the highest rank, and among equals the one who joined first. 'member'
        // was read before the removal and still has the old role.
        if (remaining.Count == 0)
            ClanLeadership.DeleteClan(call, group);
        else if (member.Role == Role.Owner)
            ClanLeadership.MakeOwner(call, group, member.Player, Role.Member, remaining[0], hasOwnerLeft: true);
    }

    /// <summary>Removes the member from the group. A clan's chat loses the player, too, and its feed tells the reason.</summary>
    public static Clans.Group Remove(Call call, Clans.Member member, string feedType, string reason, object? more = null)
    {
        // A member's record doesn't tell the kind, which Find needs. The clan's row must still
        // exist here, so delete a clan only after its members.
        var groupKind = call.Db.One<string>("SELECT kind FROM clan WHERE id = @Clan", new { member.Clan })!;
        var leftGroup = Clans.Find(call.Db, groupKind, member.Clan)!;
        call.Db.Execute("DELETE FROM member WHERE clan = @Clan AND player = @Player", member);
        if (leftGroup.Kind == Clans.ClanKind)
        {
            Mailbox.DeleteTopic(call, member.Player, Topic);
            ClanFeed.WriteText(call, leftGroup.Id, feedType, member.Player, Reply.Join(
                new { reason, prev_role = member.Role, membership_duration = call.Now - member.Joined, clan_name = leftGroup.Name }, more));
            // The chat isn't part of the database, so its change waits for the commit. It then
            // doesn't have to be undone if the request fails later.
            call.AfterCommit.Add(() => call.Context.Chat.Remove(leftGroup.Id, member.Player));
        }

        return leftGroup;
    }

    /// <summary>
    /// Shows invitations that are still valid, oldest first. Each one's clan is expected to exist,
    /// which holds because DeleteClan deletes a clan's invitations.
    /// </summary>
    static object ShowInvites(Call call) => new
    {
        clan_invites = call.Db.All<(string Id, string Clan, long Sent, long Until, string Role)>(
                "SELECT id, clan, sent, until, role FROM clan_invite WHERE player = @Player AND until > @Now ORDER BY sent LIMIT @MaxShown",
                new { call.Player, call.Now, MaxShown })
            .Select(invite => new
            {
                id = invite.Id,
                sent_time = Reply.Date(invite.Sent),
                expiry_time = Reply.Date(invite.Until),
                clan = Clans.Show(call.Db, Clans.Find(call.Db, Clans.ClanKind, invite.Clan)!),
                role = invite.Role,
            }),
    };

    static object? Invite(Call call)
    {
        var (clan, _) = Clans.RequireMember(call, "invite", Clans.ClanKind);
        foreach (var (mode, id) in Friends.ReadPlayers(call, "users") ?? [])
        {
            // Unknown players and members of this clan are passed over without an error.
            // Membership in another clan or a full clan is no obstacle yet, as Join checks that
            // when the invitation is used.
            if (Players.Find(call.Db, mode, id) is not { } player || Clans.MemberOf(call.Db, clan.Id, player) != null)
                continue;

            var invite = new { id = $"{Guid.NewGuid():N}", clan = clan.Id, player, call.Now, until = call.Now + DaysToAnswer * 86400, role = Role.Member };
            // A new invitation replaces the old one, so the player has one per clan, with a new id
            // and the full time to answer. The old id stops working.
            call.Db.Execute("DELETE FROM clan_invite WHERE clan = @clan AND player = @player", invite);
            call.Db.Execute("INSERT INTO clan_invite (id, clan, player, sent, until, role) VALUES (@id, @clan, @player, @Now, @until, @role)", invite);
            Mailbox.Send(call, player, "clan_invite", new
            {
                invite = new { invite.id, sent_time = Reply.Date(call.Now), expiry_time = Reply.Date(invite.until) },
                clan = Clans.Show(call.Db, clan),
            }, Topic);
        }

        return null;
    }

    sealed record Request(string Id, string Player, long Until);

    static object ShowRequests(Call call)
    {
        var (clan, _) = Clans.RequireMember(call, "invite", Clans.ClanKind);
        return new
        {
            membership_requests = call.Db.All<Request>(
                    "SELECT id, player, until FROM clan_request WHERE clan = @Id AND until > @Now ORDER BY until LIMIT @MaxShown",
                    new { clan.Id, call.Now, MaxShown })
                .Select(request => new
                {
                    request_id = request.Id,
                    user = PublicUser.ShowFull(call.Db, request.Player),
                    expiry_time = Reply.Date(request.Until),
                }),
        };
    }

    /// <summary>
    /// The parameters are named like the JSON fields that they are read from.
    /// </summary>
    sealed record Answers(bool accept, string[] request_ids);

    /// <summary>
    /// Handles many requests in one call and goes on after a failure, returning the failed ids as
    /// they were sent. If 49 of 50 places are taken and three requests are accepted, the first
    /// succeeds and the other two are reported.
    /// </summary>
    static object? Answer(Call call)
    {
        var (clan, caller) = Clans.RequireMember(call);
        if (caller.Role != Role.Owner)
            throw GroupRefusal.NotAllowed();

        var role = call.Fields["role"] is { Length: > 0 } roleName ? Role.Parse(roleName) : Role.Parse(Role.Rookie);
        if (role.Name == Role.Owner)
            throw GroupRefusal.NotAllowed();

        var failed = new List<object>();
        foreach (var answers in call.Fields.Json<Answers[]>("requests") ?? [])
            foreach (var id in answers.request_ids)
            {
                var isDone = Answer(call, clan, Ids.Normalize(id) ?? "", answers.accept, role.Name);
                if (!isDone)
                    failed.Add(new { request_id = id, extra = new { } });
            }

        return failed.Count > 0 ? new { failed_requests = failed } : null;
    }

    /// <summary>Accepts or rejects a request to join. False if the request has expired, the clan is full, or the player is in a clan already.</summary>
    static bool Answer(Call call, Clans.Group clan, string id, bool isAccepted, string role)
    {
        var request = call.Db.One<Request>("SELECT id, player, until FROM clan_request WHERE id = @id AND clan = @clan AND until > @Now",
            new { id, clan = clan.Id, call.Now });
        // An obstacle matters only when accepting, so a request can be rejected even if the clan
        // is full. Asking beforehand keeps AddMember from throwing, which would break off the
        // whole batch.
        if (request == null || (isAccepted && FindObstacle(call, clan, request.Player) != null))
            return false;

        // Accepting needs no delete of its own, as AddMember clears the player's requests.
        // Rejecting removes this one only, leaving those to other clans. The initiator's role is
        // fixed because only owners get here.
        if (isAccepted)
            AddMember(call, clan, request.Player, role, new { initiator = new { id = Players.NameOf(call.Db, call.Player) }, initiator_role = Role.Owner });
        else
            call.Db.Execute("DELETE FROM clan_request WHERE id = @id", new { id });

        // Must follow AddMember, which deletes the player's messages of this topic.
        Mailbox.Send(call, request.Player, isAccepted ? "clan_membership_accepted" : "clan_membership_rejected",
            new { clan = Clans.Show(call.Db, clan) }, Topic);
        return true;
    }
}
