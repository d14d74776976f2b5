using Silk.NET.OpenGL;
using SkiaSharp;

namespace Engine.Desktop;

/// <summary>Reads pictures back from the graphics card.</summary>
public static unsafe class Snapshot
{
    /// <summary>Reads what was drawn into the current target. OpenGL begins with the lowest row, so the rows change places.</summary>
    public static SKBitmap Take(GL gl, int width, int height, SKAlphaType alpha = SKAlphaType.Opaque)
    {
        var picture = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, alpha));
        gl.ReadPixels(0, 0, (uint)width, (uint)height, PixelFormat.Rgba, PixelType.UnsignedByte, (void*)picture.GetPixels());
        var savedRow = new byte[width * 4];
        for (var y = 0; y < height / 2; y++)
        {
            Row(y).CopyTo(savedRow);
            Row(height - 1 - y).CopyTo(Row(y));
            savedRow.CopyTo(Row(height - 1 - y));
        }

        return picture;

        Span<byte> Row(int y) => new((byte*)picture.GetPixels() + y * picture.RowBytes, width * 4);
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
