using SkiaSharp;

namespace Engine;

/// <summary>A flat picture for the canvas: from a file, drawn by code, or empty and filled later.</summary>
public sealed class Picture : Entity
{
    public readonly string Name;
    public SKImage? Image { get; private set; }

    /// <summary>Counts the changes, for caches.</summary>
    public int Version { get; private set; }

    public Picture(string name, SKImage? image = null)
    {
        Name = name;
        Image = image;
    }

    public int Width => Image?.Width ?? 0;
    public int Height => Image?.Height ?? 0;

    /// <summary>Null when the bytes are no picture.</summary>
    public static Picture? FromFile(string name, byte[] bytes) =>
        SKImage.FromEncodedData(bytes) is { } image ? new(name, image) : null;

    public void Fill(SKImage? image)
    {
        if (gone)
            return;

        Image?.Dispose();
        Image = image;
        Version++;
    }

    public void Dispose()
    {
        if (gone)
            return;

        Fill(null);
        gone = true;
    }
}
