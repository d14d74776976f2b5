using System.Collections;
using System.Globalization;

namespace Brevix;

/// One question to the backend, from its path to the event that tells how it ended:
/// BXRequest.Get($"wallet/{user}", tag).Add("name", value).Send(OnFailed, reply => …).
public sealed partial class BXRequest(HttpMethod method, BXPath path, string? tag)
{
    const string KeyField = "secret_key";

    /// They are left out of the log.
    static readonly string[] secrets = ["password", "token"];

    static readonly string[] comparisons = [">", "<", "=", "~="];   // ">=" and "<=" begin with one of them

    readonly List<(string Name, string Value)> fields = [(KeyField, BXManager.instance?.secret_key ?? "")];

    /// Given back with each event, so that whoever asked knows his answer.
    public readonly string? TAG = tag;

    /// How often it is tried, and how many seconds a try may take; 0 is what the settings say.
    public int Tries, Timeout;

    /// The answer is left out of the log.
    public bool IsSecret;

    /// What came with the last failed try, such as an error page.
    public string? error_output { get; private set; }

    public static BXRequest Get(BXPath path, string? tag) => new(HttpMethod.Get, path, tag);
    public static BXRequest Post(BXPath path, string? tag) => new(HttpMethod.Post, path, tag);

    /// Where it goes below the game's address, without its fields.
    public string GetURL() => path.ToString();

    /// A null is left out. A name may come more than once.
    public BXRequest Add(string name, object? value)
    {
        if (value != null)
            fields.Add((name, FieldText(value)));
        return this;
    }

    /// A field for each entry, its name behind the prefix.
    public BXRequest AddEach<T>(string prefix, IEnumerable<KeyValuePair<string, T>>? entries)
    {
        foreach (var (name, value) in entries ?? [])
            Add(name.StartsWith(prefix) ? name : prefix + name, value);
        return this;
    }

    /// Conditions of a search: a name and its value, which may begin with &gt;, &lt;, &gt;=, &lt;=, = or ~= (contains).
    public BXRequest AddQueries(IReadOnlyDictionary<string, string> queries)
    {
        foreach (var (name, value) in queries)
            Add("query", name + (comparisons.Any(value.StartsWith) ? "" : "=") + value);
        return this;
    }

    public BXRequest AddUser(BXUser user) => Add("mode", user.mode).Add("id", user.id);

    public BXRequest AddUser(string prefix, BXUser user) =>
        Add($"{prefix}:mode", user.mode ?? "").Add($"{prefix}:id", user.id ?? "");

    static string FieldText(object value) => value switch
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
