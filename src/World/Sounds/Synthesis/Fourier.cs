namespace Kestrova.World.Sounds;

/// <summary>Fast Fourier transforms of one size, a power of two.</summary>
sealed class Fourier
{
    // The stage that joins halves of 'half' numbers finds its factors from index 'half' on.
    readonly float[] cos;
    readonly float[] sin;

    public Fourier(int size)
    {
        cos = new float[size];
        sin = new float[size];
        for (var half = 1; half < size; half *= 2)
            for (var i = 0; i < half; i++)
            {
                sin[half + i] = (float)-Math.Sin(Math.PI * i / half);
                cos[half + i] = (float)Math.Cos(Math.PI * i / half);
            }
    }

    public void InverseTransform(float[] real, float[] imaginary)
    {
        Transform(imaginary, real);   // with both swapped, it runs backwards
        real.Multiply(1.0 / real.Length);
        imaginary.Multiply(1.0 / imaginary.Length);
    }

    public void Transform(float[] real, float[] imaginary)
    {
        ReverseBits(real, imaginary);
        for (var half = 1; half < real.Length; half *= 2)
            for (var start = 0; start < real.Length; start += 2 * half)
                if (half < Vector<float>.Count)
                    for (var i = 0; i < half; i++)
                        Butterfly(real, imaginary, start + i, half, cos[half + i], sin[half + i]);
                else
                    for (var i = 0; i < half; i += Vector<float>.Count)
                        ButterflyVector(real, imaginary, start + i, half, new(cos, half + i), new(sin, half + i));
    }

    static void ReverseBits(float[] real, float[] imaginary)
    {
        var j = 0;
        for (var i = 1; i < real.Length; i++)
        {
            var bit = real.Length / 2;
            while ((j & bit) != 0)
            {
                j ^= bit;
                bit /= 2;
            }

            j ^= bit;
            if (i < j)
            {
                (real[i], real[j]) = (real[j], real[i]);
                (imaginary[i], imaginary[j]) = (imaginary[j], imaginary[i]);
            }
        }
    }

    static void Butterfly(float[] real, float[] imaginary, int index, int half, float cos, float sin)
    {
        var x = real[index + half] * cos - imaginary[index + half] * sin;
        var y = real[index + half] * sin + imaginary[index + half] * cos;
        real[index + half] = real[index] - x;
        imaginary[index + half] = imaginary[index] - y;
        real[index] += x;
        imaginary[index] += y;
    }

    static void ButterflyVector(float[] real, float[] imaginary, int index, int half, Vector<float> cos, Vector<float> sin)
    {
        var a = new Vector<float>(real, index);
        var b = new Vector<float>(imaginary, index);
        var c = new Vector<float>(real, index + half);
        var d = new Vector<float>(imaginary, index + half);
        var x = c * cos - d * sin;
        var y = c * sin + d * cos;
        (a + x).CopyTo(real, index);
        (b + y).CopyTo(imaginary, index);
        (a - x).CopyTo(real, index + half);
        (b - y).CopyTo(imaginary, index + half);
    }
}
