namespace Engine.Desktop;

/// <summary>
/// How much work goes into a picture: its size against the window's, the share of particles, the edge of the shadow map
/// and the samples a pixel (0: edges are smoothed over two pictures instead).
/// </summary>
public sealed record Quality(string Name, float RenderScale, float ParticleShare, int ShadowMapSize, int Samples)
{
    static readonly Quality[] all =
    [
        new("light", 0.7f, 0.6f, 1024, 0) { MaxPixels = 600_000, DrawsShadowsOncePerFrame = true },
        new("full", 1, 1, 1024, 0),
        new("best", 1, 1, 2048, 4),
    ];

    /// <summary>The most pixels of a picture, however large the window is.</summary>
    public float MaxPixels { get; init; } = float.MaxValue;

    /// <summary>Shadows are drawn once for each frame of the game, not for each picture.</summary>
    public bool DrawsShadowsOncePerFrame { get; init; }

    public float GetRenderScale(int width, int height) => MathF.Min(RenderScale, MathF.Sqrt(MaxPixels / width / height));

    public static Quality FromDetail(Detail detail, float maxRenderScale = 1)
    {
        var usual = all[(int)detail];
        return usual.RenderScale <= maxRenderScale ? usual : usual with { RenderScale = maxRenderScale };
    }

    /// <summary>For pictures on cards and lists, made once: twice the size, then scaled down.</summary>
    public static readonly Quality Photo = new("photo", 2, 1, 1024, 0);

    static readonly string[] drawnByProcessor = ["llvmpipe", "softpipe", "swiftshader", "software", "gdi generic", "basic render"];

    /// <summary>What a machine can bear, by the name its driver gives to the graphics card.</summary>
    public static Detail GetDetail(string card) =>
        drawnByProcessor.Any(name => card.Contains(name, StringComparison.OrdinalIgnoreCase)) ? Detail.Light : Detail.Best;
}
