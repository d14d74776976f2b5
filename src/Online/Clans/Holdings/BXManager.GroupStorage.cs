namespace Brevix;

/// <summary>
/// The texts that the backend keeps for a group. 'user' is the member who asks, and may be null. 'version' names a set of texts; the services keep
/// one set for each group, and ignore the name.
/// </summary>
public sealed partial class BXManager
{
    public static void ListGroupStateKeys(BXUserGroup group, string version = "latest", string? TAG = null) =>
        BXRequest.Get($"storage/groups/{RequireGroup(group)}/{version}/keys", TAG)
            .Send(Events.Groups.Storage.OnGroupStateKeyRetrievalFailed, reply =>
            {
                var foundVersion = reply.Find("version", version);
                var keys = reply.HasValue("keys") ? reply.GetList<string>("keys") : null;
                return () => Events.Groups.Storage.OnGroupStateKeysRetrieved.Raise(group, foundVersion, keys, TAG);
            });

    /// <summary>Fetches the texts with these keys, or all.</summary>
    public static void FetchGroupState(BXUserGroup group, BXUser? user, string version = "latest", List<string>? keys = null,
        string? TAG = null) =>
        AddOptionalUser(user, BXRequest.Get($"storage/groups/{RequireGroup(group)}/{version}", TAG))
            .Add("keys", keys)
            .Send(Events.Groups.Storage.OnGroupStateRetrievalFailed,
                Read(group, version, "states", Events.Groups.Storage.OnGroupStateRetrieved, TAG));

    /// <summary>Changes the texts with these keys. Others stay as they are, unless <paramref name="replacesAll"/> is set.</summary>
    public static void UpdateGroupState(BXUserGroup group, BXUser? user, IReadOnlyDictionary<string, string> states,
        string version = "latest", string? TAG = null, bool replacesAll = false) =>
        AddOptionalUser(user, BXRequest.Post($"storage/groups/{RequireGroup(group)}/{version}", TAG))
            .AddStates(version, states, replacesAll)
            .Send(Events.Groups.Storage.OnGroupStateUpdateFailed,
                Read(group, version, "updated_states", Events.Groups.Storage.OnGroupStateUpdated, TAG));

    static BXUserGroup RequireGroup(BXUserGroup? group) =>
        group ?? throw new ArgumentException("Don't know how to handle given group");

    static BXRequest AddOptionalUser(BXUser? user, BXRequest request) =>
        user is { mode.Length: > 0, id.Length: > 0 } ? request.AddUser(user) : request;

    static Func<JsonMap, Action> Read(BXUserGroup group, string version, string states,
        RequestSignal<BXUserGroup, string, BXGroupState> done, string? tag) => reply =>
        {
            var state = new BXGroupState(group);
            state.update(reply.Get<string>("version"), reply.GetList<JsonMap>(states));
            return () => done.Raise(group, version, state, tag);
        };
}
