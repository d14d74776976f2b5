using static Kestrova.World.Sounds.Instruments;

namespace Kestrova.World.Sounds;

/// <summary>Plays under the results of a mission, quietly: F major, or D minor and sparse.</summary>
static class ResultMusic
{
    /// <summary>80 beats a minute.</summary>
    const int BeatFrames = 36_000;

    const int Bars = 16;

    static readonly string[] won = ["Fadd9", "C", "Dm", "Bbmaj7", "Fadd9", "Gm9", "Bbmaj7", "C"];
    static readonly string[] lost = ["Dm9", "Bb", "Gm", "Dm", "Bb", "Gm", "Asus4", "A"];

    public static readonly Recipe Win = new("Music/win", Bars * 4.0 * BeatFrames / Wave.SampleRate, _ => Make(hasWon: true)) { IsLoop = true };
    public static readonly Recipe Lose = new("Music/lose", Bars * 4.0 * BeatFrames / Wave.SampleRate, _ => Make(hasWon: false)) { IsLoop = true };

    static float[][] Make(bool hasWon)
    {
        var song = new Song(BeatFrames, Bars, hasWon ? 401u : 402u);
        string[] chords = hasWon ? [.. won, .. won] : [.. lost, .. lost];
        Song.PlayChords(chords, bar: 0, barsPerChord: 1, hasWon ? 60 : 53, (start, note, beats, voiceIndex) =>
            song.Play("strings", start, Strings(note, song.Seconds(beats), hasWon ? 1000 : 480), -voiceIndex));
        for (var bar = 0; bar < Bars; bar++)
        {
            var chord = Chord.Parse(chords[bar]);
            song.Play("bass", bar * 4, Bass(Chord.NoteFrom(29, chord.Root), song.Seconds(3.5), 0), 0);
            if (bar % 4 == 0)
                PlayMelody(song, bar, GetMelody(bar, hasWon));

            if (hasWon)
                PlaySparkle(song, bar, chord);

            if (!hasWon || bar > 3)
                Song.PlayPattern(bar, GetDrumPattern(bar, hasWon),
                    (start, strength) => song.Play("drums", start, Drum(pitchIndex: hasWon ? 1 : 0, strength), 0));
        }

        return song.Master(loudness: -14, reverbLevel: -3,
            new("strings", Loudness: -24, ReverbLevel: -4), new("bass", -26, -40), new("dulcimer", -24, -4), new("figure", -29, -6),
            new("drums", -30, -6));
    }

    static int[] GetMelody(int bar, bool hasWon)
    {
        if (hasWon)
            return [72, 77, 79, 81];

        return bar % 8 == 0 ? [69, 65, 64, 62] : [70, 69, 65, 62];
    }

    static string GetDrumPattern(int bar, bool hasWon)
    {
        if (hasWon)
            return "x.....o...o.....";

        return bar % 2 == 0 ? "x..............." : "............o...";
    }

    static void PlayMelody(Song song, int bar, int[] notes)
    {
        double[] beats = [0, 1.5, 2, 3];
        for (var i = 0; i < notes.Length; i++)
            song.PlayEchoed("dulcimer", bar * 4 + beats[i], Dulcimer(notes[i], 0.6), 0, 0.2);
    }

    static void PlaySparkle(Song song, int bar, Chord chord)
    {
        for (var i = 0; i < 8; i++)
            song.PlayEchoed("figure", bar * 4 + i * 0.5,
                Dulcimer(Chord.NoteFrom(60, chord.Notes[i % chord.Notes.Length]), 0.3), -6, -0.4);
    }
}
