namespace Services;

/// <summary>One request while it is answered: what was asked, by whom, and the store in the state of this moment.</summary>
public sealed class Call(ServiceContext context, Db db, HttpContext http, Fields fields, IReadOnlyDictionary<string, string> pieces)
{
    readonly Dictionary<string, int> counted = [];

    /// <summary>Actions that run once the changes are committed.</summary>
    public readonly List<Action> AfterCommit = [];

    public ServiceContext Context => context;
    public Db Db => db;
    public HttpContext Http => http;
    public Fields Fields => fields;

    /// <summary>The player whose login was checked. Empty where none is asked for.</summary>
    public string Player { get; set; } = "";

    /// <summary>The result of the functions 'prepare' or 'prepareWithDatabase' with which the request was mapped. They run before this change.</summary>
    public object? PreparationResult { get; init; }

    /// <summary>Seconds since 1970.</summary>
    public long Now => context.Now;

    /// <summary>A named piece of the address.</summary>
    public string this[string piece] => pieces[piece];

    /// <summary>The body, where it is JSON.</summary>
    public T? Body<T>() where T : class => fields.Json<T>(Fields.BodyName);

    /// <summary>
    /// Throws a <see cref="Refusal"/> when something was done too often: more than <paramref name="burst"/> times at once, or in the long run more than
    /// <paramref name="perMinute"/> times a minute. <paramref name="limitName"/> says what is done and who does it, such as "feed ADA": each name has a limit
    /// of its own. A transaction that runs again doesn't count again.
    /// </summary>
    public void LimitRate(string limitName, double perMinute, double? burst = null)
    {
        var count = counted.GetValueOrDefault(limitName) + 1;
        var countedBefore = http.Items[limitName] as int? ?? 0;
        counted[limitName] = count;
        if (count <= countedBefore)
            return;

        context.RateLimiter.Take(limitName, perMinute, 1, burst);
        http.Items[limitName] = count;
    }

    /// <summary>The address from which the request comes. Limits for players without a checked login count by it.</summary>
    public string Address => RateLimiter.GetAddressKey(http);

    public string? Header(string name) => http.Request.Headers[name] is [{ Length: > 0 and <= 200 } text] ? text : null;
}
