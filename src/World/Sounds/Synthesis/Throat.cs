namespace Kestrova.World.Sounds;

/// <summary>The three lowest resonances of a mouth, in hertz.</summary>
readonly record struct Vowel(double First, double Second, double Third)
{
    public static readonly Vowel Ah = new(730, 1090, 2440);
    public static readonly Vowel Aw = new(570, 840, 2410);
    public static readonly Vowel Oo = new(310, 870, 2240);
    public static readonly Vowel Uh = new(520, 1190, 2390);
    public static readonly Vowel Ee = new(280, 2250, 2950);
    public static readonly Vowel Eh = new(530, 1840, 2480);
    public static readonly Vowel Er = new(490, 1350, 1690);

    public Vowel Towards(Vowel other, double share) =>
        new(First + (other.First - First) * share, Second + (other.Second - Second) * share,
            Third + (other.Third - Third) * share);
}

/// <summary>A voice: pulses of the vocal cords and breath through a mouth that moves.</summary>
sealed class Throat
{
    /// <summary>The share of each pulse in which the cords are open.</summary>
    const double OpenShare = 0.62;

    /// <summary>Samples after which the mouth moves.</summary>
    const int MouthInterval = 64;

    /// <summary>The share of breath in the voice.</summary>
    public double Breath;

    /// <summary>0 is a clear voice, 1 a ruined one.</summary>
    public double Roughness;

    /// <summary>1 is a man's; women and children are below.</summary>
    public double Size = 1;

    public float[] Say(Synth synth, double seconds, Func<double, double> pitch, Func<double, Vowel> vowel)
    {
        var wave = MakePulses(synth.Random, seconds, pitch);
        var mouth = new Resonator[5];
        for (var i = 0; i < wave.Length; i++)
        {
            if (i % MouthInterval == 0)
                Shape(mouth, vowel(i / (double)Wave.SampleRate));

            double sample = wave[i];
            for (var part = 0; part < mouth.Length; part++)
                sample = mouth[part].Next(sample);

            wave[i] = (float)sample;
        }

        return wave;
    }

    float[] MakePulses(SoundRandom random, double seconds, Func<double, double> pitch)
    {
        var wave = Wave.Silence(seconds);
        var phase = 0.0;
        var pitchFactor = 1.0;
        var level = 1.0;
        var isOdd = false;
        for (var i = 0; i < wave.Length; i++)
        {
            if (phase >= 1 || i == 0)
            {
                phase -= Math.Floor(phase);
                isOdd = !isOdd;
                pitchFactor = 1 + random.NextSigned() * 0.03 * (Roughness + 0.15);
                level = 1 + random.NextSigned() * 0.25 * Roughness - (isOdd ? 0.55 * Roughness : 0);
            }

            var isOpen = phase < OpenShare;
            // the slope of the air flow, which is t² - t³ while the cords are open
            var pulse = isOpen ? (2 * phase / OpenShare - 3 * phase * phase / (OpenShare * OpenShare)) * level : 0;
            wave[i] = (float)(pulse + random.NextSigned() * Breath * (isOpen ? 1 : 0.25));
            phase += pitch(i / (double)Wave.SampleRate) * pitchFactor / Wave.SampleRate;
        }

        return wave;
    }

    void Shape(Resonator[] mouth, Vowel vowel)
    {
        mouth[0].Set(vowel.First / Size, 75);
        mouth[1].Set(vowel.Second / Size, 100);
        mouth[2].Set(vowel.Third / Size, 150);
        mouth[3].Set(3500 / Size, 230);
        mouth[4].Set(4600 / Size, 350);
    }

    struct Resonator
    {
        double gain;
        double a1;
        double a2;
        double out1;
        double out2;

        public void Set(double hertz, double width)
        {
            a2 = -Math.Exp(-Math.Tau * width / Wave.SampleRate);
            a1 = 2 * Math.Exp(-Math.PI * width / Wave.SampleRate) * Math.Cos(Math.Tau * hertz / Wave.SampleRate);
            gain = 1 - a1 - a2;
        }

        public double Next(double sample)
        {
            var result = gain * sample + a1 * out1 + a2 * out2;
            out2 = out1;
            out1 = result;
            return result;
        }
    }
}
