namespace Brevix;

/// <summary>
/// Calls for this faction. <see cref="Groups.Manager"/> has every call. 'TAG' is the caller's own mark: it comes back with the event that answers
/// the call.
/// </summary>
public sealed partial class BXFaction
{
    public void Join(BXUser user, string? TAG = null) => Groups.Manager.JoinFaction(this, user, TAG);
    public void Leave(BXUser user, string? TAG = null) => Groups.Manager.LeaveFaction(this, user, TAG);

    public void PostActivity(BXUser user, string activity_type, IReadOnlyList<BXActivityRecord.Scopes>? scopes = null,
        JsonMap? extra_data = null, string? TAG = null) =>
        Groups.Manager.PostFactionActivity(this, user, activity_type, scopes, extra_data, TAG);

    public void PostMessage(BXUser user, JsonMap? msg, string? TAG = null) =>
        Groups.Manager.PostFactionMessage(this, user, msg, TAG);
}
