using System.Collections;

namespace Kestrova.World.Sounds;

/// <summary>Several sounds at once. Each has its peak at its own level in decibels, so the numbers are the mix.</summary>
sealed class Layers : IEnumerable
{
    readonly List<(double At, double Level, float[] Wave)> all = [];

    /// <summary>Adds a sound whose peak has this level, in decibels, and that begins after <paramref name="start"/> seconds.</summary>
    public void Add(double level, float[] wave, double start = 0) => all.Add((start, level, wave));

    public float[] Mix()
    {
        var mix = new float[all.Max(layer => Wave.Frames(layer.At) + layer.Wave.Length)];
        foreach (var (seconds, level, wave) in all)
        {
            var gain = Wave.Gain(level) / Math.Max(1e-9f, wave.Peak());
            var start = Wave.Frames(seconds);
            for (var i = 0; i < wave.Length; i++)
                mix[start + i] += wave[i] * gain;
        }

        return mix;
    }

    IEnumerator IEnumerable.GetEnumerator() => all.GetEnumerator();
}
