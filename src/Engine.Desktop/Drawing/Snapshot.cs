using Silk.NET.OpenGL;
using SkiaSharp;

namespace Engine.Desktop;

/// Reads pictures back from the graphics card.
public static unsafe class Snapshot
{
    /// What was drawn into the current target; rows there begin at the bottom.
    public static SKBitmap Take(GL gl, int width, int height, SKAlphaType alpha = SKAlphaType.Opaque)
    {
        var picture = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, alpha));
        var row = width * 4;
        var pixels = new byte[row * height];
        gl.ReadPixels(0, 0, (uint)width, (uint)height, PixelFormat.Rgba, PixelType.UnsignedByte, pixels.AsSpan());
        for (var y = 0; y < height; y++)
            pixels.AsSpan((height - 1 - y) * row, row).CopyTo(new(((byte*)picture.GetPixels()) + y * picture.RowBytes, row));
        return picture;
    }

    public static void Save(SKBitmap picture, string file)
    {
        using var stream = File.Create(file);
        if (file.EndsWith(".jpg", StringComparison.OrdinalIgnoreCase))
            picture.Encode(stream, SKEncodedImageFormat.Jpeg, 85);
        else
            picture.Encode(stream, SKEncodedImageFormat.Png, 100);
    }
}
