using System.Text.Json;

namespace Kestrova;

/// A map in the player's profile. Each machine of the player writes the whole map, so changes of the others are taken over first.
public sealed class ProfileMap : OrderedDictionary<string, string>
{
    /// The profile's entries when they were last read or written here.
    readonly OrderedDictionary<string, string> there = [];

    public ProfileMap() { }

    public ProfileMap(OrderedDictionary<string, string> read) : base(read) => there = new(read);

    public string Text => JsonSerializer.Serialize(this);

    /// Takes over the profile's entries, except those that have changed here meanwhile.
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
