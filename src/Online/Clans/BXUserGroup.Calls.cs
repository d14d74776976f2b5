namespace Brevix;

public abstract partial class BXUserGroup
{
    /// <summary>
    /// Lists the keys of the texts that the backend keeps for the group. Here and below, <paramref name="version"/> names a set of texts; the services
    /// keep one set for each group, and ignore the name.
    /// </summary>
    public void ListGroupStateKeys(string version = "latest", string? TAG = null) =>
        BXManager.ListGroupStateKeys(this, version, TAG);

    /// <summary>Fetches the texts that the backend keeps for the group: those with these keys, or all.</summary>
    public void FetchGroupState(BXUser? user, string version = "latest", List<string>? keys = null, string? TAG = null) =>
        BXManager.FetchGroupState(this, user, version, keys, TAG);

    /// <summary>Changes the texts that the backend keeps for the group. Others stay as they are, unless <paramref name="replacesAll"/> is set.</summary>
    public void UpdateGroupState(BXUser? user, IReadOnlyDictionary<string, string> states, string version = "latest",
        string? TAG = null, bool replacesAll = false) => BXManager.UpdateGroupState(this, user, states, version, TAG, replacesAll);

    /// <summary>
    /// Takes the group's lock, which one member at a time can hold. It lasts <paramref name="timeout"/> seconds; with 0 the server decides. The lock
    /// only keeps others from taking it; it blocks nothing else.
    /// </summary>
    public void Lock(BXUser user, long timeout = 0, string? TAG = null)
    {
        BXManager.Require(user, "user");
        BXRequest.Get($"groups/{this}/user/{user}/lock", TAG)
            .Add("timeout", timeout > 0 ? timeout : null)
            .Send(Events.Groups.Lock.OnGroupLockFailed, reply =>
            {
                var times = new Dictionary<string, long>();
                reply.Get<JsonMap>("lock_time").ReadInto(times, (all, name) => all.Get<long>(name));
                return () => Events.Groups.Lock.OnGroupLockSuccess.Raise(this, user, times, TAG);
            });
    }

    public void Unlock(BXUser user, string? TAG = null)
    {
        BXManager.Require(user, "user");
        BXRequest.Get($"groups/{this}/user/{user}/unlock", TAG).Send(Events.Groups.Lock.OnGroupUnlockFailed,
            _ => () => Events.Groups.Lock.OnGroupUnlockSuccess.Raise(this, user, TAG));
    }
}
