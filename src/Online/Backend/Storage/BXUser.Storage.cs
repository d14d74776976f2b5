namespace Brevix;

public sealed partial class BXUser
{
    public void ListAppStateKeys(string version = "latest", string? TAG = null) =>
        BXManager.ListAppStateKeys(this, version, TAG);

    public void FetchAppState(string version = "latest", List<string>? keys = null, string? TAG = null) =>
        BXManager.FetchAppState(this, version, keys, TAG);

    public void UpdateAppState(IReadOnlyDictionary<string, string> states, string version = "latest", string? TAG = null,
        bool replacesAll = false) => BXManager.UpdateAppState(this, states, version, TAG, replacesAll);
}
