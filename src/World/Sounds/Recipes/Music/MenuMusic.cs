using static Kestrova.World.Sounds.Instruments;

namespace Kestrova.World.Sounds;

/// <summary>Calm and watchful: the theme alone, with drums, the bridge with brass and choir, and all together.</summary>
static class MenuMusic
{
    /// <summary>80 beats a minute.</summary>
    const int BeatFrames = 36_000;

    // In bars.
    const int Bars = 32;
    const int SoloStart = 0;
    const int DrumsStart = 8;
    const int BridgeStart = 16;
    const int FinaleStart = 24;

    static readonly string[] chords = [.. Theme.Chords, .. Theme.Chords, .. Theme.BridgeChords, .. Theme.Chords];

    public static readonly Recipe Recipe =
        new("Music/menu", Bars * 4.0 * BeatFrames / Wave.SampleRate, _ => Make()) { IsLoop = true };

    static float[][] Make()
    {
        var song = new Song(BeatFrames, Bars, seed: 101);
        Song.PlayChords(chords, bar: 0, barsPerChord: 1, middleNote: 57, (start, note, beats, voiceIndex) =>
            song.Play("strings", start,
                Strings(note, song.Seconds(beats), GetStringBrightness(start)), -voiceIndex));
        for (var bar = 0; bar < Bars; bar++)
        {
            PlayBass(song, bar);
            PlayRhythm(song, bar);
            if (bar is >= BridgeStart and < 30)
                PlayFigure(song, bar);
        }

        PlayMelody(song);
        song.Play("effects", BridgeStart * 4 - 3, Cymbal(song.Seconds(3), 3), -7, 0.2);
        song.Play("effects", FinaleStart * 4 - 2, Cymbal(song.Seconds(2), 3), -9, -0.2);
        song.Play("effects", BridgeStart * 4, Gong, -6);
        return song.Master(loudness: -20, reverbLevel: -3,
            new("strings", Loudness: -24, ReverbLevel: -5), new("bass", -25, -40), new("dulcimer", -22, -5), new("horns", -24, -4),
            new("choir", -29, -2), new("figure", -31, -7), new("drums", -25, -8), new("top", -39, -12),
            new("effects", -34, -3));
    }

    static void PlayBass(Song song, int bar)
    {
        if (bar == 0)
            return;

        var root = Chord.NoteFrom(29, Chord.Parse(chords[bar]).Root);
        var isFourthBar = bar % 4 == 3;
        song.Play("bass", bar * 4, Bass(root, song.Seconds(isFourthBar ? 2.5 : 3.6), 0), 0);
        if (isFourthBar && bar > DrumsStart)
            song.Play("bass", bar * 4 + 3, Bass(root + 7, song.Seconds(0.9), 0), -3);
    }

    static void PlayRhythm(Song song, int bar)
    {
        var soft = bar < BridgeStart;
        if (bar is >= DrumsStart and < 31)
            Song.PlayPattern(bar, bar % 2 == 0 ? "X.....o...x....." : "x.....o....o..x.", (start, strength) =>
                song.Play("drums", start,
                Drum(GetDrumPitchIndex(strength), strength), soft ? -5 : 0, strength > 0.6 ? 0 : 0.35));

        if (bar is >= DrumsStart and < 30)
            Song.PlayPattern(bar, "o.xoo.xoo.xoo.xx", (start, strength) =>
                song.Play("top", start, Shaker(strength), soft ? -4 : 0, 0.3));

        if (soft && bar % 4 == 3)
            song.PlayEchoed("effects", bar * 4 + 3, Ping, -6, 0.4);

        if (bar < DrumsStart)
            for (var i = 0; i < 4; i++)
                song.Play("top", bar * 4 + i, Hat(0.03, 0.4), -7, 0.5);
    }

    static void PlayFigure(Song song, int bar)
    {
        var notes = Chord.Parse(chords[bar]).Notes;
        int[] order = [0, 2, 1, 2, 0, 2, 1, 2];
        for (var i = 0; i < order.Length; i++)
            song.Play("figure", bar * 4 + i * 0.5,
                Spiccato(Chord.NoteFrom(50, notes[order[i] % notes.Length]), i % 4 == 0 ? 0.8 : 0.5), 0, -0.35);
    }

    static void PlayMelody(Song song)
    {
        foreach (var (bar, startBeat, beats, note) in Theme.Melody)
        {
            var strength = startBeat == 0 ? 0.9 : 0.7;
            song.PlayEchoed("dulcimer", (SoloStart + bar) * 4 + startBeat, Dulcimer(note - 12, 0.6), -2, -0.2);
            song.PlayEchoed("dulcimer", (DrumsStart + bar) * 4 + startBeat, Dulcimer(note, strength), 0, -0.2);
            song.PlayEchoed("dulcimer", (FinaleStart + bar) * 4 + startBeat, Dulcimer(note, strength), -3, -0.2);
            if (bar < 7)
                song.Play("horns", (FinaleStart + bar) * 4 + startBeat, Brass(note - 12, song.Seconds(beats), 0.45), -1);
        }

        foreach (var (bar, startBeat, beats, note) in Theme.Bridge)
            song.Play("horns", (BridgeStart + bar) * 4 + startBeat, Brass(note - 12, song.Seconds(beats), 0.5), 0);

        Song.PlayChords(Theme.BridgeChords, BridgeStart, barsPerChord: 1, middleNote: 64, (start, note, beats, voiceIndex) =>
            song.Play("choir", start, Choir(note, song.Seconds(beats)), -voiceIndex), 3);
        Song.PlayChords(Theme.Chords, FinaleStart, barsPerChord: 1, middleNote: 64, (start, note, beats, voiceIndex) =>
            song.Play("choir", start, Choir(note, song.Seconds(beats)), -voiceIndex - 2), 3);
    }

    /// <summary>The strings get brighter with each part, in hertz.</summary>
    static double GetStringBrightness(double start) => start switch
    {
        < DrumsStart * 4 => 520,
        < BridgeStart * 4 => 800,
        _ => 1150,
    };

    static int GetDrumPitchIndex(double strength) => strength switch
    {
        > 0.9 => 0,
        > 0.6 => 1,
        _ => 2,
    };
}
