using System.Text.Json;

namespace Kestrova;

/// <summary>A dictionary in the player's profile. Each machine of the player writes all of it, so changes of the others are merged first.</summary>
public sealed class SyncedDictionary : OrderedDictionary<string, string>
{
    /// <summary>The profile's entries when they were last read or written here.</summary>
    readonly OrderedDictionary<string, string> syncedEntries = [];

    public SyncedDictionary() { }

    public SyncedDictionary(OrderedDictionary<string, string> read) : base(read) => syncedEntries = new(read);

    public string Text => JsonSerializer.Serialize(this);

    /// <summary>Merges the profile's entries, except those that have changed here meanwhile.</summary>
    public void Merge(string profileJson)
    {
        var oldEntries = syncedEntries.ToDictionary();
        MarkSynced(profileJson);
        var unchangedKeys = oldEntries.Keys.Union(syncedEntries.Keys).Where(key => this.GetValueOrDefault(key) == oldEntries.GetValueOrDefault(key));
        foreach (var key in unchangedKeys.ToArray())
            if (syncedEntries.TryGetValue(key, out var value))
                this[key] = value;
            else
                Remove(key);
    }

    public void MarkSynced(string profileJson) => HV_User.Refill(syncedEntries, profileJson);
}
