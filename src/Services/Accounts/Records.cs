using System.Text.Json;

namespace Services;

/// <summary>
/// A small store of records for the developers' console. All players can read them. Only the player who made a record can change it;
/// the player for whom it is can delete it, too.
/// </summary>
static class Records
{
    const int MaxShown = 10;
    const int MaxOwned = 1000;
    const int MaxRead = 1000;
    const int MaxValueLength = 1024;
    const int MaxKeyLength = 100;

    /// <summary>The index of each table, and the members of records by which it finds them.</summary>
    static readonly Dictionary<string, (string Name, string[] Members)> indexes = new()
    {
        ["Friends"] = ("ByFriender", ["Friender", "Friendee"]),
        ["Scores"] = ("ByFBID", ["FBID"]),
        ["Challenges"] = ("ByFBID", ["FBID"]),
        ["Gifts"] = ("ByFBID", ["FBID"]),
    };

    sealed record Record(string Id, string Owner, string Value);

    public static void Map(GameEndpoints endpoints) => endpoints.Post("store/", changes: fields => fields["op"] is "create" or "save" or "delete", call => call.Fields["op"] switch
    {
        "player" => Show([Find(call, "Players", call.Player) ?? new(call.Player, call.Player, "{}")]),
        "byKey" => Show(Find(call, RequireTable(call), call.Fields["key"] ?? "") is { } record ? [record] : []),
        "one" => Show(FindRange(call).Take(1)),
        "range" => Show(FindRange(call).Take(MaxShown)),
        "create" => Save(call, RequireTable(call), $"{Guid.NewGuid():N}"),
        "save" => call.Fields["table"] == "Players" ? Save(call, "Players", call.Player) : Save(call, RequireTable(call), call.Fields.RequireText("key")),
        "delete" => Delete(call),
        _ => throw GameEndpoints.CreateRefusal("'op' must be player, byKey, one, range, create, save or delete."),
    });

    static string RequireTable(Call call) => call.Fields["table"] is { } table && indexes.ContainsKey(table)
        ? table
        : throw GameEndpoints.CreateRefusal($"'table' must be one of {string.Join(", ", indexes.Keys)}.");

    static object Show(IEnumerable<Record> records) =>
        new { objects = records.Select(record => new { key = record.Id, value = JsonElement.Parse(record.Value) }).ToList() };

    static Record? Find(Call call, string table, string id) =>
        call.Db.One<Record>("SELECT id, owner, value FROM record WHERE of = @table AND id = @id", new { table, id });

    /// <summary>
    /// Records whose indexed members begin with 'path', and whose next member lies between 'start' and 'stop'. <paramref name="sqlFilter"/> is SQL that leaves
    /// out other records; it may use '@Player' and '@playerDigest'.
    /// </summary>
    static IEnumerable<Record> FindRange(Call call, string sqlFilter = "")
    {
        var table = RequireTable(call);
        var path = call.Fields.Json<string[]>("path") ?? [];
        var (index, members) = indexes[table];
        if (index != call.Fields["index"] || path.Length > members.Length)
            throw GameEndpoints.CreateRefusal($"'index' must be {index}, and 'path' have at most {members.Length} parts.");

        var start = call.Fields["start"] ?? "";
        var stop = call.Fields["stop"] ?? "";
        // These two only narrow the query down, the second one to records that contain its text anywhere. The members themselves are compared below.
        var first = Secret.Digest(path.FirstOrDefault() ?? "");
        var second = EscapeJson(path.ElementAtOrDefault(1));
        var pathFilter = path.Length == 0 ? sqlFilter : sqlFilter + " AND id IN (SELECT id FROM record_key WHERE of = @table AND first = @first)";
        var orderColumn = pathFilter == "" ? "made" : "+made";   // without the plus SQLite would go through all records by their time
        return call.Db.All<Record>($"""
            SELECT id, owner, value FROM record WHERE of = @table {pathFilter} AND (@second = '' OR replace(value, @second, '') <> value)
            ORDER BY {orderColumn}, id LIMIT @MaxRead
            """, new { table, first, second, MaxRead, call.Player, playerDigest = Secret.Digest(call.Player) }).Where(record =>
        {
            var value = JsonElement.Parse(record.Value);
            string Member(int i) => i < members.Length && value.TryGetProperty(members[i], out var member) ? member.ToString() : "";
            var next = Member(path.Length);
            return path.Select((part, i) => Member(i) == part).All(fits => fits)
                && (start == "" || string.CompareOrdinal(next, start) >= 0) && (stop == "" || string.CompareOrdinal(next, stop) <= 0);
        });
    }

