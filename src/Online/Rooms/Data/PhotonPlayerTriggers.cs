/*
 * Keeps a member's milestones as true-or-false entries of one PhotonData block; reads go through
 * GetTrigger, and ReachedIngame is set through SetDataLocally.
 */
using Brevix;

namespace Kestrova;

/// <summary>The milestones of a match that a member has passed.</summary>
public sealed class PhotonPlayerTriggers : PhotonData
{
    public const string Key = "triggers";

    /// <summary>
    /// Names the entry in the data that clients exchange, so clients with different texts here
    /// would miss each other's milestone.
    /// </summary>
    internal const string Ingame = "<ri>";

    public PhotonPlayerTriggers(int an, bool isBot, JsonMap? data = null) : base(Key)
    {
        this.an = an;
        this.isBot = isBot;
        foreach (var (entry, value) in data ?? [])
            this.data[entry] = value;
    }

    /// <summary>The member sees the battlefield.</summary>
    public bool ReachedIngame { get => GetTrigger(Ingame); set => SetDataLocally(Ingame, value); }

    public bool GetTrigger(string entry) => Find<bool>(entry);

    protected override PhotonData CreateEmpty() => new PhotonPlayerTriggers(0, false);

    public static PhotonPlayerTriggers? Read(JsonMap? map) => Fill(new PhotonPlayerTriggers(0, false), map);
}
