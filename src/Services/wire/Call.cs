namespace Services;

/// One request while it is answered: what was asked, by whom, and the store in the state of this moment.
public sealed class Call(Realm realm, Db db, HttpContext http, Fields fields, IReadOnlyDictionary<string, string> pieces)
{
    /// What is done once the changes are safe.
    public readonly List<Action> Afterwards = [];

    public Realm Realm => realm;
    public Db Db => db;
    public HttpContext Http => http;
    public Fields Fields => fields;

    /// The player whose login was checked. Empty where none is asked for.
    public string Player { get; set; } = "";

    public string Prepared { get; init; } = "";

    /// Seconds since 1970.
    public long Now => realm.Now;

    /// A named piece of the address.
    public string this[string piece] => pieces[piece];

    /// The body, where it is JSON.
    public T? Body<T>() where T : class => fields.Json<T>(Fields.Body);

    public string? Header(string name) => http.Request.Headers[name] is [{ Length: > 0 and <= 200 } text] ? text : null;
}