    /// <summary>Writes down the record's first indexed member, so that a search needn't read all records.</summary>
    static void Index(Db db, string table, Record record)
    {
        var first = "";
        if (indexes.TryGetValue(table, out var index) && JsonElement.Parse(record.Value).TryGetProperty(index.Members[0], out var firstMember))
            first = $"{firstMember}";

        db.Execute("""
            INSERT INTO record_key (of, id, owner, first) VALUES (@table, @Id, @Owner, @first) ON CONFLICT (of, id) DO UPDATE SET first = @first
            """, new { table, record.Id, record.Owner, first = Secret.Digest(first) });
    }

    /// <summary>Indexes the records that older versions of the services have left without a key.</summary>
    public static void Index(Db db)
    {
        foreach (var (table, id, owner, value) in db.All<(string, string, string, string)>(
            "SELECT of, id, owner, value FROM record WHERE NOT EXISTS (SELECT id FROM record_key WHERE record_key.of = record.of AND record_key.id = record.id)"))
            Index(db, table, new(id, owner, value));
    }

    /// <summary>A text as it stands in a record's JSON.</summary>
    static string EscapeJson(string? text) => JsonSerializer.Serialize(text ?? "")[1..^1];

    static object Save(Call call, string table, string id)
    {
        var value = JsonSerializer.Serialize(call.Fields.Json<Dictionary<string, JsonElement>>("value"));
        if (value == "null" || value.Length > MaxValueLength || id.Length is 0 or > MaxKeyLength)
            throw GameEndpoints.CreateRefusal($"'value' must be a JSON object of at most {MaxValueLength} characters, and 'key' have 1 to {MaxKeyLength}.");

        if ((Find(call, table, id)?.Owner ?? call.Player) != call.Player)
            throw GameEndpoints.CreateRefusal("'key' names another player's record.");

        call.Db.Execute("""
            INSERT INTO record (of, id, owner, value, made) VALUES (@table, @id, @Player, @value, @Now) ON CONFLICT (of, id) DO UPDATE SET value = @value
            """, new { table, id, call.Player, value, call.Now });
        Index(call.Db, table, new(id, call.Player, value));
        return call.Db.One<long>("SELECT count(*) FROM record WHERE owner = @Player", new { call.Player }) <= MaxOwned
            ? Show([new(id, call.Player, value)])
            : throw GameEndpoints.CreateRefusal($"A player can have at most {MaxOwned} records.");
    }

    static bool IsFor(string player, Record record) =>
        JsonElement.Parse(record.Value).TryGetProperty("FBID", out var receiver) && receiver.ToString() == player;

    static object? Delete(Call call)
    {
        const string ownFilter = "AND id IN (SELECT id FROM record WHERE owner = @Player UNION ALL SELECT id FROM record_key WHERE of = @table AND first = @playerDigest)";
        foreach (var record in FindRange(call, ownFilter).Where(record => record.Owner == call.Player || IsFor(call.Player, record)).ToList())
            foreach (var table in new[] { "record", "record_key" })
                call.Db.Execute($"DELETE FROM {table} WHERE of = @of AND id = @Id", new { of = RequireTable(call), record.Id });

        return null;
    }
}
