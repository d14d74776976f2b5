namespace Brevix;

/// What the backend keeps for a user under one version.
public sealed class BXAppState(BXUser owner)
{
    public readonly BXUser owner = owner;
    public string? version;
    public readonly List<BXAppStateEntry> entries = [];

    public void update(string version, IEnumerable<JsonMap> states)
    {
        this.version = version;
        entries.Clear();
        foreach (var state in states)
        {
            var entry = new BXAppStateEntry();
            entry.update(state);
            entries.Add(entry);
        }
    }
}
