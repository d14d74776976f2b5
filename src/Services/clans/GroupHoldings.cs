namespace Services;

/// <summary>What a clan or faction owns together, and the lock by which one member asks the others to wait. Nothing enforces the lock.</summary>
static class GroupHoldings
{
    /// <summary>Seconds.</summary>
    const int StandardLock = 60, LongestLock = 600;

    public static void Map(BackendWire to)
    {
        foreach (var kind in new[] { Clans.Clan, Clans.Faction })
        {
            KeyedTexts.MapGroups(to, kind);
            to.Get($"wallet/groups/{kind}/{{group}}", Access.Player, call => Purses.Show(call, Clans.Own(call, kind).Item1.Id));
            to.Post($"wallet/groups/{kind}/{{group}}/credit", Access.Player, call => Purses.ChangeOfGroup(call, Owner(call, "inventory_credit", kind), +1));
            to.Post($"wallet/groups/{kind}/{{group}}/debit", Access.Player, call => Purses.ChangeOfGroup(call, Owner(call, "inventory_debit", kind), -1));

            var items = $"inventory/groups/{kind}/{{group}}/user/{BackendWire.User}";
            to.Get(items + "/list", Access.Owner, call => new { items = Items.All(call, Clans.Own(call, kind).Item1.Id) });
            to.Post(items + "/credit", Access.Owner, call => Items.Change(call, Owner(call, "inventory_credit", kind), call.Fields.Text("item_id"), +1));
            to.Post(items + "/debit", Access.Owner, call => Items.Change(call, Owner(call, "inventory_debit", kind), call.Fields.Text("item_id"), -1));
            to.Post(items + "/transfer", Access.Owner, call =>
                Items.Transfer(call, call.Fields.Text("item_id"), Owner(call, "inventory_debit", kind), Items.Target(call)));
            to.Post(items + "/item/{item}", Access.Owner, call =>
                Items.Describe(call, Owner(call, "inventory_credit", kind), call["item"], replaces: false));

            var scores = $"scores/groups/{kind}/{{group}}/user/{BackendWire.User}";
            to.Get(scores, Access.Player, call => new { profile_scores = Scores.Of(call.Db, Clans.Asked(call, kind).Id) });
            to.Post(scores + "/set", Access.Player, ChangesScores, call => SetScores(call, kind));

            var lockAddress = $"groups/{kind}/{{group}}/user/{BackendWire.User}";
            to.GetAndChange(lockAddress + "/lock", Access.Owner, call => Lock(call, kind));
            to.GetAndChange(lockAddress + "/unlock", Access.Owner, call =>
            {
                call.Db.Do("DELETE FROM clan_lock WHERE clan = @Id AND holder = @Player", new { Clans.Own(call, kind).Item1.Id, call.Player });
                return null;
            });
        }
    }

    static string Owner(Call call, string right, string kind) => Clans.Own(call, right, kind).Item1.Id;

    /// <summary>The game reads scores by a change of +0, also those of other clans.</summary>
    static bool ChangesScores(Fields fields) => fields.All.Any(field => field is not ({ Name: "secret_key" or "league_id" } or { Value: "+0" or "-0" }));

    /// <summary>The address may name the clan's owner instead of the caller, so only the login counts.</summary>
    static object SetScores(Call call, string kind)
    {
        var changes = ChangesScores(call.Fields);
        var group = changes ? Clans.Own(call, kind).Item1 : Clans.Asked(call, kind);
        if (changes)
            Scores.Set(call, group.Id);

        return new { profile_scores = Scores.Of(call.Db, group.Id) };
    }

    sealed record Held(string Holder, long Begun, long Until);

    static object Lock(Call call, string kind)
    {
        var (group, _) = Clans.Own(call, kind);
        var held = call.Db.One<Held>("SELECT holder, begun, until FROM clan_lock WHERE clan = @Id AND until > @Now", new { group.Id, call.Now });
        if (held != null && held.Holder != call.Player)
        {
            var holder = PublicUser.Attributes(call.Db, held.Holder);
            throw GroupRefusal.Locked(new
            {
                lock_time = Times(call, held),
                cur_owner = new Dictionary<string, object>(holder.Select(a => KeyValuePair.Create(a.Key, (object)a.Value))) { ["attribs"] = holder },
            });
        }

        var taken = new Held(call.Player, held?.Begun ?? call.Now, call.Now + call.Fields.Number("timeout", StandardLock, 1, LongestLock));
        call.Db.Do("""
            INSERT INTO clan_lock (clan, holder, begun, until) VALUES (@Id, @Holder, @Begun, @Until)
            ON CONFLICT (clan) DO UPDATE SET holder = @Holder, begun = @Begun, until = @Until
            """, new { group.Id, taken.Holder, taken.Begun, taken.Until });
        return new { lock_time = Times(call, taken) };
    }

    static object Times(Call call, Held held) => new
    {
        start_time = held.Begun,
        end_time = held.Until,
        remaining_time = held.Until - call.Now,
        current_time = call.Now,
    };
}
