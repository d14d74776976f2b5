using SkiaSharp;

namespace Brevix;

/// <summary>Loads users' pictures. Other players choose the addresses, so the replies may be anything.</summary>
static class BXPictures
{
    const int MaxFileBytes = 1 << 20;
    const int MaxSideLength = 2048;
    const int EmptySideLength = 128;

    /// <summary>Returns an empty picture, and fills it when the download is complete. It stays empty after a failure.</summary>
    public static Picture Load(string? url)
    {
        var picture = new Picture(url ?? "nobody", SKImage.Create(new(EmptySideLength, EmptySideLength)));
        if (!string.IsNullOrEmpty(url))
            BXManager.instance?.StartTask(Fill(picture, url));

        return picture;
    }

    static Steps Fill(Picture picture, string url)
    {
        BXManager.Note(() => $"ImgLoader: loading image from url: {url}");
        var download = Web.Send(new(HttpMethod.Get, url) { MaxReplyBytes = MaxFileBytes });
        yield return Wait.Until(download);
        var image = download is { Succeeded: true, Bytes.Length: > 0 } ? SKImage.FromEncodedData(download.Bytes) : null;
        if (image != null && Math.Max(image.Width, image.Height) <= MaxSideLength)
            picture.Fill(image);

        BXManager.Note(() => $"ImgLoader: {(picture.Image == image ? "downloaded" : $"no picture: {download.Error}")}");
    }
}
