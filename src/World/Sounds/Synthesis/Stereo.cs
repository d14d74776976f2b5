namespace Kestrova.World.Sounds;

/// <summary>Left and right.</summary>
sealed record Stereo(float[] Left, float[] Right)
{
    public Stereo(int frames) : this(new float[frames], new float[frames]) { }

    public int Length => Left.Length;
    public float[][] Channels => [Left, Right];

    /// <summary>
    /// Adds a sound in the middle (0) or towards a side (-1 to 1). What runs over the end of a loop goes on at its
    /// start.
    /// </summary>
    public void Add(float[] wave, int at, double gain, double side = 0, bool isLoop = true)
    {
        var angle = (side + 1) * Math.PI / 4;
        Add(Left, wave, at, (float)(gain * Math.Cos(angle) * 1.414), isLoop);
        Add(Right, wave, at, (float)(gain * Math.Sin(angle) * 1.414), isLoop);
    }

    public void Add(Stereo sound, int at, double gain, bool isLoop = true)
    {
        Add(Left, sound.Left, at, (float)gain, isLoop);
        Add(Right, sound.Right, at, (float)gain, isLoop);
    }

    static void Add(float[] to, float[] wave, int at, float gain, bool isLoop)
    {
        at = (at % to.Length + to.Length) % to.Length;
        for (var i = 0; i < wave.Length; i++)
        {
            to[at] += wave[i] * gain;
            if (++at < to.Length)
                continue;

            if (!isLoop)
                return;

            at = 0;
        }
    }

    /// <summary>Brings the sides nearer to each other, so that one loudspeaker alone misses nothing.</summary>
    public Stereo Narrow()
    {
        const float across = 0.35f;
        for (var i = 0; i < Length; i++)
            (Left[i], Right[i]) = (Left[i] + across * Right[i], Right[i] + across * Left[i]);

        return this;
    }
}
