/*
 * Keeps a member's name and profile as entries of one PhotonData block, and builds such a block
 * from a JSON map through Fill.
 */
using Brevix;

namespace Kestrova;

/// <summary>A member's name and profile.</summary>
public sealed class PhotonPlayerDetails : PhotonData
{
    public const string Key = "details";

    const string Name = "name";

    /// <summary>Describes the member whose number is <paramref name="an"/>.</summary>
    public PhotonPlayerDetails(int an, string? name, bool isBot, JsonMap? details = null) : base(Key)
    {
        this.an = an;
        this.isBot = isBot;
        if (name != null)
            data[Name] = name;

        // Copied after the name, so an entry called "name" in the map replaces the name argument.
        foreach (var (entry, value) in details ?? [])
            data[entry] = value;
    }

    public string name => Find<string>(Name) ?? "";

    protected override PhotonData CreateEmpty() => new PhotonPlayerDetails(0, null, false);

    public static PhotonPlayerDetails? Read(JsonMap? map) => Fill(new PhotonPlayerDetails(0, null, false), map);
}
