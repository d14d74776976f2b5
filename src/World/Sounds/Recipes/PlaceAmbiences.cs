using static Kestrova.World.Sounds.Ambience;

namespace Kestrova.World.Sounds;

/// <summary>The air of each place in Kestrova, under the sounds of the war.</summary>
static class PlaceAmbiences
{
    public static readonly Recipe[] All =
    [
        StereoLoop("air_sadir", loudness: -36, seconds: 16, Sand),
        StereoLoop("air_lomna", loudness: -36, seconds: 20, Leaves, new Scattered(Count: 12, Level: -28, Bird)),
        StereoLoop("air_oster", loudness: -35, seconds: 16, Frost),
        StereoLoop("air_karvel", loudness: -36, seconds: 20, Ruins, new Scattered(Count: 5, Level: -24, Girder)),
        StereoLoop("air_velga", loudness: -35, seconds: 20, Sea, new(Count: 6, Level: -27, Gull), new(Count: 2, Level: -28, Buoy)),
    ];

    /// <summary>Gusts over flat roofs, with sand in them.</summary>
    static float[] Sand(Synth synth, double seconds)
    {
        var gusts = synth.RandomCurve(seconds, 0.4);
        return new Layers
        {
            { 0, synth.Pink(seconds).BandPass(260, 0.5).Modulate(gusts, 0.7) },
            { -20, synth.White(seconds).BandPass(4300, 0.5).Modulate(gusts).Modulate(synth.RandomCurve(seconds, 7), 0.5) },
        }.Mix();
    }

    static float[] Leaves(Synth synth, double seconds) => new Layers
    {
        { 0, synth.Pink(seconds).BandPass(220, 0.5).Modulate(synth.RandomCurve(seconds, 0.3), 0.5) },
        {
            -5, synth.Pink(seconds).BandPass(1500, 0.5).Modulate(synth.RandomCurve(seconds, 0.6), 0.8)
                .Modulate(synth.RandomCurve(seconds, 11), 0.4)
        },
    }.Mix();

    static float[] Bird(Synth synth)
    {
        var random = synth.Random;
        var layers = new Layers();
        var hertz = random.Between(2300, 3900);
        var pitchRatio = random.Between(0.7, 1.35);
        var step = random.Between(0.11, 0.2);
        for (var i = 0; i < (int)random.Between(2, 7); i++)   // drawn anew for each note, so long songs are rare
            layers.Add(random.NextSigned() * 3, Wave.Sine(0.09, random.Vary(hertz, 4), hertz * pitchRatio, time: 0.04).Fade(0.015, 0.05),
                i * step);

        return layers.Mix().AtDistance(90, -12);
    }

    /// <summary>Frosty wind that howls in the wires.</summary>
    static float[] Frost(Synth synth, double seconds)
    {
        var wires = synth.RandomCurve(seconds, 0.5);
        double Pitch(double time) => 430 + 260 * wires[Wave.Frames(time) % wires.Length];
        return new Layers
        {
            { 0, synth.Pink(seconds).BandPass(190, 0.5).Modulate(synth.RandomCurve(seconds, 0.4), 0.6) },
            { -7, synth.White(seconds).BandPass(Pitch, 9).Modulate(wires) },
            { -13, synth.White(seconds).BandPass(time => 1.9 * Pitch(time), 9).Modulate(wires) },
        }.Mix();
    }

    /// <summary>Wind in empty rooms.</summary>
    static float[] Ruins(Synth synth, double seconds) => new Layers
    {
        { 0, synth.Brown(seconds).BandPass(130, 0.9).Modulate(synth.RandomCurve(seconds, 0.3), 0.6) },
        { -9, synth.White(seconds).BandPass(330, 5).Modulate(synth.RandomCurve(seconds, 0.35)) },
    }.Mix();

    static float[] Girder(Synth synth)
    {
        var hertz = synth.Random.Between(90, 210);
        return Reverb.Hall.GetEcho(Wave.Struck(1.2, (hertz, 0, 0.9), (hertz * 2.76, -4, 0.6), (hertz * 5.4, -10, 0.3))
            .Modulate(synth.RandomCurve(1.2, 16), 0.6).Fade(0.05, 0.3)).LowPass(1800);
    }

    static float[] Sea(Synth synth, double seconds)
    {
        var near = synth.RandomCurve(seconds, 0.2);
        var far = synth.RandomCurve(seconds, 0.3);
        return new Layers
        {
            { 0, synth.Brown(seconds).BandPass(170, 0.5).Modulate(far, 0.6) },
            { -6, synth.Pink(seconds).LowPass(2200).HighPass(300).Modulate(near).Modulate(near) },
        }.Mix();
    }

    static float[] Gull(Synth synth)
    {
        var random = synth.Random;
        var layers = new Layers();
        var hertz = random.Between(780, 1100);
        for (var i = 0; i < (int)random.Between(2, 5); i++)   // drawn anew for each cry
        {
            var cry = new Throat { Breath = 0.05, Roughness = 0.3, Size = 0.5 }.Say(synth, 0.28,
                time => hertz * (1 + 0.35 * Math.Sin(Math.PI * Math.Min(1, time / 0.2))), _ => Vowel.Eh);
            layers.Add(-i, cry.Fade(0.03, 0.12), i * 0.36);
        }

        return layers.Mix().AtDistance(150, -10);
    }

    static float[] Buoy(Synth synth) => Tones.Bell(Tones.A4, 2.2).AtDistance(200, -10);
}
