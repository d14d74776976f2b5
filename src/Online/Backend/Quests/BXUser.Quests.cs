/*
 * Forwards to BXManager.FetchUserQuests, which makes this user each record's owner.
 */
namespace Brevix;

public sealed partial class BXUser
{
    public void FetchQuests(string? quest_status = "all", string? TAG = null) =>
        BXManager.FetchUserQuests(this, quest_status, TAG);
}
