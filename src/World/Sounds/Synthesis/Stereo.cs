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
    public void Add(float[] wave, int index, double gain, double side = 0, bool isLoop = true)
    {
        const double FullMiddle = 1.414;   // in the middle, both sides get the full gain
        var angle = (side + 1) * Math.PI / 4;
        Add(Left, wave, index, (float)(gain * Math.Cos(angle) * FullMiddle), isLoop);
        Add(Right, wave, index, (float)(gain * Math.Sin(angle) * FullMiddle), isLoop);
    }

    public void Add(Stereo sound, int index, double gain, bool isLoop = true)
    {
        Add(Left, sound.Left, index, (float)gain, isLoop);
        Add(Right, sound.Right, index, (float)gain, isLoop);
    }

    static void Add(float[] target, float[] wave, int index, float gain, bool isLoop)
    {
        index = (index % target.Length + target.Length) % target.Length;
        for (var i = 0; i < wave.Length; i++)
        {
            target[index] += wave[i] * gain;
            index++;
            if (index < target.Length)
                continue;

            if (!isLoop)
                return;

            index = 0;
        }
    }

    /// <summary>Brings the sides nearer to each other, so that one loudspeaker alone misses nothing.</summary>
    public Stereo Narrow()
    {
        const float Crossfeed = 0.35f;
        for (var i = 0; i < Length; i++)
        {
            var left = Left[i];
            Left[i] += Crossfeed * Right[i];
            Right[i] += Crossfeed * left;
        }

        return this;
    }
}
