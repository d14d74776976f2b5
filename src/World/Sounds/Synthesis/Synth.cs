namespace Kestrova.World.Sounds;

/// <summary>
/// Makes the noises of one take from its seed. With a period (in samples) they repeat exactly, so that what is made of
/// them loops without a seam.
/// </summary>
sealed class Synth(uint seed, int period = 0)
{
    public readonly SoundRandom Random = new(seed);

    /// <summary>Makes a sound of this length, or repeats one period.</summary>
    float[] Repeat(double seconds, Func<int, float[]> make)
    {
        var frames = Wave.Frames(seconds);
        if (period == 0)
            return make(frames);

        var once = make(period);
        var wave = new float[frames];
        for (var i = 0; i < frames; i++)
            wave[i] = once[i % period];

        return wave;
    }

    public float[] White(double seconds) => Repeat(seconds, frames =>
    {
        var wave = new float[frames];
        for (var i = 0; i < frames; i++)
            wave[i] = Random.NextSigned();

        return wave;
    });

    /// <summary>3 dB less for each octave.</summary>
    public float[] Pink(double seconds)
    {
        var wave = White(seconds);
        var low = 0f;   // three low-pass filters together give about the right slope
        var middle = 0f;
        var high = 0f;
        for (var i = 0; i < wave.Length; i++)
        {
            var white = wave[i];
            low = 0.99765f * low + white * 0.0990460f;
            middle = 0.96300f * middle + white * 0.2965164f;
            high = 0.57000f * high + white * 1.0526913f;
            wave[i] = (low + middle + high + white * 0.1848f) * 0.25f;
        }

        return wave;
    }

    /// <summary>6 dB less for each octave.</summary>
    public float[] Brown(double seconds)
    {
        var wave = White(seconds);
        var sum = 0f;
        for (var i = 0; i < wave.Length; i++)
        {
            sum = sum * 0.9974f + wave[i] * 0.05f;
            wave[i] = sum;
        }

        return wave;
    }

    /// <summary>Single clicks; <paramref name="rate"/> says how many a second at each moment.</summary>
    public float[] Clicks(double seconds, Func<double, double> rate) => Repeat(seconds, frames =>
    {
        var wave = new float[frames];
        for (var i = 0; i < frames; i++)
            if (Random.NextSingle() < rate(i / (double)Wave.SampleRate) / Wave.SampleRate)
                wave[i] = Random.NextSigned() * (float)Math.Pow(Random.NextSingle(), 2);

        return wave;
    });

    /// <summary>A smooth curve between 0 and 1, for gusts or flutter.</summary>
    public float[] RandomCurve(double seconds, double valuesPerSecond) => Repeat(seconds, frames =>
    {
        var values = new float[Math.Max(2, (int)Math.Round(frames / (double)Wave.SampleRate * valuesPerSecond))];
        for (var i = 0; i < values.Length; i++)
            values[i] = Random.NextSingle();

        var wave = new float[frames];
        for (var i = 0; i < frames; i++)
        {
            var position = (double)i / frames * values.Length;
            var before = (int)position;
            var share = Ease.InOut((float)(position - before));
            wave[i] = float.Lerp(values[before % values.Length], values[(before + 1) % values.Length], share);
        }

        return wave;
    });

    /// <summary>
    /// A plucked or hammered string, by Karplus-Strong synthesis. Its decay is the time to -60 dB; <paramref name="bright"/> from 0 to 1 is how
    /// hard the hammer is.
    /// </summary>
    public float[] Pluck(double seconds, double hertz, double decay, double bright)
    {
        var wave = Wave.Silence(seconds);
        var length = Wave.SampleRate / hertz - 0.5;
        var delayLineLength = (int)length;
        var fraction = length - delayLineLength;
        if (fraction < 0.1)
        {
            fraction += 1;
            delayLineLength -= 1;
        }

        var tuning = (float)((1 - fraction) / (1 + fraction));   // an all-pass takes up what is left of a sample
        var delayLine = Strike(delayLineLength, (float)bright);
        var loss = (float)Math.Exp(-Wave.SixtyDecibelExponent / (decay * hertz));
        var last = 0f;
        var lastIn = 0f;
        var lastOut = 0f;
        var index = 0;
        for (var i = 0; i < wave.Length; i++)
        {
            var current = delayLine[index];
            wave[i] = current;
            var soft = (current + last) * 0.5f * loss;
            last = current;
            lastOut = tuning * soft + lastIn - tuning * lastOut;
            lastIn = soft;
            delayLine[index] = lastOut;
            index = index + 1 == delayLineLength ? 0 : index + 1;
        }

        return wave;
    }

    /// <summary>The string's shape when it is let go: struck at an eighth of its length.</summary>
    float[] Strike(int length, float bright)
    {
        var noise = new float[length];
        var level = 0f;
        for (var i = 0; i < length; i++)
        {
            level += (Random.NextSigned() - level) * bright;
            noise[i] = level;
        }

        var strikeOffset = Math.Max(1, (int)(length * 0.13));
        var shape = new float[length];
        for (var i = 0; i < length; i++)
            shape[i] = noise[i] - noise[(i + length - strikeOffset) % length];

        return shape;
    }

    /// <summary>Runs a recipe over two periods and keeps the second, in which all filters have settled.</summary>
    public static float[] Loop(uint seed, double seconds, Func<Synth, double, float[]> make)
    {
        var frames = Wave.Frames(seconds);
        return make(new(seed, frames), seconds * 2)[frames..(2 * frames)];
    }

    /// <summary>
    /// The nearest rate that fits into a loop. <paramref name="seconds"/> are those that <see cref="Loop"/> asks for, two periods;
    /// each period has a multiple of <paramref name="multiple"/> beats.
    /// </summary>
    public static double FitToLoop(double hertz, double seconds, int multiple = 1) =>
        Math.Round(hertz * seconds / 2 / multiple) * multiple / (seconds / 2);
}
