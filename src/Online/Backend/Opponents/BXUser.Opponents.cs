namespace Brevix;

public sealed partial class BXUser
{
    public void FindOpponents(LobbyFilter filter = LobbyFilter.LEVEL, float delta = 3, int start = 0, int limit = 10,
        string? TAG = null) => BXManager.FindOpponents(this, filter, delta, start, limit, TAG);

    /// <summary>Finds players whose value for the filter differs by up to <paramref name="delta"/>, or else by up to <paramref name="epsilon"/>.</summary>
    public void FindRandomOpponents(LobbyFilter filter = LobbyFilter.LEVEL, float delta = 3, float epsilon = 5, int limit = 5,
        bool exclude_friends = false, bool online_only = false, IReadOnlyDictionary<string, string>? custom_queries = null,
        string? TAG = null) => BXManager.FindRandomOpponents(
            this, filter, delta, epsilon, limit, exclude_friends, online_only, custom_queries, TAG);
}
