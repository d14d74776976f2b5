namespace Brevix;

/// An object of a reply, its members in the order in which they were written. Values are texts, whole numbers (long),
/// fractions (double), truths (bool), lists and further objects. 12 is no fraction and 12.0 no whole number: to read one
/// as the other is an error, and so is a missing member.
public sealed class JsonMap : OrderedDictionary<string, object?>
{
    public JsonMap() { }
    public JsonMap(IEnumerable<KeyValuePair<string, object?>> members) : base(members) { }

    /// There, and not null.
    public bool Has(string key) => TryGetValue(key, out var value) && value != null;

    public T Get<T>(string key) => As<T>(this[key], key);

    /// The member must be there, but may be null.
    public T? GetOrNull<T>(string key) => this[key] is { } value ? As<T>(value, key) : default;

    /// A member that may be missing or null.
    public T? Find<T>(string key) => Has(key) ? Get<T>(key) : default;

    /// A member that may be missing or null, and what holds then.
    public T Find<T>(string key, T otherwise) => Has(key) ? Get<T>(key) : otherwise;

    /// The elements of a list, which are all of one kind.
    public List<T> All<T>(string key) => [.. Get<List<object?>>(key).Select(element => As<T>(element, key))];

    /// The members as texts, whatever their kind.
    public IEnumerable<KeyValuePair<string, string?>> Texts =>
        this.Select(member => KeyValuePair.Create(member.Key, WireJson.TextOf(member.Value)));

    static T As<T>(object? value, string key) => value is T it
        ? it
        : throw new FormatException($"\"{key}\" is no {typeof(T).Name}: {WireJson.Write(value)}");
}
