/*
 * Passes profile searches on to BXUser.Search, which reports through Events.UserProfile.
 */
namespace Brevix;

public sealed partial class BXManager
{
    public static void SearchProfiles(IReadOnlyDictionary<string, string> queries, List<string>? extra_fields = null,
        string? TAG = null) => BXUser.Search(queries, extra_fields, TAG);
}
