using static Kestrova.World.Sounds.Instruments;

namespace Kestrova.World.Sounds;

/// <summary>
/// How a mission ends: it rises to D major, or sinks to an open fifth. The short ones are for the field, the long ones
/// for the results. And how news begins and ends.
/// </summary>
static class Stingers
{
    const double TailDuration = 3.2;
    const double NewsDuration = 2;

    public static readonly Recipe[] All =
    [
        new("Sounds/win", 4 + TailDuration, _ => MakeVictory(isLong: true)), new("Sounds/win_short", 2 + TailDuration, _ => MakeVictory(isLong: false)),
        new("Sounds/lose", 5 + TailDuration, _ => MakeDefeat(isLong: true)), new("Sounds/lose_short", 2.5 + TailDuration, _ => MakeDefeat(isLong: false)),
        new("Sounds/news", NewsDuration, _ => MakeNews()),
    ];

    static float[][] MakeVictory(bool isLong)
    {
        var song = new Song(24_000, isLong ? 2 : 1, seed: 501, TailDuration);
        var (end, beats) = isLong ? (4, 4) : (1, 2.6);
        if (isLong)
        {
            PlayTutti(song, 0, "Bb", beats: 1.9, strength: 0.7, middleNote: 60);
            PlayTutti(song, 2, "C", beats: 1.9, strength: 0.85, middleNote: 62);
            PlayLine(song, [74, 77, 76, 79], step: 1, strength: 0.9);
            Song.PlayPattern(0, "X..xX..xX.x.xxXX", (start, strength) =>
                song.Play("drums", start, Drum(pitchIndex: strength > 0.9 ? 0 : 1, strength), 0));
            song.Play("effects", 1, Cymbal(song.Seconds(3), 2.8), -4);
        }
        else
        {
            song.Play("horns", 0, Brass(69, song.Seconds(0.45), 0.8), 0);
            song.Play("horns", 0.5, Brass(74, song.Seconds(0.45), 0.85), 0);
            song.Play("effects", 0, Cymbal(song.Seconds(1), 2.4), -5);
        }

        PlayTutti(song, end, "D", beats, strength: 1, middleNote: 64);
        song.Play("horns", end, Brass(81, song.Seconds(beats), 1), 0);
        song.Play("drums", end, Gong, 0);
        song.Play("drums", end, Drum(pitchIndex: 0, strength: 1), 0);
        PlayBells(song, end, step: 0.25, strength: 0.9, side: 0.3, [74, 78, 81, 86]);
        return Finish(song, -17);
    }

    static float[][] MakeDefeat(bool isLong)
    {
        var song = new Song(30_000, isLong ? 2 : 1, seed: 511, TailDuration);
        var (end, beats) = isLong ? (4, 4) : (1, 2.4);
        if (isLong)
        {
            PlayTutti(song, 0, "Gm", beats: 1.9, strength: 0.4, middleNote: 55);
            PlayTutti(song, 2, "Eb", beats: 1.9, strength: 0.35, middleNote: 53);
            PlayLine(song, [58, 55, 55, 51], step: 1, strength: 0.45);
        }
        else
            song.Play("horns", 0, Brass(65, song.Seconds(0.9), 0.5), 0);

        PlayTutti(song, end, "D5", beats, strength: 0.3, middleNote: 50);
        song.Play("horns", end, Brass(50, song.Seconds(3), 0.3), 0);
        song.Play("drums", end, Gong, 0);
        PlayBells(song, end, step: 1, strength: 0.5, side: -0.2, [57, 53, 50]);
        return Finish(song, -19);
    }

    /// <summary>The theme's first notes, in a hurry and over a small drum.</summary>
    static float[][] MakeNews()
    {
        const int beat = 8_400;
        var song = new Song(beat, 1, seed: 521, NewsDuration - 4.0 * beat / Wave.SampleRate);
        foreach (var (i, tone) in Theme.Melody.Where(tone => tone.Bar == 0).Index())
            song.Play("dulcimer", i, Dulcimer(tone.Note, 0.8), 0);

        PlayBells(song, 3, step: 0, strength: 0.6, side: -0.2, [62, 65, 69]);
        Song.PlayPattern(0, "x.oox.ooxoooX...", (start, strength) => song.Play("drums", start, Snare(strength), 0, 0.2));
        song.Play("bass", 3, Bass(38, 1, 0), 0);
        return Finish(song, -24);
    }

    static void PlayTutti(Song song, double start, string name, double beats, double strength, int middleNote)
    {
        var chord = Chord.Parse(name);
        foreach (var note in chord.GetNearestInversion(null, middleNote))
        {
            song.Play("chords", start, Brass(note, song.Seconds(beats), strength), 0);
            song.Play("choir", start, Choir(note + 12, song.Seconds(beats)), 0);
        }

        song.Play("bass", start, Bass(Chord.NoteFrom(26, chord.Root), song.Seconds(beats), 0.2), 0);
    }

    static void PlayLine(Song song, int[] notes, double step, double strength)
    {
        for (var i = 0; i < notes.Length; i++)
            song.Play("horns", i * step, Brass(notes[i], song.Seconds(0.95), strength), 0);
    }

    static void PlayBells(Song song, double start, double step, double strength, double side, int[] notes)
    {
        for (var i = 0; i < notes.Length; i++)
            song.Play("dulcimer", start + i * step, Dulcimer(notes[i], strength), 0, side);
    }

    static float[][] Finish(Song song, double loudness)
    {
        var sound = song.Master(loudness, reverbLevel: -4,
            new("chords", Loudness: -22, ReverbLevel: -6), new("horns", -22, -5), new("choir", -28, -3), new("bass", -26, -30),
            new("drums", -23, -8), new("effects", -29, -6), new("dulcimer", -27, -4));
        foreach (var channel in sound)
            channel.Fade(0, 0.6);

        return sound;
    }
}
