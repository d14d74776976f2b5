using static Kestrova.World.Sounds.Instruments;

namespace Kestrova.World.Sounds;

/// <summary>
/// The music of missions. A second version for hard fights adds kick, snare, brass and choir; tempo, length and harmony
/// are the same, so that one can take over from the other at any moment.
/// </summary>
sealed class MissionMusic
{
    /// <summary>120 beats a minute.</summary>
    const int BeatFrames = 24_000;

    const int Bars = 32;

    static readonly string[] chords = ["Dm9", "Dm9", "Bb", "Gm", "Dm9", "Fmaj7", "Eb", "A"];   // two bars each, twice

    public static readonly Recipe Calm = CreateRecipe("Music/mission", isHard: false);
    public static readonly Recipe Hard = CreateRecipe("Music/hell", isHard: true);

    static Recipe CreateRecipe(string path, bool isHard) =>
        new(path, Bars * 4.0 * BeatFrames / Wave.SampleRate, _ => new MissionMusic(isHard).Make()) { IsLoop = true };

    readonly bool isHard;
    readonly Song song;

    MissionMusic(bool isHard)
    {
        this.isHard = isHard;
        song = new(BeatFrames, Bars, isHard ? 203u : 202u);
    }

    float[][] Make()
    {
        string[] all = [.. chords, .. chords];
        Song.PlayChords(all, bar: 0, barsPerChord: 2, isHard ? 57 : 53, (start, note, beats, voiceIndex) =>
            song.Play("strings", start, Strings(note, song.Seconds(beats), isHard ? 1300 : 620), -voiceIndex));
        for (var bar = 0; bar < Bars; bar++)
        {
            var chord = Chord.Parse(all[bar / 2]);
            PlayPulse(bar, chord);
            PlayRun(bar, chord);
            if (isHard)
                PlayDrumsAndHorns(bar, chord);
            else
                PlayMarch(bar);
        }

        PlayMelodies();
        if (isHard)
            Song.PlayChords(all, bar: 0, barsPerChord: 2, middleNote: 66, (start, note, beats, voiceIndex) =>
                song.Play("choir", start, Choir(note, song.Seconds(beats)), -voiceIndex), 3);

        foreach (var bar in new[] { 8, 16, 24, 32 })
        {
            song.Play("effects", bar * 4 - 4, Rise(song.Seconds(4)), -8);
            song.Play("effects", bar * 4, Gong, isHard ? -1 : -5);
            song.Play("effects", bar * 4, Cymbal(0.003, 2.6), -7, 0.25);
        }

        return isHard
            ? song.Master(loudness: -18, reverbLevel: -6,
                new("strings", Loudness: -31, ReverbLevel: -8, DuckingDepth: 0.5), new("bass", -24, -40, 0.55), new("run", -23.5, -9, 0.2),
                new("horns", -24, -7), new("calls", -22, -5), new("choir", -30, -4, 0.3), new("drums", -21, -12),
                new("snare", -25, -9), new("top", -36, -16), new("effects", -29, -6))
            : song.Master(loudness: -21, reverbLevel: -4,
                new("strings", Loudness: -26, ReverbLevel: -6, DuckingDepth: 0.3), new("bass", -25, -40, 0.4), new("run", -24, -7), new("calls", -25, -3),
                new("drums", -24, -9), new("top", -37, -12), new("effects", -31, -4));
    }

    /// <summary>A bar of pulses, grouped in threes and twos.</summary>
    void PlayPulse(int bar, Chord chord)
    {
        var root = Chord.NoteFrom(isHard ? 26 : 29, chord.Root);
        for (var i = 0; i < 8; i++)
        {
            var isAccent = i is 0 or 3 or 6;
            if (isHard || isAccent || bar >= 8)
                song.Play("bass", bar * 4 + i * 0.5,
                    Bass(root + (isHard && i == 7 ? 12 : 0), song.Seconds(isAccent ? 0.46 : 0.3), isHard ? 0.55 : 0.15),
                    isAccent ? 0 : -6);
        }
    }

