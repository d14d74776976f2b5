using System.Text.Json;
using System.Text.Json.Nodes;

namespace Kestrova;

/// <summary>
/// Single records on the game's service, for the developers' console. Each has a few named texts and whole numbers, and is found by the
/// indexes of its table. Without a connected tester, no method does anything.
/// </summary>
public sealed class RecordStore(TesterNetwork tester) : DBManager
{
    const string Date = "Date";
    const string LoginsKey = "Logins";
    const string PlayersTable = "Players";

    sealed record Row(string Key, JsonObject Value)
    {
        public string Text(string name) => Value[name]?.ToString() ?? "";
    }

    static GameLog Log => Game.Current.Log;
    static string Now => $"{DateTime.UtcNow:yyyy-MM-dd HH:mm:ss}";

    void Ask(string op, string table, Action<List<Row>> done, Action<string> failed, params (string, string)[] fields) => tester.SendWithLogin(
        login => GameService.CallRecordStore(login, [("op", op), ("table", table), .. fields]),
        call =>
        {
            if (call.Succeeded)
                done([.. call.Reply["objects"].AsArray.Select(row => new Row(row["key"].AsString!, JsonNode.Parse($"{row["value"]}")!.AsObject()))]);
            else
                failed(call.Reason);
        });

    /// <summary>Selects records by the values of the index's fields, from the first field on. Nulls are left out.</summary>
    static (string, string)[] BuildIndexFields(string indexName, params string?[] indexedValues) =>
        [("index", indexName), ("path", JsonSerializer.Serialize(indexedValues.Where(value => value != null)))];

    void Save(string table, string key, JsonObject value) =>
        Ask("save", table, _ => { }, _ => { }, ("key", key), ("value", value.ToJsonString()));

    /// <summary>Adds a record with the fields of <paramref name="value"/>, and those in <paramref name="namesAndValues"/>: a name and its value in turn.</summary>
    void Create(string table, JsonObject value, string[] namesAndValues, Action done, Action<string> failed)
    {
        foreach (var pair in namesAndValues.Chunk(2).Where(pair => pair.Length == 2))
            value[pair[0]] = pair[1];

        Ask("create", table, _ => done(), failed, ("value", value.ToJsonString()));
    }

    static string[] GetValues(string[] namesAndValues) => [.. namesAndValues.Where((_, i) => i % 2 == 1)];

    static string JoinTrimmed(IEnumerable<string> values) => string.Join(',', values).TrimEnd(',');

    /// <summary>Loads the tester's record, and counts a login in it.</summary>
    public override void LoadPlayerObject(Action<string?> callback) => Ask("player", PlayersTable, rows =>
    {
        var player = rows[0].Value;
        player[LoginsKey] = ((int?)player[LoginsKey] ?? 0) + 1;
        Save(PlayersTable, "", player);
        callback(player.ToJsonString());
    }, error =>
    {
        Log.Error(error);
        callback(null);
    });

    /// <summary>Loads the first record whose first indexed field has this value.</summary>
    public override void LoadRecord(Action<object?> callback, string table, string indexName, string? indexedValue, string[] fields) =>
        Ask("one", table, rows => callback(rows is [var row, ..] ? JoinTrimmed(fields.Select(row.Text)) : null), Log.Warn, BuildIndexFields(indexName, indexedValue));

    /// <summary>Loads the records whose first indexed field has this value.</summary>
    public override void LoadRecords(Action<object?[]> callback, string table, string indexName, string? indexedValue, string[] fields) =>
        Ask("range", table, rows => callback([.. rows.Select(row => JoinTrimmed(fields.Select(row.Text)))]), Log.Error, BuildIndexFields(indexName, indexedValue));

    /// <summary>Calls back for each record between the two values, with its fields as "name=value". A failure calls back with null.</summary>
    public void LoadRecordsRange(Action<object?> callback, string table, string indexName, string[] indexedValues, string start, string stop, string[] fields) =>
        Ask("range", table, rows => rows.ForEach(row => callback(JoinTrimmed(fields.Select(field => $"{field}={row.Text(field)}")))), _ => callback(null),
            [.. BuildIndexFields(indexName, indexedValues), ("start", start), ("stop", stop)]);

    public override void SaveRecord(string table, string idField, string id, string field, object value) => Ask("byKey", table, rows =>
    {
        var record = rows.FirstOrDefault()?.Value ?? [];
        record[Date] = Now;
        record[idField] = id;
        record[field] = JsonSerializer.SerializeToNode(value);
        Save(table, id, record);
        Log.Note("Record saved");
    }, _ => { }, ("key", id));

    /// <summary>Adds a record, even if there is one with the same id.</summary>
    public override void SaveRecordEx(string table, string idField, string id, string[] namesAndValues) =>
        Create(table, new() { [Date] = Now, [idField] = id }, namesAndValues, () => Log.Note($"Record to table {table} saved"), Log.Error);

    /// <inheritdoc/>
    public override void SaveRecordUnique(string table, string indexName, string[] fields) => Ask("one", table, rows =>
    {
        if (rows is [var existing, ..])
        {
            Log.Note("Record already created" + existing.Value.ToJsonString());
            return;
        }

        Log.Note("no record found! creating unique");
        Create(table, [], fields, () => { }, _ => { });
    }, _ => Log.Note("Error in SaveRecordUnique"), BuildIndexFields(indexName, GetValues(fields)));

    /// <inheritdoc/>
    public override void DeleteRecord(string table, string indexName, string[] indexedValues) =>
        Ask("delete", table, _ => Log.Note("Deletion successful"), Log.Error, BuildIndexFields(indexName, indexedValues));

    /// <inheritdoc/>
    public override void DeleteRecords(string table, string indexName, string indexedValue) => DeleteRecord(table, indexName, [indexedValue]);
}
