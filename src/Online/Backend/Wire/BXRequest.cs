using System.Collections;
using System.Globalization;

namespace Brevix;

/// <summary>
/// A request to the backend, from its path to the event that tells how it ended:
/// BXRequest.Get($"wallet/{user}", tag).Add("name", value).Send(OnFailed, reply =&gt; …).
/// </summary>
public sealed partial class BXRequest(HttpMethod method, BXPath path, string? tag)
{
    const string KeyField = "secret_key";

    /// <summary>These fields are left out of the log.</summary>
    static readonly string[] secrets = [KeyField, "password", "token"];

    static readonly string[] comparisons = [">", "<", "=", "~="];   // ">=" and "<=" begin with one of them

    readonly List<(string Name, string Value)> fields = [(KeyField, BXManager.instance?.secret_key ?? "")];

    /// <summary>Returned with each event, so that callers recognise their own replies.</summary>
    public readonly string? TAG = tag;

    /// <summary>0 means as in <see cref="BXManager.connectionSettings"/>.</summary>
    public int Tries;

    /// <summary>Seconds for each try; 0 means as in <see cref="BXManager.connectionSettings"/>.</summary>
    public int Timeout;

    /// <summary>Keeps the reply out of the log.</summary>
    public bool IsSecret;

    /// <summary>The body of the last failed reply, such as an error page.</summary>
    public string? error_output { get; private set; }

    public static BXRequest Get(BXPath path, string? tag) => new(HttpMethod.Get, path, tag);
    public static BXRequest Post(BXPath path, string? tag) => new(HttpMethod.Post, path, tag);

    /// <summary>The path below the game's address, without its fields.</summary>
    public string GetURL() => path.ToString();

    /// <summary>Adds a field; null is left out. A name may come more than once.</summary>
    public BXRequest Add(string name, object? value)
    {
        if (value != null)
            fields.Add((name, FormatField(value)));

        return this;
    }

    public BXRequest AddEach<T>(IEnumerable<KeyValuePair<string, T>>? entries) => AddEach("", entries);

    /// <summary>Adds a field for each entry, with the prefix before its name.</summary>
    public BXRequest AddEach<T>(string prefix, IEnumerable<KeyValuePair<string, T>>? entries)
    {
        foreach (var (name, value) in entries ?? [])
            Add(name.StartsWith(prefix) ? name : prefix + name, value);

        return this;
    }

    /// <summary>Adds a search's conditions: a name and its value, which may begin with &gt;, &lt;, &gt;=, &lt;=, = or ~= (contains).</summary>
    public BXRequest AddQueries(IReadOnlyDictionary<string, string> queries)
    {
        foreach (var (name, value) in queries)
            Add("query", name + (comparisons.Any(value.StartsWith) ? "" : "=") + value);

        return this;
    }

    public BXRequest AddUser(BXUser user) => Add("mode", user.mode).Add("id", user.id);

    public BXRequest AddUser(string prefix, BXUser user) =>
        Add($"{prefix}:mode", user.mode ?? "").Add($"{prefix}:id", user.id ?? "");

    static string FormatField(object value) => value switch
    {
        string text => text,
        bool truth => truth ? "1" : "0",
        double number => number.ToString("G15", CultureInfo.InvariantCulture),
        float number => number.ToString("G7", CultureInfo.InvariantCulture),
        Enum member => member.ToString().ToLowerInvariant(),
        Guid id => id.ToString(BXManager.GUID_FORMAT_STRING),
        IEnumerable => WireJson.Write(value),
        _ => Convert.ToString(value, CultureInfo.InvariantCulture)!,
    };
}
