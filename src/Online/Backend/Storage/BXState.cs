namespace Brevix;

/// <summary>One version of the texts that the backend keeps for a user or a group.</summary>
public abstract class BXState<TOwner>(TOwner owner)
{
    public readonly TOwner owner = owner;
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
