namespace Engine.Desktop;

/// How much work goes into a picture: its size against the window's, the share of particles, the edge of the shadow map
/// and the samples a pixel (0: edges are smoothed over two pictures instead).
public sealed record Quality(string Name, float Size, float Particles, int Shadows, int Samples)
{
    /// From best to least. Without a graphics card the game begins at 'light'.
    public static readonly Quality[] All =
    [
        new("card", 1, 1, 2048, 4),
        new("full", 1, 1, 1024, 0),
        new("light", .7f, .6f, 1024, 0),
        new("least", .5f, .4f, 512, 0),
    ];

    public static Quality Of(string name) => All.First(quality => quality.Name == name);

    public Quality Lower => All[Math.Min(Array.IndexOf(All, this) + 1, All.Length - 1)];
}
