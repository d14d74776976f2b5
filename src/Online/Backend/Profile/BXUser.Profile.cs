namespace Brevix;

public sealed partial class BXUser
{
    /// <summary>
    /// Creates a profile. <paramref name="mode"/> says what kind of id <paramref name="id"/> is, such as "username" or "fb".
    /// <paramref name="password"/> is for later logins. Throws if <paramref name="attrs"/> has the attribute that holds the id.
    /// </summary>
    public static void Create(string mode, string id, IReadOnlyDictionary<string, string>? attrs = null, string? TAG = null,
        string? password = null)
    {
        var user = new BXUser(mode, id);
        foreach (var (name, value) in attrs ?? new Dictionary<string, string>())
            user.allAttributes.Add(name, value);

        BXRequest.Post($"profile/{user}/new", TAG)
            .Add("password", password)
            .AddEach("attrib:", NullsToEmpty(user.allAttributes))
            .Send(Events.UserProfile.OnProfileCreationFailed, _ => () => Events.UserProfile.OnProfileCreated.Raise(user, TAG));
    }

    /// <summary>Makes this the current user. Raises the event only after the profile was fetched, too.</summary>
    public void Login(string? password = null, string? TAG = null) =>
        BXRequest.Post($"profile/{this}/login", TAG)
            .Add("password", string.IsNullOrEmpty(password) ? null : password)
            .Send(Events.UserProfile.OnLoginFailed, _ =>
            {
                BXManager.User = this;
                return () => FetchProfile(Events.UserProfile.OnLoginSucceeded, TAG, error =>
                {
                    Events.UserProfile.OnProfileRetrievalFailed.Raise(error, TAG);
                    Events.UserProfile.OnLoginFailed.Raise(error, TAG);
                });
            });

    public void Logout(string? TAG = null) =>
        BXRequest.Get($"profile/{this}/logout", TAG)
            .Send(Events.UserProfile.OnLogoutFailed, _ => () => Events.UserProfile.OnLogoutSucceeded.Raise(this, TAG));

    public void RefreshProfile(string? TAG = null) => FetchProfile(Events.UserProfile.OnProfileRetrieved, TAG,
        error => Events.UserProfile.OnProfileRetrievalFailed.Raise(error, TAG));

    void FetchProfile(RequestSignal<BXUser> done, string? tag, Action<BXException> failed) =>
        BXRequest.Get($"profile/{this}", tag).Send(failed, reply =>
        {
            update(reply);
            return () => done.Raise(this, tag);
        });

    /// <summary>Reads the attributes before they are changed. Success raises no event; a failure counts as a failed change.</summary>
    internal BXRequest ReadAttributes(string? TAG, Action<IReadOnlyDictionary<string, string?>> read)
    {
        var request = BXRequest.Get($"profile/{this}", TAG);
        request.Send(Events.UserProfile.OnProfileUpdateFailed, reply =>
        {
            var attributes = Read(reply).attribs;
            return () => read(attributes);
        });
        return request;
    }

    /// <summary>
    /// Sends the attributes that SetAttribute has changed since the last time. Without any it returns null and raises no event.
    /// The server refuses the change if an attribute in <paramref name="expectedServerValues"/> has another value there.
    /// </summary>
    public BXRequest? UpdateProfile(string? TAG = null, IReadOnlyDictionary<string, string>? expectedServerValues = null)
    {
        if (changedAttributes.Count == 0)
            return null;

        var sent = changedAttributes.ToArray();
        var request = BXRequest.Post($"profile/{this}", TAG).AddEach("attrib:", NullsToEmpty(sent)).AddEach("known:", expectedServerValues);
        request.Send(Events.UserProfile.OnProfileUpdateFailed, _ =>
        {
            foreach (var (name, value) in sent)
            {
                if (name == IdAttribute && !string.IsNullOrEmpty(value))
                    id = value;

                if (changedAttributes.TryGetValue(name, out var currentValue) && currentValue == value)   // else it has changed again meanwhile
                    changedAttributes.Remove(name);
            }

            return () => Events.UserProfile.OnProfileUpdated.Raise(this, TAG);
        });
        return request;
    }

    /// <summary>Undoes a change that the server has refused, so that it isn't sent again.</summary>
    internal void RevertAttribute(string attribute, string? oldValue)
    {
        changedAttributes.Remove(attribute);
        if (oldValue is null)
            allAttributes.Remove(attribute);
        else
            allAttributes[attribute] = oldValue;
    }

    public static void Search(IReadOnlyDictionary<string, string> queries, List<string>? extra_fields = null, string? TAG = null) =>
        BXRequest.Post($"profile/search", TAG)
            .AddQueries(queries)
            .Add("extra_fields", extra_fields is null ? null : string.Join(',', extra_fields))
            .Send(Events.UserProfile.OnProfileSearchFailed, reply =>
            {
                var found = reply.GetListOrEmpty("profiles").ConvertAll(Read);
                return () => Events.UserProfile.OnProfileSearchCompleted.Raise(found, TAG);
            });

    /// <summary>Fetches finished matches.</summary>
    public void FetchHistory(long start = 0, long limit = 10, SortOrder order = SortOrder.SORT_DESC, string? TAG = null) =>
        BXRequest.Get($"profile/{this}/history", TAG)
            .Add("start", start)
            .Add("limit", limit)
            .Add("order", order == SortOrder.SORT_DESC ? "desc" : "asc")
            .Send(Events.UserProfile.OnHistoryRequestFailed, reply =>
            {
                var next = reply.GetNullable<JsonMap>("paging")?.Get<JsonMap>("next").Get<long>("start") ?? 0;
                var records = reply.Get<JsonMap>("history").GetListOrEmpty("data").ConvertAll(data =>
                {
                    var record = new BXHistoryRecord { owner = this };
                    record.update(data);
                    return record;
                });
                return () => Events.UserProfile.OnHistoryRetrieved.Raise(this, records, next, TAG);
            });

    static IEnumerable<KeyValuePair<string, string>> NullsToEmpty(IEnumerable<KeyValuePair<string, string?>> attributes) =>
        attributes.Select(attribute => KeyValuePair.Create(attribute.Key, attribute.Value ?? ""));
}
