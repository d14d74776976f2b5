using SkiaSharp;

namespace Brevix;

/// <summary>Downloads pictures from addresses that other players have chosen, so the reply may be anything.</summary>
static class PictureDownload
{
    const int MaxFileBytes = 100 << 10;
    const int MaxSidePixels = 2048;

    public static WebRequest Start(string url) => Web.Send(new(HttpMethod.Get, url) { IsPublicOnly = true, MaxReplyBytes = MaxFileBytes });

    /// <summary>Null if the reply is no picture, or too large a one.</summary>
    public static SKImage? Read(WebRequest reply)
    {
        var image = reply is { Succeeded: true, Bytes.Length: > 0 } ? SKImage.FromEncodedData(reply.Bytes) : null;
        return image != null && Math.Max(image.Width, image.Height) <= MaxSidePixels ? image : null;
    }
}
