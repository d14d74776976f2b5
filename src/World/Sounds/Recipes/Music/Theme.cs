using System.Collections.Immutable;

namespace Kestrova.World.Sounds;

/// <summary>The melody that the whole game knows, eight bars in D minor that end open, and the bridge that answers it.</summary>
static class Theme
{
    /// <summary>Note is a MIDI number: 69 is A4.</summary>
    public sealed record Tone(int Bar, double StartBeat, double Beats, int Note);

    public static readonly ImmutableArray<string> Chords = ["Dm9", "Bbmaj7", "F", "C", "Dm", "Gm9", "Asus4", "A"];
    public static readonly ImmutableArray<string> BridgeChords = ["Bbmaj7", "C", "Dm", "F", "Gm9", "Bbmaj7", "Asus4", "A"];

    public static readonly ImmutableArray<Tone> Melody =
    [
        new(0, 0, 1.5, 69), new(0, 1.5, 0.5, 74), new(0, 2, 1, 76), new(0, 3, 1, 77),
        new(1, 0, 1.5, 77), new(1, 1.5, 0.5, 76), new(1, 2, 2, 74),
        new(2, 0, 1.5, 72), new(2, 1.5, 0.5, 74), new(2, 2, 2, 69),
        new(3, 0, 3, 67),
        new(4, 0, 1.5, 69), new(4, 1.5, 0.5, 74), new(4, 2, 1, 77), new(4, 3, 1, 79),
        new(5, 0, 1.5, 81), new(5, 1.5, 0.5, 79), new(5, 2, 2, 74),
        new(6, 0, 2, 76), new(6, 2, 2, 74),
        new(7, 0, 3, 73),
    ];

    public static readonly ImmutableArray<Tone> Bridge =
    [
        new(0, 0, 3, 74), new(0, 3, 1, 77),
        new(1, 0, 2, 76), new(1, 2, 2, 79),
        new(2, 0, 3, 77), new(2, 3, 1, 76),
        new(3, 0, 4, 72),
        new(4, 0, 1.5, 74), new(4, 1.5, 0.5, 79), new(4, 2, 2, 82),
        new(5, 0, 2, 81), new(5, 2, 2, 77),
        new(6, 0, 4, 76),
        new(7, 0, 2, 73), new(7, 2, 2, 76),
    ];
}
