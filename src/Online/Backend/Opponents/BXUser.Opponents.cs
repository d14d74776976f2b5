namespace Brevix;

public sealed partial class BXUser
{
    public void FindOpponents(LobbyFilter filter = LobbyFilter.LEVEL, float delta = 3, int start = 0, int limit = 10,
        string? TAG = null) => BXManager.FindOpponents(this, filter, delta, start, limit, TAG);

    public void FindRandomOpponents(LobbyFilter filter = LobbyFilter.LEVEL, float delta = 3, float epsilon = 5, int limit = 5,
        bool exclude_friends = false, bool online_only = false, IReadOnlyDictionary<string, string>? custom_queries = null,
        string? TAG = null) => BXManager.FindRandomOpponents(
            this, filter, delta, epsilon, limit, exclude_friends, online_only, custom_queries, TAG);
}
