namespace Services;

/// <summary>What a clan or faction owns together, and the lock by which one member asks the others to wait. Nothing enforces the lock.</summary>
static class GroupHoldings
{
    const int DefaultLockSeconds = 60;
    const int MaxLockSeconds = 600;

    public static void Map(BackendEndpoints endpoints)
    {
        foreach (var kind in new[] { Clans.ClanKind, Clans.FactionKind })
        {
            KeyedTexts.MapGroups(endpoints, kind);
            endpoints.Get($"wallet/groups/{kind}/{{group}}", Access.Player, call => Wallets.Show(call, Clans.RequireMember(call, kind).Group.Id));
            endpoints.Post($"wallet/groups/{kind}/{{group}}/credit", Access.Player,
                call => Wallets.ChangeGroupWallet(call, AuthorizeAndGetGroupId(call, "inventory_credit", kind), +1));
            endpoints.Post($"wallet/groups/{kind}/{{group}}/debit", Access.Player,
                call => Wallets.ChangeGroupWallet(call, AuthorizeAndGetGroupId(call, "inventory_debit", kind), -1));

            var items = $"inventory/groups/{kind}/{{group}}/user/{BackendEndpoints.PlayerPath}";
            endpoints.Get(items + "/list", Access.PlayerInPath, call => new { items = Items.GetAll(call, Clans.RequireMember(call, kind).Group.Id) });
            endpoints.Post(items + "/credit", Access.PlayerInPath,
                call => Items.Change(call, AuthorizeAndGetGroupId(call, "inventory_credit", kind), call.Fields.RequireText("item_id"), +1));
            endpoints.Post(items + "/debit", Access.PlayerInPath,
                call => Items.Change(call, AuthorizeAndGetGroupId(call, "inventory_debit", kind), call.Fields.RequireText("item_id"), -1));
            endpoints.Post(items + "/transfer", Access.PlayerInPath, call =>
                Items.Transfer(call, call.Fields.RequireText("item_id"), AuthorizeAndGetGroupId(call, "inventory_debit", kind), Items.RequireReceiver(call)));
            endpoints.Post(items + "/item/{item}", Access.PlayerInPath, call =>
                Items.UpdateDetails(call, AuthorizeAndGetGroupId(call, "inventory_credit", kind), call["item"], replacesAll: false));

            var scores = $"scores/groups/{kind}/{{group}}/user/{BackendEndpoints.PlayerPath}";
            endpoints.Get(scores, Access.Player, call => new { profile_scores = Scores.GetAll(call.Db, Clans.RequireGroup(call, kind).Id) });
            endpoints.Post(scores + "/set", Access.Player, ChangesScores, call => SetScores(call, kind));

            var lockAddress = $"groups/{kind}/{{group}}/user/{BackendEndpoints.PlayerPath}";
            endpoints.GetWithSideEffects(lockAddress + "/lock", Access.PlayerInPath, call => Lock(call, kind));
            endpoints.GetWithSideEffects(lockAddress + "/unlock", Access.PlayerInPath, call =>
            {
                call.Db.Execute("DELETE FROM clan_lock WHERE clan = @Id AND holder = @Player", new { Clans.RequireMember(call, kind).Group.Id, call.Player });
                return null;
            });
        }
    }

    static string AuthorizeAndGetGroupId(Call call, string right, string kind) => Clans.RequireMember(call, right, kind).Group.Id;

    /// <summary>The game reads scores by a change of +0, also those of other clans.</summary>
    static bool ChangesScores(Fields fields) => fields.All.Any(field => field is not ({ Name: "secret_key" or "league_id" } or { Value: "+0" or "-0" }));

    /// <summary>The address may name the clan's owner instead of the caller, so only the login counts.</summary>
    static object SetScores(Call call, string kind)
    {
        var changes = ChangesScores(call.Fields);
        var group = changes ? Clans.RequireMember(call, kind).Group : Clans.RequireGroup(call, kind);
        if (changes)
            Scores.Set(call, group.Id);

        return new { profile_scores = Scores.GetAll(call.Db, group.Id) };
    }

    sealed record GroupLock(string Holder, long Begun, long Until);

    static object Lock(Call call, string kind)
    {
        var (group, _) = Clans.RequireMember(call, kind);
        var currentLock = call.Db.One<GroupLock>("SELECT holder, begun, until FROM clan_lock WHERE clan = @Id AND until > @Now", new { group.Id, call.Now });
        if (currentLock != null && currentLock.Holder != call.Player)
        {
            var attributes = PublicUser.Attributes(call.Db, currentLock.Holder);
            var holder = attributes.ToDictionary(attribute => attribute.Key, attribute => (object)attribute.Value);
            holder["attribs"] = attributes;
            throw GroupRefusal.Locked(new { lock_time = ShowTimes(call, currentLock), cur_owner = holder });
        }

        var newLock = new GroupLock(call.Player, currentLock?.Begun ?? call.Now, call.Now + call.Fields.GetNumber("timeout", DefaultLockSeconds, 1, MaxLockSeconds));
        call.Db.Execute("""
            INSERT INTO clan_lock (clan, holder, begun, until) VALUES (@Id, @Holder, @Begun, @Until)
            ON CONFLICT (clan) DO UPDATE SET holder = @Holder, begun = @Begun, until = @Until
            """, new { group.Id, newLock.Holder, newLock.Begun, newLock.Until });
        return new { lock_time = ShowTimes(call, newLock) };
    }

    static object ShowTimes(Call call, GroupLock held) => new
    {
        start_time = held.Begun,
        end_time = held.Until,
        remaining_time = held.Until - call.Now,
        current_time = call.Now,
    };
}
