using Brevix;

namespace Kestrova;

/// <summary>Values that the members of a room share: texts, booleans, and numbers that keep their type. In JSON, a number is an object: {"i":5}.</summary>
public sealed class RoomValues : OrderedDictionary<string, object?>
{
    /// <summary>Null or 0 when the value is missing or has another type.</summary>
    public T? Find<T>(string key) => TryGetValue(key, out var value) && value is T result ? result : default;

    /// <summary>Applies changes. Null removes a value.</summary>
    public void Merge(RoomValues changes)
    {
        foreach (var (key, value) in changes)
            if (value == null)
                Remove(key);
            else
                this[key] = value;
    }

    public static RoomValues Read(JsonMap? map)
    {
        var values = new RoomValues();
        foreach (var (key, value) in map ?? [])
            values[key] = ReadValue(value);

        return values;
    }

    static object? ReadValue(object? value)
    {
        if (value is not JsonMap { Count: 1 } record)
            return value;

        return record.First() switch
        {
            ("b", long number) => (byte)number,
            ("i", long number) => (int)number,
            ("l", long number) => number,
            ("d", var number) => Convert.ToDouble(number),
            ("f", List<object?> numbers) => numbers.Select(Convert.ToSingle).ToArray(),
            _ => null,
        };
    }

    public JsonMap ToJsonMap()
    {
        var map = new JsonMap();
        foreach (var (key, value) in this)
            map[key] = ToJsonValue(value);

        return map;
    }

    public static object? ToJsonValue(object? value) => value switch
    {
        byte => CreateRecord("b", value),
        int => CreateRecord("i", value),
        long => CreateRecord("l", value),
        double => CreateRecord("d", value),
        float[] => CreateRecord("f", value),
        object?[] list => list.Select(ToJsonValue).ToList(),
        RoomValues table => table.ToJsonMap(),
        _ => value,
    };

    static JsonMap CreateRecord(string kind, object value) => new() { [kind] = value };

    /// <summary>Reads the data of an event: a table, or a list of values.</summary>
    public static object? ReadAny(object? data) => data switch
    {
        List<object?> list => list.Select(ReadValue).ToArray(),
        JsonMap table => Read(table),
        _ => data,
    };
}
