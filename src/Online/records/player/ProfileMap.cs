using System.Text.Json;

namespace Kestrova;

/// A map in the player's profile. Each of his machines writes it whole, so it takes over what the others have changed there before.
public sealed class ProfileMap : OrderedDictionary<string, string>
{
    /// What the profile had when it was last read or written here.
    readonly OrderedDictionary<string, string> there = [];

    public ProfileMap() { }

    public ProfileMap(OrderedDictionary<string, string> read) : base(read) => there = new(read);

    public string Text => JsonSerializer.Serialize(this);

    /// Only what has changed here meanwhile stays as it is here.
    public void TakeOver(string profile)
    {
        var before = there.ToDictionary();
        NoteWritten(profile);
        foreach (var key in before.Keys.Union(there.Keys).Where(key => this.GetValueOrDefault(key) == before.GetValueOrDefault(key)).ToArray())
            if (there.TryGetValue(key, out var value))
                this[key] = value;
            else
                Remove(key);
    }

    public void NoteWritten(string profile) => HV_User.Refill(there, profile);
}
