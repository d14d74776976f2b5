using SkiaSharp;

namespace Engine;

/// <summary>The icon set: line drawings, one a line in icons.txt.</summary>
public static class Icons
{
    /// <summary>Width and height of each drawing, in its own units.</summary>
    public const int GridSize = 24;

    static readonly Lazy<Dictionary<string, SKPath>> all = new(Read);

    public static SKPath? Find(string name) => all.Value.GetValueOrDefault(name);
    public static IEnumerable<string> Names => all.Value.Keys;

    static Dictionary<string, SKPath> Read()
    {
        using var reader = new StreamReader(typeof(Icons).Assembly.GetManifestResourceStream("icons.txt")!);
        return reader.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries)
            .Select(line => line.Split(' ', 2))
            .ToDictionary(parts => parts[0], parts => SKPath.ParseSvgPathData(parts[1])!);
    }
}
