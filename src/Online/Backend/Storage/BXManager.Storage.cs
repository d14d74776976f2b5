namespace Brevix;

/// <summary>The texts that the backend keeps for a user, by key.</summary>
public sealed partial class BXManager
{
    public static void ListAppStateKeys(BXUser user, string version = "latest", string? TAG = null) =>
        BXRequest.Get($"storage/{user}/{version}/keys", TAG).Send(Events.Storage.OnStateKeyRetrievalFailed, reply =>
        {
            var found = reply.Find("version", version);
            var keys = reply.HasValue("keys") ? reply.GetList<string>("keys") : null;
            return () => Events.Storage.OnStateKeysRetrieved.Raise(user, found, keys, TAG);
        });

    /// <summary>Fetches the texts with these keys, or all.</summary>
    public static void FetchAppState(BXUser user, string version = "latest", List<string>? keys = null,
        string? TAG = null) =>
        BXRequest.Get($"storage/{user}/{version}", TAG)
            .Add("keys", keys)
            .Send(Events.Storage.OnStateRetrievalFailed, reply =>
            {
                var state = new BXAppState(user);
                state.update(reply.Get<string>("version"), reply.GetList<JsonMap>("states"));
                return () => Events.Storage.OnStateRetrieved.Raise(user, version, state, TAG);
            });

    /// <summary>Changes the texts with these keys. Others stay as they are, unless <paramref name="replacesAll"/> is set.</summary>
    public static void UpdateAppState(BXUser user, IReadOnlyDictionary<string, string> states, string version = "latest",
        string? TAG = null, bool replacesAll = false) =>
        BXRequest.Post($"storage/{user}/{version}", TAG)
            .AddStates(version, states, replacesAll)
            .Send(Events.Storage.OnStateUpdateFailed, reply =>
            {
                var state = new BXAppState(user);
                state.update(reply.Get<string>("version"), reply.GetList<JsonMap>("updated_states"));
                return () => Events.Storage.OnStateUpdated.Raise(user, version, state, TAG);
            });
}
