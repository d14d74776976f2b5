using System.Text.Json;

namespace Services;

/// <summary>Things that players and clans own, of the kinds in data/services/items.json.</summary>
static class Items
{
    const long MaxUnits = 1_000_000_000;
    const int MaxMapLength = 16 * 1024;

    sealed record OwnedItem(string Item, long Units, string Attributes, string Resources, string Location);

    public static void Map(BackendEndpoints endpoints)
    {
        endpoints.Get("inventory/list", Access.Player, call => new { items = call.Context.Data.Items.Values });
        endpoints.Get("inventory/item/{item}", Access.Player, call => new { item = call.Context.Data.Items[RequireItemId(call, call["item"])] });
        endpoints.PostReadOnly("inventory/items", Access.Player, call => new
        {
            items = call.Fields.GetAll("item_id").Select(id => call.Context.Data.Items[RequireItemId(call, id)]),
        });

        const string userAddress = $"inventory/user/{BackendEndpoints.PlayerPath}";
        const string itemAddress = userAddress + "/{item}";
        endpoints.Get(userAddress + "/list", Access.PlayerInPath, call => new { items = GetAll(call, call.Player) });
        foreach (var (action, sign) in new[] { ("acquire", +1), ("credit", +1), ("debit", -1), ("release", -1) })
            endpoints.Post($"{itemAddress}/{action}", Access.PlayerInPath, call => Change(call, call.Player, call["item"], sign));

        endpoints.Post(itemAddress + "/transfer", Access.PlayerInPath, call =>
        {
            var receiver = RequireReceiver(call);
            if (!Clans.AreInSameClan(call.Db, call.Player, receiver))
                throw Refusal.NotAllowed("Items can be transferred only between members of one clan.");

            return Transfer(call, call["item"], call.Player, receiver);
        });
        endpoints.Post(itemAddress, Access.PlayerInPath, call => UpdateDetails(call, call.Player, call["item"], replacesAll: true));
        endpoints.Post(userAddress + "/clear", Access.PlayerInPath, Clear);
    }

    /// <summary>The id of a kind of item as the data spell it. Throws if there is no such kind.</summary>
    public static string RequireItemId(Call call, string id) =>
        Ids.Normalize(id) is { } item && call.Context.Data.Items.ContainsKey(item) ? item : throw Refusal.NotFound("There is no such item.");

    public static IEnumerable<object> GetAll(Call call, string owner) =>
        call.Db.All<OwnedItem>("SELECT item, units, attributes, resources, location FROM item WHERE owner = @owner AND units > 0 ORDER BY item", new { owner })
            .Select(owned => Show(call, owned));

    static object Show(Call call, OwnedItem owned)
    {
        var kind = call.Context.Data.Items[owned.Item].EnumerateObject().ToDictionary(member => member.Name, member => (object)member.Value);
        kind["units"] = owned.Units;
        kind["attribs"] = JsonElement.Parse(owned.Attributes);
        kind["resources"] = JsonElement.Parse(owned.Resources);
        kind["location"] = JsonElement.Parse(owned.Location);
        kind["blocked"] = false;
        return kind;
    }

    static object Show(Call call, string owner, string item) => new
    {
        item = Show(call, call.Db.One<OwnedItem>(
            "SELECT item, units, attributes, resources, location FROM item WHERE owner = @owner AND item = @item", new { owner, item })!),
    };

    static long RequireUnits(Call call)
    {
        var units = call.Fields.GetNumber("units", 1, 0, int.MaxValue);
        return units > 0 ? units : throw Refusal.BadRequest("'units' must be 1 or more.");
    }

    public static object Change(Call call, string owner, string id, int sign)
    {
        var item = RequireItemId(call, id);
        Add(call.Db, owner, item, sign * RequireUnits(call));
        return Show(call, owner, item);
    }

    public static void Add(Db db, string owner, string item, long units)
    {
        var left = db.One<long>("""
            INSERT INTO item (owner, item, units, attributes, resources, location) VALUES (@owner, @item, @units, '{}', '{}', '{}')
            ON CONFLICT (owner, item) DO UPDATE SET units = item.units + @units
            RETURNING units
            """, new { owner, item, units });
        if (left is < 0 or > MaxUnits)
            throw Refusal.NotEnough();   // also for a player who would own too many
    }

    /// <summary>The player or group that shall get an item.</summary>
    public static string RequireReceiver(Call call)
    {
        var id = call.Fields.RequireText("target_id");
        if (call.Fields["target_type"] is { } type && type.StartsWith("groups:"))
            return Clans.Find(call.Db, type["groups:".Length..], id)?.Id ?? throw Refusal.NotFound("There is no such group.");

        var (mode, name) = id.StartsWith('{') ? call.Fields.Json<Friends.PlayerReference>("target_id")! : new("username", id);
        return Players.Find(call.Db, mode, name) ?? throw Refusal.NoProfile();
    }

    public static object Transfer(Call call, string id, string from, string to)
    {
        var item = RequireItemId(call, id);
        var units = RequireUnits(call);
        Add(call.Db, from, item, -units);
        Add(call.Db, to, item, units);
        return Show(call, from, item);
    }

    public static object UpdateDetails(Call call, string owner, string id, bool replacesAll)
    {
        var item = RequireItemId(call, id);
        var owned = call.Db.One<OwnedItem>("SELECT item, units, attributes, resources, location FROM item WHERE owner = @owner AND item = @item", new { owner, item })
            ?? throw Refusal.NotFound("The player or group doesn't have this item.");
        string MergeField<T>(string field, string before)
        {
            if (call.Fields.Json<Dictionary<string, T>>(field) is not { } given)
                return before;

            var all = replacesAll ? [] : JsonSerializer.Deserialize<Dictionary<string, T>>(before)!;
            foreach (var (name, value) in given)
                all[name] = value;

            var text = Reply.Json(all);
            return text.Length <= MaxMapLength ? text : throw Refusal.Limit($"'{field}' must have at most {MaxMapLength} characters in all.");
        }
        call.Db.Execute("UPDATE item SET attributes = @attributes, resources = @resources, location = @location WHERE owner = @owner AND item = @item", new
        {
            owner,
            item,
            attributes = MergeField<string>("attribs", owned.Attributes),
            resources = MergeField<long>("resources", owned.Resources),
            location = MergeField<string>("location", owned.Location),
        });
        return Show(call, owner, item);
    }

    static object? Clear(Call call)
    {
        if (call.Fields.RequireText("item_ids") == "all")
            call.Db.Execute("DELETE FROM item WHERE owner = @Player", new { call.Player });
        else
            foreach (var item in (call.Fields.Json<string[]>("item_ids") ?? []).Select(id => RequireItemId(call, id)))
                call.Db.Execute("DELETE FROM item WHERE owner = @Player AND item = @item", new { call.Player, item });

        return null;
    }
}
