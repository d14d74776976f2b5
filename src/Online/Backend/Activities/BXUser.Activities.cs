/*
 * Offers the activity calls of BXManager on the user object itself, with the same defaults and
 * signals.
 */
namespace Brevix;

public sealed partial class BXUser
{
    public void FetchActivityInbox(uint start = 0, uint limit = 100, string? TAG = null) =>
        BXManager.FetchUserActivityInbox(this, start, limit, TAG);

    public void FetchActivityOutbox(uint start = 0, uint limit = 100, string? TAG = null) =>
        BXManager.FetchUserActivityOutbox(this, start, limit, TAG);

    /// <summary>
    /// Null scopes are passed on as they are; BXManager.PostActivity then turns them into ALL, so
    /// the entry is visible to everybody.
    /// </summary>
    public void PostActivity(string activity_type, IReadOnlyList<BXActivityRecord.Scopes>? scopes = null,
        JsonMap? extra_data = null, string? TAG = null) =>
        BXManager.PostActivity(this, activity_type, scopes, extra_data, TAG);
}
