namespace Brevix;

/// <summary>
/// A JSON object, its members in the order in which they were written. Values are texts, whole numbers (long), fractions (double),
/// booleans, lists and objects. 12 is only a whole number, and 12.0 only a fraction: reading one as the other is an error, and so
/// is reading a missing member.
/// </summary>
public sealed class JsonMap : OrderedDictionary<string, object?>
{
    /// <summary>True if the member exists and isn't null.</summary>
    public bool HasValue(string key) => TryGetValue(key, out var value) && value != null;

    public T Get<T>(string key) => As<T>(this[key], key);

    /// <summary>Reads a member that must exist, but may be null.</summary>
    public T? GetNullable<T>(string key) => this[key] is { } value ? As<T>(value, key) : default;

    /// <summary>Reads a member that may be missing or null.</summary>
    public T? Find<T>(string key) => HasValue(key) ? Get<T>(key) : default;

    /// <summary>Reads a member; <paramref name="defaultValue"/> if it is missing or null.</summary>
    public T Find<T>(string key, T defaultValue) => HasValue(key) ? Get<T>(key) : defaultValue;

    /// <summary>Reads a list whose elements are all of one type.</summary>
    public List<T> GetList<T>(string key) => [.. Get<List<object?>>(key).Select(element => As<T>(element, key))];

    /// <summary>Reads a list of objects that comes with its length; with "count" 0 the list may be missing.</summary>
    public List<JsonMap> GetListOrEmpty(string key) => Get<long>("count") > 0 ? GetList<JsonMap>(key) : [];

    /// <summary>
    /// Replaces the map's entries with the members of an object in this one. If that is missing, or any member is unreadable, the map
    /// stays as it is.
    /// </summary>
    public void ReadInto<T>(string key, IDictionary<string, T> map, Func<JsonMap, string, T> read) =>
        Find<JsonMap>(key)?.ReadInto(map, read);

    /// <summary>Replaces the map's entries with all members. If any is unreadable, the map stays as it is.</summary>
    public void ReadInto<T>(IDictionary<string, T> map, Func<JsonMap, string, T> read)
    {
        var values = Keys.Select(name => (name, read(this, name))).ToArray();
        map.Clear();
        foreach (var (name, value) in values)
            map[name] = value;
    }

    public static string? ReadText(JsonMap from, string key) => from.GetNullable<string>(key);
    public static float ReadFloat(JsonMap from, string key) => (float)from.Get<double>(key);
    public static Guid ReadId(JsonMap from, string key) => Guid.Parse(from.Get<string>(key));

    /// <summary>All members as texts, whatever their type.</summary>
    public IEnumerable<KeyValuePair<string, string?>> MembersAsText =>
        this.Select(member => KeyValuePair.Create(member.Key, WireJson.TextOf(member.Value)));

    static T As<T>(object? value, string key) => value is T result
        ? result
        : throw new FormatException($"\"{key}\" is no {typeof(T).Name}: {WireJson.Write(value)}");
}
