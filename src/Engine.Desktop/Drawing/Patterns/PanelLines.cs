namespace Engine.Desktop;

/// <summary>The skin of an aircraft: joints between panels, dirt, and rivets along the joints. It repeats.</summary>
sealed class PanelLines
{
    public const int Size = 1024;

    readonly Random random = new(11);
    readonly float[] joints = new float[Size * Size];
    readonly float[] rivets = new float[Size * Size];

    public static byte[] Make()
    {
        var skin = new PanelLines();
        skin.AddLine(0, 0, Size - 1, down: true);
        skin.AddLine(0, 0, Size - 1, down: false);
        skin.Cut(0, 0, Size, Size, 5);
        return skin.CreatePixels();
    }

    /// <summary>Halves a panel again and again.</summary>
    void Cut(int x, int y, int width, int height, int times)
    {
        if (times == 0 || Math.Max(width, height) < Size / 7)
            return;

        var position = (int)(Math.Max(width, height) * (0.35 + random.NextDouble() * 0.3));
        if (width > height)
        {
            AddLine(x + position, y, height, down: true);
            Cut(x, y, position, height, times - 1);
            Cut(x + position, y, width - position, height, times - 1);
        }
        else
        {
            AddLine(x, y + position, width, down: false);
            Cut(x, y, width, position, times - 1);
            Cut(x, y + position, width, height - position, times - 1);
        }
    }

    void AddLine(int x, int y, int length, bool down)
    {
        for (var along = 0; along <= length; along++)
            for (var across = 0; across < 3; across++)
                joints[down ? GetIndex(x + across, y + along) : GetIndex(x + along, y + across)] = across == 1 ? 1 : 0.55f;

        for (var along = 0; along < length; along += 14)
        {
            AddRivet(down ? x - 8 : x + along, down ? y + along : y - 8);
            AddRivet(down ? x + 10 : x + along, down ? y + along : y + 10);
        }
    }

    void AddRivet(int x, int y)
    {
        for (var j = 0; j < 3; j++)
            for (var i = 0; i < 3; i++)
                rivets[GetIndex(x + i, y + j)] = i == 1 || j == 1 ? 0.9f : 0.4f;
    }

    static int GetIndex(int x, int y) => (y + Size) % Size * Size + (x + Size) % Size;

    byte[] CreatePixels()
    {
        var pixels = new byte[Size * Size * 4];
        Parallel.For(0, Size, y =>
        {
            for (var x = 0; x < Size; x++)
            {
                var index = y * Size + x;
                var u = (x + 0.5f) / Size;
                var v = (y + 0.5f) / Size;
                var dirt = Noise.FractalNoise(u, v, period: 5, octaves: 6, seed: 71) * 0.8f
                    + 0.35f * Noise.ValueNoise(u * 60, v * 6, period: 60, seed: 9) - 0.08f;
                pixels[index * 4] = (byte)(joints[index] * 255);
                pixels[index * 4 + 1] = (byte)(255 * Math.Clamp(dirt, 0, 1));
                pixels[index * 4 + 2] = (byte)(rivets[index] * 255);
                pixels[index * 4 + 3] = 255;
            }
        });
        return pixels;
    }
}
