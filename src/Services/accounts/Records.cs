using System.Text.Json;

namespace Services;

/// A small store of loose records for the developers' console. Everybody reads them. Only who made one changes it, and who it is for may delete it, too.
static class Records
{
    const int MostShown = 10, MostOwned = 1000, MostRead = 1000, Longest = 1024;

    /// Which members of its records each index goes by.
    static readonly Dictionary<string, string[]> indexes = new()
    {
        ["Friends.ByFriender"] = ["Friender", "Friendee"],
        ["Scores.ByFBID"] = ["FBID"],
        ["Challenges.ByFBID"] = ["FBID"],
        ["Gifts.ByFBID"] = ["FBID"],
    };

    sealed record Record(string Id, string Owner, string Value);

    public static void Map(GameWire to) => to.Change("store/", fields => fields["op"] is "create" or "save" or "delete", call => call.Fields["op"] switch
    {
        "player" => Show([Find(call, "Players", call.Player) ?? new(call.Player, call.Player, "{}")]),
        "byKey" => Show(Find(call, Table(call), call.Fields["key"] ?? "") is { } record ? [record] : []),
        "one" => Show(Range(call).Take(1)),
        "range" => Show(Range(call).Take(MostShown)),
        "create" => Save(call, Table(call), $"{Guid.NewGuid():N}"),
        "save" => call.Fields["table"] == "Players" ? Save(call, "Players", call.Player) : Save(call, Table(call), call.Fields.Text("key")),
        "delete" => Delete(call),
        _ => throw GameWire.Because("There is no such operation"),
    });

    static string Table(Call call) =>
        call.Fields["table"] is "Friends" or "Scores" or "Challenges" or "Gifts" ? call.Fields["table"]! : throw GameWire.Because("There is no such table");

    static object Show(IEnumerable<Record> records) =>
        new { objects = records.Select(record => new { key = record.Id, value = JsonElement.Parse(record.Value) }).ToList() };

    static Record? Find(Call call, string table, string id) =>
        call.Db.One<Record>("SELECT id, owner, value FROM record WHERE of = @table AND id = @id", new { table, id });

    /// Those whose indexed members begin with the path, and whose next one lies between start and stop.
    static IEnumerable<Record> Range(Call call)
    {
        var (table, path) = (Table(call), call.Fields.Json<string[]>("path") ?? []);
        if (!indexes.TryGetValue($"{table}.{call.Fields["index"]}", out var members) || path.Length > members.Length)
            throw GameWire.Because("There is no such index");
        var (start, stop) = (call.Fields["start"] ?? "", call.Fields["stop"] ?? "");
        var (first, second) = (Written(path.ElementAtOrDefault(0)), Written(path.ElementAtOrDefault(1)));
        return call.Db.All<Record>("""
            SELECT id, owner, value FROM record WHERE of = @table
                AND (@first = '' OR replace(value, @first, '') <> value) AND (@second = '' OR replace(value, @second, '') <> value)
            ORDER BY made, id LIMIT @MostRead
            """, new { table, first, second, MostRead }).Where(record =>
        {
            var value = JsonElement.Parse(record.Value);
            string Member(int i) => i < members.Length && value.TryGetProperty(members[i], out var member) ? member.ToString() : "";
            var next = Member(path.Length);
            return path.Select((part, i) => Member(i) == part).All(fits => fits)
                && (start == "" || string.CompareOrdinal(next, start) >= 0) && (stop == "" || string.CompareOrdinal(next, stop) <= 0);
        });
    }

    /// As it stands in a record.
    static string Written(string? text) => JsonSerializer.Serialize(text ?? "")[1..^1];

    static object Save(Call call, string table, string id)
    {
        var value = JsonSerializer.Serialize(call.Fields.Json<Dictionary<string, JsonElement>>("value"));
        if (value == "null" || value.Length > Longest || id.Length is 0 or > 100)
            throw GameWire.Because("This is no record");
        if ((Find(call, table, id)?.Owner ?? call.Player) != call.Player)
            throw GameWire.Because("This record is somebody else's");
        call.CountKept(value.Length);
        call.Db.Do("""
            INSERT INTO record (of, id, owner, value, made) VALUES (@table, @id, @Player, @value, @Now) ON CONFLICT (of, id) DO UPDATE SET value = @value
            """, new { table, id, call.Player, value, call.Now });
        return call.Db.One<long>("SELECT count(*) FROM record WHERE owner = @Player", new { call.Player }) <= MostOwned
            ? Show([new(id, call.Player, value)])
            : throw GameWire.Because("There are too many records");
    }

    static bool IsFor(string player, Record record) =>
        JsonElement.Parse(record.Value).TryGetProperty("FBID", out var receiver) && receiver.ToString() == player;

    static object? Delete(Call call)
    {
        foreach (var record in Range(call).Where(record => record.Owner == call.Player || IsFor(call.Player, record)).ToList())
            call.Db.Do("DELETE FROM record WHERE of = @table AND id = @Id", new { table = Table(call), record.Id });
        return null;
    }
}
