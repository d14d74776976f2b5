/*
 * Keeps a member's challenge progress as named entries of one PhotonData block, which Read builds
 * from a JSON map.
 */
using Brevix;

namespace Kestrova;

/// <summary>A member's progress in the challenges of the match.</summary>
public sealed class PhotonPlayerGameState : PhotonData
{
    public const string Key = "state";

    public PhotonPlayerGameState(int an, bool isBot, JsonMap? data = null) : base(Key)
    {
        this.an = an;   // the member's number
        this.isBot = isBot;
        // Copies entry by entry; without a map, the block gets no entries here.
        foreach (var (entry, value) in data ?? [])
            this.data[entry] = value;
    }

    protected override PhotonData CreateEmpty() => new PhotonPlayerGameState(0, false);

    public static PhotonPlayerGameState? Read(JsonMap? map) => Fill(new PhotonPlayerGameState(0, false), map);
}
