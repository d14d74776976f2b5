namespace Engine.Desktop;

/// What surfaces look like close up: squares of 4 m that repeat, one for each Surface.
/// They hold factors for the model's own colour; 1 leaves it as it is.
static class SurfacePatterns
{
    public const int Size = 256;
    public static readonly int Count = Enum.GetValues<Surface>().Length;

    /// Factors up to 2, as bytes.
    public static byte[] Make()
    {
        var pixels = new byte[Size * Size * 4 * Count];
        Parallel.For(0, Size * Count, row =>
        {
            var (surface, y) = ((Surface)(row / Size), row % Size);
            for (var x = 0; x < Size; x++)
            {
                var factor = Factor(surface, (x + .5f) / Size, (y + .5f) / Size, x, y) * 128;
                var at = (row * Size + x) * 4;
                pixels[at] = (byte)Math.Clamp(factor.X, 0, 255);
                pixels[at + 1] = (byte)Math.Clamp(factor.Y, 0, 255);
                pixels[at + 2] = (byte)Math.Clamp(factor.Z, 0, 255);
                pixels[at + 3] = 255;
            }
        });
        return pixels;
    }

    static Vector3 Factor(Surface surface, float u, float v, int x, int y)
    {
        var seed = (int)surface * 7;
        float broad = Noise.Cloud(u, v, 4, 5, seed), fine = Noise.Cloud(u, v, 24, 3, seed + 3);
        return surface switch
        {
            Surface.Paint => new((.9f + .2f * broad) * (1 - .18f * Noise.Step(.62f, .75f, fine))),
            Surface.Plaster => Plaster(u, v, broad, fine),
            Surface.Concrete => new(Concrete(u, v, broad)),
            Surface.Tiles => new(Tiles(u, v, broad)),
            Surface.Corrugated => Corrugated(u, v, broad),
            Surface.Gravel => new((.78f + .44f * broad) * (.9f + .2f * Noise.Hash(x, y, 4))
                * (1 - .25f * Noise.Step(.58f, .66f, fine * .4f + broad * .6f))),
            Surface.Leaf => new(.72f + .56f * fine),
            Surface.Camouflage => Camouflage(u, v) * (.88f + .24f * fine),
            Surface.Rock => new((.6f + .8f * broad) * (.8f + .4f * fine)),
            Surface.Wood => new(Wood(u, v)),
            Surface.Brick => new(Brick(u, v)),
            Surface.Snow => new(.94f + .1f * broad),
            Surface.Rust => new(.7f + .6f * broad),
            Surface.Fabric => new(.86f + .28f * broad),
            _ => Vector3.One,
        };
    }

    static Vector3 Plaster(float u, float v, float broad, float fine)
    {
        var wall = new Vector3(.86f + .28f * broad);
        wall = Vector3.Lerp(wall, new(.72f, .62f, .52f), Noise.Step(.60f, .64f, broad * .7f + fine * .3f) * .75f);
        var streaks = Noise.Step(.5f, .8f, Noise.Wave(u * 40, v * 2.5f, 40, 77));
        return wall * (1 - .22f * streaks * Noise.Step(.3f, .9f, broad));
    }

    static float Concrete(float u, float v, float broad)
    {
        var joint = Part(u * 2) < .025f || Part(v * 2) < .025f ? .68f : 1;
        return (.85f + .3f * broad) * joint * (1 - .2f * Noise.Step(.6f, .8f, Noise.Wave(u * 30, v * 3, 30, 5)));
    }

    static float Tiles(float u, float v, float broad)
    {
        var row = (int)(v * 10);
        var along = u * 16 + row % 2 * .5f;
        return (.72f + .42f * Part(v * 10)) * (.82f + .2f * MathF.Sin(Part(along) * 3.14f))
            * (.82f + .36f * Noise.Hash((int)along % 16, row, 3)) * (.85f + .3f * broad);
    }

    static Vector3 Corrugated(float u, float v, float broad)
    {
        var sheet = new Vector3(.82f + .3f * (.5f + .5f * MathF.Sin(u * MathF.Tau * 14)));
        var rust = Vector3.Lerp(sheet, new(.85f, .55f, .38f), Noise.Step(.62f, .74f, broad) * .6f);
        return Part(v * 2) < .015f ? rust * .7f : rust;
    }

    static Vector3 Camouflage(float u, float v) =>
        Noise.Cloud(u, v, 3, 2, 91) > .56f ? new(.62f, .66f, .60f)
        : Noise.Cloud(u, v, 3, 2, 95) > .58f ? new(1.22f, 1.12f, .95f)
        : Vector3.One;

    static float Wood(float u, float v)
    {
        var plank = Part(u * 16) < .1f ? .6f : .88f + .3f * Noise.Hash((int)(u * 16), 0, 9);
        return plank * (.85f + .3f * Noise.Wave(u * 64, v * 4, 64, 6));
    }

    static float Brick(float u, float v)
    {
        var row = MathF.Floor(v * 32);
        var along = u * 12 + row % 2 * .5f;
        return Part(v * 32) < .18f || Part(along) < .07f ? .75f : .85f + .35f * Noise.Hash((int)along % 12, (int)row, 2);
    }

    static float Part(float value) => value - MathF.Floor(value);
}