    /// <summary>Strings that never rest: root, root, fifth, root, third, root, fifth, sixth.</summary>
    void PlayRun(int bar, Chord chord)
    {
        var third = (chord.Notes[1] - chord.Root + 12) % 12;
        var sixth = (chord.Root + 8) % 12 is 0 or 2 or 4 or 5 or 7 or 9 or 10 ? 8 : 9;   // the one that is in the key
        int[] steps = [0, 0, 7, 0, third, 0, 7, sixth];
        var part = bar / 8;
        for (var i = 0; i < 16; i++)
        {
            if (!isHard && ((part < 2 && i % 2 == 1) || (bar < 4 && i % 4 != 0)))
                continue;

            var start = bar * 4 + i * 0.25;
            var step = steps[i % 8];
            var isAccent = i is 0 or 6 or 12;
            var softStrength = i % 2 == 0 ? 0.65 : 0.45;
            var strength = isAccent ? 1 : softStrength;
            song.Play("run", start, Spiccato(Chord.NoteFrom(isHard ? 50 : 45, chord.Root) + step, strength), 0, -0.3);
            if (isHard && part % 2 == 1)
                song.Play("run", start, Spiccato(Chord.NoteFrom(62, chord.Root) + step, isAccent ? 0.9 : 0.5), -5, 0.35);
        }
    }

    void PlayMarch(int bar)
    {
        if (bar >= 8)
            Song.PlayPattern(bar, bar % 8 == 7 ? "X..x..X.x.x.xxxx" : "X.....x.....o...", (start, strength) =>
            {
                song.Play("drums", start, Drum(pitchIndex: strength > 0.9 ? 0 : 1, strength), 0);
                song.DuckAt(start, strength * 0.6);
            });

        Song.PlayPattern(bar, bar / 8 % 2 == 0 ? "o...o...o...o.o." : "o.ooo.ooo.ooo.oo", (start, strength) =>
            song.Play("top", start, Hat(0.035, strength), 0, 0.3));
        if (bar % 4 == 0)
            song.PlayEchoed("effects", bar * 4 + 0.5, Ping, -4, 0.5);
    }

    void PlayDrumsAndHorns(int bar, Chord chord)
    {
        var isLast = bar % 8 == 7;
        var usualKicks = bar % 2 == 0 ? "X.....X...X....." : "X..x..X...X.x...";
        var kicks = isLast ? "X..X..X.X.X.XXXX" : usualKicks;
        Song.PlayPattern(bar, kicks, (start, strength) =>
        {
            song.Play("drums", start, KickDrum(55), -2 - 4 * (1 - strength));
            song.Play("drums", start, Drum(pitchIndex: 0, strength: 1), -2 - 6 * (1 - strength));
            song.DuckAt(start, strength);
        });
        Song.PlayPattern(bar, isLast ? "....X..o..X.xxXX" : "....X..o..o.X..o", (start, strength) =>
            song.Play("snare", start, Snare(strength), 0, 0.08));
        Song.PlayPattern(bar, "x.o.x.oox.o.x.oo", (start, strength) =>
            song.Play("top", start, Hat(strength > 0.6 ? 0.09 : 0.05, strength), 0, 0.25));
        Song.PlayPattern(bar, "..o..o.x..o..xox", (start, strength) =>
        {
            var side = (int)(start * 4) % 2;
            song.Play("drums", start, Drum(1 + side, strength), -6, side - 0.5);
        });
        if (bar % 2 == 0 || isLast)
            foreach (var beat in new[] { 0, 1.5, 3 })
                foreach (var step in new[] { 0, 7, 12 })
                    song.Play("horns", bar * 4 + beat,
                        Brass(Chord.NoteFrom(41, chord.Root) + step, song.Seconds(0.4), 0.95), -2 - step / 4.0);
    }

    /// <summary>The theme's first notes, slowly, and an answer to them.</summary>
    void PlayMelodies()
    {
        int[] head = [69, 74, 76, 77];
        int[] answer = [75, 79, 76, 73];
        if (isHard)
        {
            foreach (var bar in new[] { 0, 8, 16, 24 })
                PlayMelody(bar, 2, head);

            foreach (var bar in new[] { 12, 28 })
                PlayMelody(bar, 4, answer);
        }
        else
        {
            PlayMelody(16, 4, head);
            PlayMelody(24, 4, head);
            PlayMelody(28, 4, answer);
        }
    }

    void PlayMelody(int bar, double beatsPerNote, int[] notes)
    {
        for (var i = 0; i < notes.Length; i++)
        {
            var start = bar * 4 + i * beatsPerNote;
            var seconds = song.Seconds(i == notes.Length - 1 ? 4 : beatsPerNote * 0.95);
            song.Play("calls", start, Brass(notes[i] - 12, seconds, isHard ? 0.9 : 0.5), 0);
            if (isHard)
                song.Play("calls", start, Brass(notes[i], seconds, 0.7), -5);
        }
    }
}
