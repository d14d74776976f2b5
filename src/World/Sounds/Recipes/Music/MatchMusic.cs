using static Kestrova.World.Sounds.Instruments;

namespace Kestrova.World.Sounds;

/// <summary>A contest: electronic, in G minor, with a break in the middle.</summary>
static class MatchMusic
{
    /// <summary>128 beats a minute.</summary>
    const int BeatFrames = 22_500;

    const int Bars = 32;

    static readonly string[] verse = ["Gm9", "Eb", "Bb", "F"];
    static readonly string[] turnaround = ["Cm7", "Eb", "Gm9", "Dsus4"];
    static readonly string[] chords = [.. verse, .. verse, .. verse, .. turnaround, .. verse, .. verse, .. verse, .. turnaround];

    public static readonly Recipe Recipe =
        new("Music/match", Bars * 4.0 * BeatFrames / Wave.SampleRate, _ => Make()) { IsLoop = true };

    static float[][] Make()
    {
        var song = new Song(BeatFrames, Bars, seed: 301);
        Song.PlayChords(chords, bar: 0, barsPerChord: 1, middleNote: 58, (start, note, beats, voiceIndex) =>
            song.Play("strings", start, Strings(note, song.Seconds(beats) - 0.9, 1500), -voiceIndex));
        for (var bar = 0; bar < Bars; bar++)
        {
            PlayRhythm(song, bar);
            PlayFigure(song, bar);
            if (bar is >= 8 and < 16 or >= 24)
                PlayMelody(song, bar);
        }

        foreach (var bar in new[] { 8, 16, 20, 32 })
        {
            song.Play("effects", bar * 4 - 4, Rise(song.Seconds(4)), -5);
            song.Play("effects", bar * 4, Gong, -3);
            song.Play("effects", bar * 4, Cymbal(0.003, 2.2), -7, -0.2);
        }

        return song.Master(loudness: -19, reverbLevel: -7,
            new("strings", Loudness: -28, ReverbLevel: -7, DuckingDepth: 0.6), new("bass", -24, -40, 0.5), new("figure", -27, -8, 0.35),
            new("horns", -24, -6, 0.1), new("drums", -22, -30), new("snare", -26, -10), new("top", -34, -18),
            new("effects", -30, -6));
    }

    static void PlayRhythm(Song song, int bar)
    {
        var isBreak = bar is >= 16 and < 20;
        if (!isBreak)
            Song.PlayPattern(bar, bar % 8 == 7 ? "X...X...X..XX.XX" : "X...X...X...X...", (start, _) =>
            {
                song.Play("drums", start, KickDrum(49), 0);
                song.DuckAt(start);
            });

        if (bar >= 4 && !isBreak)
            Song.PlayPattern(bar, "....X..o....X...", (start, strength) => song.Play("snare", start, Snare(strength), 0));

        if (bar >= 2)
            Song.PlayPattern(bar, "o.X.o.X.o.X.o.Xo", (start, strength) =>
                song.Play("top", start, Hat(strength > 0.9 ? 0.14 : 0.04, strength), 0, 0.2));

        var root = Chord.NoteFrom(31, Chord.Parse(chords[bar]).Root);
        Song.PlayPattern(bar, "..X...X...X..xX.", (start, strength) =>
            song.Play("bass", start, Bass(root, song.Seconds(strength > 0.9 ? 0.45 : 0.22), 0.4), 0));
    }

    static void PlayFigure(Song song, int bar)
    {
        var notes = Chord.Parse(chords[bar]).Notes;
        int[] order = [0, 1, 2, 1, 0, 2, 1, 2];
        for (var i = 0; i < 16; i++)
        {
            var note = Chord.NoteFrom(i % 8 == 4 ? 74 : 62, notes[order[i % 8] % notes.Length]);
            song.PlayEchoed("figure", bar * 4 + i * 0.25, Synthesiser(note, bar / 8),
                i % 4 == 0 ? 0 : -4, i % 2 == 0 ? -0.5 : 0.5);
        }
    }

    /// <summary>The theme's head, moved to G, and a long note after it.</summary>
    static void PlayMelody(Song song, int bar)
    {
        (double Beat, double Beats)[] rhythm = [(0, 1.4), (1.5, 0.45), (2, 0.95), (3, 0.95)];
        if (bar % 4 < 2)
        {
            var notes = GetHornNotes(bar);
            for (var i = 0; i < notes.Length; i++)
                song.Play("horns", bar * 4 + rhythm[i].Beat, Brass(notes[i], song.Seconds(rhythm[i].Beats), 0.8), 0);
        }
        else
            song.Play("horns", bar * 4,
                Brass(Chord.NoteFrom(60, Chord.Parse(chords[bar]).Notes[bar % 4 == 2 ? 1 : 2]), song.Seconds(3.4), 0.7), 0);
    }

    static int[] GetHornNotes(int bar)
    {
        if (chords[bar] == turnaround[0])
            return [63, 67, 70, 72];

        return bar % 2 == 0 ? [62, 67, 69, 70] : [70, 69, 67, 65];
    }
}
